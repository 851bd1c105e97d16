import {type ReactNode, type Ref} from 'react';
import {ScrollView, type ScrollViewProps, View} from 'react-native';

import {Boundary} from '@/core/ui/Boundary';

type PinnedScrollViewProps = Omit<ScrollViewProps, 'horizontal' | 'onScroll' | 'stickyHeaderIndices'> & {
  header: ReactNode;
  /** Stays at the top once the header has scrolled away. */
  pinned: ReactNode;
  /** How far the view has been scrolled. */
  onOffset?: (offset: number) => void;
  ref?: Ref<ScrollView>;
};

/** A page with a header that scrolls away and a strip of tabs that stays. */
export function PinnedScrollView({header, pinned, onOffset, children, ...scrollView}: PinnedScrollViewProps) {
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={30}
      {...scrollView}
      stickyHeaderIndices={[1]}
      onScroll={({nativeEvent}) => onOffset?.(nativeEvent.contentOffset.y)}
    >
      <View>
        <Boundary name="A page’s header" item={header}>
          {header}
        </Boundary>
      </View>
      <View>{pinned}</View>
      <View>{children}</View>
    </ScrollView>
  );
}
