import {I18nManager} from 'react-native';

import {onDemoAction} from './demoControls';
import {keyValueStore} from './keyValueStore';
import {type LayoutDirectionModule} from './layoutDirection.types';
import {markRestart} from './restart';

/** The page around the app can turn the layout whatever the language, as a phone's developer settings can. */
const turned = keyValueStore.get('turnedDirection');
const isRightToLeft = (turned ?? keyValueStore.get('layoutDirection')) === 'rtl';

document.documentElement.dir = isRightToLeft ? 'rtl' : 'ltr';
// Libraries ask react-native, which always answers left-to-right in a browser.
Object.assign(I18nManager, {isRTL: isRightToLeft, getConstants: () => ({isRTL: isRightToLeft})});

/** The page turns rows around by itself, which the navigator doesn't expect. */
export const besideMenu: LayoutDirectionModule['besideMenu'] = 'left';

export const isRTL: LayoutDirectionModule['isRTL'] = () => isRightToLeft;

export const forceRTL: LayoutDirectionModule['forceRTL'] = flag => {
  keyValueStore.set('layoutDirection', flag ? 'rtl' : 'ltr');
};

export const needsRestartFor: LayoutDirectionModule['needsRestartFor'] = flag => !turned && isRightToLeft !== flag;

export const restartApp: LayoutDirectionModule['restartApp'] = () => {
  markRestart();
  window.location.reload();
};

onDemoAction('direction', value => {
  if (value === 'rtl') keyValueStore.set('turnedDirection', 'rtl');
  else keyValueStore.remove('turnedDirection');
  restartApp();
});
