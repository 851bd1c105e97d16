/*
 * Drives the three steps in which a meeting is booked or moved. A starting record is made once, a
 * draft keeps the edits, and the slots tell when the other side can be met in the shown time zone.
 * Going forward stores the chosen fields, going back drops a time that no longer applies, and the
 * last step sends the draft, refreshes the lists and leaves the wizard. Meeting times are in
 * seconds, and 0 means that none is chosen.
 */
import {useCallback, useState} from 'react';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {type MeetingBookingRecord} from '@/core/records/meetingRecords';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {showAlert} from '@/core/ui/showAlert';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {timeZone} from '@/platform/locale';
import {useDraft} from '@/state/appDrafts/useDraft';
import {selMeetingTabId} from '@/state/appEvent/appEventSelectors';
import {fetchSchedules} from '@/state/appOther/appOtherThunks';
import {selScheduleTimezone} from '@/state/appSettings/appSettingsSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {fetchingMeetingSlots} from '@/state/operations/meetingOperations';
import {store} from '@/state/store';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {bookMeeting, newMeeting} from './bookMeeting';
import {refreshMeetings} from './refreshMeetings';
import {tellSlotRefusal} from './tellSlotRefusal';

/** The day, the time, the details. */
export type MeetingWizardStep = 0 | 1 | 2;

/** `date` is a day of `eventdatearr`, or before one is chosen the start of the meeting that is moved. */
export type WizardPosition = {date: number; step: MeetingWizardStep};

export type MeetingParty = ScreenRoute<'ScheduleMeeting'>['params'];

const DAY = 24 * 3600;
const noTime = {starttime: 0, endtime: 0};

/** The meeting to book, which begins as the one that is moved. */
function openBooking({userid, id}: MeetingParty): MeetingBookingRecord {
  const {userId = 0} = NetworkAPI.userAccess;
  // An id that isn't among the held meetings gives undefined. Spreading that adds nothing, so the
  // booking then begins as a fresh one without an id.
  const held = id === undefined ? undefined : store.getState().appUser.meetings.find(meeting => meeting.id === id);
  const fresh = {title: '', description: '', user1: userId, user2: userid, createdby: userId};
  // The held meeting comes last, so its own times, texts and people override the empty ones.
  return {...noTime, ...fresh, isavailable: true, d: '', ...held};
}

/** Whether a time falls on that day, given by its midnight in UTC, where the user reads times. */
function isOnDay(starttime: number, day: number, zone = timeZone()): boolean {
  // The offset is asked for at the meeting's own moment, because daylight saving time can differ
  // between now and then.
  const shown = starttime + Common.getTimezoneOffset(zone, starttime * 1000) / 1000;
  // Cuts the shifted time down to its midnight. With an offset of 3600 seconds, 862200 (23:30 in
  // UTC) becomes 865800, which gives 10 * 86400 = 864000: the meeting lies on the next day.
  return Math.floor(shown / DAY) * DAY === day;
}

/** The other side is busy with nothing then, but the user is. */
function confirmConflict(): Promise<boolean> {
  const {kMeetingConflict, kMeetingConflictDesc, kCancel, kYesText} = LanguageText.dynamic;
  return new Promise(resolve => {
    showAlert({
      title: kMeetingConflict,
      subtitle: kMeetingConflictDesc,
      primary: kCancel,
      secondary: kYesText,
      // The primary button is the one that cancels, so only the secondary one agrees.
      onPress: button => resolve(button === 'secondary'),
      // An alert that goes away without a press counts as no. After a press this changes nothing,
      // since a promise keeps its first result.
      onRemoved: () => resolve(false),
    });
  });
}

/** When the other side can be met; nothing when no answer came. */
const getSlots = async (party: MeetingParty, zone: string) => (await fetchingMeetingSlots(party, zone)) || undefined;

/** Books a meeting in three steps, or moves one. */
export function useMeetingSchedule(party: MeetingParty) {
  const {other} = party;
  const dispatch = useAppDispatch();
  const {goBack, leaveFor, navigate} = useRootNavigation();
  const shownZone = useAppSelector(selScheduleTimezone) || timeZone();
  const slots = useAnswer(getSlots, [party, shownZone]);
  const {value: meetingSlots, isLoading: loading} = slots;
  // Stays as it was when the wizard opened. bookMeeting gets it beside the edited booking.
  const [opened] = useState(() => openBooking(party));
  // The draft belongs to the meeting's id, or for a new one to userid and other, so bookings with
  // different people don't mix.
  const {
    content: meeting,
    isReady,
    change,
    send,
  } = useDraft({
    kind: 'meeting',
    id: opened.id ?? JSON.stringify([party.userid, other]),
    start: () => opened,
    thing: opened.id ? undefined : newMeeting,
  });
  const [selectedDate, setSelectedDate] = useState<WizardPosition>({date: meeting.starttime, step: 0});
  const [isselected, setIsSelected] = useState(false);
  const [isScheduling, setScheduling] = useState(false);
  // Undefined until the slots are there; isOnDay then falls back to the zone of the device.
  const zone = meetingSlots?.sender_timezone;

  const changeValues = useCallback((fields: Partial<MeetingBookingRecord>) => change(() => fields), [change]);

  const toggleMyAvailibility = useCallback(() => {
    setIsSelected(held => !held);
    // A time chosen before the switch is dropped, whichever way it goes.
    changeValues(noTime);
  }, [changeValues]);

  // Only the way into step 1 compares the days. Going on to step 2 keeps the time that was just
  // chosen.
  const actionSelectDate = useCallback(
    (position: WizardPosition) => {
      LayoutAnimationUtil.animateLinear();
      // A meeting that is moved to another day doesn't keep its time, which lies on the old one.
      if (position.step === 1 && !isOnDay(meeting.starttime, position.date, zone)) changeValues(noTime);
      setSelectedDate(position);
    },
    [changeValues, meeting.starttime, zone],
  );

  const {step} = selectedDate;
  // Goes from 2 to 1 to 0 and then out of the wizard. Leaving step 1 drops the time, while leaving
  // step 2 keeps it, so that the user can still see or change it.
  const backAction = useCallback(() => {
    if (step === 0) return goBack();
    LayoutAnimationUtil.animateEaseInOut(true);
    if (step === 1) changeValues(noTime);
    // The date is carried over, so the chosen day survives the way back.
    return setSelectedDate(({date}) => ({date, step: step === 2 ? 1 : 0}));
  }, [changeValues, goBack, step]);

  const scheduleMeeting = async () => {
    if (meeting.title === '') {
      return SKToastMsg.showToast({title: LanguageText.dynamic.kEnterMandatory, type: 'error'});
    }
    // Asked before isScheduling is set, so a user who says no finds the wizard as it was.
    if (!meeting.isavailable && !(await confirmConflict())) return undefined;
    setScheduling(true);
    // The callback can give send only an id or undefined, so the reason for a refusal is carried
    // out in this variable.
    let refusal = '';
    const id = await send({meeting, other}, async (booking, former) => {
      const result = await bookMeeting(booking, opened, former);
      if (typeof result === 'number') return result;
      refusal = result;
      return undefined;
    });
    if (id === null) return undefined;
    if (!id) {
      // After a refusal the wizard stays open and the user can choose again.
      setScheduling(false);
      return tellSlotRefusal(refusal, other);
    }
    // A fresh booking has no status of its own and counts as 'scheduled'.
    const {starttime, endtime, title, description, user1, user2, createdby, location, status = 'scheduled'} = meeting;
    const booked = {id, starttime, endtime, title, description, user1, user2, createdby, location, status};
    // Who comes for a company is known only to the back end.
    const isListed = await refreshMeetings(other ? undefined : booked);
    // Read from the store directly, since the values of this render date from before the waiting.
    const apptabid = selMeetingTabId(store.getState());
    if (apptabid) await dispatch(fetchSchedules({apptabid}));
    return leaveFor(() => {
      // The details are opened only when refreshMeetings reports the meeting as listed. Otherwise
      // a toast confirms the request.
      if (isListed) navigate('MeetingDetails', {id});
      else SKToastMsg.showToast({title: LanguageText.dynamic.KMeetingRequestSent, type: 'success'});
    });
  };

  return {
    meetingSlots,
    isselected,
    loading: loading || !isReady,
    tryAgain: slots.ask,
    isScheduling,
    selectedDate,
    toggleMyAvailibility,
    backAction,
    scheduleMeeting,
    actionSelectDate,
    meeting,
    changeValues,
  };
}
