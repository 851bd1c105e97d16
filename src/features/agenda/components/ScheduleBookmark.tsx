/*
 * Lists the sessions a selector counts as the user's, for one schedule tab or for all, sorted by
 * start. A press enters the session by its id. Pulling down fetches nothing here: it triggers an
 * event and leaves the loading to whoever listens. The helpers stand outside the component, so
 * they stay the same functions between renders.
 */
import {useMemo} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type AgendaRow, type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {selScheduleListBookmarked} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {enterSession} from '@/ui/navigation/sessionOpener';
import {ScheduleItem} from './ScheduleItem';

type ScheduleBookmarkProps = {
  /** A schedule tab; without it all of them. */
  apptabid?: string;
  /** Also the sessions in which the user has, or waits for, a place. */
  includeRSVP?: boolean;
  /** What the list holds, for its empty state. */
  title: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * The track is part of the key because a session's id alone would repeat if it were listed under
 * two tracks: session 12 in tracks 3 and 4 gives "3/12" and "4/12".
 */
const keyOf = ({scheduletrackid, session}: AgendaRow) => `${scheduletrackid}/${session.sessionid}`;
const open = ({sessionid}: SessionRecord) => enterSession(sessionid);
const refresh = () => Events.trigger(EventNames.UserStateChanged, false);

/**
 * Compares the times as text, which matches their order in time only while all of them are written
 * in the same format. Equal starts give Number(false), so 0, and the stable sort leaves them in
 * the selector's order.
 */
function byStart(a: AgendaRow, b: AgendaRow): number {
  const [one, other] = [a.session.starttime_gmt, b.session.starttime_gmt];
  return one < other ? -1 : Number(one > other);
}

/** The sessions that belong to the user, in the order of their time. */
export function ScheduleBookmark({apptabid, includeRSVP = false, title, style}: ScheduleBookmarkProps) {
  // Without apptabid the id is undefined, which asks for the sessions of all tabs.
  const rows = useAppSelector(state => selScheduleListBookmarked(state, {id: apptabid, type: 'schedule', includeRSVP}));
  // Sorting changes an array in place, and this one belongs to the selector, so a copy is sorted.
  // The memo keeps the sorted array the same until the selector returns other rows.
  const sorted = useMemo(() => [...rows].sort(byStart), [rows]);
  const texts = Common.composeNotFoundText(
    Common.parseCurrentLanguageContent(title),
    LanguageText.dynamic.kAppearSoonBookmarkMsg,
  );
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50), style]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <RecyclingList
          data={sorted}
          keyExtractor={keyOf}
          showsVerticalScrollIndicator={false}
          refreshControl={<AppRefreshControl onRefresh={refresh} />}
          ListEmptyComponent={ListEmptyComponent({...texts, image: images.blankContents.noSchedule})}
          renderItem={({item}) => <ScheduleItem item={item} onPress={open} />}
          contentContainerStyle={styles.list}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({list: {paddingBottom: 24}});
