/*
 * Takes the user out of the event and tells why in an alert. Both endings share one path and
 * differ in their texts and in the exit they ask for.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {showAlert} from '@/core/ui/showAlert';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {type Exit} from '@/state/exit/openExit';
import {type AppDispatch} from '@/state/store';

/** The exit takes open overlays away before it returns, so each alert comes after it and stays. */
function leaveWith(dispatch: AppDispatch, alert: {title: string; desc?: string; subtitle?: string}, way?: Exit): void {
  // Not awaited: the alert follows once the call returns its promise, even if the exit is still
  // finishing.
  void dispatch(exitFromEvent(way));
  showAlert({...alert, primary: LanguageText.dynamic.kOk}, true, true);
}

export function leaveClosedEvent(dispatch: AppDispatch): void {
  const {kValidityExpireTitle, kValidityExpireMessage} = LanguageText.dynamic;
  leaveWith(dispatch, {title: kValidityExpireTitle, desc: kValidityExpireMessage});
}

export function leaveForOtherDevice(dispatch: AppDispatch): void {
  const {kInformationText, kAlreadyLoggedIn} = LanguageText.dynamic;
  // Unlike a closed event, this ending hands the exit a way of its own.
  leaveWith(dispatch, {title: kInformationText, subtitle: kAlreadyLoggedIn}, {isRefused: true});
}
