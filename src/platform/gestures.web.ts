/*
 * Lets a mouse wheel and keys stand in for finger gestures, and tells whether a drag belongs to a
 * scrolled list. Both hooks add their listeners in an effect and remove them on cleanup; the
 * effect events call the latest callback without adding the listener anew.
 */
import {useEffect, useEffectEvent} from 'react';

import {type GesturesModule} from './gestures.types';

export const useWheelZoom: GesturesModule['useWheelZoom'] = (view, onZoom) => {
  const zoom = useEffectEvent(onZoom);
  useEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (!element) return;
    const onWheel = (event: WheelEvent) => {
      // A sideways turn is for what scrolls around the view.
      if (Math.abs(event.deltaX) > Math.abs(event.deltaY)) return;
      event.preventDefault();
      // A turn of -100 gives about 1.28 and one of 100 about 0.78; their product is 1, so opposite
      // turns cancel out.
      zoom(Math.exp(-event.deltaY / 400), event.clientX, event.clientY);
    };
    // In a passive listener the call that keeps the page from scrolling would be ignored.
    element.addEventListener('wheel', onWheel, {passive: false});
    return () => element.removeEventListener('wheel', onWheel);
  }, [view]);
};

export const useGestureKey: GesturesModule['useGestureKey'] = (keys, onPress) => {
  const press = useEffectEvent(onPress);
  useEffect(() => {
    const onKey = (event: KeyboardEvent) => {
      const isTyping = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement;
      if ([keys].flat().includes(event.key) && !isTyping) press(event.key);
    };
    window.addEventListener('keydown', onKey);
    return () => window.removeEventListener('keydown', onKey);
  }, [keys]);
};

export const isDragOfList: GesturesModule['isDragOfList'] = event => {
  let element = event.target as unknown as Element | null;
  // Climbs from the touched element to the first one that is scrolled down; when none is, the end
  // is null and the drag isn't the list's.
  while (element && element.scrollTop <= 0) element = element.parentElement;
  return element !== null;
};
