/*
 * Shows the hits of an event search as one flat list, with a title line before the hits of each
 * group. Each change of the input goes to the search hook, whose grouped result comes back and is
 * flattened for the list. The screen keeps the text as well, but only to decide which message an
 * empty list shows.
 */
import {useRoute} from '@react-navigation/native';
import {useCallback, useEffect, useMemo, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {memo} from '@/core/theme/memo';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {NavButton} from '@/ui/header/NavButton';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {SearchItem} from './components/SearchItem';
import {type Hit} from './searchEvent';
import {useGlobalSearch} from './useGlobalSearch';

/**
 * A line without a hit is the title of a group. A line with one still carries the title and tabid
 * of its group.
 */
type Line = {title: string; tabid: number; hit?: Hit};

/**
 * Kept outside the component, so the list gets the same function on every render.
 */
const drawLine = ({item: {title, hit}}: {item: Line}) =>
  hit ? (
    <SearchItem hit={hit} />
  ) : (
    <SKTextLabel text={title} shouldParse fontType="medium" accessibilityRole="header" style={styles.title} />
  );

type SearchHeaderProps = {onClose: () => void; onSearch: (text: string) => void};

/** Not drawn anew with each letter. */
const SearchHeader = memo(function SearchHeader({onClose, onSearch}: SearchHeaderProps) {
  // The memo helps only while both callbacks keep their identity, so the screen passes a memoised
  // search. The input gets no value and keeps its own text; passing the text in would draw the
  // header with each letter again.
  return (
    <SafeAreaView edges={['top']} style={BackgroundColor()}>
      <View style={CommonStyles.row}>
        <NavButton type={NavButtonType.Cross} color={SKColors.grey500} onPress={onClose} />
        <SKTextInput
          autoFocus
          border={false}
          autoCorrect={false}
          returnKeyType="search"
          placeholder={LanguageText.dynamic.kSearchThisEvent}
          onChangeText={onSearch}
          style={CommonStyles.flexOne}
        />
      </View>
    </SafeAreaView>
  );
});

/** Finds anything of the event while the user types. */
export function GlobalSearch() {
  // The route can be opened without params, and the initiator is then undefined.
  const {initiator} = useRoute<ScreenRoute<'GlobalSearch'>>().params ?? {};
  const {goBack} = useRootNavigation();
  const {result, fullSearch} = useGlobalSearch(initiator);
  const [text, setText] = useState('');
  const list = useRef<RecyclingListRef<Line>>(null);
  // Runs once, when the screen opens. The flag is false here, whereas a pull on the dashboard
  // sends the same event with true.
  useEffect(() => Events.trigger(EventNames.UserStateChanged, false), []);

  // Two groups with 2 and 1 hits become 5 lines: title, hit, hit, title, hit. A group without hits
  // would still give its title.
  const lines = useMemo(
    () => result.flatMap(({title, tabid, data}): Line[] => [{title, tabid}, ...data.map(hit => ({title, tabid, hit}))]),
    [result],
  );
  const search = useCallback(
    (changed: string) => {
      setText(changed);
      fullSearch(changed);
      // The best hits stand first, wherever the user had got to among the former ones.
      const isAway = (list.current?.getAbsoluteLastScrollOffset() ?? 0) > 0;
      // A list that is not there yet counts as standing at offset 0 and is left alone. The jump
      // has no animation, so it does not run on behind the next letter.
      if (isAway) list.current?.scrollToOffset({offset: 0, animated: false});
    },
    [fullSearch],
  );

  const {kNoResultsFound, kEnterAnyKeywordText} = LanguageText.dynamic;
  // Keys join the tabid with the position, because a title and its hits share one tabid. Over an
  // empty list any typed character, even a space, brings the message for no results; without text
  // the user is asked to type.
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <SearchHeader onClose={goBack} onSearch={search} />
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <RecyclingList
          ref={list}
          data={lines}
          keyExtractor={({tabid}, index) => `${tabid} ${index}`}
          getItemType={({hit}) => hit?.key ?? 'title'}
          renderItem={drawLine}
          ListEmptyComponent={
            text ? (
              <ListEmptyComponent
                image={images.blankContents.noExhibitors}
                title={kNoResultsFound}
                subtitle={LanguageText.onboardingSearchNoResult}
              />
            ) : (
              <ListEmptyComponent image={images.blankContents.noSchedule} title={kEnterAnyKeywordText} />
            )
          }
          showsVerticalScrollIndicator={false}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: {paddingHorizontal: SKMargin.m12, paddingTop: SKMargin.m20, paddingBottom: SKMargin.m8},
});
