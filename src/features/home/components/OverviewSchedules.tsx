import {StyleSheet} from 'react-native';

import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SessionRecord} from '@/core/records/contentRecords';
import {enterSession} from '@/ui/navigation/sessionOpener';
import {type Section} from '../cards';
import {useUpcomingSessions} from '../useUpcomingSessions';
import {OverviewSessionItem} from './OverviewSessionItem';
import {SectionStrip} from './SectionStrip';
import {wide} from './stripSizes';

const openSession = ({sessionid}: SessionRecord) => enterSession(sessionid);
const openMeeting = ({sessionid: id}: SessionRecord) => NavigationUtil.navigate('MeetingDetails', {id});

/** What is on now, and what comes next. */
export function OverviewSchedules({id, ismeeting, title, actionViewAll}: Section & {id: string; ismeeting: boolean}) {
  const sessions = useUpcomingSessions(id, ismeeting);
  return (
    <SectionStrip
      title={title}
      actionViewAll={actionViewAll}
      items={sessions}
      alwaysMore
      renderItem={session => (
        <OverviewSessionItem
          key={session.sessionid}
          item={session}
          ismeeting={ismeeting}
          openDetails={ismeeting ? openMeeting : openSession}
          style={styles.card}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({card: {width: wide}});
