/*
 * Shows a scan as a LeadRow for the person on the other side of it. The id of that person is
 * worked out from the scan and the current user, and picture, name and job title are then drawn by
 * that id. Pressing the row opens the lead form for this scan.
 */
import {type UserScanRecord} from '@/core/records/userRecords';
import {memo} from '@/core/theme/memo';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {ProfileName} from '@/ui/people/ProfileName';
import {readAnswers} from '../leadAnswers';
import {otherParty} from '../leadInfo';
import {LeadRow} from './LeadRow';

/** A scanned person as a lead. */
export const LeadCell = memo(function LeadCell({item}: {item: UserScanRecord}) {
  const {navigate} = useRootNavigation();
  const appuserid = otherParty(item, useAppSelector(selUserId));
  const attendee = useAppSelector(selAttendeeById(appuserid));
  // Stands after the hooks, which must run in the same order on every render. The subscription to
  // the store also stays in place, so the row appears once the attendee is there.
  if (!attendee) return null;
  return (
    <LeadRow
      picture={<ProfileImage appuserid={appuserid} size={48} radius={24} force disabled />}
      isAnswered={Boolean(readAnswers(item.response_lead))}
      onPress={() => navigate('LeadForm', {appuserid, id: item.id, leadAddMsg: false})}
    >
      <ProfileName appuserid={appuserid} force disabled />
      <ProfileJobtitle appuserid={appuserid} style={null} />
    </LeadRow>
  );
});
