import {type StyleProp, type ViewStyle} from 'react-native';

export type MediaItemProps = {
  /** A path on the server or a local address. */
  source: string;
  /** Tells photos from videos; without it the name does. */
  mime?: string;
  /** Shows the video itself in place of its still image. */
  showVideo?: boolean;
  /** A touch of the sign on the video plays and pauses it in place of calling `onPress`. */
  togglePlay?: boolean;
  /** Loads the larger of the server's small copies. */
  bigThumb?: boolean;
  resizeMode?: 'cover' | 'contain';
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
};

export function MediaItem(_props: MediaItemProps) {
  return null;
}
