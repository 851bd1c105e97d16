import {type ViewStyle} from 'react-native';

export interface AnimationModule {
  /** Whether the system can run an animation without the script thread; for `useNativeDriver`. */
  nativeDriver: boolean;
  /** Style of an animated view that turns once a second for as long as it is drawn. */
  useTurning(): ViewStyle;
}
