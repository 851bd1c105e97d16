import {I18nManager} from 'react-native';

import {onDemoAction} from './demoControls';
import {keyValueStore} from './keyValueStore';
import {type LayoutDirectionModule} from './layoutDirection.types';

const isRightToLeft = keyValueStore.get('layoutDirection') === 'rtl';

document.documentElement.dir = isRightToLeft ? 'rtl' : 'ltr';
// Libraries ask react-native, which always answers left-to-right in a browser.
Object.assign(I18nManager, {isRTL: isRightToLeft, getConstants: () => ({isRTL: isRightToLeft})});

export const isRTL: LayoutDirectionModule['isRTL'] = () => isRightToLeft;

export const forceRTL: LayoutDirectionModule['forceRTL'] = flag => {
  keyValueStore.set('layoutDirection', flag ? 'rtl' : 'ltr');
};

export const restartApp: LayoutDirectionModule['restartApp'] = () => window.location.reload();

onDemoAction('direction', value => {
  forceRTL(value === 'rtl');
  restartApp();
});
