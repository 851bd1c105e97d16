/*
 * Shows a picker of three rows and starts `run` with true for email or false for saving to the
 * device; cancelling starts nothing.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {SKIconType} from '@/core/theme/SKIconType';
import {showPicker} from '@/ui/pickers/showPicker';

/** Lets the user choose how a list leaves the app. */
export function showExportOptions(run: (byEmail: boolean) => Promise<void>): void {
  const {kExportOptions, kSendEmail, kSaveToDevice, kCancel} = LanguageText.dynamic;
  showPicker({
    title: kExportOptions,
    data: [
      {id: 'email', title: kSendEmail, icon: SKIconType.emailFill},
      {id: 'file', title: kSaveToDevice, icon: SKIconType.download},
      {id: 'cancel', title: kCancel, icon: SKIconType.cross},
    ],
    // The promise of `run` is not awaited, so `run` has to handle its own failures.
    onSelect: id => {
      if (id !== 'cancel') void run(id === 'email');
    },
  });
}
