import builtInAr from '../../Languages/lang_ar.json';
import builtInFr from '../../Languages/lang_fr.json';
import ar from './languages/ar.json';
import fr from './languages/fr.json';

/** Texts of the app in the event's languages, laid over the English ones: those of every build, and more. */
export const translations: Record<string, Record<string, string>> = {
  ar: {...ar, ...builtInAr},
  fr: {...fr, ...builtInFr},
};
