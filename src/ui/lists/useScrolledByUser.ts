import {useMemo, useRef} from 'react';

/**
 * Holds back "end near" until the user has moved the list, by finger, wheel or key: a short first page would otherwise
 * load the next one by itself.
 */
export function useScrolledByUser(onEndNear: (() => void) | null | undefined, isAsked: boolean) {
  const latest = useRef(onEndNear);
  latest.current = onEndNear;
  const hasScrolled = useRef(!isAsked);
  const isWaiting = useRef(false);

  return useMemo(() => {
    const scrolled = () => {
      if (hasScrolled.current) return;
      hasScrolled.current = true;
      if (isWaiting.current) latest.current?.();
    };
    return {
      endNear: () => {
        isWaiting.current = true;
        if (hasScrolled.current) latest.current?.();
      },
      scrollProps: {onScrollBeginDrag: scrolled, onTouchMove: scrolled, onWheel: scrolled, onKeyDown: scrolled},
    };
  }, []);
}
