import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {ActivityIndicator, StyleSheet, View} from 'react-native';

import {type PullToRefreshComponent} from './PullToRefresh.types';

/** How far a finger or a wheel has to pull. */
const ENOUGH = 120;
/** A wheel that stands still this long has ended its turn. */
const TURN_ENDS_AFTER = 200;

/** A browser has no pull to refresh of its own inside a page: a finger or a wheel pulls a list that is at its top. */
export const PullToRefresh: PullToRefreshComponent = ({refreshing, onRefresh, enabled = true, style, ...rest}) => {
  const frame = useRef<View>(null);
  const [pull, setPull] = useState(0);
  const release = useEffectEvent((length: number) => {
    setPull(0);
    if (length >= ENOUGH && enabled && !refreshing) onRefresh?.();
  });

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement | null;
    const scroller = element?.firstElementChild;
    if (!(scroller instanceof HTMLElement)) return undefined;
    // The browser's own gesture would load the whole page again.
    scroller.style.overscrollBehaviorY = 'contain';

    let start: number | undefined;
    let length = 0;
    const pullTo = (newLength: number) => {
      length = Math.max(0, newLength);
      setPull(Math.min(1, length / ENOUGH));
    };
    const touchStart = ({touches}: TouchEvent) => {
      start = scroller.scrollTop <= 0 ? touches[0].clientY : undefined;
    };
    const touchMove = ({touches}: TouchEvent) => {
      if (scroller.scrollTop > 0) start = undefined;
      if (start !== undefined) pullTo(touches[0].clientY - start);
    };
    const touchEnd = () => {
      if (start !== undefined) release(length);
      start = undefined;
      length = 0;
    };

    let turnEnd: ReturnType<typeof setTimeout> | undefined;
    let beganAtTop = false;
    const wheel = ({deltaY}: WheelEvent) => {
      // A list that runs up to its top by its own speed is not being pulled.
      if (turnEnd === undefined) beganAtTop = true;
      if (scroller.scrollTop > 0) beganAtTop = false;
      clearTimeout(turnEnd);
      turnEnd = setTimeout(() => {
        turnEnd = undefined;
        if (beganAtTop && length > 0) release(length);
        length = 0;
      }, TURN_ENDS_AFTER);
      if (beganAtTop) pullTo(length - deltaY);
    };

    const listening = new AbortController();
    const options = {passive: true, signal: listening.signal};
    scroller.addEventListener('touchstart', touchStart, options);
    scroller.addEventListener('touchmove', touchMove, options);
    scroller.addEventListener('touchend', touchEnd, options);
    scroller.addEventListener('touchcancel', touchEnd, options);
    scroller.addEventListener('wheel', wheel, options);
    return () => {
      clearTimeout(turnEnd);
      listening.abort();
    };
  }, []);

  const shown = refreshing ? 1 : pull;
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {'children' in rest ? (rest.children as React.ReactNode) : null}
      {shown > 0 && (
        <View
          pointerEvents="none"
          style={[
            styles.knob,
            {backgroundColor: rest.progressBackgroundColor, opacity: shown, transform: [{translateY: shown * 40 - 40}]},
          ]}
        >
          <ActivityIndicator
            animating={refreshing}
            hidesWhenStopped={false}
            color={rest.colors?.[0] ?? rest.tintColor}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: {overflow: 'hidden'},
  knob: {
    position: 'absolute',
    zIndex: 2,
    top: 16,
    alignSelf: 'center',
    padding: 10,
    borderRadius: 20,
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
  },
});
