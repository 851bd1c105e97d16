import {LanguageText} from '@/core/language/LanguageText';
import {showAlert} from '@/core/ui/showAlert';

/** Lets the user choose how a list leaves the app. */
export function showExportOptions(run: (byEmail: boolean) => Promise<void>): void {
  const {kExportOptions, kSendEmail, kSaveToDevice, kCancel} = LanguageText.dynamic;
  showAlert(
    {
      title: kExportOptions,
      primary: kSendEmail,
      ternary: kSaveToDevice,
      secondary: kCancel,
      showAsSheet: true,
      onPress: button => {
        if (button !== 'secondary') void run(button === 'primary');
      },
    },
    true,
  );
}
