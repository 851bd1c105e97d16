/*
 * Opens the sheet for one text as an overlay and returns at once; the text itself comes back
 * through `onPress` in the options.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {AppInputPopup, type InputPopupOptions} from './AppInputPopup';

/** Asks for one text in a sheet that closes itself. */
export function showInputPopup(options: InputPopupOptions): void {
  const {title, details} = options;
  // The label makes the same choice as the sheet's heading: an empty title also falls back to the
  // wording with the name.
  ScreenOverlayManager.showCustomComponent(AppInputPopup, options, true, {
    backOpacity: 0.8,
    avoidKeyboard: true,
    keyboardOffset: 50,
    label: title || `${LanguageText.dynamic.kSendVcardTo} ${Common.parseCurrentLanguageContent(details?.name) ?? ''}`,
  });
}
