/*
 * Shows one meeting with its status, facts and notes, followed by the people. Requests are split
 * into open ones, which can be accepted or rejected, and accepted ones, which can only be
 * rejected. Those answers, like the user's own withdrawal from a public meeting, go through decide
 * from useTableDecision. The other participants are listed without buttons.
 */
import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {isSeated, participantsOf, startsAt} from '../meetingDays';
import {useTableDecision} from '../useTableDecision';
import {CancelMeetingButton} from './CancelMeetingButton';
import {ManageMemeberCell} from './ManageMemeberCell';
import {MeetingFacts} from './MeetingFacts';
import {MeetingNotes} from './MeetingNotes';
import {MeetingStatusBox} from './MeetingStatusBox';

/** A meeting table: who sits at it, and for its holder who would like to. */
export function TableMeetingDetails({details}: {details: SessionRecord}) {
  const me = useAppSelector(selUserId);
  // A decision is marked by the id it concerns: pending equal to a person's id dims that row, and
  // pending equal to the user's own id makes the cancel button show that it is sending.
  const {isPublic, pending, decide} = useTableDecision(details);
  const {ispurchased, meeting_status, meeting_requests} = details;
  // Requests count only where ispurchased is set. Otherwise, or when the record has none, the list
  // is empty and everything below works without further checks.
  const requests = (ispurchased && meeting_requests) || [];
  // This test and the next are exact opposites, so each request lands in one of the two groups and
  // none in both.
  const asking = requests.filter(({status}) => !status);
  const confirmed = requests.filter(({status}) => status);
  // Whom the holder let in is shown once, with the way to take the place back.
  const participants = participantsOf(details).filter(id => !confirmed.some(({appuserid}) => appuserid === id));

  const {kMeetingRequests, kConfirmedParticipants} = LanguageText.dynamic;
  const heading = (text: string, count: number) => (
    <SKTextLabel text={`${text}: ${count}`} fontType="medium" fontSize={SKFontSize.size14} />
  );
  // For a seated user the count matches the rows: 1 confirmed, 2 participants and the user make 4.
  // Whether the meeting's time is over is worked out during the render, so it changes only with
  // the next one. Cancelling is a decision too: the user rejects their own id, which is offered
  // only for a public meeting with a meeting_status.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={[CommonStyles.narrow, styles.details]}>
        <MeetingStatusBox ismeetingConfirmed={isSeated(details)} dateTimeOver={startsAt(details) < Date.now()} />
        <MeetingFacts meeting={details} />
        <MeetingNotes text={Common.parseCurrentLanguageContent(details.description)} />
        {asking.length > 0 && (
          <View>
            {heading(kMeetingRequests, asking.length)}
            {asking.map(({appuserid, notes}) => (
              <ManageMemeberCell
                key={appuserid}
                appuserid={appuserid}
                note={notes ?? undefined}
                hideTags
                showAccept
                showReject
                onPress={choice => void decide(choice, appuserid)}
                style={pending === appuserid && CommonStyles.disabled}
              />
            ))}
          </View>
        )}
        <View>
          {heading(kConfirmedParticipants, participants.length + confirmed.length + 1)}
          {confirmed.map(({appuserid, notes}) => (
            <ManageMemeberCell
              key={appuserid}
              appuserid={appuserid}
              note={notes ?? undefined}
              hideTags
              showReject
              onPress={choice => void decide(choice, appuserid)}
              style={pending === appuserid && CommonStyles.disabled}
            />
          ))}
          {isSeated(details) && <AttendeeCell appuserid={me} hideTags style={styles.person} />}
          {participants.map(id => (
            <AttendeeCell key={id} appuserid={id} hideTags style={styles.person} />
          ))}
        </View>
      </ScrollView>
      {isPublic && meeting_status && (
        <View style={[CommonStyles.narrow, CommonStyles.flexRow, CommonStyles.paddingStandard]}>
          <CancelMeetingButton isSending={pending === me} onPress={() => void decide('reject', me)} />
        </View>
      )}
      <AccessDenied menu="meetings" />
    </SafeAreaView>
  );
}

/**
 * The details container pads the sides once for everything inside it, so the cells of the
 * participants add no side padding of their own.
 */
const styles = StyleSheet.create({
  details: {padding: SKMargin.m16, gap: SKMargin.m16},
  person: {paddingHorizontal: 0},
});
