import {askInTurn} from '@/app/services/askInTurn';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {showAlert} from '@/core/ui/showAlert';
import {device} from '@/platform/device';

/** Offers the update when the store has a newer build. In "<iOS>/<Android build>" a part "0" tests nothing. */
export function isNewerVersionAvailable(version: string): void {
  const build = Number(version.split('/')[1]);
  if (!(build > Number(device.buildNumber))) return;
  const {kUpgradeApp, kUpgradeAppDesc, kUpdate} = LanguageText.dynamic;
  const openStore = () => void NavigationUtil.openURL(`market://details?id=${APP_CONFIGS.bundleID}`);
  const alert = {title: kUpgradeApp, subtitle: kUpgradeAppDesc, primary: kUpdate, onPress: openStore};
  void askInTurn(() => showAlert(alert, true));
}
