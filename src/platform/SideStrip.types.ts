import {type ReactNode} from 'react';
import {type StyleProp, type ViewStyle} from 'react-native';

/** Things side by side that can be moved sideways where there is no room for all. Cheap enough for the rows of a list. */
export interface SideStripProps {
  /** Of what holds the children. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
