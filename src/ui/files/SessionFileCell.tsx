import {type StyleProp, type TextStyle, type ViewStyle} from 'react-native';

export type SessionFileCellProps = {
  /** A path on the server, or the address of a local file that is not uploaded yet. */
  filename: string;
  /** With both, a download is noted for the screen and its item. */
  screen?: string;
  associatedid?: number;
  /** Takes the place of downloading and opening. */
  onPress?: (filename: string) => void;
  showDelete?: boolean;
  onDelete?: (filename: string) => void;
  showdivider?: boolean;
  style?: StyleProp<ViewStyle>;
  txtStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
};

export function SessionFileCell(_props: SessionFileCellProps) {
  return null;
}
