/*
 * Hands the wish straight to React Native, while the flag tells callers not to count on any
 * motion.
 */
import {LayoutAnimation} from 'react-native';

import {type LayoutAnimationModule} from './layoutAnimation.types';

export const animatesLayouts: LayoutAnimationModule['animatesLayouts'] = false;

export const animateNextLayout: LayoutAnimationModule['animateNextLayout'] = config =>
  LayoutAnimation.configureNext(config);
