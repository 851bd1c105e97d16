import {type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react';
import {View} from 'react-native';

import {type ScheduleTrackRecord, type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {noSessions} from '@/features/agenda/noSessions';
import {type ScheduleView} from '@/features/agenda/scheduleTracks';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {type HorizontalScrollRef, HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {type PagePlace, SchedulePage} from './SchedulePage';

type ScheduleListProps = {
  /** A page each. */
  data: ScheduleTrackRecord[];
  /** The page to show. */
  page: number;
  viewby: ScheduleView;
  scheduleName: string;
  filterCount: number;
  /** "YYYY-MM-DD" */
  scheduleDate: string;
  /** The day is today: what runs now is marked. */
  showLive: boolean;
  openDetails: (session: SessionRecord) => void;
  onRefresh: () => void;
  /** Draws the pages beside the one in view as well. */
  hasNeighbours: boolean;
  /** The user has come to rest on another page. */
  onPage: (page: number) => void;
  ref?: Ref<HorizontalScrollRef>;
};

/** A day's sessions: a page for each track, the first one joining all. */
export const ScheduleList = memo(function ScheduleList({
  data,
  page,
  viewby,
  hasNeighbours,
  onPage,
  ref,
  ...rest
}: ScheduleListProps) {
  const width = useAppSelector(selWindowWidth);
  const pager = useRef<HorizontalScrollRef>(null);
  useImperativeHandle(ref, () => pager.current as HorizontalScrollRef);

  const shown = useRef(page);
  useEffect(() => {
    if (shown.current !== page) pager.current?.scrollToPage(page);
    shown.current = page;
  }, [page]);
  const [places] = useState(() => new Map<number, PagePlace>());

  if (!data.length) return <ListEmptyComponent {...noSessions(rest.scheduleName)} />;
  return (
    <HorizontalScrollView
      scrollRef={pager}
      pageSize={width}
      totalPages={data.length}
      snapToInterval={width}
      firstPage={page}
      neighboursOnly
      bounces={false}
      onPageChange={next => {
        // After a change of day the pages of the other one return to the first by themselves. Nobody has chosen that track.
        if (shown.current === next) return;
        shown.current = next;
        onPage(next);
      }}
      style={CommonStyles.flexOne}
      containerStyle={CommonStyles.flexOne}
    >
      {data.map(
        (_track, index) =>
          (hasNeighbours || index === page) && (
            <View key={index} style={CommonStyles.flexOne}>
              <SchedulePage tracks={data} page={index} showTrackName={viewby === 'time'} places={places} {...rest} />
            </View>
          ),
      )}
    </HorizontalScrollView>
  );
});
