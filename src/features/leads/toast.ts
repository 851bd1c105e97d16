import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';

/** Tells the user one of the app's texts. */
export const toast = (key: TextKey, type: 'error' | 'success' | 'warning' = 'error') =>
  SKToastMsg.showToast({title: LanguageText.dynamic[key], type});
