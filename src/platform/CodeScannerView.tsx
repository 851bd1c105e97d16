import {CameraView, useCameraPermissions} from 'expo-camera';
import {useEffect, useEffectEvent} from 'react';
import {StyleSheet} from 'react-native';

import {onAppStateChange} from './appState';
import {type CodeScannerModule} from './CodeScannerView.types';

/** The camera counts in parts of its own greatest zoom, which it does not tell: this is that of the usual phone. */
const USUAL_LIMIT = 8;

export const useCameraPermission: CodeScannerModule['useCameraPermission'] = () => {
  const [permission, , readPermission] = useCameraPermissions();
  // The user can change it in the system's settings while the app waits.
  const readAgain = useEffectEvent(() => {
    readPermission().catch(error => console.warn('The camera permission could not be read', error));
  });
  useEffect(() => onAppStateChange(state => state === 'active' && readAgain()), []);
  return permission?.granted ?? false;
};

export const CodeScannerView: CodeScannerModule['CodeScannerView'] = ({
  side = 'back',
  isActive,
  zoom = 1,
  style,
  onCodes,
  onFailure,
}) => {
  const isAllowed = useCameraPermission();
  // The camera's own switch has no effect on Android: only a view that is gone stops it.
  if (!isAllowed || !isActive) return null;
  return (
    <CameraView
      facing={side}
      zoom={zoom > 1 ? zoom / USUAL_LIMIT : 0}
      style={[styles.camera, style]}
      barcodeScannerSettings={{barcodeTypes: ['qr', 'ean13', 'ean8']}}
      onBarcodeScanned={({data}) => onCodes([data])}
      onMountError={onFailure}
    />
  );
};

const styles = StyleSheet.create({camera: {flex: 1}});
