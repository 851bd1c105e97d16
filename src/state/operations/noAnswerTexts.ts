import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';

/** Why something could not be loaded, and what the user can do about it. */
export function noAnswerTexts(): {title: string; subtitle: string} {
  const {kNoInternet, kNoInternetMsg, kSomethingWentWrongMsg, kTryAgainLater} = LanguageText.dynamic;
  return NetworkAPI.userAccess.isConnected
    ? {title: kSomethingWentWrongMsg, subtitle: kTryAgainLater}
    : {title: kNoInternet, subtitle: kNoInternetMsg};
}
