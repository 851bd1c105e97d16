import {type ReactElement, useState} from 'react';
import {type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet} from 'react-native';

import {SKMargin} from '@/core/theme/sizes';

/** More than a tablet shows at a time. */
const STEP = 8;

type CardStripProps = {
  ids: readonly number[];
  renderCard: (id: number) => ReactElement;
  /** Before the first card and after the last. */
  margin: number;
  /** The cards only hold the place of others. */
  isAwaited?: boolean;
};

/** A row of cards to scroll sideways. More are drawn as the user goes on. */
export function CardStrip({ids, renderCard, margin, isAwaited = false}: CardStripProps) {
  const [count, setCount] = useState(STEP);
  const follow = ({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) => {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
    // Read right to left, some browsers count backwards from zero.
    const seen = Math.abs(contentOffset.x) / Math.max(1, contentSize.width - layoutMeasurement.width);
    if (seen > 0.3 && count < ids.length) setCount(count + STEP);
  };
  return (
    <ScrollView
      horizontal
      pointerEvents={isAwaited ? 'none' : 'auto'}
      aria-hidden={isAwaited}
      style={isAwaited && styles.unseen}
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={100}
      onScroll={follow}
      contentContainerStyle={{paddingHorizontal: margin, gap: SKMargin.m12}}
    >
      {ids.slice(0, count).map(renderCard)}
    </ScrollView>
  );
}

const styles = StyleSheet.create({unseen: {opacity: 0}});
