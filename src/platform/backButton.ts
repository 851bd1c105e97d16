/*
 * Ties handlers to the phone's back button; React Native asks the newest first and stops at the
 * first true.
 */
import {BackHandler} from 'react-native';

import {type BackButtonModule} from './backButton.types';

export const onBackPress: BackButtonModule['onBackPress'] = handler => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

export const leaveApp: BackButtonModule['leaveApp'] = () => BackHandler.exitApp();
