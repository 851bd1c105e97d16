/*
 * Shows one day of the schedule, either as a calendar of the chosen track or as a pager over its
 * tracks. The view, the day and the setting for past sessions decide which tracks there are. The
 * chosen index belongs to the parent: the strip and the pager report a new one through onTrack,
 * and it returns as a prop. Pages beside the current one wait until the day has settled.
 */
import {type Ref, useEffect, useMemo, useState} from 'react';
import {View} from 'react-native';

import {none} from '@/core/common/none';
import {type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {isToday, type ScheduleView, tracksInView} from '@/features/agenda/scheduleTracks';
import {useAppSelector} from '@/state/hooks';
import {type HorizontalScrollRef} from '@/ui/tabs/HorizontalScrollView';
import {ScheduleCalendar} from './ScheduleCalendar';
import {ScheduleList} from './ScheduleList';
import {ScheduleSettings} from './ScheduleSettings';
import {TrackStrip} from './TrackStrip';

type ScheduleDayProps = {
  day: ScheduleDayRecord;
  /** The day has come to stay: what the user may swipe to is drawn too. */
  isSettled: boolean;
  track: number;
  view: ScheduleView;
  scheduleName: string;
  /** How many options of the filter are chosen. */
  filterCount: number;
  /** When the user came to the schedule. */
  openedAt: number;
  openDetails: (session: SessionRecord) => void;
  onRefresh: () => void;
  onTrack: (track: number) => void;
  /** Gets the pager of the tracks. */
  ref?: Ref<HorizontalScrollRef>;
};

/** A day of the schedule with the strip of its tracks. */
export const ScheduleDay = memo(function ScheduleDay({
  day,
  isSettled,
  track: selected,
  view,
  openedAt,
  filterCount,
  onTrack,
  ref,
  ...rest
}: ScheduleDayProps) {
  const hidesPast = useAppSelector(state => state.appSettings.scheduleHidePastSessions);
  const showLive = isToday(day.scheduledate);
  // The setting for past sessions counts only for today in the view by time; elsewhere it keeps
  // its value without effect.
  const canHidePast = view === 'time' && showLive;
  // The limit is the moment the schedule was opened and not the running clock, so a session that
  // ends meanwhile does not drop out at the next render. Undefined sets no limit.
  const since = canHidePast && hidesPast ? openedAt : undefined;
  const tracks = useMemo(() => tracksInView(day, view, since), [day, view, since]);

  // A filter can leave fewer tracks.
  const track = selected < tracks.length ? selected : 0;
  // Goes from false to true once and not back, so neighbours already drawn stay when the day is no
  // longer settled.
  const [hasNeighbours, setNeighbours] = useState(false);
  // What afterInteractions returns becomes the cleanup of the effect.
  useEffect(
    () => (isSettled && !hasNeighbours ? afterInteractions(() => setNeighbours(true)) : undefined),
    [isSettled, hasNeighbours],
  );

  // The rest holds scheduleName, openDetails and onRefresh. A prop added to the type and not taken
  // out above reaches both views.
  const shared = {...rest, showLive, scheduleDate: day.scheduledate};
  // The view by time has no strip. The calendar falls back to one shared empty list when there is
  // no track, which keeps its memo on the data intact.
  return (
    <>
      {view !== 'time' && <TrackStrip tracks={tracks} selectedIndex={track} onPress={onTrack} />}
      <ScheduleSettings canHidePast={canHidePast} />
      <View style={CommonStyles.flexOne}>
        {view === 'calendar' ? (
          <ScheduleCalendar
            data={tracks[track]?.sessions ?? none}
            trackid={tracks[track]?.scheduletrackid ?? 0}
            isShown={isSettled}
            {...shared}
          />
        ) : (
          <ScheduleList
            ref={ref}
            data={tracks}
            page={track}
            viewby={view}
            filterCount={filterCount}
            hasNeighbours={hasNeighbours}
            onPage={onTrack}
            {...shared}
          />
        )}
      </View>
    </>
  );
});
