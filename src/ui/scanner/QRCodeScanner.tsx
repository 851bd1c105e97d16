import {type StyleProp, type ViewStyle} from 'react-native';

export type QRCodeScannerProps = {
  /** The camera runs only while this is set. */
  isActive: boolean;
  style?: StyleProp<ViewStyle>;
  /** Runs again and again while a code is in view. */
  onScan: (value: string) => void;
  /** Dims all but a window with a moving line. */
  showFrame?: boolean;
  cameraType?: 'back' | 'front';
  /** Two fingers drawn downwards no longer change the camera. */
  disableFlip?: boolean;
  /** Glows for `siriAnimationMs` before it hands a code over, and reads no other meanwhile. */
  siriAnimation?: boolean;
  siriAnimationMs?: number;
  siriBorderRadius?: number;
  siriBorderWidth?: number;
};

export function QRCodeScanner(_props: QRCodeScannerProps) {
  return null;
}
