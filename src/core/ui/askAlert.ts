import {type AlertButton, type AlertRecord, showAlert} from './showAlert';

type Question = Omit<AlertRecord, 'onPress' | 'onRemoved' | 'modalId'>;

/**
 * Asks for a decision and tells whether it was `yes`, the primary button if nothing else is said. Only the alert's own
 * buttons can give it, unless that is not `blocking`.
 */
export function askAlert(
  question: Question,
  asSheet = false,
  {yes = 'primary', blocking = true}: {yes?: AlertButton; blocking?: boolean} = {},
) {
  return new Promise<boolean>(resolve => {
    let isAgreed = false;
    const ending = {
      onPress: (button: AlertButton) => (isAgreed = button === yes),
      // An alert closes first and then tells which button it was. It also goes when the user leaves the event.
      onRemoved: () => queueMicrotask(() => resolve(isAgreed)),
    };
    showAlert({...question, ...ending}, asSheet, blocking);
  });
}
