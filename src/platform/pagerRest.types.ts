import {type ScrollViewProps} from 'react-native';

export interface PagerRestModule {
  /** Properties for a scroll view that reports once when it has come to rest, after its own timed moves too. */
  useScrollRest(
    onRest: (offset: {x: number; y: number}) => void,
  ): Pick<ScrollViewProps, 'onScroll' | 'onScrollBeginDrag' | 'onMomentumScrollEnd' | 'scrollEventThrottle'>;
}
