import {askInTurn} from '@/app/services/askInTurn';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {onStayEnd} from '@/core/stay';
import {showAlert} from '@/core/ui/showAlert';
import {device} from '@/platform/device';

/** The event can be loaded anew many times before the user comes back to its first screens. */
let isWaiting = false;
onStayEnd(() => (isWaiting = false));

/** Offers the update when the store has a newer build. In "<iOS>/<Android build>" a part "0" tests nothing. */
export function isNewerVersionAvailable(version: string | number): void {
  const build = Number(`${version}`.split('/')[1]);
  if (isWaiting || !(build > Number(device.buildNumber))) return;
  isWaiting = true;
  const {kUpgradeApp, kUpgradeAppDesc, kUpdate} = LanguageText.dynamic;
  const openStore = () => void NavigationUtil.openURL(`market://details?id=${APP_CONFIGS.bundleID}`);
  const alert = {title: kUpgradeApp, subtitle: kUpgradeAppDesc, primary: kUpdate, onPress: openStore};
  void askInTurn(() => showAlert(alert, true)).finally(() => (isWaiting = false));
}
