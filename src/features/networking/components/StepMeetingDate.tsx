/*
 * Opens the booking with the picture and name of the other side, then offers its free days. The
 * data comes from the schedule context, and a press in the calendar goes to actionSelectDate
 * there, so nothing is kept here.
 */
import {ScrollView} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {TagItem} from '@/ui/pickers/TagItem';
import {useMeetingScheduleContext} from '../MeetingScheduleProvider';
import {Calender} from './Calender';
import {MeetingBand} from './MeetingBand';

/** Whom the meeting is with, and the days on which that side has time. */
export function StepMeetingDate() {
  const {meetingSlots, selectedDate, actionSelectDate, tryAgain} = useMeetingScheduleContext();
  const {info, eventdatearr} = meetingSlots ?? {};
  const texts = LanguageText.dynamic;
  // Goes into a template below, where a missing name would otherwise be printed as "undefined".
  const name = info?.name ?? '';
  // Without meetingSlots there is nothing to choose from, so a retry is offered. An empty list of
  // days is an answer, so it gets a text and no retry. The comparison with 0 is false for an
  // undefined list, which keeps that text from showing beside NoAnswer.
  return (
    <ScrollView showsVerticalScrollIndicator={false}>
      <MeetingBand>
        <ProfileImage uri={info?.image || undefined} fallbackName={name} size={56} radius={null} disabled />
        <SKTextLabel
          text={info?.public ? name : `${texts.KOneOnOneMeeting}\n${name}`}
          fontType="medium"
          fontSize={SKFontSize.size20}
          textAlign="center"
          numberOfLines={2}
        />
        {info?.public && <TagItem item={{interestid: 0, interest: texts.kPublic}} />}
      </MeetingBand>
      {!meetingSlots && <NoAnswer onRetry={tryAgain} />}
      {eventdatearr?.length === 0 && (
        <ListEmptyComponent
          {...Common.composeNotFoundText(texts.KAvailableDates, texts.kEmptySetAddedPlaceholder, texts.kCheckBackLater)}
          style={CommonStyles.marginTopDouble}
        />
      )}
      {!!eventdatearr?.length && (
        <Calender selected={selectedDate.date} slots={eventdatearr} onPress={actionSelectDate} />
      )}
    </ScrollView>
  );
}
