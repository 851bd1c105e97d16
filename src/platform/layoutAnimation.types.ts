import {type LayoutAnimationConfig} from 'react-native';

export interface LayoutAnimationModule {
  /** Animates the next change of layout. */
  animateNextLayout(config: LayoutAnimationConfig): void;
}
