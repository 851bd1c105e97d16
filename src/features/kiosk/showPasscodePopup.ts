import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {store} from '@/state/store';
import {PasscodePopup, type PasscodeProps} from './components/PasscodePopup';

/** Asks for a code on a keypad that can be left only by the code or by "Cancel". */
export function showPasscodePopup({onDismiss, ...props}: PasscodeProps): void {
  ScreenOverlayManager.showCustomComponent(PasscodePopup, props, true, {
    backOpacity: 0.8,
    enableDragToDismiss: false,
    enableTapToDismiss: false,
    label: props.title,
    onRemoved: onDismiss,
  });
}

/** Lets on whoever knows the kiosk's passcode or the event's code; without a passcode everybody. */
export function askForKioskPasscode(title: TextKey): Promise<boolean> {
  const {appOther, appEvent} = store.getState();
  const passcode = `${appOther.kiosksettings?.passcode ?? ''}`;
  if (!passcode) return Promise.resolve(true);
  return new Promise(resolve => {
    let isKnown = false;
    showPasscodePopup({
      title: LanguageText.dynamic[title],
      passcode,
      passcodeLength: passcode.length,
      altPasscode: appEvent.eventInfo?.eventcode,
      onSuccess: () => (isKnown = true),
      onDismiss: () => resolve(isKnown),
    });
  });
}
