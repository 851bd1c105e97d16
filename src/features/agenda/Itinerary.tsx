/*
 * Lists the itinerary from the store, with a heading row for each day that itineraryRows produces.
 * The fetch runs beside the drawing: useAnswer starts it and reports how it went, while the rows
 * come from the store. An empty list therefore has three faces: nothing yet, no content, or a
 * retry.
 */
import {useMemo, useRef} from 'react';
import {View} from 'react-native';

import {clearOfButton} from '@/app/menu/clearOfButton';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {MenuScreen} from '@/features/common/components/MenuScreen';
import {useAppSelector} from '@/state/hooks';
import {fetchMyItinerary} from '@/state/operations/sessionOperations';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {ItineraryDay} from './components/ItineraryDay';
import {ItineraryItem} from './components/ItineraryItem';
import {type ItineraryRow, itineraryRows} from './itineraryRows';

/**
 * This and the next function stand outside the component, so the list gets the same ones on each
 * draw.
 */
const keyOf = ({key}: ItineraryRow) => key;
/**
 * Days and items are drawn by different components, and the kind lets the list keep their cells
 * apart when it reuses them.
 */
const kindOf = ({kind}: ItineraryRow) => kind;

/** The user's journey, as the organisers have planned it. */
export function Itinerary() {
  const items = useAppSelector(state => state.appUser.itinerary);
  // Rows are worked out again only when the store holds another itinerary, not on each redraw
  // while the fetch changes its state.
  const rows = useMemo(() => itineraryRows(items), [items]);
  const list = useRef<RecyclingListRef<ItineraryRow>>(null);
  // The argument is true while the store holds no items and false once there are some. The same
  // ask serves the first fetch, the pull to refresh and the retry.
  const {value: isKnown, hasFailed, ask} = useAnswer(() => fetchMyItinerary(!items.length), []);

  const {kNoContentGeneric, kNoContentSubtext} = LanguageText.dynamic;
  // A failure wins over a known answer. Before either, the expression is falsy and the list gets
  // undefined, so 'no content' is not claimed too early. With rows present, none of this shows,
  // even after a failed refresh.
  const empty = hasFailed ? (
    <NoAnswer onRetry={() => void ask()} />
  ) : (
    isKnown && <ListEmptyComponent title={kNoContentGeneric} subtitle={kNoContentSubtext} />
  );
  return (
    <MenuScreen refList={list}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <RecyclingList
          ref={list}
          data={rows}
          keyExtractor={keyOf}
          getItemType={kindOf}
          showsVerticalScrollIndicator={false}
          refreshControl={<AppRefreshControl onRefresh={() => void ask()} />}
          contentContainerStyle={rows.length ? clearOfButton.aboveBar : undefined}
          ListEmptyComponent={empty || undefined}
          renderItem={({item: row}) =>
            row.kind === 'day' ? (
              <ItineraryDay day={row.day} isFirst={row.isFirst} />
            ) : (
              <ItineraryItem item={row.item} isLast={row.isLast} />
            )
          }
        />
      </View>
    </MenuScreen>
  );
}
