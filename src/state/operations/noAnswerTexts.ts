import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';

/** The status with which the back end refuses what somebody may not do. To try again never helps then. */
const NOT_ALLOWED = 400;
const GONE = 404;

export function codeOf(reply: unknown): number {
  const failure = NetworkAPI.getErrorFromResponse(reply);
  return Number(typeof failure === 'object' ? failure.code : undefined);
}

export const isGone = (reply: unknown) => codeOf(reply) === GONE;
export const isRefused = (reply: unknown) => codeOf(reply) === NOT_ALLOWED;

/** Why something could not be loaded or saved, and what the user can do about it. `reply` is what came, if anything. */
export function noAnswerTexts(reply?: unknown): {title: string; subtitle: string} {
  const {kNoInternet, kNoInternetMsg, kSomethingWentWrongMsg, kTryAgainLater, kAccessDenied, kAccessDeniedDesc} =
    LanguageText.dynamic;
  if (!NetworkAPI.userAccess.isConnected) return {title: kNoInternet, subtitle: kNoInternetMsg};
  if (isRefused(reply)) return {title: kAccessDenied, subtitle: kAccessDeniedDesc};
  return {title: kSomethingWentWrongMsg, subtitle: kTryAgainLater};
}
