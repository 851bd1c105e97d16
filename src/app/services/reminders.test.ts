/*
 * Checks that reminders follow the meetings, tables and sessions in the store. A test fills the
 * store through meet or updateScheduleList, lets the reminders be aligned, and compares the three
 * places where a reminder leaves a trace: the calendar (events), the planned notices (notices) and
 * the settings (saved). Times are minutes from NOW, at which the clock is set before each test.
 * The calendar's permission is granted beforehand, except where the question itself is tested.
 */
import {dayjs} from '@/core/common/dayjs';
import {type SessionRecord} from '@/core/records/contentRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {calendar} from '@/platform/calendar';
import {keyValueStore} from '@/platform/keyValueStore';
import {planned} from '@/platform/localNotifications.web';
import {preparePlatform} from '@/platform/prepare';
import {updateScheduleList} from '@/state/appOther/appOtherSlice';
import {setShowSplash} from '@/state/appTemp/appTempSlice';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {NotificationService} from './NotificationService';
import {type Reminder, removeReminder, saveReminder} from './reminders';
import {alignSessionReminders} from './sessionReminders';
import {askedQuestion, enterSampleEvent, shownAlert} from './testing/sampleEvent';

/** Eight in the morning, wherever the test runs. */
const NOW = dayjs('2030-05-13T08:00:00');
/**
 * Seconds since 1970, as meetings and reminders carry them; `table` turns them into UTC texts.
 */
const at = (minutes: number) => NOW.unix() + minutes * 60;
/**
 * Seven in the morning so many days from now. This number is also the id of that day's notice.
 */
const morningIn = (days: number) => NOW.add(days, 'day').hour(7).unix();
const DAY = 24 * 60;
const SESSION: Reminder = {kind: 'session', id: 5, title: 'Talk', startDate: at(90), endDate: at(120)};

const meeting = (id: number, minutes: number, status = 'accepted') => ({
  id,
  title: `M${id}`,
  status,
  starttime: at(minutes),
  endtime: at(minutes + 30),
});
const table = (sessionid: number, minutes: number, more: Partial<SessionRecord>) => ({
  sessionid,
  title: `T${sessionid}`,
  starttime_gmt: dayjs.unix(at(minutes)).utc().format('YYYY-MM-DD HH:mm:ss'),
  endtime_gmt: dayjs
    .unix(at(minutes + 30))
    .utc()
    .format('YYYY-MM-DD HH:mm:ss'),
  ...more,
});

function meet(meetings: object[], tables: object[] = []) {
  // Puts the meetings in as if a fetch had just ended, without a request.
  store.dispatch({type: 'appUser/fetchMyMeetings/fulfilled', payload: meetings});
  const days = [{scheduledateid: 1, tracks: [{sessions: tables}]}];
  store.dispatch(updateScheduleList({211: days} as unknown as Parameters<typeof updateScheduleList>[0]));
}
const align = () => NotificationService.configureMeetingReminders();

/** "title minutes" of each calendar event, where minutes is its alarm's distance from now. */
async function events(): Promise<string[]> {
  const all = await calendar.findEvents(NOW.subtract(1, 'year').toISOString(), NOW.add(1, 'year').toISOString());
  return all.map(({title, alarmDates}) => `${title} ${dayjs(alarmDates[0]).diff(NOW, 'minute')}`).sort();
}
/**
 * Sorted as numbers, since the default order compares texts and would misplace negative ids.
 */
const notices = () => [...planned.keys()].sort((a, b) => a - b);
const saved = () => Object.keys(store.getState().appSettings.savedReminders).sort();

beforeAll(preparePlatform);
beforeEach(async () => {
  // Only the date is to stand still. Real timeouts and microtasks let the awaited work go on.
  jest.useFakeTimers({now: NOW.toDate(), doNotFake: ['nextTick', 'setImmediate', 'setTimeout', 'queueMicrotask']});
  fakeBackEnd();
  keyValueStore.set('answer.calendar', 'yes');
  keyValueStore.remove('calendarEvents');
  planned.clear();
  await enterSampleEvent([], {isadmin: false});
  // These flags live on the service and outlast a test, so they are set anew each time.
  NotificationService.pushOpted = true;
  NotificationService.askedCalendarForCurrentSession = false;
});
afterEach(async () => {
  await store.dispatch(exitFromEvent());
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it('reminds of the meetings that stand and are not about to begin, and of their days', async () => {
  const held = [table(1, 2 * DAY, {ispurchased: 1}), table(2, 60, {meeting_status: {status: 'accepted'}})];
  meet(
    [meeting(1, 5), meeting(2, 11), meeting(3, DAY), meeting(4, DAY + 60), meeting(5, DAY, 'scheduled')],
    [...held, table(3, 60, {meeting_status: {status: ''}}), table(4, 60, {})],
  );
  await align();
  // The alarm rings ten minutes before the start: the meeting in 11 minutes gives "M2 1", while
  // for the one in 5 minutes that moment has passed. Meeting 5 is only scheduled, and tables 3 and
  // 4 are neither bought nor accepted.
  expect(await events()).toEqual([`M2 1`, `M3 ${DAY - 10}`, `M4 ${DAY + 50}`, `T1 ${2 * DAY - 10}`, 'T2 50'].sort());
  // Meetings have the id times -2, tables one less than that: meeting 4 gives -8 and table 2 gives
  // -5. This keeps them apart from each other and from sessions, which use their own positive id.
  // Each later day with something on it adds one notice; today's seven o'clock is already over.
  expect(notices()).toEqual([-8, -6, -5, -4, -3, morningIn(1), morningIn(2)]);
  expect(saved()).toEqual(['meeting-2', 'meeting-3', 'meeting-4', 'table-1', 'table-2']);
});

it('moves, keeps and removes reminders with their meetings, and leaves those of sessions alone', async () => {
  await saveReminder(SESSION, 30);
  meet([meeting(1, 60), meeting(2, DAY), meeting(3, 12)]);
  // Two runs at once must still leave one event for each meeting.
  await Promise.all([align(), align()]);
  expect(await events()).toEqual(['M1 50', `M2 ${DAY - 10}`, 'M3 2', 'Talk 60']);

  // Five minutes on, the alarm of meeting 3 is past, since it was due after two. It stays all the
  // same because the meeting hasn't changed. Meeting 2 is gone from the list and loses its
  // reminder, and meeting 1 moves.
  jest.setSystemTime(NOW.add(5, 'minute').toDate());
  meet([meeting(1, 120), meeting(3, 12)]);
  await align();
  expect(await events()).toEqual(['M1 110', 'M3 2', 'Talk 60']);
  expect(notices()).toEqual([-6, -2, 5]);

  meet([meeting(1, 120, 'cancelled')]);
  await align();
  expect([await events(), notices(), saved()]).toEqual([['Talk 60'], [5], ['5']]);
});

it('writes the calendar but no notices for users without pushes', async () => {
  NotificationService.pushOpted = false;
  meet([meeting(1, 60)]);
  await align();
  expect([await events(), notices()]).toEqual([['M1 50'], []]);
});

it('notes each event that was saved, when another fails', async () => {
  // Kept before the spy takes its place, so that the mock can pass the other events on.
  const {saveEvent} = calendar;
  jest.spyOn(calendar, 'saveEvent').mockImplementation(event => {
    return event.title === 'M2' ? Promise.reject(new Error('full')) : saveEvent(event);
  });
  meet([meeting(1, 60), meeting(2, 60)]);
  await align();
  // The second run meets a calendar that already holds M1 and must not write it twice, although M2
  // fails again.
  await align();
  expect([await events(), saved()]).toEqual([['M1 50'], ['meeting-1']]);
});

it('removes everything when the event is left, also what was just being saved', async () => {
  await saveReminder(SESSION, 30);
  meet([meeting(1, 60)]);
  const {saveEvent} = calendar;
  // The event is left in the middle of saving, and the calendar is written only after that. What
  // arrives so late has to be removed too.
  jest.spyOn(calendar, 'saveEvent').mockImplementation(async event => {
    void NotificationService.configureMeetingReminders(true);
    await store.dispatch(exitFromEvent());
    return saveEvent(event);
  });
  await align();
  await NotificationService.configureMeetingReminders(true);
  expect([await events(), notices(), saved()]).toEqual([[], [], []]);
});

it('asks for the calendar once, and reminds of nothing without it', async () => {
  keyValueStore.remove('answer.calendar');
  meet([meeting(1, 60)]);
  // Both runs need the calendar, yet once the first question is hidden no second one may appear.
  const aligned = [align(), align()];
  expect(await askedQuestion()).toBeDefined();
  ScreenOverlayManager.hide();
  await Promise.all(aligned);
  expect([shownAlert(), notices(), saved()]).toEqual([undefined, [], []]);
});

it('sets a session’s reminder while the question about the calendar waits for the user', async () => {
  keyValueStore.remove('answer.calendar');
  meet([meeting(1, 60)]);
  store.dispatch(setShowSplash(true));
  // Not awaited, because this run is held up by the question. Saving a session's reminder must not
  // queue up behind it.
  void align();
  // It has been answered elsewhere.
  await new Promise(resolve => setTimeout(resolve, 0));
  keyValueStore.set('answer.calendar', 'yes');
  await saveReminder(SESSION, 30);
  // Only the session's notice is there; the meeting's run is still waiting.
  expect(notices()).toEqual([5]);
  await store.dispatch(exitFromEvent());
});

it('changes a session’s reminder in place, and takes over an event that says the same', async () => {
  const time = (seconds: number) => new Date(seconds * 1000).toISOString();
  // The calendar already holds an event with the same title and times. Saving has to take it over,
  // or there would be two "Talk" events, one of them left behind after the removal.
  await calendar.saveEvent({title: 'Talk', startDate: time(at(90)), endDate: time(at(120)), minutesBefore: 5});
  await saveReminder(SESSION, 30);
  await saveReminder(SESSION, 60);
  // The start in 90 minutes less the new lead of 60; the first reminder, at 60, is gone.
  expect(await events()).toEqual(['Talk 30']);
  expect(planned.get(5)).toMatchObject({startDate: at(30), userInfo: {type: 'session'}});
  await removeReminder(SESSION);
  expect([await events(), notices(), saved()]).toEqual([[], [], []]);
});

it('has the reminders of sessions follow the schedule', async () => {
  const schedule = (sessions: object[]) =>
    store.dispatch(
      updateScheduleList({201: [{scheduledateid: 1, tracks: [{sessions}]}]} as unknown as Parameters<
        typeof updateScheduleList
      >[0]),
    );
  const talk = (minutes: number) => ({...table(5, minutes, {}), title: 'Talk'});
  const other = table(6, 300, {});
  schedule([talk(90), other]);
  await saveReminder(SESSION, 30);
  schedule([talk(150), other]);
  await alignSessionReminders();
  // The lead of 30 minutes is kept when the talk moves: 150 less 30 is 120, in the calendar as in
  // the notice.
  expect([await events(), planned.get(5)?.startDate]).toEqual([['Talk 120'], at(120)]);
  schedule([{...talk(150), title: 'Speech'}, other]);
  await alignSessionReminders();
  expect([await events(), planned.get(5)?.title]).toEqual([['Speech 120'], 'Speech']);
  // The other session stays, so the schedule isn't empty and only the talk is missing from it.
  schedule([other]);
  await alignSessionReminders();
  expect([await events(), notices(), saved()]).toEqual([[], [], []]);
});
