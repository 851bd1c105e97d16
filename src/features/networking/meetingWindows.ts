import {dayjs} from '@/core/common/dayjs';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {type MeetingWindowRecord} from '@/core/records/meetingRecords';

/** The window that the user adds has neither end yet. */
export const isUnfinished = ({from, till}: MeetingWindowRecord) => from === 0 || till === 0;

/** What can be saved: unfinished windows, and those that end before they begin, can't. */
export const finishedWindows = (windows: readonly MeetingWindowRecord[]) =>
  windows.filter(window => !isUnfinished(window) && window.from <= window.till);

/** Why one end of a window can't be set to that time, as a text for the user. Times count in minutes from midnight. */
export function refusedTime(
  windows: readonly MeetingWindowRecord[],
  place: number,
  end: 'from' | 'till',
  minutes: number,
): TextKey | undefined {
  const window = windows[place];
  const other = end === 'from' ? window.till : window.from;
  if (minutes === other) return 'KSameTimeError';
  if (end === 'from' ? other > 0 && other < minutes : other > minutes) return 'kMeetingEndTimeCondition';
  const {from, till}: MeetingWindowRecord = {...window, [end]: minutes};
  const isCrossing = (each: MeetingWindowRecord) =>
    (from >= each.from && from < each.till) ||
    (from < each.from && till > each.from) ||
    (till >= each.from && till <= each.till);
  const others = windows.filter((each, index) => index !== place && each.day === window.day);
  return others.some(isCrossing) ? 'kMeetingSlotOverlap' : undefined;
}

/** Such as "1 hour 30 minutes", as an entry to choose. */
export function intervalInfo(minutes: number): {id: number; title: string} {
  const hours = Math.floor(minutes / 60);
  const rest = minutes - 60 * hours;
  const {kHour, kHours, Kminute, Kminutes} = LanguageText.dynamic;
  const title =
    (hours > 0 ? `${hours} ${hours > 1 ? kHours : kHour} ` : '') +
    (rest > 0 ? `${rest} ${rest > 1 ? Kminutes : Kminute}` : '');
  return {id: minutes, title};
}

/** How long a meeting may be made, up to what the event allows. */
export function meetingLengths(longest = 0): number[] {
  if (longest <= 9) return [5];
  const step = APP_CONFIGS.meetingDurationInterval;
  return [5, 10, ...Array.from({length: Math.floor(longest / step)}, (_length, place) => (place + 1) * step)];
}

/** The weekdays of the event's meeting days. While each comes once, its date tells which one it is. */
export function weekdaysOf(dates: readonly string[]): {id: number; title: string}[] {
  const days = [...new Set(dates)].sort().map(date => dayjs.utc(date));
  const idOf = (day: (typeof days)[number]) => day.day() || 7;
  const firsts = days.filter((day, place) => days.findIndex(each => idOf(each) === idOf(day)) === place);
  const format = firsts.length < days.length ? 'dddd' : 'dddd (DD-MM-YYYY)';
  return firsts.map(day => ({id: idOf(day), title: day.format(format)}));
}
