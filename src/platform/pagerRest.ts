/*
 * Tells the owner of a scroll view once where it has come to rest. Every scroll event starts a
 * short wait anew, and the end of a fling cuts that wait short; both ways meet in `finish`, which
 * drops a place already reported. The timer, the held flag and the last place share one ref, so
 * changing them causes no new render.
 */
import {useEffect, useRef} from 'react';
import {I18nManager, type NativeScrollEvent, type NativeSyntheticEvent} from 'react-native';

import {type PagerRestModule, type ScrollOffset} from './pagerRest.types';

const PAUSE = 100;

export const snapStyles: PagerRestModule['snapStyles'] = {};

// The system counts from the left in either direction.
export const scrollOffset: PagerRestModule['scrollOffset'] = (distance, room) =>
  I18nManager.isRTL ? room - distance : distance;

/**
 * With content 1000 wide in a view of 400 the room is 600, so from right to left an x of 600
 * becomes 0, the start.
 */
function offsetOf({contentOffset: {x, y}, contentSize, layoutMeasurement}: NativeScrollEvent): ScrollOffset {
  return {x: scrollOffset(x, contentSize.width - layoutMeasurement.width), y};
}

export const useScrollRest: PagerRestModule['useScrollRest'] = onRest => {
  const scroll = useRef({
    timer: undefined as ReturnType<typeof setTimeout> | undefined,
    isHeld: false,
    rest: {x: 0, y: 0},
  });
  // A timer that outlived the view would report a rest to an owner that may be gone.
  useEffect(() => {
    const {current} = scroll;
    return () => clearTimeout(current.timer);
  }, []);

  const finish = (offset: ScrollOffset) => {
    const {current} = scroll;
    clearTimeout(current.timer);
    // A fling may be reported by both the timer and its own end. The first place is 0, 0, so
    // resting there before any other rest reports nothing.
    if (Math.abs(current.rest.x - offset.x) + Math.abs(current.rest.y - offset.y) < 1) return;
    current.rest = offset;
    onRest(offset);
  };
  // The system reports the end of a fling, but not that of a move that the app started.
  const wait = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {current} = scroll;
    clearTimeout(current.timer);
    // A finger that pauses in the middle of a drag is not a rest, so no timer starts until it
    // lifts.
    if (!current.isHeld) current.timer = setTimeout(() => finish(offsetOf(nativeEvent)), PAUSE);
  };
  return {
    scrollEventThrottle: 16,
    onScroll: wait,
    onScrollBeginDrag() {
      scroll.current.isHeld = true;
    },
    onScrollEndDrag(event) {
      scroll.current.isHeld = false;
      wait(event);
    },
    onMomentumScrollEnd: ({nativeEvent}) => finish(offsetOf(nativeEvent)),
  };
};
