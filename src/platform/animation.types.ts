import {type ViewStyle} from 'react-native';

/** How a view is moved, turned and scaled at one moment. */
export type MotionFrame = {translateX?: number; rotate?: `${number}deg`; scaleX?: number; scaleY?: number};

export interface AnimationModule {
  /** Whether the system can run an animation without the script thread; for `useNativeDriver`. */
  nativeDriver: boolean;
  /**
   * Style of an animated view that runs evenly through the frames, over and over for as long as it is drawn, or so many
   * times. All frames name the same members and stay as they were at first.
   */
  useRepeatedMotion(frames: readonly MotionFrame[], duration: number, delay?: number, times?: number): ViewStyle;
}
