import {type TextStyle} from 'react-native';

export interface TextAlignModule {
  /** "left" means the side where a line begins and "right" the other one, as on the phone. */
  textAlignment(align: TextStyle['textAlign']): TextStyle['textAlign'];
}
