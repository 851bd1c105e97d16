import {type ReactNode, useRef, useState} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {Gesture, GestureDetector} from 'react-native-gesture-handler';
import Animated, {useAnimatedStyle, useSharedValue, withDecay, withSpring, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

import {ignoreClickOfDrag} from '@/platform/dragClick';
import {useWheelZoom} from '@/platform/gestures';
import {farthestPan, zoomedAbout} from './zoomLimits';

export type ZoomViewProps = {
  children: ReactNode;
  /** Width divided by height of what is shown in the middle of the view. Without it the content fills the view. */
  contentRatio?: number;
  /** Makes a button of the view, for `onTap`. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  /** Told when the content is enlarged: a pager around it then leaves the touches to it. */
  onZoomChange?: (isZoomed: boolean) => void;
  onTap?: () => void;
  /** A drag down has sent the content away. */
  onDismiss?: () => void;
};

const DOUBLE_TAP_ZOOM = 2;
const CLOSING_DRAG = 100;
const CLAIMED_DRAG = 10;
const SETTLING = {duration: 200};

/** Content that can be enlarged up to three times with two fingers, a double tap or the wheel. */
export function ZoomView({
  children,
  contentRatio,
  accessibilityLabel,
  style,
  onZoomChange,
  onTap,
  onDismiss,
}: ZoomViewProps) {
  const view = useRef<View>(null);
  const [isZoomed, setZoomed] = useState(false);
  const size = useSharedValue({width: 0, height: 0});
  const zoom = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  /** How far a drag that may close the view has gone. */
  const drag = useSharedValue(0);
  const start = useSharedValue({zoom: 1, x: 0, y: 0, focusX: 0, focusY: 0});

  const moved = useAnimatedStyle(() => ({
    transform: [
      {translateX: x.value},
      {translateY: y.value + drag.value},
      {scale: zoom.value * (1 - Math.min(drag.value, 400) / 1600)},
    ],
  }));

  const report = (zoomed: boolean) => {
    if (zoomed === isZoomed) return;
    setZoomed(zoomed);
    onZoomChange?.(zoomed);
  };

  /** `focusX` and `focusY` count from the middle of the view: what lies there stays there. */
  const zoomTo = (target: number, focusX: number, focusY: number, isSmooth: boolean) => {
    'worklet';
    const place = zoomedAbout({zoom: zoom.value, x: x.value, y: y.value}, target, focusX, focusY);
    const far = farthestPan(size.value, place.zoom, contentRatio);
    const toX = Math.max(-far.x, Math.min(far.x, place.x));
    const toY = Math.max(-far.y, Math.min(far.y, place.y));
    zoom.value = isSmooth ? withTiming(place.zoom, SETTLING) : place.zoom;
    x.value = isSmooth ? withTiming(toX, SETTLING) : toX;
    y.value = isSmooth ? withTiming(toY, SETTLING) : toY;
    scheduleOnRN(report, place.zoom > 1);
  };

  useWheelZoom(view, (factor, windowX, windowY) =>
    view.current?.measureInWindow((left, top, width, height) =>
      zoomTo(zoom.value * factor, windowX - left - width / 2, windowY - top - height / 2, false),
    ),
  );

  const pinch = Gesture.Pinch()
    .onStart(({focalX, focalY}) => {
      const focusX = focalX - size.value.width / 2;
      const focusY = focalY - size.value.height / 2;
      start.value = {zoom: zoom.value, x: x.value, y: y.value, focusX, focusY};
    })
    .onUpdate(({scale, focalX, focalY}) => {
      const from = start.value;
      const place = zoomedAbout(from, from.zoom * scale, from.focusX, from.focusY);
      zoom.value = place.zoom;
      // The content also follows the fingers as they move together.
      x.value = place.x + focalX - size.value.width / 2 - from.focusX;
      y.value = place.y + focalY - size.value.height / 2 - from.focusY;
    })
    .onEnd(() => zoomTo(zoom.value, 0, 0, true));

  const pan = Gesture.Pan()
    .enabled(isZoomed)
    .maxPointers(1)
    .onStart(() => {
      start.value = {...start.value, x: x.value, y: y.value};
      scheduleOnRN(ignoreClickOfDrag);
    })
    .onUpdate(({translationX, translationY}) => {
      const far = farthestPan(size.value, zoom.value, contentRatio);
      x.value = Math.max(-far.x, Math.min(far.x, start.value.x + translationX));
      y.value = Math.max(-far.y, Math.min(far.y, start.value.y + translationY));
    })
    .onEnd(({velocityX, velocityY}) => {
      const far = farthestPan(size.value, zoom.value, contentRatio);
      x.value = withDecay({velocity: velocityX, clamp: [-far.x, far.x]});
      y.value = withDecay({velocity: velocityY, clamp: [-far.y, far.y]});
    });

  const close = Gesture.Pan()
    .enabled(!isZoomed && onDismiss !== undefined)
    .maxPointers(1)
    .activeOffsetY(CLAIMED_DRAG)
    .failOffsetX([-CLAIMED_DRAG, CLAIMED_DRAG])
    .onStart(() => scheduleOnRN(ignoreClickOfDrag))
    .onUpdate(({translationY}) => {
      drag.value = Math.max(0, translationY);
    })
    .onEnd(({translationY}) => {
      if (translationY > CLOSING_DRAG && zoom.value === 1 && onDismiss) scheduleOnRN(onDismiss);
      else drag.value = withSpring(0, {overshootClamping: true});
    });

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDelay(250)
    .maxDistance(CLAIMED_DRAG)
    .onEnd((event, isDone) => {
      if (!isDone) return;
      const focusX = event.x - size.value.width / 2;
      const focusY = event.y - size.value.height / 2;
      zoomTo(zoom.value > 1 ? 1 : DOUBLE_TAP_ZOOM, focusX, focusY, true);
    });
  const tap = Gesture.Tap()
    .enabled(onTap !== undefined)
    .maxDistance(CLAIMED_DRAG)
    .onEnd((_event, isDone) => {
      if (isDone && onTap) scheduleOnRN(onTap);
    });

  return (
    <GestureDetector
      gesture={Gesture.Simultaneous(pinch, pan, close, Gesture.Exclusive(doubleTap, tap))}
      // A pager around it goes on taking the sideways touches in a browser.
      touchAction={isZoomed ? 'none' : 'pan-x'}
    >
      <View
        ref={view}
        collapsable={false}
        accessible={onTap !== undefined}
        accessibilityRole={onTap && 'button'}
        accessibilityLabel={accessibilityLabel}
        onAccessibilityTap={onTap}
        style={[styles.view, style]}
        onLayout={({nativeEvent: {layout}}) => {
          size.value = {width: layout.width, height: layout.height};
        }}
      >
        <Animated.View style={[StyleSheet.absoluteFill, moved]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({view: {overflow: 'hidden'}});
