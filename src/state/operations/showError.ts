import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {noAnswerTexts} from './noAnswerTexts';

/** A refusal without a reason still says something. */
export function showError(title?: string): void {
  SKToastMsg.showToast({title: title || LanguageText.dynamic.kSomethingWentWrongMsg, type: 'error'});
}

/** For requests that got no answer: who is told what is missing doesn't look for the fault elsewhere. */
export function showNoAnswer(): void {
  SKToastMsg.showToast({...noAnswerTexts(), type: 'error'});
}
