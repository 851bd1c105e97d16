import {type ScrollViewProps, type ViewStyle} from 'react-native';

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
  /**
   * Turns a distance from the start of the content into the offset that a horizontal scroll view counts, and back.
   * `room` is how far it can scroll.
   */
  scrollOffset(distance: number, room: number): number;
  /** Beside the snapping properties of the system: the styles of a scroll view that stops at its pages, and of each. */
  snapStyles: {view?: ViewStyle; page?: ViewStyle};
}
