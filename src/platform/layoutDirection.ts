/*
 * Reads and sets the layout direction through React Native, and reloads the app, marked as
 * restarting, for a new one to take effect.
 */
import {reloadAppAsync} from 'expo';
import {I18nManager} from 'react-native';

import {type LayoutDirectionModule} from './layoutDirection.types';
import {markRestart, unmarkRestart} from './restart';

export const besideMenu: LayoutDirectionModule['besideMenu'] = undefined;

export const isRTL: LayoutDirectionModule['isRTL'] = () => I18nManager.isRTL;

export const forceRTL: LayoutDirectionModule['forceRTL'] = flag => {
  I18nManager.allowRTL(flag);
  I18nManager.forceRTL(flag);
};

export const needsRestartFor: LayoutDirectionModule['needsRestartFor'] = flag => isRTL() !== flag;

export const restartApp: LayoutDirectionModule['restartApp'] = () => {
  markRestart();
  reloadAppAsync('The layout direction has changed').catch(error => {
    // After a failed reload the same process goes on, so the mark must not stay.
    unmarkRestart();
    console.warn('The app could not restart', error);
  });
};
