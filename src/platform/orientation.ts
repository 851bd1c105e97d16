import {lockAsync, OrientationLock} from 'expo-screen-orientation';
import {Dimensions} from 'react-native';

import {type OrientationModule} from './orientation.types';

export const lockPortrait: OrientationModule['lockPortrait'] = () => lockAsync(OrientationLock.PORTRAIT_UP);

export const allowAllOrientations: OrientationModule['allowAllOrientations'] = () => lockAsync(OrientationLock.ALL);

export const onOrientationChange: OrientationModule['onOrientationChange'] = listener => {
  const report = ({width, height}: {width: number; height: number}) => listener(width > height);
  report(Dimensions.get('window'));
  const subscription = Dimensions.addEventListener('change', ({window}) => report(window));
  return () => subscription.remove();
};
