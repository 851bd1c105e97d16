import {CameraView, useCameraPermissions} from 'expo-camera';
import {useCallback, useEffect, useEffectEvent, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';

import {onAppStateChange} from './appState';
import {type CodeScannerModule} from './CodeScannerView.types';
import {renewCamera, useOneCamera} from './useOneCamera';

/** The camera counts in parts of its own greatest zoom, which it does not tell: this is that of the usual phone. */
const USUAL_LIMIT = 8;

/** Each start of the camera keeps memory until the app ends, so that a pause as short as this doesn't stop it. */
const SHORT_PAUSE = 20_000;
/** After a frame without a picture the reader says nothing more, like one that sees no code. */
const FIRST_SILENCE = 60_000;
const LONGEST_SILENCE = 30 * 60_000;

/** The package writes it for a code whose content it can't tell. */
const NOTHING_READ = 'null';

/** Whether the camera runs: it also goes on through short pauses. */
function useRunning(isActive: boolean): boolean {
  const [isRunning, setRunning] = useState(isActive);
  if (isActive && !isRunning) setRunning(true);
  useEffect(() => {
    if (isActive) return undefined;
    const timer = setTimeout(() => setRunning(false), SHORT_PAUSE);
    return () => clearTimeout(timer);
  }, [isActive]);
  return isRunning;
}

/** Begins with a new reader after a long silence, each time after a longer one. Tell it of every code. */
function useFreshReader(isReading: boolean) {
  const silences = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const waitForCode = useCallback(() => {
    clearTimeout(timer.current);
    const patience = Math.min(LONGEST_SILENCE, FIRST_SILENCE * 2 ** silences.current);
    timer.current = setTimeout(() => {
      silences.current++;
      renewCamera();
    }, patience);
  }, []);
  useEffect(() => {
    if (!isReading) return undefined;
    waitForCode();
    return () => clearTimeout(timer.current);
  }, [isReading, waitForCode]);
  return () => {
    silences.current = 0;
    waitForCode();
  };
}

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
  const isRunning = useRunning(isActive);
  const hasCamera = useOneCamera(isAllowed && isRunning, isActive);
  const noteCode = useFreshReader(isActive && hasCamera);
  const take = (code: string) => {
    if (!isActive || code === NOTHING_READ) return;
    noteCode();
    onCodes([code]);
  };
  // The camera's own switch has no effect on Android: only a view that is gone stops it.
  if (!hasCamera) return null;
  return (
    <CameraView
      facing={side}
      zoom={zoom > 1 ? zoom / USUAL_LIMIT : 0}
      style={[styles.camera, style]}
      barcodeScannerSettings={{barcodeTypes: ['qr', 'ean13', 'ean8']}}
      // What the package calls the data is a short form for people: of a contact, only the name.
      onBarcodeScanned={({raw = NOTHING_READ}) => take(raw)}
      onMountError={onFailure}
    />
  );
};

const styles = StyleSheet.create({camera: {flex: 1}});
