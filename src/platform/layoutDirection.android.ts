/*
 * Reads and sets the layout direction through React Native, and reloads the app for a new one to
 * take effect. The restart is marked and the databases are closed before the reload; a timer
 * undoes both if the app is still running after three seconds.
 */
import {reloadAppAsync} from 'expo';
import {I18nManager} from 'react-native';

import {closeDatabases, reopenDatabases} from './database';
import {type LayoutDirectionModule} from './layoutDirection.types';
import {markRestart, unmarkRestart} from './restart';

const RESTART_PATIENCE = 3000;

export const besideMenu: LayoutDirectionModule['besideMenu'] = undefined;

export const isRTL: LayoutDirectionModule['isRTL'] = () => I18nManager.isRTL;

export const forceRTL: LayoutDirectionModule['forceRTL'] = flag => {
  I18nManager.allowRTL(flag);
  I18nManager.forceRTL(flag);
};

export const needsRestartFor: LayoutDirectionModule['needsRestartFor'] = flag => isRTL() !== flag;

export const restartApp: LayoutDirectionModule['restartApp'] = () => {
  markRestart();
  closeDatabases();
  // The system can refuse without a word, and this then goes on.
  setTimeout(() => {
    unmarkRestart();
    reopenDatabases();
  }, RESTART_PATIENCE);
  // A rejected reload is only logged here, since the timer above does the undoing in that case
  // too.
  reloadAppAsync('The layout direction has changed').catch(error => console.warn('The app could not restart', error));
};
