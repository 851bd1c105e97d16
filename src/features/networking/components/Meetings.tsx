/*
 * Shows the user's personal and table meetings, one day at a time. Both kinds come from the store
 * and are grouped into days; a tab picks the day, and the list below draws that day's meetings.
 * Loading fills the store rather than this component, so the days regroup by themselves when
 * answers arrive. An empty list tells a failed load from a lack of meetings.
 */
import {type RefObject, useMemo, useState} from 'react';
import {View} from 'react-native';

import {clearOfButton} from '@/app/menu/clearOfButton';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {DateTab} from '@/features/agenda/components/DateTab';
import {selMeetingTabId} from '@/state/appEvent/appEventSelectors';
import {selTableMeetings} from '@/state/appOther/appOtherSelectors';
import {fetchSchedules} from '@/state/appOther/appOtherThunks';
import {fetchMyMeetings} from '@/state/appUser/appUserThunks';
import {useAppSelector} from '@/state/hooks';
import {useLoaded} from '@/state/useLoaded';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {type AnyMeeting, groupByDay, isTable} from '../meetingDays';
import {MeetingItem} from './MeetingItem';
import {MeetingZone} from './MeetingZone';

type MeetingsProps = {
  /** The screen around has a button of its own for the user's settings. */
  includeTable?: boolean;
  /** Gets the list, which the bottom bar brings back to its top. */
  refList?: RefObject<unknown>;
};

/**
 * Both kinds share one list and their numbers may coincide: table session 12 gets "table-12",
 * personal meeting 12 gets "12". Without the prefix the two keys would clash.
 */
const keyOf = (meeting: AnyMeeting) => (isTable(meeting) ? `table-${meeting.sessionid}` : `${meeting.id}`);
/**
 * Tells the list which rows are alike, since the two kinds are drawn by different components.
 */
const kindOf = (meeting: AnyMeeting) => (isTable(meeting) ? 'table' : 'personal');

/** The user's meetings, day by day. */
export function Meetings({includeTable = false, refList}: MeetingsProps) {
  const {navigate} = useRootNavigation();
  const personal = useAppSelector(state => state.appUser.meetings);
  const tables = useAppSelector(selTableMeetings);
  const apptabid = useAppSelector(selMeetingTabId);
  // Handed to the grouping and named in its dependencies, so a change of language builds the days
  // again on the next render.
  const locale = dayjs.locale();
  const days = useMemo(() => groupByDay(personal, tables, locale), [personal, tables, locale]);
  // Days come and go with the meetings on them.
  const [selected, setSelected] = useState<string>();
  // The choice is kept as a date, not as an index, so it survives an earlier day being added: the
  // chosen day moves from index 1 to 2 and stays selected. With nothing chosen, or the chosen day
  // gone, findIndex gives -1 and the first day is shown.
  const place = days.findIndex(({day}) => day.date === selected);
  const index = place < 0 ? 0 : place;

  // Table schedules are asked for alongside, if the event has a tab for them. Just the personal
  // meetings are returned to useLoaded, so the outcome of the schedules doesn't reach it.
  const {hasFailed, refresh} = useLoaded(() => dispatch => {
    if (apptabid) void dispatch(fetchSchedules({apptabid}));
    return dispatch(fetchMyMeetings());
  });

  const {KNoMeetingInviteText, KNoMeetingsInvite, KMeetingSetting} = LanguageText.dynamic;
  return (
    <View style={CommonStyles.flexOne}>
      {days.length > 0 && (
        <DateTab
          daysOfEvent={days.map(({day}) => day)}
          selectedIndex={index}
          onSelect={chosen => {
            // Asked for before the state changes, because a layout animation applies to the next
            // layout.
            LayoutAnimationUtil.animateLinear();
            setSelected(days[chosen].day.date);
          }}
        />
      )}
      <MeetingZone />
      <View style={CommonStyles.flexOne}>
        <RecyclingList
          // Each day begins at its top.
          key={days[index]?.day.date}
          ref={refList as RefObject<RecyclingListRef<AnyMeeting> | null> | undefined}
          data={days[index]?.meetings ?? []}
          keyExtractor={keyOf}
          getItemType={kindOf}
          renderItem={({item}) => <MeetingItem item={item} />}
          ListEmptyComponent={
            hasFailed ? (
              <NoAnswer image={images.blankContents.noSchedule} onRetry={() => void refresh()} />
            ) : (
              <ListEmptyComponent
                image={images.blankContents.noSchedule}
                title={KNoMeetingInviteText}
                subtitle={KNoMeetingsInvite}
                {...(!includeTable && {button: KMeetingSetting, onPress: () => navigate('MeetingSetting')})}
              />
            )
          }
          refreshControl={<AppRefreshControl onRefresh={() => void refresh()} />}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={days.length ? clearOfButton.aboveBar : undefined}
        />
      </View>
    </View>
  );
}
