import {useState} from 'react';
import {Animated, StyleSheet} from 'react-native';
import Reanimated, {FadeOutLeft} from 'react-native-reanimated';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {useSimpleAnimation} from '@/core/ui/useSimpleAnimation';
import {FilterButton} from '@/ui/filter/FilterButton';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {AppSearchBar, type AppSearchBarProps} from '@/ui/pickers/AppSearchBar';
import {SegmentedControl} from '@/ui/tabs/SegmentedControl';

type FeedHeader = {
  title: string;
  segment: number;
  onSegment: (segment: number) => void;
  onSearch: (text: string) => void;
  filterCount?: number;
};

const {Menu, Search, Cross} = NavButtonType;

/**
 * The header of the feed and of the communities: the two lists or, while the user searches, the field for that. Tells
 * whether it is there.
 */
export function useFeedHeader({title, segment, onSegment, onSearch, filterCount}: FeedHeader): boolean {
  const [isSearching, setSearching] = useState(false);
  const {kActivities, kSearchText} = LanguageText.dynamic;

  useHeader({
    left: Menu,
    text: isSearching ? (
      <SearchField placeholder={kSearchText} onSearch={onSearch} />
    ) : (
      <SegmentedControl
        tabs={[title, kActivities]}
        currentIndex={segment}
        onChange={onSegment}
        height={40}
        style={styles.segments}
      />
    ),
    secondRight: isSearching ? Cross : Search,
    right: filterCount !== undefined && <FilterButton count={filterCount} filter={{type: 'social'}} />,
    actions: {
      [Search]: () => setSearching(true),
      [Cross]: () => {
        setSearching(false);
        onSearch('');
      },
    },
  });
  return isSearching;
}

/** Fades in from the left and out to it. FadeInLeft would hide the field at first, and a browser focuses nothing hidden. */
function SearchField(field: Pick<AppSearchBarProps, 'placeholder' | 'onSearch'>) {
  const {animSimple, interpolate} = useSimpleAnimation(true, 200);
  return (
    <Reanimated.View exiting={FadeOutLeft.duration(200)} style={CommonStyles.flexOne}>
      <Animated.View style={{opacity: animSimple, transform: [{translateX: interpolate([-25, 0])}]}}>
        <AppSearchBar location="nav" autoFocus {...field} />
      </Animated.View>
    </Reanimated.View>
  );
}

const styles = StyleSheet.create({segments: {flex: 1, width: 'auto', marginHorizontal: SKMargin.m8}});
