/*
 * Loads the user's meeting settings, holds edits to them and saves them when the screen loses
 * focus or the app goes to the background. Saves are chained in one promise shared by all visits,
 * and loading waits for it, so a quick return doesn't read outdated settings. Availability takes
 * another way: it is written to the user's profile at once.
 */
import {useEffect, useEffectEvent, useState} from 'react';

import {updateUserInfo} from '@/app/setup/updateUserInfo';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type MeetingSettingsRecord} from '@/core/records/meetingRecords';
import {onStayEnd} from '@/core/stay';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {onAppStateChange} from '@/platform/appState';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selTableMeetings} from '@/state/appOther/appOtherSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {fetchMeetingSettings, updateMeetingSettings} from '@/state/operations/meetingOperations';
import {updateUserProfileInfo} from '@/state/operations/profileOperations';
import {finishedWindows, intervalInfo, meetingLengths, weekdaysOf} from './meetingWindows';

/** The next visit reads the settings only once those of the last one are saved. */
let lastSave: Promise<unknown> = Promise.resolve();
// The chain starts anew here, so that the next stay doesn't wait for saves of the last one.
onStayEnd(() => (lastSave = Promise.resolve()));

/** Whether and when the user can be booked. What is changed is saved as soon as the screen is left. */
export function useMeetingInfo() {
  const dispatch = useAppDispatch();
  const hasFocus = useScreenFocus();
  const rules = useAppSelector(state => selEventSettings(state)?.meetingsettings);
  const days = useAppSelector(selTableMeetings);
  const isHeldAvailable = useAppSelector(state => Boolean(selUserInfo(state)?.ismeetingavailable));
  const [changed, updateSettings] = useState<MeetingSettingsRecord>();
  const [wish, setWish] = useState<boolean>();

  const load = async () => {
    await lastSave;
    return fetchMeetingSettings(rules ?? {});
  };
  const {value, hasFailed, ask} = useAnswer(!changed && load, []);
  // An edit replaces the loaded record as a whole, so updateSettings must be given complete
  // settings, not just the changed fields.
  const settings = changed ?? value;

  // As an effect event this reads the latest settings although the effect depends on focus alone.
  // With the settings among its dependencies, the cleanup would save after every edit.
  const updateUserMeetingSettings = useEffectEvent(() => {
    if (!settings) return;
    const save = async () => {
      const id = await updateMeetingSettings({...settings, schedule: finishedWindows(settings.schedule)});
      // Settings are sent even when nobody edited them, but a failure is told only when an edit is
      // at stake.
      if (id === undefined && changed) {
        SKToastMsg.showToast({title: LanguageText.dynamic.kErrorWhileUpdating, type: 'error'});
      }
    };
    // Two saves in quick succession, such as going to the background and then leaving, run one
    // after the other, so the later one wins.
    lastSave = lastSave.then(save);
  });
  useEffect(() => {
    if (!hasFocus) return undefined;
    // The system may end an app that nobody looks at.
    const stopListening = onAppStateChange(appState => {
      if (appState === 'background') updateUserMeetingSettings();
    });
    return () => {
      stopListening();
      updateUserMeetingSettings();
    };
  }, [hasFocus]);

  const changeAvailability = async () => {
    if (wish !== undefined) return;
    // Shown at once, and while it is set further presses are ignored. When the update fails,
    // clearing it brings the held value back.
    setWish(!isHeldAvailable);
    const user = await updateUserProfileInfo({ismeetingavailable: isHeldAvailable ? 0 : 1});
    if (user) await dispatch(updateUserInfo(user));
    setWish(undefined);
  };

  return {
    isAvailable: wish ?? isHeldAvailable,
    changeAvailability,
    settings,
    updateSettings,
    hasFailed,
    loadAgain: () => void ask(),
    intervals: meetingLengths(rules?.max_meeting_duration).map(intervalInfo),
    breakIntervals: APP_CONFIGS.meetingBreaks.map(intervalInfo),
    availableDays: weekdaysOf(days.map(({scheduledate}) => scheduledate)),
  };
}
