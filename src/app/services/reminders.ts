import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {devLog} from '@/core/devLog';
import {LanguageText} from '@/core/language/LanguageText';
import {currentStay, isCurrentStay, onStayEnd} from '@/core/stay';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {calendar} from '@/platform/calendar';
import {type CalendarEvent, type DeviceCalendar} from '@/platform/calendar.types';
import {plannedNotifications} from '@/platform/localNotifications';
import {type LocalNotification} from '@/platform/localNotifications.types';
import {checkPermission} from '@/platform/permissions';
import {selTableMeetings} from '@/state/appOther/appOtherSelectors';
import {updateReminderList} from '@/state/appSettings/appSettingsSlice';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';
import {store} from '@/state/store';
import {showPermission} from '@/ui/permissions/showPermission';
import {askInTurn} from './askInTurn';
import {createQueue} from './createQueue';

/** "table" is a place at a meeting table, which is a session: its id can be that of a meeting too. */
type ReminderKind = 'session' | 'meeting' | 'table';

export type Reminder = {
  kind: ReminderKind;
  id: number;
  title: string;
  /** Unix seconds, like `endDate`. */
  startDate: number;
  endDate: number;
  location?: string;
};

/** Nothing that begins sooner gets a new reminder. */
const NOTICE_SECONDS = 600;
const MEETING_ALARM_MINUTES = 10;
const MORNING_HOUR = 7;
const ofMeeting = {type: 'meeting'};

const savedEvents = () => store.getState().appSettings.savedReminders;

/** Under which the calendar event of a reminder is noted. */
const keyOf = ({kind, id}: Pick<Reminder, 'kind' | 'id'>) => (kind === 'session' ? `${id}` : `${kind}-${id}`);

/** The number of its notice, which that of no other kind can meet. */
function noticeIdOf({kind, id}: Pick<Reminder, 'kind' | 'id'>): number {
  if (kind === 'session') return id;
  return kind === 'meeting' ? -2 * id : -2 * id - 1;
}

/** A title can be written in several languages. */
const titleOf = ({title}: Reminder) => Common.parseCurrentLanguageContent(title);

/** What a reminder tells, to be compared with what it should tell by now. */
export const contentOf = ({location, ...reminder}: Reminder): string =>
  JSON.stringify([titleOf(reminder), reminder.startDate, reminder.endDate, location]);

/** Changes wait for each other: two at once would write the same event twice. */
const inTurn = createQueue();

/** The device's main calendar. */
export async function getPrimaryCalendar(): Promise<DeviceCalendar | undefined> {
  const calendars = await calendar.findCalendars();
  return calendars.findLast(({isPrimary}) => isPrimary);
}

/** The calendar event of a reminder: the one that was saved for it, else one that says the same. */
export async function findReminderEvent(reminder: Reminder): Promise<CalendarEvent | undefined> {
  const [startDate, endDate] = [isoTime(reminder.startDate), isoTime(reminder.endDate)];
  const events = await calendar.findEvents(startDate, endDate);
  const savedId = savedEvents()[keyOf(reminder)];
  const saysSame = (event: CalendarEvent) =>
    event.startDate === startDate && event.endDate === endDate && event.title === titleOf(reminder);
  return events.find(({id}) => id === savedId) ?? events.findLast(saysSame);
}

const isoTime = (unixSeconds: number) => new Date(unixSeconds * 1000).toISOString();

async function writeEvent(reminder: Reminder, minutesBefore: number, calendarId: string): Promise<string> {
  const {startDate, endDate, location} = reminder;
  return calendar.saveEvent({
    id: savedEvents()[keyOf(reminder)] ?? (await findReminderEvent(reminder))?.id,
    calendarId,
    title: titleOf(reminder),
    startDate: isoTime(startDate),
    endDate: isoTime(endDate),
    location,
    minutesBefore,
  });
}

/** Writes the events and notes those that were saved. One that failed is written with the next change. */
async function saveEvents(reminders: Reminder[], minutesBefore: number, calendarId: string): Promise<void> {
  const stay = currentStay();
  const results = await Promise.allSettled(
    reminders.map(async reminder => [keyOf(reminder), await writeEvent(reminder, minutesBefore, calendarId)] as const),
  );
  const saved = results.flatMap(result => (result.status === 'fulfilled' ? [result.value] : []));
  if (isCurrentStay(stay)) store.dispatch(updateReminderList({add: Object.fromEntries(saved)}));
  // The event was left meanwhile, and its reminders with it.
  else await Promise.allSettled(saved.map(([, id]) => calendar.removeEvent(id)));
}

/** Removes saved events from the calendar. What can't be removed stays noted, so that it can be later. */
async function removeEvents(saved: [key: string, id: string][]): Promise<void> {
  if (!saved.length) return;
  const stay = currentStay();
  const results = await Promise.allSettled(saved.map(([, id]) => calendar.removeEvent(id)));
  const removed = saved.flatMap(([key], place) => (results[place].status === 'fulfilled' ? key : []));
  if (isCurrentStay(stay)) store.dispatch(updateReminderList({remove: removed}));
}

/**
 * Sets or moves a reminder: an alarm in the device's main calendar, if there is one, and a notice of the app's own.
 * The calendar's permission must have been granted. It asks nothing, so it can run while the user does something else.
 */
export const placeReminder = (reminder: Reminder, minutesBefore: number): Promise<void> =>
  inTurn(async () => {
    const primary = await getPrimaryCalendar();
    if (primary) await saveEvents([reminder], minutesBefore, primary.id);
    await setNotice(reminder, minutesBefore);
  });

/** Does the same for a user who wishes for it, and may ask for exact alarms. */
export async function saveReminder(reminder: Reminder, minutesBefore: number): Promise<void> {
  await placeReminder(reminder, minutesBefore);
  // The question leads out of the app, which the system may end meanwhile, so it comes last and nobody waits for it.
  askForExactAlarms()
    .then(isNew => (isNew ? inTurn(() => setNotice(reminder, minutesBefore)) : undefined))
    .catch(error => devLog('The reminder may come late', error));
}

async function setNotice(reminder: Reminder, minutesBefore: number): Promise<void> {
  const id = noticeIdOf(reminder);
  const startDate = reminder.startDate - minutesBefore * 60;
  // What a touch opens, and what it takes to move the reminder along.
  const userInfo = {
    type: reminder.kind,
    associatedid: `${reminder.id}`,
    begins: `${reminder.startDate}`,
    minutesBefore: `${minutesBefore}`,
    content: contentOf(reminder),
  };
  await MRVCustomModule.removeLocalNotifications([id]);
  await MRVCustomModule.configureLocalNotifications([{id, title: titleOf(reminder), desc: '', startDate, userInfo}]);
}

let wasAskedForAlarms = false;

/** Without this permission a reminder comes minutes late. True when the user has just given it; a refusal is told. */
async function askForExactAlarms(): Promise<boolean> {
  if (wasAskedForAlarms || (await checkPermission('alarm')) === 'granted') return false;
  wasAskedForAlarms = true;
  const isGranted = await showPermission('alarm');
  if (!isGranted) SKToastMsg.showToast({title: LanguageText.dynamic.kNeedPermissionGrandFromSettings, type: 'warning'});
  return isGranted;
}

export function removeReminder(reminder: Reminder): Promise<void> {
  return inTurn(async () => {
    const id = savedEvents()[keyOf(reminder)] ?? (await findReminderEvent(reminder))?.id;
    if (id) await removeEvents([[keyOf(reminder), id]]);
    await MRVCustomModule.removeLocalNotifications([noticeIdOf(reminder)]);
  });
}

/** Removes every reminder of the event, those of sessions too. */
export function removeAllReminders(): Promise<void> {
  const stay = currentStay();
  const before = savedEvents();
  return inTurn(async () => {
    // Leaving the event empties the list while this waits.
    await removeEvents(Object.entries(isCurrentStay(stay) ? savedEvents() : before));
    await MRVCustomModule.removeLocalNotifications((await plannedNotifications()).map(({id}) => id));
  });
}

/** The accepted meetings and the places at meeting tables. */
function heldMeetings(): Reminder[] {
  const state = store.getState();
  const meetings = state.appUser.meetings
    .filter(({status}) => status === 'accepted')
    .map(({id, title = '', starttime, endtime}): Reminder => ({
      kind: 'meeting',
      id,
      title,
      startDate: starttime,
      endDate: endtime,
    }));
  const tables = selTableMeetings(state)
    .flatMap(({tracks}) => tracks.flatMap(({sessions}) => sessions))
    .filter(({ispurchased, meeting_status}) => ispurchased || meeting_status?.status)
    .map(({sessionid, title, starttime_gmt, endtime_gmt}): Reminder => ({
      kind: 'table',
      id: sessionid,
      title,
      startDate: Common.dateToUnix(starttime_gmt),
      endDate: Common.dateToUnix(endtime_gmt),
    }));
  return [...meetings, ...tables];
}

/** Far enough away for a new reminder. */
const isAhead = (time: number) => time > dayjs().unix() + NOTICE_SECONDS;
const comingMeetings = () => heldMeetings().filter(({startDate}) => isAhead(startDate));

/** The morning of each day with a meeting, in unix seconds. */
function morningsOf(reminders: Reminder[]): number[] {
  const mornings = reminders.map(({startDate}) => dayjs.unix(startDate).startOf('day').hour(MORNING_HOUR).unix());
  return [...new Set(mornings)];
}

function noticesOf(reminders: Reminder[]): LocalNotification[] {
  const {kYouHaveMeetings, kYouHaveMeetingsDesc} = LanguageText.dynamic;
  return [
    ...reminders.map(reminder => ({
      id: noticeIdOf(reminder),
      title: titleOf(reminder),
      desc: '',
      startDate: reminder.startDate,
      userInfo: ofMeeting,
    })),
    ...morningsOf(reminders)
      .filter(isAhead)
      .map(morning => ({
        id: morning,
        title: kYouHaveMeetings,
        desc: kYouHaveMeetingsDesc,
        startDate: morning,
        userInfo: ofMeeting,
      })),
  ];
}

/** Takes back what reminds of meetings that no longer stand. */
async function removeStale(held: Reminder[]): Promise<void> {
  const keys = new Set(held.map(keyOf));
  const isStale = (key: string) => /^(meeting|table)-/.test(key) && !keys.has(key);
  await removeEvents(Object.entries(savedEvents()).filter(([key]) => isStale(key)));

  const noticeIds = new Set([...held.map(noticeIdOf), ...morningsOf(held)]);
  const stale = (await plannedNotifications())
    .filter(({id, userInfo}) => userInfo?.type === ofMeeting.type && !noticeIds.has(id))
    .map(({id}) => id);
  await MRVCustomModule.removeLocalNotifications(stale);
}

/** What the push service knows of the user's wishes. */
type Consent = {pushOpted: boolean; askedCalendarForCurrentSession: boolean};

let question: Promise<boolean> | undefined;
onStayEnd(() => (question = undefined));

/** The question can wait for long, until the user is back on the dashboard: no turn must wait with it. */
async function askForCalendar(consent: Consent): Promise<boolean> {
  const isDecided = consent.askedCalendarForCurrentSession || (await calendar.checkPermission()) !== 'undetermined';
  if (isDecided) return showPermission('calendar', false, true);
  question ??= askInTurn(() => {
    consent.askedCalendarForCurrentSession = true;
    return showPermission('calendar');
  });
  return question;
}

/** Brings the reminders of meetings in line with the meetings that the user has now. */
export async function alignMeetingReminders(consent: Consent): Promise<void> {
  const stay = currentStay();
  await inTurn(async () => {
    if (isCurrentStay(stay)) await removeStale(heldMeetings());
  });
  if (!isCurrentStay(stay) || !comingMeetings().length || !(await askForCalendar(consent))) return;

  await inTurn(async () => {
    if (!isCurrentStay(stay)) return;
    const coming = comingMeetings();
    const primary = await getPrimaryCalendar();
    if (primary) await saveEvents(coming, MEETING_ALARM_MINUTES, primary.id);
    if (!isCurrentStay(stay)) return;
    const notices = noticesOf(coming);
    await MRVCustomModule.removeLocalNotifications(notices.map(({id}) => id));
    if (consent.pushOpted) await MRVCustomModule.configureLocalNotifications(notices);
  });
}
