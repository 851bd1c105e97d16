/*
 * Scans codes in the browser by showing the camera in a video element and running a detector over
 * it again and again. An effect owns the camera: it opens when the view is active and stops when
 * the side changes, the view turns inactive or it unmounts. If any step fails meanwhile, the view
 * changes to a field for typing the code, which reports through the same `onCodes`.
 */
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {type CodeScannerModule} from './CodeScannerView.types';
import {publicAddress} from './publicAddress';
import {TypedCode} from './TypedCode';

const PAUSE = 150;

// Without a camera codes are typed, so the scanner never has to wait for a permission.
export const useCameraPermission: CodeScannerModule['useCameraPermission'] = () => true;

/**
 * The detector is loaded only when a scan starts, and its WebAssembly file comes from the app's
 * own public address.
 */
async function makeDetector() {
  const {BarcodeDetector, prepareZXingModule} = await import('barcode-detector/ponyfill');
  prepareZXingModule({overrides: {locateFile: () => publicAddress('wasm/zxing_reader.wasm')}});
  return new BarcodeDetector({formats: ['qr_code', 'ean_13', 'ean_8']});
}

async function openCamera(video: HTMLVideoElement, side: 'back' | 'front'): Promise<MediaStream> {
  const facingMode = side === 'back' ? 'environment' : 'user';
  const stream = await navigator.mediaDevices.getUserMedia({video: {facingMode}});
  video.srcObject = stream;
  await video.play();
  return stream;
}

export const CodeScannerView: CodeScannerModule['CodeScannerView'] = ({
  side = 'back',
  isActive,
  zoom = 1,
  style,
  onCodes,
}) => {
  const video = useRef<HTMLVideoElement>(null);
  const [hasCamera, setHasCamera] = useState(true);
  // Reads the latest `onCodes` without being a dependency, so a new callback on a render doesn't
  // restart the camera.
  const report = useEffectEvent(onCodes);

  useEffect(() => {
    if (!isActive || !hasCamera || !video.current) return;
    const element = video.current;
    let isRunning = true;
    let stream: MediaStream | undefined;
    const run = async () => {
      const detector = await makeDetector();
      stream = await openCamera(element, side);
      while (isRunning) {
        const codes = await detector.detect(element);
        // The effect may have been cleaned up during the detection, and its codes must then not be
        // reported.
        if (isRunning && codes.length) report(codes.map(({rawValue}) => rawValue));
        await new Promise(resolve => setTimeout(resolve, PAUSE));
      }
    };
    const stop = () => stream?.getTracks().forEach(track => track.stop());
    // An error after the cleanup doesn't count as a missing camera. The tracks are stopped here
    // too, because the cleanup can run before `stream` is set.
    run()
      .catch(() => isRunning && setHasCamera(false))
      .finally(stop);
    return () => {
      isRunning = false;
      stop();
    };
  }, [side, isActive, hasCamera]);

  if (!hasCamera) return isActive ? <TypedCode style={style} onCode={value => onCodes([value])} /> : null;
  // The front camera is mirrored: a zoom of 2 gives `scale(-2, 2)`. The frame cuts off what the
  // enlarged picture pushes outside.
  return (
    <View style={[styles.frame, style]}>
      <video
        ref={video}
        muted
        playsInline
        style={{
          width: '100%',
          height: '100%',
          objectFit: 'cover',
          transform: `scale(${side === 'front' ? -zoom : zoom}, ${zoom})`,
        }}
      />
    </View>
  );
};

const styles = StyleSheet.create({frame: {flex: 1, overflow: 'hidden', backgroundColor: '#000'}});
