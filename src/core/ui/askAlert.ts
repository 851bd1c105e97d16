import {type AlertRecord, onPrimary, showAlert} from './showAlert';

/** Asks for a decision that only the alert's own buttons can give. True is the primary one. */
export function askAlert(alert: Omit<AlertRecord, 'onPress' | 'onRemoved' | 'modalId'>, asSheet = false) {
  return new Promise<boolean>(resolve => {
    let isAgreed = false;
    const ending = {
      onPress: onPrimary(() => (isAgreed = true)),
      // An alert closes first and then tells which button it was. It also goes when the user leaves the event.
      onRemoved: () => queueMicrotask(() => resolve(isAgreed)),
    };
    showAlert({...alert, ...ending}, asSheet, true);
  });
}
