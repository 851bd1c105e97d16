import {useEffect, useRef, useState} from 'react';
import {type View} from 'react-native';
import {Gesture} from 'react-native-gesture-handler';
import {type SharedValue, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

import {useGestureKey, useWheelZoom} from '@/platform/gestures';
import {kept, type PlanLimits, type PlanPlace, zoomBy} from './planMotion';

/** The part of the area's breadth that is drawn beyond each of its edges. */
export const BEYOND = 0.25;

const SETTLING = {duration: 200};
const CLAIMED_DRAG = 10;
const KEY_STEP = 80;
const keys = ['ArrowLeft', 'ArrowRight', 'ArrowUp', 'ArrowDown', '+', '=', '-', '0'];

/** A drawing made while the plan still moves leaves out what takes long. */
export type DrawnPlace = PlanPlace & {isPassing: boolean};

export type MovingPlace = {[Side in keyof PlanPlace]: SharedValue<number>};

type PlanMotion = {
  limits: PlanLimits;
  /** Keys belong to the plan. */
  hasKeys: boolean;
  /** A touch at a place of the area and of the window. */
  onTap: (inArea: {x: number; y: number}, inWindow: {x: number; y: number}) => void;
};

/**
 * Moves and enlarges a plan with fingers, the wheel, keys and buttons. While it moves, the last drawing is stretched;
 * `drawn` is the place for which it is to be drawn sharply.
 */
export function usePlanMotion({limits, hasKeys, onTap}: PlanMotion) {
  const {area, minScale} = limits;
  const whole: PlanPlace = {zoom: minScale, x: 0, y: 0};
  const view = useRef<View>(null);
  const [drawn, setDrawn] = useState<DrawnPlace>({...whole, isPassing: false});
  const moving: MovingPlace = {zoom: useSharedValue(minScale), x: useSharedValue(0), y: useSharedValue(0)};
  const {zoom, x, y} = moving;
  /** Where the last gesture ended, or where an animation is going. */
  const saved = useSharedValue(whole);
  const focus = useSharedValue({x: 0, y: 0});
  const lastDrawn = useSharedValue(drawn);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const draw = (place: PlanPlace, isPassing = false) => {
    if (!isPassing) clearTimeout(timer.current);
    lastDrawn.value = {...place, isPassing};
    setDrawn({...place, isPassing});
  };
  const drawLater = (place: PlanPlace, delay: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => draw(place), delay);
  };

  const follow = (place: PlanPlace) => {
    'worklet';
    zoom.value = place.zoom;
    x.value = place.x;
    y.value = place.y;
    const last = lastDrawn.value;
    const growth = place.zoom / last.zoom;
    const spare = ((1 + 2 * BEYOND) * growth - 1) / 2;
    const isCovered =
      Math.abs(place.x - last.x * growth) <= spare * area.width &&
      Math.abs(place.y - last.y * growth) <= spare * area.height;
    if (isCovered && growth < 2) return;
    lastDrawn.value = {...place, isPassing: true};
    scheduleOnRN(draw, place, true);
  };
  const begin = () => {
    'worklet';
    saved.value = {zoom: zoom.value, x: x.value, y: y.value};
  };
  const end = () => {
    'worklet';
    begin();
    const {value: last} = lastDrawn;
    const {value: place} = saved;
    const isSharp = !last.isPassing && last.zoom === place.zoom && last.x === place.x && last.y === place.y;
    if (!isSharp) scheduleOnRN(draw, place);
  };

  /** Glides to a place. */
  const goTo = (place: PlanPlace) => {
    const isCloser = place.zoom > saved.value.zoom;
    saved.value = place;
    zoom.value = withTiming(place.zoom, SETTLING);
    x.value = withTiming(place.x, SETTLING);
    y.value = withTiming(place.y, SETTLING);
    // The larger part of the plan is drawn all the way.
    if (isCloser) drawLater(place, SETTLING.duration);
    else draw(place);
  };
  const goBy = (dx: number, dy: number) => {
    const {zoom: scale, ...from} = saved.value;
    goTo(kept({zoom: scale, x: from.x + dx, y: from.y + dy}, limits));
  };
  const zoomOut = () => goTo(zoomBy(saved.value, 0.7, limits));
  const zoomIn = () => goTo(zoomBy(saved.value, saved.value.zoom + 1, limits));

  useWheelZoom(view, (factor, windowX, windowY) =>
    view.current?.measureInWindow((left, top) => {
      const place = zoomBy(
        saved.value,
        factor,
        limits,
        windowX - left - area.width / 2,
        windowY - top - area.height / 2,
      );
      saved.value = place;
      follow(place);
      drawLater(place, SETTLING.duration);
    }),
  );
  useGestureKey(keys, key => {
    if (!hasKeys) return;
    if (key === 'ArrowLeft') goBy(KEY_STEP, 0);
    else if (key === 'ArrowRight') goBy(-KEY_STEP, 0);
    else if (key === 'ArrowUp') goBy(0, KEY_STEP);
    else if (key === 'ArrowDown') goBy(0, -KEY_STEP);
    else if (key === '-') zoomOut();
    else if (key === '0') goTo(whole);
    else zoomIn();
  });

  const pinch = Gesture.Pinch()
    .onStart(({focalX, focalY}) => {
      begin();
      focus.value = {x: focalX, y: focalY};
    })
    .onUpdate(({scale, focalX, focalY}) => {
      const {value: start} = focus;
      const place = zoomBy(saved.value, scale, limits, start.x - area.width / 2, start.y - area.height / 2);
      // The plan also follows the fingers as they move together.
      follow(kept({zoom: place.zoom, x: place.x + focalX - start.x, y: place.y + focalY - start.y}, limits));
    })
    .onEnd(end);
  const pan = Gesture.Pan()
    .maxPointers(1)
    .onStart(begin)
    .onUpdate(({translationX, translationY}) => {
      const {value: from} = saved;
      follow(kept({zoom: from.zoom, x: from.x + translationX, y: from.y + translationY}, limits));
    })
    .onEnd(end);
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDelay(250)
    .maxDistance(CLAIMED_DRAG)
    .onEnd((_event, isDone) => {
      if (isDone) scheduleOnRN(goTo, whole);
    });
  const tap = Gesture.Tap()
    .maxDistance(CLAIMED_DRAG)
    .onEnd((event, isDone) => {
      if (isDone) scheduleOnRN(onTap, {x: event.x, y: event.y}, {x: event.absoluteX, y: event.absoluteY});
    });

  return {
    view,
    gesture: Gesture.Simultaneous(pinch, pan, Gesture.Exclusive(doubleTap, tap)),
    moving,
    drawn,
    /** Where the plan is, or is going. */
    place: () => saved.value,
    goTo,
    zoomIn,
    zoomOut,
  };
}
