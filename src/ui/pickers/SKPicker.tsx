/*
 * Shows the entries of a request in a sheet or card, with a search field when the list is long.
 * The typed text arrives from `AppSearchBar` after its pause and narrows `data` to `shown`, from
 * which the rows are drawn. A touched row goes to `choose`, which closes the overlay and then
 * reports the entry. The list's height comes from the full data and the tallest content measured
 * so far, limited by the window.
 */
import {useCallback, useMemo, useRef, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {folded} from '@/core/storage/folded';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AppSearchBar} from './AppSearchBar';
import {type PickerItemRecord, PickerRow} from './PickerRow';

/**
 * `selected` is compared with `===`, so an object used as an id must be the same instance. Left
 * out, it makes the rows plain buttons instead of radio buttons.
 */
export type PickerRequest<Id> = {
  title?: string;
  data: readonly PickerItemRecord<Id>[];
  /** The `id` of the current choice. */
  selected?: Id;
  /** By which the list is sized. */
  itemHeight?: number;
  /** `index` counts in the list as shown, which a search shortens. */
  onSelect: (id: Id, title: string, index: number) => void;
};

/** Fewer entries are seen at a glance. */
const SEARCH_ABOVE = 10;
/**
 * Taken off the window's height before the list gets its share: 800 leaves 500, enough for ten
 * rows of 50.
 */
const ROOM_ABOVE = 300;
/** On tablets the sheet doesn't fill the width. */
const WIDE = 600;
const ROOM_BESIDE = 200;
/**
 * The side margins shrink before the sheet gets narrower than this: a width of 600 gives margins
 * of (600 - 360) / 2 = 120, while 1000 would give 320 and is held at 200.
 */
const NARROWEST = 360;

/** The sheet of `showPicker`. */
export function SKPicker<Id>({
  title,
  data,
  selected,
  itemHeight = 50,
  onSelect,
  isCentred = false,
  modalId,
}: PickerRequest<Id> & {isCentred?: boolean; modalId?: string}) {
  const {width, height} = useWindowDimensions();
  // A low window still shows some entries.
  const room = Math.max(height - ROOM_ABOVE, 2 * itemHeight);
  const [searched, setSearched] = useState('');
  // Only ever grows, so that a search with few results doesn't make the sheet jump. Three entries
  // of 50 ask for 150; if long titles measure 190, the list gets 190.
  const [contentHeight, setContentHeight] = useState(0);
  // Both sides are folded, and only the title's text in the current language is searched. A search
  // of mere blanks gives the whole list.
  const shown = useMemo(() => {
    const wanted = folded(searched.trim());
    return wanted
      ? data.filter(({title: text}) => folded(Common.parseCurrentLanguageContent(text)).includes(wanted))
      : data;
  }, [data, searched]);
  // A ref, since a second tap may come before the next render and would still see the old state.
  const isChosen = useRef(false);
  const choose = useCallback(
    (item: PickerItemRecord<Id>, place: number) => {
      // The second tap of a double tap meets another row, since the sheet slides away under it.
      if (isChosen.current) return;
      isChosen.current = true;
      // Closed by its own id before the caller hears of the choice, so that an overlay opened in
      // `onSelect` isn't the one taken away.
      ScreenOverlayManager.close(modalId);
      // The title goes out as it came in, language tags included, and `place` counts in `shown`:
      // the third entry of `data` may be reported as 1 after a search.
      onSelect(item.id, item.title, place);
    },
    [modalId, onSelect],
  );

  // The current choice is in view when the sheet opens.
  const [first] = useState(() => Math.max(0, selected === undefined ? 0 : data.findIndex(({id}) => id === selected)));

  return (
    <SafeAreaView
      edges={['bottom']}
      style={[
        isCentred ? styles.card : CommonStyles.roundedTop,
        CommonStyles.hideOverflow,
        width >= WIDE && {marginHorizontal: Math.min(ROOM_BESIDE, (width - NARROWEST) / 2)},
        BackgroundColor(),
      ]}
    >
      <View style={CommonStyles.paddingVertical12}>
        {title ? (
          <SKTextLabel
            text={title}
            shouldParse
            fontType="medium"
            fontSize={SKFontSize.size18}
            accessibilityRole="header"
            style={[CommonStyles.marginHorizontal16, CommonStyles.marginBottom8]}
          />
        ) : null}
        {data.length > SEARCH_ABOVE && (
          <AppSearchBar
            placeholder={LanguageText.dynamic.kSearchText}
            onSearch={setSearched}
            style={CommonStyles.marginHorizontal16}
          />
        )}
        <View style={{height: Math.min(room, Math.max(data.length * itemHeight, contentHeight))}}>
          <RecyclingList
            // Long titles need more than a line.
            onContentSizeChange={(_width, newHeight) => setContentHeight(held => Math.max(held, newHeight))}
            data={shown}
            extraData={selected}
            initialScrollIndex={first}
            ListEmptyComponent={ListEmptyComponent({title: LanguageText.dynamic.kNoResultsFound})}
            keyExtractor={(_item, place) => `${place}`}
            getItemType={({customView}) => (customView ? 'view' : 'text')}
            renderItem={({item, index}) => (
              <PickerRow
                item={item}
                place={index}
                isSelected={selected === undefined ? undefined : item.id === selected}
                minHeight={itemHeight}
                onPress={choose}
              />
            )}
          />
        </View>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({card: {borderRadius: 20, marginHorizontal: SKMargin.m16}});
