import {AppStack} from './AppStack';
import {commonLooks} from './headers';
import {commonScreens} from './screens';

/** The screens that every other stack can open. */
export function CommonNavigator() {
  return <AppStack screens={commonScreens} looks={commonLooks} />;
}
