import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';

/** A refusal without a reason still says something. */
export function showError(title?: string): void {
  SKToastMsg.showToast({title: title || LanguageText.dynamic.kSomethingWentWrongMsg, type: 'error'});
}
