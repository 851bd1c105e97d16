/*
 * Draws the result of an event search as rows or as a grid of two columns, with headings between
 * the events. The search is owned by the caller: this component turns its result into rows with
 * listRows and, when there are none, lets emptyTexts choose what to say from the state of the
 * search. A tap on an event opens its preview.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type EventItem, type EventSearchRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ListEmptyComponent, type ListEmptyOptions} from '@/ui/lists/ListEmptyComponent';
import {noAnswerOptions} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {listRows} from '../eventSections';
import {showEventPreview} from '../showEventPreview';
import {type EventSearch} from '../useSearchEvent';
import {EventCard} from './EventCard';

type EventListProps = {
  search: EventSearch;
  /**
   * Serves only to choose the text of an empty list; the rows depend on the search result alone.
   */
  query: string;
  /** Draws two cards side by side. */
  asCards: boolean;
  /**
   * Offered only when the search got no answer, not when it found nothing.
   */
  onRetry: () => void;
};

/**
 * The list itself needs this test too, as it is passed on beside the number of columns.
 */
const isHeading = (row: unknown) => typeof row === 'string';
/**
 * Kept outside the component, so that the cards get the same function on every render.
 */
const open = (item: EventItem) => showEventPreview(item as EventSearchRecord);

/** What the search has found, or why there is nothing. */
export function EventList({search, query, asCards, onRetry}: EventListProps) {
  return (
    <RecyclingList
      // The number of columns is fixed for the life of a list.
      key={asCards ? 'cards' : 'rows'}
      data={listRows(search.result)}
      numColumns={asCards ? 2 : 1}
      isHeading={isHeading}
      getItemType={row => (isHeading(row) ? 'heading' : 'event')}
      keyExtractor={row => (typeof row === 'string' ? row : `${row.eventid}`)}
      keyboardShouldPersistTaps="always"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[CommonStyles.narrow, styles.list, asCards && styles.cards]}
      renderItem={({item}) =>
        typeof item === 'string' ? (
          <SKTextLabel
            text={item.toUpperCase()}
            fontType="bold"
            fontSize={SKFontSize.size14}
            accessibilityRole="header"
            style={[styles.heading, asCards && styles.cardHeading]}
          />
        ) : (
          <View style={asCards && styles.cell}>
            <EventCard item={item} card={asCards} onPress={open} style={asCards && styles.card} />
          </View>
        )
      }
      ListEmptyComponent={<ListEmptyComponent {...emptyTexts(search, query, asCards, onRetry)} />}
    />
  );
}

/**
 * The order of the checks matters: a slow search shows the spinner even if an earlier outcome is
 * still there, and a failure goes before the texts that speak of results.
 */
function emptyTexts(
  {isSlow, outcome}: EventSearch,
  query: string,
  asCards: boolean,
  onPress: () => void,
): ListEmptyOptions {
  const {onboardingNoEvent, onboardingSearchNoResult, onboardingTrySearch, onboardingSearchByEvent} = LanguageText;
  const {noExhibitors, noSchedule} = images.blankContents;
  if (isSlow) return {loading: true, spinnerColor: SKColors.grey300};
  // Only an explicit false counts as a failure. Before the first search there is no outcome, and
  // the comparison lets that pass on to the texts below.
  if (outcome?.isAnswer === false) return noAnswerOptions(onPress);
  if (asCards) return {};
  // "No event" needs both a query and an outcome. With "expo" typed but no outcome yet, the user
  // still sees the invitation to search.
  return query && outcome
    ? {image: noExhibitors, title: onboardingNoEvent, subtitle: onboardingSearchNoResult}
    : {image: noSchedule, title: onboardingTrySearch, subtitle: onboardingSearchByEvent};
}

/**
 * In the grid the list gives up m4 of its side padding and each cell adds it back, so the outer
 * edge stays at m24 as with rows, while neighbouring cards stand twice m4 apart. A heading takes
 * the same m4 to line up with the cards.
 */
const styles = StyleSheet.create({
  list: {paddingHorizontal: SKMargin.m24, paddingVertical: SKMargin.m12},
  heading: {marginTop: SKMargin.m12, marginBottom: SKMargin.m12},
  // Each card brings half of the gap between the columns.
  cards: {paddingHorizontal: SKMargin.m24 - SKMargin.m4},
  cardHeading: {marginHorizontal: SKMargin.m4},
  cell: {flex: 1, paddingHorizontal: SKMargin.m4},
  card: {flexGrow: 1, padding: SKMargin.m12},
});
