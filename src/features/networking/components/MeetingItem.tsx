/*
 * Draws one entry of the user's meeting list. A table meeting is handed on to TableMeetingItem; a
 * meeting of two people becomes a MeetingRow that holds its title, the other person and its place.
 */
import {StyleSheet} from 'react-native';

import {memo} from '@/core/theme/memo';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {type AnyMeeting, isTable} from '../meetingDays';
import {MeetingLink} from './MeetingLink';
import {MeetingRow} from './MeetingRow';
import {TableMeetingItem} from './TableMeetingItem';

/** One of the user's meetings. */
export const MeetingItem = memo(function MeetingItem({item}: {item: AnyMeeting}) {
  const userid = useAppSelector(selUserId);
  if (isTable(item)) return <TableMeetingItem item={item} />;
  // Past the table check the item has two people, and the cell shows the one who isn't the user:
  // with userid 7, user1 7 and user2 9 it shows 9. A location such as "https…" becomes a link,
  // while "Hall 3" or a missing one goes to a plain label.
  const {title, user1, user2, location} = item;
  return (
    <MeetingRow meeting={item}>
      <SKTextLabel text={title} fontType="bold" numberOfLines={2} />
      <AttendeeCell appuserid={user1 === userid ? user2 : user1} isStatic hideTags style={styles.person} />
      {location?.startsWith('http') ? (
        <MeetingLink text="kMeetingLink" address={location} />
      ) : (
        <SKTextLabel text={location} fontSize={SKFontSize.size12} color={SKColors.grey500} numberOfLines={1} />
      )}
    </MeetingRow>
  );
});

const styles = StyleSheet.create({person: {paddingHorizontal: 0}});
