/*
 * Lists the free times of one day for one room at a time and puts the chosen one into the schedule
 * context. The picker only changes which room's slots are listed. A press on a slot writes its
 * time, room and place into the meeting, and that opens the way to the next step. The highlight is
 * worked out from the meeting itself, so it is still there on coming back from the details.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {PickerField} from '@/ui/pickers/PickerField';
import {AppCheckbox} from '@/ui/text/AppCheckbox';
import {meetingHours} from '../meetingHours';
import {useMeetingScheduleContext} from '../MeetingScheduleProvider';
import {MeetingBand} from './MeetingBand';
import {StepButtons} from './StepButtons';

/** The free times of the chosen day, by room. */
export function StepMeetingSlots() {
  const schedule = useMeetingScheduleContext();
  const {meetingSlots, meeting, selectedDate, isselected} = schedule;
  const {date} = selectedDate;
  // The slots are grouped by day under the same number of seconds that selectedDate holds. A day
  // without an entry gives an empty list, not an error.
  const tracks = meetingSlots?.slots_by_tracks[date] ?? [];
  const zone = meetingSlots?.sender_timezone;
  // Back from the details, the room of the chosen time shows.
  const [index, setIndex] = useState(() =>
    Math.max(
      0,
      tracks.findIndex(({track}) => track.scheduletrackid === meeting.linked_track),
    ),
  );
  // Undefined when the day has no rooms, hence the optional access in isChosen and in the list's
  // data. Inside renderItem it is sure to exist, because the rows come from its own slots.
  const chosen = tracks[index];

  const texts = LanguageText.dynamic;
  const day = Common.utcDateInFormat(date * 1000, 'LL');
  // Keeps the order and length of tracks, nameless rooms included, because the picker hands back a
  // position that is then used as an index into tracks.
  const rooms = tracks.map(({track}) => track.trackname || texts.kNoRoom);
  // Start time alone isn't enough, as two rooms can be free at once. With room 5 chosen for 10:00,
  // the 10:00 slot of room 7 tests whether [undefined, 7] includes 5 and stays plain. A meeting
  // without a linked track matches by time only.
  const isChosen = (starttime: number) =>
    starttime === meeting.starttime && [undefined, chosen?.track.scheduletrackid].includes(meeting.linked_track);

  // The look of a row depends on the meeting and the checkbox, which aren't part of data.
  // extraData names them so that the list can tell when its rows are out of date.
  return (
    <>
      <View style={CommonStyles.flexOne}>
        <RecyclingList
          data={chosen?.slots ?? []}
          numColumns={2}
          keyExtractor={({starttime}) => `${starttime}`}
          extraData={[meeting.starttime, meeting.linked_track, isselected]}
          showsVerticalScrollIndicator={false}
          ListHeaderComponent={
            <>
              <MeetingBand>
                <SKTextLabel
                  text={Common.utcDateInFormat(date * 1000, 'dddd')}
                  fontType="medium"
                  fontSize={SKFontSize.size20}
                />
                <SKTextLabel text={day} />
                <SKTextLabel text={`${texts.KTimeZoneText} ${zone ?? ''}`} fontSize={SKFontSize.size12} />
              </MeetingBand>
              <View style={[CommonStyles.narrow, styles.choices]}>
                {rooms.length > 1 && (
                  <PickerField title={texts.kMeetingRoom} entries={rooms} selected={index} onChoose={setIndex} />
                )}
                <SKTextLabel text={texts.KAvailableSlots} fontType="medium" fontSize={SKFontSize.size18} />
                <AppCheckbox
                  text={texts.KShowMyAvailabilityOnly}
                  fontSize={SKFontSize.size16}
                  selected={isselected}
                  onPress={schedule.toggleMyAvailibility}
                />
              </View>
            </>
          }
          ListEmptyComponent={<ListEmptyComponent title={texts.KNoAvailableslots} subtitle={day} />}
          renderItem={({item: slot, index: place}) => (
            <SKButton
              type={isChosen(slot.starttime) ? 'primary' : 'secondary'}
              text={meetingHours(slot, zone)}
              fontSize={SKFontSize.size14}
              disabled={isselected && !slot.isavailable}
              aria-selected={isChosen(slot.starttime)}
              onPress={() => {
                const {scheduletrackid, trackname} = chosen.track;
                // A room's own name wins as the place. A room without one, be it empty or missing,
                // falls back to the location that came with the slots.
                const location = trackname || meetingSlots?.location;
                // The room and place follow the spread, so they win over fields of the same name
                // in the slot. All go in with one call, so time and room change together.
                schedule.changeValues({...slot, linked_track: scheduletrackid, location});
              }}
              style={[
                CommonStyles.borderWidth1,
                styles.slot,
                place % 2 === 0 ? styles.first : styles.second,
                BorderColor(isChosen(slot.starttime) ? SKColors.theme : SKColors.grey100),
              ]}
            />
          )}
          contentContainerStyle={styles.list}
        />
      </View>
      <StepButtons
        back={{text: texts.kPreviousText, onPress: schedule.backAction}}
        next={{
          text: texts.kNextText,
          disabled: meeting.endtime === 0,
          // The date is passed again unchanged, and only the step moves on. The button stays
          // disabled while endtime is 0, so the details always have an end to reckon the length
          // from.
          onPress: () => schedule.actionSelectDate({date, step: 2}),
        }}
      />
    </>
  );
}

/**
 * The second column's start margin differs from the first's end margin: m4 and m8 together make
 * the gap, while both outer edges get m16.
 */
const styles = StyleSheet.create({
  choices: {padding: SKMargin.m16, gap: SKMargin.m8},
  list: {height: 'auto'},
  slot: {marginBottom: SKMargin.m12, paddingHorizontal: SKMargin.m4},
  first: {marginStart: SKMargin.m16, marginEnd: SKMargin.m4},
  second: {marginStart: SKMargin.m8, marginEnd: SKMargin.m16},
});
