import {type ReactNode} from 'react';
import {type StyleProp, type ViewStyle} from 'react-native';

/** Holds what is drawn ahead of its time: it keeps its size, and shows at once when it is wanted. */
export interface BackstageProps {
  isShown: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
