/*
 * Shows a meeting of two people with its status, facts, partner and notes, and lets the user
 * cancel, edit or accept it until it begins. An answer runs through one function: check, send,
 * then either tell the refusal and stay, or refresh the meetings and go back.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {type MeetingRecord, type MeetingStatus} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {setMyMeeting} from '@/state/operations/meetingOperations';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {startsAt} from '../meetingDays';
import {isAsRead, refreshMeetings} from '../refreshMeetings';
import {tellSlotRefusal} from '../tellSlotRefusal';
import {CancelMeetingButton} from './CancelMeetingButton';
import {MeetingFacts} from './MeetingFacts';
import {MeetingNotes} from './MeetingNotes';
import {MeetingStatusBox} from './MeetingStatusBox';

/** A meeting between two people, and what each of them can do about it. */
export function PersonalMeetingDetails({details}: {details: MeetingRecord}) {
  const {goBack, navigate} = useRootNavigation();
  // The rest depends on this: user1 asked for the meeting, user2 was invited.
  const isRequester = useAppSelector(selUserId) === details.user1;
  // Holds the answer under way, so that its own button shows the loader and further presses are
  // ignored.
  const [sending, setSending] = useState<MeetingStatus>();
  const other = isRequester ? details.user2 : details.user1;
  // Measured at the start, not the end: a meeting from 10:00 to 10:30 is over at 10:01. It is
  // worked out during a render, so an open screen notices at its next one.
  const isOver = startsAt(details) < Date.now();
  const isAccepted = details.status === 'accepted';

  const {KEditMeeting, KAcceptMeeting} = LanguageText.dynamic;
  const answer = async (status: MeetingStatus) => {
    if (sending) return;
    setSending(status);
    // An answer carries the whole meeting, so with an old time it would move it back.
    if (status === 'accepted' && !(await isAsRead(details))) {
      // The lock has to be released before leaving, or later presses would be ignored. Cancelling
      // skips this check.
      setSending(undefined);
      return tellSlotRefusal('');
    }
    // A copy, as details belongs to the caller; the same object is sent, sent again if need be,
    // and passed to the refresh.
    const answered = {...details, status};
    // Given twice, the same answer changes nothing more: one that got lost on the way is no refusal.
    let result = await setMyMeeting(answered);
    // There is one repeat at most; what it brings is final.
    if (result === '') result = await setMyMeeting(answered);
    setSending(undefined);
    // Any string counts as a refusal and keeps the user on this screen. Other results lead on to
    // the refresh and back.
    if (typeof result === 'string') return tellSlotRefusal(result);
    // The screen may have come from a push, with no list below it that would look for news.
    void refreshMeetings(answered);
    return goBack();
  };

  // Until the start, cancelling is offered to both sides. The requester can also edit, the invited
  // person can accept, and after accepting edits as well. While the status is 'scheduled', the
  // invited person sees no status box.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <ScrollView contentContainerStyle={[CommonStyles.narrow, styles.details]}>
        {(isRequester || details.status !== 'scheduled') && (
          <MeetingStatusBox ismeetingConfirmed={isAccepted} dateTimeOver={isOver} />
        )}
        <MeetingFacts meeting={details} />
        <AttendeeCell appuserid={other} style={styles.person} />
        <MeetingNotes text={details.description} />
      </ScrollView>
      {!isOver && (
        <View style={[CommonStyles.narrow, styles.actions]}>
          <View style={[CommonStyles.flexRow, styles.row]}>
            <CancelMeetingButton isSending={sending === 'cancelled'} onPress={() => void answer('cancelled')} />
            {(isRequester || isAccepted) && (
              <SKButton
                type="secondary"
                icon={SKIconType.clock15}
                iconSize={SKFontSize.size14}
                text={KEditMeeting.trim()}
                fontSize={SKFontSize.size14}
                onPress={() => navigate('ScheduleMeeting', {userid: other, id: details.id})}
                style={[styles.button, BackgroundColor(SKColors.grey50)]}
              />
            )}
          </View>
          {!isRequester && !isAccepted && (
            <SKButton
              text={KAcceptMeeting}
              fontSize={SKFontSize.size14}
              showLoader={sending === 'accepted'}
              onPress={() => void answer('accepted')}
            />
          )}
        </View>
      )}
      <AccessDenied menu="meetings" />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  details: {padding: SKMargin.m16, gap: SKMargin.m16},
  person: {paddingHorizontal: 0},
  actions: {padding: SKMargin.m16, gap: SKMargin.m12},
  row: {gap: SKMargin.m12},
  button: {flex: 1, paddingHorizontal: SKMargin.m8},
});
