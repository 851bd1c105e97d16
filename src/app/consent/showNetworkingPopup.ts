import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {NetworkingPopup} from './NetworkingPopup';

/** Lets the user turn networking on or off. Gives the id of the sheet. */
export function showNetworkingPopup(): string {
  return ScreenOverlayManager.showCustomComponent(NetworkingPopup, undefined, true, {
    showBar: true,
    label: LanguageText.dynamic.kGDPRConsentTitleText,
  });
}
