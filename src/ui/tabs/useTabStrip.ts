import {useEffect, useEffectEvent, useRef} from 'react';
import {type LayoutChangeEvent, type LayoutRectangle, type ScrollView, type ScrollViewProps} from 'react-native';

import {isRTL} from '@/platform/layoutDirection';
import {scrollOffset, useScrollRest} from '@/platform/pagerRest';

/** By then the screen that the strip belongs to has been laid out. */
const FIRST_SCROLL = 300;

/**
 * Scrolls a strip of tabs so that the selected one can be seen. `onShow` runs each time that another is selected, and
 * once at the beginning.
 */
export function useTabStrip(selectedIndex: number, onShow?: () => void) {
  const strip = useRef<ScrollView>(null);
  const tabs = useRef<LayoutRectangle[]>([]);
  const size = useRef({view: 0, content: 0, scrolled: 0});
  const {onLayout, ...restProps} = useScrollRest(({x}) => {
    size.current.scrolled = x;
  });

  const showTab = (index: number, evenInView = true) => {
    const tab = tabs.current[index];
    if (!tab) return;
    const {view, content, scrolled} = size.current;
    const start = isRTL() ? content - tab.x - tab.width : tab.x;
    if (!evenInView && start >= scrolled && start + tab.width <= scrolled + view) return;
    const room = Math.max(0, content - view);
    strip.current?.scrollTo({x: scrollOffset(Math.min(start, room), room), animated: true});
  };

  const isFirst = useRef(true);
  const showSelected = useEffectEvent(() => {
    if (!isFirst.current) {
      onShow?.();
      showTab(selectedIndex, false);
    }
    isFirst.current = false;
  });
  useEffect(() => showSelected(), [selectedIndex]);

  const showFirst = useEffectEvent(() => {
    onShow?.();
    showTab(selectedIndex);
  });
  useEffect(() => {
    const timer = setTimeout(() => showFirst(), FIRST_SCROLL);
    return () => clearTimeout(timer);
  }, []);

  const stripProps = {
    ...restProps,
    ref: strip,
    horizontal: true,
    role: 'tablist',
    showsHorizontalScrollIndicator: false,
    keyboardShouldPersistTaps: 'handled',
    onLayout(event: LayoutChangeEvent) {
      size.current.view = event.nativeEvent.layout.width;
      onLayout?.(event);
    },
    onContentSizeChange(width: number) {
      size.current.content = width;
    },
  } as const satisfies ScrollViewProps & {ref: typeof strip};

  /** For the `onLayout` of each tab. */
  const noteTab =
    (index: number) =>
    ({nativeEvent}: LayoutChangeEvent) => {
      tabs.current[index] = nativeEvent.layout;
    };

  return {stripProps, noteTab, showTab};
}
