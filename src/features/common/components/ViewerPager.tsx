/*
 * Sets its children side by side, each page as wide as the window, and turns them by swipe or
 * arrow key. The keys count from `current`, so the owner must keep it in step with onPageChange.
 * Both ways of turning are off while a photo is enlarged.
 */
import {Children, type ReactNode, useRef} from 'react';
import {StyleSheet, useWindowDimensions} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {useGestureKey} from '@/platform/gestures';
import {isRTL} from '@/platform/layoutDirection';
import {type HorizontalScrollRef, HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';

type ViewerPagerProps = {
  firstPage: number;
  current: number;
  /** The enlarged photo takes the touches. */
  isZoomed: boolean;
  onPageChange: (page: number) => void;
  /** A page each. */
  children: ReactNode;
};

/** Photos and videos on the whole screen, side by side. */
export function ViewerPager({firstPage, current, isZoomed, onPageChange, children}: ViewerPagerProps) {
  const {width} = useWindowDimensions();
  const pager = useRef<HorizontalScrollRef>(null);
  const count = Children.count(children);

  const turn = (steps: number) => {
    // Keeps the target between the first and last page: with 3 pages, a step forward from page 2
    // stays on 2.
    if (!isZoomed) pager.current?.scrollToPage(Math.max(0, Math.min(current + steps, count - 1)));
  };
  // In a right-to-left layout the next page lies to the left, so the left arrow steps forward
  // there.
  useGestureKey('ArrowLeft', () => turn(isRTL() ? 1 : -1));
  useGestureKey('ArrowRight', () => turn(isRTL() ? -1 : 1));

  return (
    <HorizontalScrollView
      scrollRef={pager}
      pageSize={width}
      snapToInterval={width}
      totalPages={count}
      firstPage={firstPage}
      neighboursOnly
      scrollEnabled={count > 1 && !isZoomed}
      onPageChange={onPageChange}
      style={CommonStyles.flexOne}
      containerStyle={CommonStyles.flexOne}
      contentContainerStyle={styles.pages}
    >
      {children}
    </HorizontalScrollView>
  );
}

const styles = StyleSheet.create({pages: {height: '100%'}});
