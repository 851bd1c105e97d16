import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {isGone, noAnswerTexts} from './noAnswerTexts';

/** A refusal without a reason still says something. */
export function showError(title?: string): void {
  SKToastMsg.showToast({title: title || LanguageText.dynamic.kSomethingWentWrongMsg, type: 'error'});
}

/**
 * For requests that got no answer or a refusal: who is told what is missing doesn't look for the fault elsewhere. `gone`
 * says that what the request was about is no longer there.
 */
export function showNoAnswer(reply?: unknown, gone?: string): void {
  if (gone && isGone(reply)) showError(gone);
  else SKToastMsg.showToast({...noAnswerTexts(reply), type: 'error'});
}

/**
 * Whether the back end has taken a write; some services say so in a member of their own. The user hears why not, also
 * that what they wanted to change is gone.
 */
export function isTaken(reply: unknown, gone?: string, member?: string): boolean {
  const isDone =
    NetworkAPI.isValidResponse(reply, null) && (!member || Boolean((reply as Record<string, unknown>)[member]));
  if (!isDone) showNoAnswer(reply, gone);
  return isDone;
}
