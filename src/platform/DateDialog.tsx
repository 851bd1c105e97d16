import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {useEffect, useEffectEvent} from 'react';

import {type DateDialogProps} from './DateDialog.types';
import {dayText, keepToLimits} from './dateLimits';

/** Undefined when the user closes the dialog without a choice. */
function ask(mode: 'date' | 'time', value: Date, props: DateDialogProps): Promise<Date | undefined> {
  return new Promise((resolve, reject) => {
    DateTimePickerAndroid.open({
      mode,
      value,
      minimumDate: props.earliest,
      maximumDate: props.latest,
      minuteInterval: props.minuteStep,
      // Only this form of the clock knows steps.
      display: mode === 'time' && props.minuteStep === 5 ? 'spinner' : 'default',
      positiveButton: {label: props.confirmText},
      negativeButton: {label: props.cancelText},
      onValueChange: (_event, chosen) => resolve(chosen),
      onDismiss: () => resolve(undefined),
      onError: reject,
    });
  });
}

/** The system shows one dialog at a time and never answers a second one, which two quick taps can ask for. */
let isShown = false;

/** Opens the system's dialogs when it is drawn; a day with a time takes two of them. */
export function DateDialog(props: DateDialogProps) {
  const run = useEffectEvent(async (isOpen: () => boolean) => {
    const day = props.kind === 'time' ? props.value : await ask('date', props.value, props);
    const chosen = day && isOpen() && props.kind !== 'date' ? await ask('time', day, props) : day;
    if (!isOpen()) return;
    if (!chosen) props.onCancel();
    else {
      const date = keepToLimits(chosen, props);
      props.onConfirm(date, dayText(date));
    }
  });
  const cancel = useEffectEvent(() => props.onCancel());
  useEffect(() => {
    if (isShown) return cancel();
    isShown = true;
    let isOpen = true;
    run(() => isOpen).catch(error => {
      console.warn('The date dialog did not open', error);
      cancel();
    });
    return () => {
      isShown = isOpen = false;
      Promise.all([DateTimePickerAndroid.dismiss('date'), DateTimePickerAndroid.dismiss('time')]).catch(error =>
        console.warn('The date dialog did not close', error),
      );
    };
  }, []);
  return null;
}
