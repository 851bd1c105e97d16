/*
 * Lists the sessions that carry the tag given in the route. They come from the schedule in the
 * store, days with tracks with sessions, which is flattened into one list and filtered by the tag.
 * Pressing a cell enters the session.
 */
import {useRoute} from '@react-navigation/native';
import {useMemo} from 'react';
import {StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {none} from '@/core/common/none';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {selMenuTabs} from '@/state/appEvent/appEventSelectors';
import {selScheduleList} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {type RootState} from '@/state/store';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {enterSession} from '@/ui/navigation/sessionOpener';
import {SessionTagCell} from './components/SessionTagCell';
import {tagsOf} from './scheduleFilter';

/** The schedule of the menu tab that the user looked at last. */
function selCurrentSchedule(state: RootState) {
  // The route does not name a schedule, so the tab comes from the shared menu state.
  const {tabid} = state.appTemp.selectedMenu;
  // The id is checked against the tabs of the event first, and an unknown one gives none. As that
  // is one imported value, the selector returns the same reference each time and causes no
  // needless redraw. The schedule list takes its id as a string.
  return selMenuTabs(state).some(tab => tab.tabid === tabid) ? selScheduleList(state, {id: `${tabid}`}) : none;
}

/**
 * Stands outside the component, so the cells get the same function on each draw.
 */
const open = ({sessionid}: SessionRecord) => enterSession(sessionid);

/** The sessions of the schedule that carry the same tag. */
export function SessionTags() {
  const {interestid} = useRoute<ScreenRoute<'SessionTags'>>().params.interest;
  const schedule = useAppSelector(selCurrentSchedule);
  // Keeps the order of days, tracks and sessions. A session that stands in two tracks appears
  // twice, which is why the list's keys begin with the index: session 8 at places 0 and 3 gives '0
  // 8' and '3 8'.
  const sessions = useMemo(
    () =>
      schedule.flatMap(({tracks}) =>
        tracks.flatMap(track => track.sessions.filter(session => tagsOf(session).includes(interestid))),
      ),
    [schedule, interestid],
  );
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <RecyclingList
        data={sessions}
        keyExtractor={({sessionid}, index) => `${index} ${sessionid}`}
        showsVerticalScrollIndicator={false}
        renderItem={({item}) => <SessionTagCell session={item} onSelect={open} />}
        contentContainerStyle={styles.list}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({list: {paddingBottom: 24}});
