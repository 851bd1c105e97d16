import {type StyleProp, type ViewStyle} from 'react-native';

export interface CodeScannerViewProps {
  side?: 'back' | 'front';
  /** The camera runs only while this is set. */
  isActive: boolean;
  /** How many times the picture is enlarged. A camera that can do less does what it can. */
  zoom?: number;
  style?: StyleProp<ViewStyle>;
  /** The texts of the codes in view (QR, EAN-13, EAN-8), reported again and again while they are there. */
  onCodes(values: string[]): void;
  /** The device has no such camera, or something else holds it. */
  onFailure?(): void;
}

export interface CodeScannerModule {
  /** Draws nothing without a camera or its permission. */
  CodeScannerView(props: CodeScannerViewProps): React.ReactNode;
  /** Follows the camera permission without asking for it. */
  useCameraPermission(): boolean;
}
