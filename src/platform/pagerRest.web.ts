/*
 * Finds out when a scroll view in the browser has come to rest, and lets a mouse drag it. The
 * layout event hands over the DOM element, and only then do the two effects attach their listeners
 * to it. Both return their own clean-up, which runs when the element changes or the view goes.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, type ViewStyle} from 'react-native';

import {isRTL} from './layoutDirection';
import {scrollByMouse} from './mouseScroll';
import {type PagerRestModule} from './pagerRest.types';

const PAUSE = 100;

export const snapStyles: PagerRestModule['snapStyles'] = StyleSheet.create({
  view: {scrollSnapType: 'x mandatory'} as ViewStyle,
  page: {scrollSnapAlign: 'start', scrollSnapStop: 'always'} as ViewStyle,
});

// From right to left the browser counts downwards from 0.
export const scrollOffset: PagerRestModule['scrollOffset'] = distance => (isRTL() ? -distance : distance);

function watchRest(element: HTMLElement, onRest: () => void): () => void {
  // Browsers without `scrollend` get a timer instead: a rest is 100 milliseconds without a scroll
  // event.
  if ('onscrollend' in window) {
    element.addEventListener('scrollend', onRest);
    return () => element.removeEventListener('scrollend', onRest);
  }
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(onRest, PAUSE);
  };
  element.addEventListener('scroll', wait);
  return () => {
    clearTimeout(timer);
    element.removeEventListener('scroll', wait);
  };
}

export const useScrollRest: PagerRestModule['useScrollRest'] = onRest => {
  const [element, setElement] = useState<HTMLElement>();
  // Calls the `onRest` of the latest render, so a new callback doesn't attach the listeners again.
  const report = useEffectEvent((scrolled: HTMLElement) =>
    onRest({x: Math.abs(scrolled.scrollLeft), y: scrolled.scrollTop}),
  );
  useEffect(() => {
    if (element) return watchRest(element, () => report(element));
  }, [element]);
  useEffect(() => (element ? scrollByMouse(element) : undefined), [element]);
  return {
    scrollEventThrottle: 16,
    // The web's layout event carries the element as its target. Setting the same element again
    // changes no state, so later layouts leave the listeners alone.
    onLayout: ({nativeEvent}) => setElement((nativeEvent as unknown as {target: HTMLElement}).target),
  };
};
