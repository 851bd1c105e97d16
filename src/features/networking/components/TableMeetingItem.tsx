/*
 * Draws a table as a row of the meetings list: its title, the first participant, how many others
 * there are, its track, and the unanswered requests to join. The participants come from
 * `participantsOf`, and `MeetingRow` frames it all. The component holds no state, so the row
 * follows the record it is given.
 */
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {participantsOf} from '../meetingDays';
import {MeetingRow} from './MeetingRow';

/** A meeting table that the user holds, sits at or would like to join. */
export function TableMeetingItem({item}: {item: SessionRecord}) {
  const {title, trackname, ispurchased, meeting_requests} = item;
  // With `other_users` of "5,8,9", 5 gets the cell and the label says "+2"; an empty list leaves
  // both out.
  const [first, ...others] = participantsOf(item);
  // Counts for the holder alone: statuses 0, 1, 0 give 2. Anybody else gets 0, which hides the
  // label.
  const asking = ispurchased ? (meeting_requests ?? []).filter(({status}) => !status).length : 0;
  const {KMoreText, kJoinRequests} = LanguageText.dynamic;
  return (
    <MeetingRow meeting={item}>
      <SKTextLabel text={title} shouldParse fontType="bold" numberOfLines={2} />
      {first !== undefined && <AttendeeCell appuserid={first} isStatic hideTags style={styles.person} />}
      {others.length > 0 && (
        <SKTextLabel
          text={`+${others.length} ${KMoreText}`}
          fontType="bold"
          fontSize={SKFontSize.size14}
          color={SKColors.theme}
        />
      )}
      <SKTextLabel
        text={trackname}
        shouldParse
        fontSize={SKFontSize.size12}
        color={SKColors.grey500}
        numberOfLines={1}
      />
      {asking > 0 && (
        <SKTextLabel
          text={`${asking} ${kJoinRequests}`}
          fontType="medium"
          fontSize={SKFontSize.size12}
          color={SKColors.theme}
        />
      )}
    </MeetingRow>
  );
}

const styles = StyleSheet.create({person: {paddingHorizontal: 0}});
