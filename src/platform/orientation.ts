import {Dimensions} from 'react-native';

import {type OrientationModule} from './orientation.types';

const service = () => require('expo-screen-orientation') as typeof import('expo-screen-orientation');

export const lockPortrait: OrientationModule['lockPortrait'] = () =>
  service().lockAsync(service().OrientationLock.PORTRAIT_UP);

export const allowAllOrientations: OrientationModule['allowAllOrientations'] = () =>
  service().lockAsync(service().OrientationLock.ALL);

export const onOrientationChange: OrientationModule['onOrientationChange'] = listener => {
  const report = ({width, height}: {width: number; height: number}) => listener(width > height);
  report(Dimensions.get('window'));
  const subscription = Dimensions.addEventListener('change', ({window}) => report(window));
  return () => subscription.remove();
};
