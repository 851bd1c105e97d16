import {useMemo, useRef} from 'react';

/**
 * Holds back "end near" until the user has moved the list, by finger, wheel or key: a short first page would otherwise
 * load the next one by itself. With `oncePerScroll` each report needs a movement of its own.
 */
export function useScrolledByUser(
  onEndNear: (() => void) | null | undefined,
  {isAsked = true, oncePerScroll = false}: {isAsked?: boolean; oncePerScroll?: boolean} = {},
) {
  const latest = useRef(onEndNear);
  latest.current = onEndNear;

  return useMemo(() => {
    let hasScrolled = !isAsked;
    let isEndNear = false;
    const report = () => {
      if (!hasScrolled || !isEndNear) return;
      isEndNear = false;
      hasScrolled = !oncePerScroll;
      latest.current?.();
    };
    const scrolled = () => {
      if (hasScrolled) return;
      hasScrolled = true;
      report();
    };
    return {
      endNear: () => {
        isEndNear = true;
        report();
      },
      scrollProps: isAsked
        ? {onScrollBeginDrag: scrolled, onTouchMove: scrolled, onWheel: scrolled, onKeyDown: scrolled}
        : undefined,
    };
  }, [isAsked, oncePerScroll]);
}
