import {type LayoutAnimationConfig} from 'react-native';

export interface LayoutAnimationModule {
  /** Whether that works here: Android takes the wish and does nothing. What has to move there moves by itself. */
  animatesLayouts: boolean;
  /** Animates the next change of layout. */
  animateNextLayout(config: LayoutAnimationConfig): void;
}
