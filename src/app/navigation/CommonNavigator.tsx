import {AppStack} from './AppStack';
import {commonScreens} from './commonScreens';

/** The screens that every other stack can open. */
export function CommonNavigator() {
  return <AppStack screens={commonScreens} />;
}
