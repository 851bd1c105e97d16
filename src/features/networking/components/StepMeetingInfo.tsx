/*
 * Collects the title, place and notes of a meeting whose day and time are already chosen, and
 * sends the request. Each input starts from the meeting in the schedule context and writes every
 * change back there, so the context holds the text and the inputs aren't driven by it. The last
 * button has the title field update its status and then calls scheduleMeeting, which gets no
 * arguments and relies on those earlier writes.
 */
import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText, phrase} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput, type SKTextInputRef} from '@/ui/input/SKTextInput';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {meetingHours} from '../meetingHours';
import {useMeetingScheduleContext} from '../MeetingScheduleProvider';
import {StepButtons} from './StepButtons';

/** What the meeting is about, before it is asked for. */
export function StepMeetingInfo() {
  // Cancel uses this to leave by the root navigation, whereas the Change button runs the
  // schedule's backAction.
  const {goBack} = useRootNavigation();
  const schedule = useMeetingScheduleContext();
  const {meetingSlots, meeting, selectedDate, changeValues} = schedule;
  const {info, sender_timezone: zone} = meetingSlots ?? {};
  // A public meeting brings its title with the time. Where it doesn't, somebody must be able to write one.
  const [isTitled] = useState(() => Boolean(info?.public && meeting.title));
  // Needed because the title field shows its status on request: the button that sends the meeting
  // lies outside the field and reaches it through this ref.
  const title = useRef<SKTextInputRef>(null);
  // A meeting in a room has its place fixed, so the location can't be edited. If that room left no
  // location, the field shows kNoRoom. Without a linked track the field is open and starts empty
  // or with the stored location.
  const hasRoom = Boolean(meeting.linked_track);

  const texts = LanguageText.dynamic;
  // Both times are in seconds: a start of 36000 and an end of 37800 give 1800 / 60 = 30 minutes.
  const minutes = (meeting.endtime - meeting.starttime) / 60;
  const heading = phrase(info?.public ? 'kMeetingOfMinutes' : 'kOneOnOneOfMinutes', {MINUTES: minutes});
  // The date is kept in seconds and the formatter is given milliseconds. Weekday and date are both
  // formatted in UTC, so the time zone of the device doesn't move the meeting to a neighbouring
  // day.
  const day = selectedDate.date * 1000;
  return (
    <>
      <SKKeyboardAwareScrollView
        style={CommonStyles.flexOne}
        contentContainerStyle={[CommonStyles.narrow, styles.details]}
      >
        <SKTextLabel text={`${heading} \n${info?.name ?? ''}`} fontType="bold" fontSize={SKFontSize.size18} />
        <View style={[CommonStyles.flexCenter, styles.badge, BackgroundColor(SKColors.blackNoChange)]}>
          <SKIcon icon={SKIconType.calendarAdd} size={SKFontSize.size24} color={SKColors.whiteNoChange} />
        </View>
        <View>
          <SKTextLabel text={Common.utcDateInFormat(day, 'dddd')} fontType="medium" fontSize={SKFontSize.size20} />
          <View style={[CommonStyles.row, styles.time]}>
            <View style={CommonStyles.flexOne}>
              <SKTextLabel text={Common.utcDateInFormat(day, 'LL')} fontType="medium" />
              <SKTextLabel text={meetingHours(meeting, zone)} fontType="medium" />
            </View>
            <SKButton
              text={texts.kChange}
              fontSize={SKFontSize.size12}
              hitSlop={SKMargin.m8}
              onPress={schedule.backAction}
              style={styles.change}
            />
          </View>
          <SKTextLabel text={`${texts.KMyTimeZone} (${zone ?? ''})`} fontType="medium" fontSize={SKFontSize.size12} />
        </View>
        <View>
          <SKTextLabel text={texts.KMeetingTitle} fontType="medium" fontSize={SKFontSize.size14} style={styles.label}>
            <SKTextLabel text=" *" fontFamily="inherit" color={SKColors.red300} />
          </SKTextLabel>
          <SKTextInput
            ref={title}
            accessibilityLabel={texts.KMeetingTitle}
            isValid={Boolean}
            autoCapitalize="sentences"
            disabled={isTitled}
            defaultValue={meeting.title}
            onChangeText={text => changeValues({title: text})}
          />
        </View>
        <SKTextInput
          title={texts.KMeetingLocationAndLink}
          disabled={hasRoom}
          defaultValue={meeting.location ?? (hasRoom ? texts.kNoRoom : '')}
          onChangeText={location => changeValues({location})}
        />
        <SKTextInput
          title={texts.kNotesText}
          multiline
          autoCapitalize="sentences"
          defaultValue={meeting.description}
          onChangeText={description => changeValues({description})}
          containerStyle={styles.notes}
        />
      </SKKeyboardAwareScrollView>
      <StepButtons
        back={{text: texts.kCancel, fontSize: SKFontSize.size14, onPress: goBack}}
        next={{
          text: texts.kScheduleMeetingText,
          fontSize: SKFontSize.size14,
          showLoader: schedule.isScheduling,
          onPress: () => {
            // Comes first so that an empty title, which isValid={Boolean} turns down, is reflected
            // in the field at the press. It returns nothing that is used here: scheduleMeeting is
            // called next in either case.
            title.current?.ext_updateStatus();
            void schedule.scheduleMeeting();
          },
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  details: {padding: SKMargin.m16, gap: SKMargin.m16},
  badge: {width: 46, height: 46, borderRadius: 23},
  time: {gap: SKMargin.m12, marginBottom: SKMargin.m8},
  change: {height: 36, paddingHorizontal: SKMargin.m12},
  label: {marginBottom: SKMargin.m8},
  notes: {height: 90},
});
