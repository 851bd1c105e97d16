/*
 * Shows a camera that reads codes, or a notice in its place once access is refused or the camera
 * has failed. What the camera reports goes through `useCodeDelivery`, which hands it to `onScan`
 * at once or holds one code back while the border glows. Side, zoom, refusal and failure are kept
 * here as state: gestures, a key and the wheel change the first two, while a timer, a flip or the
 * notice's button ends a failure. The measured size of the view feeds both the mask and the
 * border.
 */
import {useEffect, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {Directions, Gesture, GestureDetector} from 'react-native-gesture-handler';
import {scheduleOnRN} from 'react-native-worklets';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {CodeScannerView, useCameraPermission} from '@/platform/CodeScannerView';
import {useGestureKey, useWheelZoom} from '@/platform/gestures';
import {openSettings} from '@/platform/openAddress';
import {useAppSelector} from '@/state/hooks';
import {showPermission} from '@/ui/permissions/showPermission';
import {ScannerMask} from './ScannerMask';
import {ScannerNotice} from './ScannerNotice';
import {SiriAnimatedBorder} from './SiriAnimatedBorder';
import {useCodeDelivery} from './useCodeDelivery';

type QRCodeScannerProps = {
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
  /**
   * Without `siriAnimation` this has no effect.
   */
  siriAnimationMs?: number;
  siriBorderRadius?: number;
  siriBorderWidth?: number;
};

const GREATEST_ZOOM = 8;
/** Where nobody looks after it, a camera that failed must come back by itself. */
const RETRY_AFTER = 10_000;

/**
 * A zoom of 0.5 becomes 1 and one of 12 becomes 8.
 */
const withinLimits = (zoom: number) => Math.max(1, Math.min(GREATEST_ZOOM, zoom));

/** The app's one reader of QR codes and bar codes. What a code means is up to its owner. */
export function QRCodeScanner({
  isActive,
  style,
  onScan,
  showFrame = false,
  cameraType = 'back',
  disableFlip = false,
  siriAnimation = false,
  siriAnimationMs = 1000,
  siriBorderRadius = 20,
  siriBorderWidth = 25,
}: QRCodeScannerProps) {
  const isAllowed = useCameraPermission();
  const eventZoom = useAppSelector(state => state.appEvent.eventInfo?.settings?.custom_settings?.qr_zoom_level);
  const view = useRef<View>(null);
  const [size, setSize] = useState({width: 0, height: 0});
  const [side, setSide] = useState(cameraType);
  // A setting that is missing, 0 or not a number counts as 1. It is read at the first render
  // alone, so one that arrives later does not move the zoom.
  const [zoom, setZoom] = useState(() => withinLimits(Number(eventZoom) || 1));
  const [isRefused, setRefused] = useState(false);
  const [isBroken, setBroken] = useState(false);
  // Without the glow there is no delay, and a code that stays in view reaches `onScan` at each
  // report.
  const {accept, isPending, sweeps} = useCodeDelivery(onScan, siriAnimation ? siriAnimationMs : undefined);
  const {kNeedPermissionGrandFromSettings, kSettings, kUnableToOpen, kTryAgain} = LanguageText.dynamic;

  // A flip by the user lasts until the owner passes another `cameraType`.
  useEffect(() => setSide(cameraType), [cameraType]);
  useEffect(() => {
    // The refusal is noted only after the answer is in, so no notice shows while the user is still
    // being asked. Once access is granted, `isAllowed` alone brings the camera up, whatever was
    // noted before.
    if (!isAllowed) void showPermission('camera', true).then(isGranted => setRefused(!isGranted));
  }, [isAllowed]);

  useEffect(() => {
    if (!isBroken) return undefined;
    // A failure takes the camera view out of the tree, so clearing it mounts a new one. Should
    // that fail too, the flag is set again and another wait begins.
    const timer = setTimeout(() => setBroken(false), RETRY_AFTER);
    return () => clearTimeout(timer);
  }, [isBroken]);

  const flip = () => {
    LayoutAnimationUtil.animateEaseInOut();
    // The other camera may work where this one failed, so it is tried without waiting for the
    // timer.
    setBroken(false);
    setSide(held => (held === 'back' ? 'front' : 'back'));
  };
  useGestureKey('f', () => {
    if (!disableFlip) flip();
  });

  // Several steps of a pinch can arrive before the next render, so each must build on the held
  // value and not on the one this render saw. At 6 a factor of 1.5 gives 9, which is kept at 8.
  const zoomBy = (factor: number) => setZoom(held => withinLimits(held * factor));
  useWheelZoom(view, zoomBy);
  // Gesture callbacks run on the UI thread, while `flip` and `zoomBy` set React state, so both are
  // scheduled onto the React Native thread.
  const fling = Gesture.Fling()
    .enabled(!disableFlip)
    .direction(Directions.DOWN)
    .numberOfPointers(2)
    .onStart(() => scheduleOnRN(flip));
  const pinch = Gesture.Pinch().onChange(({scaleChange}) => scheduleOnRN(zoomBy, scaleChange));

  // Both gestures take two fingers; run simultaneously, neither has to wait for the other to fail.
  return (
    <GestureDetector gesture={Gesture.Simultaneous(fling, pinch)}>
      <View
        ref={view}
        collapsable={false}
        style={[CommonStyles.hideOverflow, style]}
        onLayout={({nativeEvent: {layout}}) => setSize({width: layout.width, height: layout.height})}
      >
        {isAllowed && !isBroken && (
          <>
            <CodeScannerView
              side={side}
              isActive={isActive}
              zoom={zoom}
              onCodes={accept}
              onFailure={() => setBroken(true)}
              style={StyleSheet.absoluteFill}
            />
            {showFrame && <ScannerMask {...size} isMoving={isActive} />}
            {siriAnimation && size.width > 0 && (
              <View style={[styles.border, {top: -siriBorderWidth, start: -siriBorderWidth}]}>
                <SiriAnimatedBorder
                  {...size}
                  isActive={isPending && isActive}
                  borderWidth={siriBorderWidth}
                  borderRadius={siriBorderRadius}
                  scanSweepTrigger={sweeps}
                />
              </View>
            )}
          </>
        )}
        {!isAllowed && isRefused && (
          <ScannerNotice
            text={kNeedPermissionGrandFromSettings}
            button={kSettings}
            onPress={() => void openSettings()}
          />
        )}
        {isAllowed && isBroken && (
          <ScannerNotice text={kUnableToOpen} button={kTryAgain} onPress={() => setBroken(false)} />
        )}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({border: {position: 'absolute', pointerEvents: 'none'}});
