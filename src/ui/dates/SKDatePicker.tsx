import {useContext} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {useBackPress} from '@/core/navigation/useBackPress';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {fontFamilyWithType} from '@/core/theme/fonts';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {DateDialog} from '@/platform/DateDialog';
import {type DateDialogProps} from '@/platform/DateDialog.types';

type SKDatePickerProps = Pick<DateDialogProps, 'minuteStep'> & {
  /** A day, a time or both. */
  kind?: DateDialogProps['kind'];
  /** Shown at first. */
  date?: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  /** `day` is the chosen day as the user saw it, "YYYY-MM-DD". */
  onConfirm: (date: Date, day: string) => void;
  onCancel?: () => void;
  /** Given by the overlay stack. Without it the owner takes the dialog away. */
  modalId?: string;
};

/** Asks for a date, over the screen. */
export function showDatePicker(options: Omit<SKDatePickerProps, 'modalId'>): void {
  ScreenOverlayManager.showCustomComponent(SKDatePicker, options, false);
}

/** The dialog of `showDatePicker`, or one that lies in a screen which opens and closes it. */
export function SKDatePicker({
  kind = 'both',
  date,
  minimumDate,
  maximumDate,
  minuteStep,
  onConfirm,
  onCancel,
  modalId,
}: SKDatePickerProps) {
  const {isDarkMode} = useContext(ThemeContext);
  const {kConfirm, kCancel} = LanguageText.dynamic;
  const close = () => {
    if (modalId !== undefined) ScreenOverlayManager.hide(modalId);
  };
  const cancel = () => {
    close();
    onCancel?.();
  };
  useBackPress(() => {
    cancel();
    return true;
  });
  // The system's dialog would lie over a screen that a push has opened, and keep every touch from it.
  if (!useScreenFocus()) return null;
  return (
    <DateDialog
      kind={kind}
      value={date ?? new Date()}
      earliest={minimumDate}
      latest={maximumDate}
      minuteStep={minuteStep}
      isDark={isDarkMode}
      accent={colorWithOpacity(SKColors.theme)}
      font={fontFamilyWithType('default', 'medium')}
      confirmText={kConfirm}
      cancelText={kCancel}
      onConfirm={(chosen, day) => {
        close();
        onConfirm(chosen, day);
      }}
      onCancel={cancel}
    />
  );
}
