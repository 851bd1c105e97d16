import {LanguageText} from '@/core/language/LanguageText';
import {showAlert} from '@/core/ui/showAlert';

/** Asks whether all attendees' pictures shall lie on the device, so that badges have them without a network. */
export function askForPictures(count: number): Promise<boolean> {
  const {kDownloadProfileImage, kDownloadProfileImageDesc, kSkip, kUseOnline, kDownloadAll} = LanguageText.dynamic;
  return new Promise(resolve => {
    let isWanted = false;
    showAlert(
      {
        title: kDownloadProfileImage,
        desc: kDownloadProfileImageDesc.replace('###COUNT###', `${count}`),
        primary: kSkip,
        secondary: kUseOnline,
        ternary: kDownloadAll,
        showAsSheet: true,
        onPress: button => (isWanted = button === 'ternary'),
        // An alert closes first and then tells which button it was.
        onRemoved: () => queueMicrotask(() => resolve(isWanted)),
      },
      false,
      true,
    );
  });
}
