import {type ScrollViewProps} from 'react-native';

/** Distance from the start of the content: from its right edge when the layout runs from right to left. */
export interface ScrollOffset {
  x: number;
  y: number;
}

export interface PagerRestModule {
  /** Properties for a scroll view that reports once when it has come to rest, after its own timed moves too. */
  useScrollRest(
    onRest: (offset: ScrollOffset) => void,
  ): Pick<
    ScrollViewProps,
    'onScroll' | 'onScrollBeginDrag' | 'onScrollEndDrag' | 'onMomentumScrollEnd' | 'onLayout' | 'scrollEventThrottle'
  >;
}
