/*
 * Shows upcoming sessions or meetings as a strip of wide cards. The ismeeting flag picks what
 * useUpcomingSessions returns, how a card is drawn and what a tap on it opens.
 */
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SessionRecord} from '@/core/records/contentRecords';
import {type Section} from '../cards';
import {useUpcomingSessions} from '../useUpcomingSessions';
import {OverviewSessionItem} from './OverviewSessionItem';
import {SectionStrip} from './SectionStrip';
import {wideCard} from './stripSizes';

/**
 * Kept outside the component so that each render passes the same function to the memoized card.
 * The screen expects the session's id under the name id.
 */
const openMeeting = ({sessionid: id}: SessionRecord) => NavigationUtil.navigate('MeetingDetails', {id});

/** What is on now, and what comes next. */
export function OverviewSchedules({id, ismeeting, ...section}: Section & {id: string; ismeeting: boolean}) {
  // id and ismeeting are taken out of the props above, so the strip gets just the general section
  // props.
  const sessions = useUpcomingSessions(id, ismeeting);
  return (
    <SectionStrip
      {...section}
      items={sessions}
      alwaysMore
      renderItem={session => (
        <OverviewSessionItem
          key={session.sessionid}
          item={session}
          ismeeting={ismeeting}
          openDetails={ismeeting ? openMeeting : undefined}
          style={wideCard}
        />
      )}
    />
  );
}
