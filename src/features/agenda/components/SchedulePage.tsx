/*
 * Lists the sessions of one track, or of all under sticky headings, and returns to its former
 * place when it is mounted again. The map of places belongs to the parent and outlives the page: a
 * page reads its entry on mounting and writes it on unmounting. Coming back takes two steps, first
 * to the noted row and then, once the list has loaded, to the exact offset within it.
 */
import {useEffectEvent, useLayoutEffect, useMemo, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';

import {clearOfButton} from '@/app/menu/clearOfButton';
import {type ScheduleTrackRecord, type SessionRecord} from '@/core/records/contentRecords';
import {memo} from '@/core/theme/memo';
import {SKMargin} from '@/core/theme/sizes';
import {noSessions} from '@/features/agenda/noSessions';
import {pageRows, type ScheduleRow} from '@/features/agenda/scheduleTracks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useFreshStart} from '@/ui/lists/useFreshStart';
import {ScheduleListSessionItem} from './ScheduleListSessionItem';
import {TrackHeading} from './TrackHeading';

/** The row at the top of a page, and how far it has been scrolled. */
export type PagePlace = {index: number; offset: number};

type SchedulePageProps = {
  tracks: ScheduleTrackRecord[];
  page: number;
  scheduleName: string;
  /** Another choice in the filter is shown from its start. */
  filterCount: number;
  scheduleDate: string;
  showTrackName: boolean;
  showLive: boolean;
  /** Where the pages stand that are not drawn at the moment. */
  places: Map<number, PagePlace>;
  openDetails: (session: SessionRecord) => void;
  onRefresh: () => void;
};

/**
 * Tells headings from sessions for the recycling, so a view made for one kind is not reused for
 * the other.
 */
const kindOf = ({kind}: ScheduleRow) => kind;
const keyOf = ({key}: ScheduleRow) => key;
const isHeading = ({kind}: ScheduleRow) => kind === 'heading';

/** The sessions of a track, or of all. */
export const SchedulePage = memo(function SchedulePage({
  tracks,
  page,
  scheduleName,
  filterCount,
  scheduleDate,
  showTrackName,
  showLive,
  places,
  openDetails,
  onRefresh,
}: SchedulePageProps) {
  const list = useRef<RecyclingListRef<ScheduleRow>>(null);
  useFreshStart(list, `${filterCount}`);
  const rows = useMemo(() => pageRows(tracks, page), [tracks, page]);
  // Read once, on mounting. Later renders keep this value even if the map has changed since.
  const [former] = useState(() => places.get(page));
  // Gives 0 while the list is missing or the row has no layout yet.
  const topOf = (index: number) => list.current?.getLayout(index)?.y ?? 0;

  // An effect event, so the cleanup below sees the page number of the last render and not that of
  // the first.
  const notePlace = useEffectEvent(() => {
    const index = list.current?.getFirstVisibleIndex() ?? 0;
    // The offset is counted from the top of the row and not of the list. If row 7 starts at 900
    // and the list stands at 940, index 7 and offset 40 are kept; should the row start at 860 next
    // time, the list goes to 900 and shows the same spot.
    places.set(page, {index, offset: (list.current?.getAbsoluteLastScrollOffset() ?? 0) - topOf(index)});
  });
  // This has to be a layout effect: its cleanup runs while the ref still holds the list. The
  // cleanup of a plain effect would come after the ref is cleared and note index 0 with offset 0.
  useLayoutEffect(() => () => notePlace(), []);

  return (
    <RecyclingList
      ref={list}
      data={rows}
      keyExtractor={keyOf}
      getItemType={kindOf}
      isHeading={isHeading}
      stickyHeadings
      keepsPlace
      showsVerticalScrollIndicator={false}
      initialScrollIndex={former?.index}
      onLoad={() => {
        // The initial index only brings the row to the top; the rest of the way needs the row's
        // layout, which is asked for once the list has loaded. Without a former place the page
        // stays at its start.
        if (former) list.current?.scrollToOffset({offset: topOf(former.index) + former.offset, animated: false});
      }}
      refreshControl={<AppRefreshControl onRefresh={onRefresh} />}
      ListEmptyComponent={ListEmptyComponent(noSessions(scheduleName))}
      renderItem={({item: row}) =>
        row.kind === 'heading' ? (
          <TrackHeading trackname={row.trackname} />
        ) : (
          <ScheduleListSessionItem
            item={row.session}
            showTrackName={showTrackName}
            showLive={showLive}
            scheduleDate={scheduleDate}
            openDetails={openDetails}
            style={styles.card}
          />
        )
      }
      contentContainerStyle={clearOfButton.aboveBar}
    />
  );
});

/**
 * The margins sit on the cards and not on the list's content, so they do not narrow the headings.
 */
const styles = StyleSheet.create({
  card: {marginHorizontal: SKMargin.m12, marginVertical: SKMargin.m8},
});
