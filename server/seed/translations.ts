import ar from '../../Languages/lang_ar.json';
import fr from '../../Languages/lang_fr.json';

/** Texts of the app in the event's languages, laid over the English ones. */
export const translations: Record<string, Record<string, string>> = {ar, fr};
