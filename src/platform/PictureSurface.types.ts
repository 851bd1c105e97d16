import {type ImageStyle, type LayoutChangeEvent, type StyleProp} from 'react-native';

export interface PictureSurfaceProps {
  source: {uri: string; headers?: Record<string, string>};
  fit: 'cover' | 'contain' | 'fill' | 'none';
  /** One of the app's pictures, drawn until this one is there. */
  standIn?: number;
  /** Shows a quiet ground until the picture is there. */
  hasGround?: boolean;
  /** Comes with the app: it is drawn as soon as the browser has it. */
  isOwn?: boolean;
  /** Fills the picture's shape. */
  tintColor?: string;
  accessibilityLabel?: string;
  style?: StyleProp<ImageStyle>;
  onLayout?(event: LayoutChangeEvent): void;
  /** Gives the size in the picture's own pixels. */
  onLoad(size: {width: number; height: number}): void;
  onError(): void;
}
