import {useCallback, useEffect, useRef, useState} from 'react';
import {type ScrollView, type View} from 'react-native';

import {type ScrollableSegmentRef} from '@/ui/tabs/ScrollableSegment';

/** Until the page's header has told its height. */
const USUAL_HEADER = 164;
/** A tab's own way through the page changes no tabs. */
const LOCKED_FOR = 1000;

/**
 * The tabs of a page of sections: a touch leads to the section, and scrolling marks the section in view. The first tab
 * stands for the start of the page; the others have a marker each above their section.
 */
export function useSectionTabs() {
  const page = useRef<ScrollView>(null);
  const strip = useRef<ScrollableSegmentRef>(null);
  const column = useRef<View>(null);
  const markers = useRef(new Map<number, View>());
  /** Where each marker lies within the column. */
  const places = useRef<number[]>([]);
  const headerHeight = useRef(USUAL_HEADER);
  const lock = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [selected, setSelected] = useState(0);
  useEffect(() => () => clearTimeout(lock.current), []);

  const select = (index: number) => {
    if (index === selected) return;
    strip.current?.ext_updateIndex(index);
    setSelected(index);
  };

  /** Sections move whenever one above them changes its height, as when its pictures have come. */
  const measure = useCallback(() => {
    const whole = column.current;
    if (!whole) return;
    places.current.length = markers.current.size;
    markers.current.forEach((marker, index) =>
      marker.measureLayout(whole, (_left, top) => {
        places.current[index] = top;
      }),
    );
  }, []);
  const setMarker = useCallback((index: number, marker: View | null) => {
    if (marker) markers.current.set(index, marker);
    else markers.current.delete(index);
  }, []);

  const press = (index: number) => {
    clearTimeout(lock.current);
    lock.current = setTimeout(() => (lock.current = undefined), LOCKED_FOR);
    const top = index === 0 ? 0 : (places.current[index - 1] ?? 0);
    page.current?.scrollTo({y: headerHeight.current + top, animated: true});
    select(index);
  };
  const follow = (offset: number) => {
    if (lock.current !== undefined) return;
    const line = offset - headerHeight.current + 1;
    select(places.current.findLastIndex(top => top <= line) + 1);
  };

  return {
    selected,
    press,
    follow,
    measure,
    setMarker,
    setHeaderHeight: useCallback((height: number) => {
      headerHeight.current = height;
    }, []),
    refs: {page, strip, column},
  };
}
