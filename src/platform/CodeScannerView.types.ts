import {type StyleProp, type ViewStyle} from 'react-native';

export interface CodeScannerViewProps {
  side?: 'back' | 'front';
  /** The camera runs only while this is set. */
  isActive: boolean;
  /** From 0 (neutral) to 1 (greatest). */
  zoom?: number;
  style?: StyleProp<ViewStyle>;
  /** The texts of the codes in view (QR, EAN-13, EAN-8), reported again and again while they are there. */
  onCodes(values: string[]): void;
}

export interface CodeScannerModule {
  /** Draws nothing without a camera or its permission. */
  CodeScannerView(props: CodeScannerViewProps): React.ReactNode;
  /** Follows the camera permission without asking for it. */
  useCameraPermission(): boolean;
}
