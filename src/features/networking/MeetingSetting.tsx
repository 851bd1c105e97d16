/*
 * Shows the user's meeting settings and writes changes straight back through useMeetingInfo,
 * without a draft or a save button. Changes to the record run through update, which lays them over
 * the current settings and hands on the whole record; the availability switch has its own call.
 * Windows are addressed by their place in schedule, by the day picker as well as by the time
 * dialog. A chosen time has to pass refusedTime before it is written.
 */
import {useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {type MeetingSettingsRecord, type MeetingWindowRecord} from '@/core/records/meetingRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {SettingRow} from '@/features/content/components/SettingRow';
import {SKDatePicker} from '@/ui/dates/SKDatePicker';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {showPicker} from '@/ui/pickers/showPicker';
import {MeetingWindow} from './components/MeetingWindow';
import {intervalInfo, isUnfinished, refusedTime} from './meetingWindows';
import {useMeetingInfo} from './useMeetingInfo';

/** Lets the user say whether and when others can book a meeting. */
export function MeetingSetting() {
  // The hook is the one source of settings, and info is kept whole because its failure flag,
  // intervals and availability are read further down.
  const info = useMeetingInfo();
  const {settings, availableDays, updateSettings} = info;
  // Tells which end of which window the time dialog is open for. Undefined means that no dialog is
  // shown.
  const [edited, setEdited] = useState<{place: number; end: 'from' | 'till'}>();
  const scroller = useRef<ScrollView>(null);
  // Set by add and read when the content changes its size. A ref is enough, since nothing that is
  // drawn depends on it.
  const hasGrown = useRef(false);

  // Without settings there is nothing to edit: the page stays blank while they are awaited and
  // offers a retry after a failure. The code below can rely on settings being there.
  if (!settings) {
    return (
      <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
        {info.hasFailed && <NoAnswer onRetry={info.loadAgain} />}
      </View>
    );
  }
  // Only the two numbers get a default, so a record without them shows the entry for 0 minutes.
  const {schedule, duration = 0, breaktime = 0, autoconfirm} = settings;
  const texts = LanguageText.dynamic;
  // The changes are laid over the settings of this render. Two calls from the same render would
  // both start from the same record, and the second would drop what the first changed, so put
  // joint changes into one call.
  const update = (changes: Partial<MeetingSettingsRecord>) => updateSettings({...settings, ...changes});
  const changeWindow = (place: number, changes: Partial<MeetingWindowRecord>) =>
    update({schedule: schedule.map((window, index) => (index === place ? {...window, ...changes} : window))});

  // A new window takes the first available day, so the list of days must not be empty. It starts
  // with both times at 0, and as long as a window counts as unfinished no further one is added.
  const add = () => {
    if (availableDays.length === 0 || schedule.some(isUnfinished)) return;
    hasGrown.current = true;
    update({schedule: [...schedule, {from: 0, till: 0, day: availableDays[0].id}]});
  };
  // Without an edited window there is no place to write to, so a late confirmation is ignored.
  const setTime = (time: Date) => {
    if (!edited) return;
    // A refused time closes the dialog as well: the next touch opens it anew.
    setEdited(undefined);
    // Times are kept as minutes since midnight in the device's local time: 14:35 becomes 14 * 60 +
    // 35 = 875.
    const minutes = time.getHours() * 60 + time.getMinutes();
    // A refusal is the key of the text to show, which is why it can index texts directly. A falsy
    // result lets the time through.
    const refusal = refusedTime(schedule, edited.place, edited.end, minutes);
    if (refusal) SKToastMsg.showToast({title: texts[refusal], type: 'error'});
    else changeWindow(edited.place, {[edited.end]: minutes});
  };
  // Serves both lengths of time. The picked id is stored as it is under the given key and comes
  // back as the selected one, so the ids of data have to be minutes.
  const choiceOf = (key: 'duration' | 'breaktime', minutes: number, data: typeof info.intervals) => ({
    current: intervalInfo(minutes).title.trim(),
    open: () =>
      showPicker({title: texts.KSelectDuration, data, selected: minutes, onSelect: id => update({[key]: id})}),
  });

  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <ScrollView
        ref={scroller}
        showsVerticalScrollIndicator={false}
        onContentSizeChange={() => {
          // The size also changes on the first layout and when a window is removed. The flag
          // limits the scrolling to a window just added, and waiting for this event makes sure
          // that the new row is already part of the content.
          if (hasGrown.current) scroller.current?.scrollToEnd({animated: true});
          hasGrown.current = false;
        }}
        contentContainerStyle={[CommonStyles.narrow, styles.page]}
      >
        <SettingRow
          title={texts.KMeetingAvailability}
          description={texts.KAttendingScheduleMeeting}
          toggle={{value: info.isAvailable, change: () => void info.changeAvailability()}}
        />
        <View style={styles.group}>
          <SettingRow
            title={texts.KMeetingConfirmation}
            description={texts.KMeetingConfirmAutomatically}
            toggle={{value: Boolean(autoconfirm), change: value => update({autoconfirm: value})}}
          />
          <SettingRow
            title={texts.KMeetingDuration}
            description={texts.KMeetingTimeSlotDuration}
            choice={choiceOf('duration', duration, info.intervals)}
          />
          <SettingRow
            title={texts.KMeetingBreaktime}
            description={texts.KMeetingBreakTimeDesc}
            choice={choiceOf('breaktime', breaktime, info.breakIntervals)}
          />
        </View>
        <View>
          <SKTextLabel text={texts.KScheduleTime} fontType="medium" />
          <SKTextLabel text={texts.KAvailableMeetingSlot} fontSize={SKFontSize.size12} color={SKColors.grey500} />
        </View>
        {schedule.map((window, place) => (
          <MeetingWindow
            key={place}
            window={window}
            onChooseDay={() =>
              showPicker({
                title: texts.KSelectWeekday,
                data: availableDays,
                selected: window.day,
                onSelect: day => changeWindow(place, {day}),
              })
            }
            onChooseTime={end => setEdited({place, end})}
            onRemove={() => update({schedule: schedule.filter((_window, index) => index !== place)})}
          />
        ))}
        <SKButton type="text" icon={SKIconType.plus} text={texts.KAddMoreText} onPress={add} style={styles.add} />
      </ScrollView>
      {edited && <SKDatePicker kind="time" minuteStep={5} onConfirm={setTime} onCancel={() => setEdited(undefined)} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: {padding: SKMargin.m16, gap: SKMargin.m16},
  group: {gap: 1},
  add: {alignSelf: 'flex-start'},
});
