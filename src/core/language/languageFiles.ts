import ar from '../../../Languages/lang_ar.json';
import fr from '../../../Languages/lang_fr.json';

/** The translations that a build for one event carries, by language code. As functions they load on first use. */
export const languageFiles: Partial<Record<string, () => object>> = {
  ar: () => ar,
  fr: () => fr,
};
