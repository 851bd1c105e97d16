import {LanguageText} from '@/core/language/LanguageText';
import {hideKeyboard} from '@/platform/keyboard';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {askForKioskPasscode} from './showPasscodePopup';

type Door = {
  splashShown: boolean;
  /** Without a header nobody leaves. */
  isFull: boolean;
  /** Goes back inside the kiosk; false when there is nothing to go back to. */
  goBackInside: () => boolean;
  showSyncMenu: () => void;
};

const {Back, Settings, Save, None} = NavButtonType;

/** The kiosk's header, and the way out, for which visitors lack the passcode. */
export function useKioskDoor({splashShown, isFull, goBackInside, showSyncMenu}: Door): void {
  const {goBack, navigate} = useRootNavigation();

  const requestKioskExit = () => {
    if (isFull) return;
    hideKeyboard();
    if (goBackInside()) return;
    void askForKioskPasscode('kExitKioskText').then(isKnown => isKnown && goBack());
  };

  useHeader({
    text: LanguageText.dynamic.kKioskModeText,
    left: Back,
    secondRight: splashShown ? None : Settings,
    right: splashShown ? None : Save,
    actions: {[Back]: requestKioskExit, [Settings]: () => navigate('PrinterSettings'), [Save]: showSyncMenu},
  });
}
