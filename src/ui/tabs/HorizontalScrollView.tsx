import {Children, type ReactNode, type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState} from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {scrollOffset, snapStyles, useScrollRest} from '@/platform/pagerRest';
import {PagerPage} from './PagerPage';
import {SKPagination} from './SKPagination';
import {useSamePage} from './useSamePage';

export type HorizontalScrollRef = {
  /** The distance counts from the start of the content, in either layout direction. */
  scrollTo: (offset: {x?: number; animated?: boolean}) => void;
  scrollToPage: (page: number, animated?: boolean) => void;
};

type HorizontalScrollViewProps = Omit<ScrollViewProps, 'horizontal' | 'onScroll' | 'ref' | 'style'> & {
  /** Goes on by itself every `duration` milliseconds, and from the last page back to the first. */
  autoScroll?: boolean;
  duration?: number;
  /** Width of a page; each child is one. */
  pageSize?: number;
  totalPages?: number;
  /** Stops at every page. */
  snapToInterval?: number;
  firstPage?: number;
  /** Draws only the page in view and those beside it, for pages that cost much. */
  neighboursOnly?: boolean;
  showPagination?: boolean;
  /** Of the scroll view; `style` is that of the view around it. */
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  /** The pager has come to rest on a page, moved by the user, by its timer or by its owner. */
  onPageChange?: (page: number) => void;
  scrollRef?: Ref<HorizontalScrollRef>;
  children?: ReactNode;
};

/** The app's pager and carousel. */
export function HorizontalScrollView({
  autoScroll = false,
  duration = 1000,
  pageSize = 0,
  totalPages = 0,
  snapToInterval = 0,
  firstPage = 0,
  neighboursOnly = false,
  showPagination = false,
  containerStyle,
  style,
  onPageChange,
  scrollRef,
  children,
  onLayout,
  onContentSizeChange,
  ...rest
}: HorizontalScrollViewProps) {
  const scroller = useRef<ScrollView>(null);
  const size = useRef({view: 0, content: 0});
  const isHeld = useRef(false);
  const [width, setWidth] = useState(0);
  const [page, setPage] = useState(firstPage);
  /** The page on which the pager stands; nothing while it moves. */
  const [restingOn, setRestingOn] = useState<number | undefined>(firstPage);
  const interval = snapToInterval || (autoScroll ? pageSize : 0);

  const scrollTo = useCallback(({x = 0, animated = true}: {x?: number; animated?: boolean}) => {
    const room = Math.max(0, size.current.content - size.current.view);
    scroller.current?.scrollTo({x: scrollOffset(Math.min(x, room), room), animated});
  }, []);
  const scrollToPage = useCallback(
    (target: number, animated = true) => {
      setRestingOn(undefined);
      scrollTo({x: target * pageSize, animated});
    },
    [pageSize, scrollTo],
  );
  useImperativeHandle(scrollRef, () => ({scrollTo, scrollToPage}), [scrollTo, scrollToPage]);

  const pageAt = (x: number) => (pageSize ? Math.max(0, Math.round(x / pageSize)) : 0);
  const {onScroll, onScrollBeginDrag, onScrollEndDrag, ...restProps} = useScrollRest(({x}) => {
    setPage(pageAt(x));
    setRestingOn(pageAt(x));
    onPageChange?.(pageAt(x));
  });
  const follow = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, contentSize, layoutMeasurement} = event.nativeEvent;
    onScroll?.(event);
    setRestingOn(undefined);
    setPage(pageAt(scrollOffset(contentOffset.x, contentSize.width - layoutMeasurement.width)));
  };

  // Pages that change their width, as when the device is turned, take their place again.
  const place = useRef(page);
  place.current = page;
  const returnToPage = useCallback(() => {
    if (place.current) scrollToPage(place.current, false);
  }, [scrollToPage]);

  useSamePage(neighboursOnly ? children : undefined, page, next => {
    place.current = next;
    setPage(next);
    scrollToPage(next, false);
    onPageChange?.(next);
  });

  useEffect(() => {
    if (!autoScroll || !width || !pageSize) return undefined;
    const last = Math.round((totalPages * pageSize - width) / pageSize) + (pageSize < width ? 1 : 0);
    let next = page;
    const timer = setInterval(() => {
      if (isHeld.current) return;
      next = next >= last ? 0 : next + 1;
      scrollToPage(next);
    }, duration);
    return () => clearInterval(timer);
  }, [autoScroll, duration, page, pageSize, scrollToPage, totalPages, width]);

  const isPaged = interval > 0 || neighboursOnly;
  return (
    <View style={style}>
      <ScrollView
        ref={scroller}
        horizontal
        nestedScrollEnabled
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        {...(interval > 0 && {snapToInterval: interval, decelerationRate: 'fast', disableIntervalMomentum: true})}
        {...rest}
        {...restProps}
        onScroll={follow}
        onScrollBeginDrag={event => {
          isHeld.current = true;
          onScrollBeginDrag?.(event);
        }}
        onScrollEndDrag={event => {
          isHeld.current = false;
          onScrollEndDrag?.(event);
        }}
        onLayout={event => {
          size.current.view = event.nativeEvent.layout.width;
          if (size.current.view !== width) returnToPage();
          setWidth(size.current.view);
          restProps.onLayout?.(event);
          onLayout?.(event);
        }}
        onContentSizeChange={(contentWidth, height) => {
          size.current.content = contentWidth;
          returnToPage();
          onContentSizeChange?.(contentWidth, height);
        }}
        style={[interval > 0 && snapStyles.view, containerStyle]}
      >
        {isPaged
          ? Children.map(children, (child, index) => (
              <PagerPage isBeside={neighboursOnly && restingOn !== undefined && index !== restingOn} width={pageSize}>
                {(!neighboursOnly || Math.abs(index - page) <= 1) && child}
              </PagerPage>
            ))
          : children}
      </ScrollView>
      {showPagination && totalPages > 1 && (
        <SKPagination count={totalPages} current={page} style={CommonStyles.marginHorizontal16} />
      )}
    </View>
  );
}
