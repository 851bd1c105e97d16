import {LayoutAnimation} from 'react-native';

import {type LayoutAnimationModule} from './layoutAnimation.types';

export const animateNextLayout: LayoutAnimationModule['animateNextLayout'] = config =>
  LayoutAnimation.configureNext(config);
