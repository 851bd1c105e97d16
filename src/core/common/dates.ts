import {type ConfigType, type Dayjs} from 'dayjs';

import {LanguageText} from '@/core/language/LanguageText';
import {isRTL} from '@/platform/layoutDirection';
import {dayjs} from './dayjs';

/** Building a formatter costs far more than using it, and lists write thousands of times. */
const formatters = new Map<string, Intl.DateTimeFormat>();

/** A time zone that the platform doesn't know counts as the device's own. */
function getFormatter(locale: string | undefined, options: Intl.DateTimeFormatOptions, timeZone?: string) {
  // The device's offset is part of the key because a traveller's zone changes while the app runs.
  const key = [locale, timeZone, new Date().getTimezoneOffset(), ...Object.values(options)].join();
  let formatter = formatters.get(key);
  if (!formatter) {
    try {
      formatter = new Intl.DateTimeFormat(locale, {...options, timeZone: timeZone || undefined});
    } catch {
      formatter = new Intl.DateTimeFormat(locale, options);
    }
    formatters.set(key, formatter);
  }
  return formatter;
}

/**
 * Some events name their zone by its distance alone, such as "+05:30", which the phone's engine doesn't know: their
 * times are read in UTC, that much later or earlier.
 */
function readZone(timeZone: string | undefined): {zone: string | undefined; shift: number} {
  const [, sign, hours, minutes = 0] = /^(?:GMT|UTC)?([+-])(\d\d?)(?::?(\d\d))?$/i.exec(timeZone?.trim() ?? '') ?? [];
  if (!sign) return {zone: timeZone, shift: 0};
  return {zone: 'UTC', shift: Number(`${sign}1`) * (Number(hours) * 60 + Number(minutes)) * 60_000};
}

export function toMySqlDateTime(date: Dayjs = dayjs(), utc = true, noSeconds = false): string {
  return (utc ? date.utc() : date).format(noSeconds ? 'YYYY-MM-DD HH:mm:00' : 'YYYY-MM-DD HH:mm:ss');
}

export function utcDateInFormat(date: ConfigType, format = 'HH:mm'): string {
  return dayjs.utc(date).format(format);
}

export function toLocalDateTime(
  date: ConfigType,
  format = 'HH:mm',
  addDays = 0,
  timeZone?: string | null,
  localInput = false,
): string {
  const read = localInput ? dayjs(date) : dayjs.utc(date);
  const value = addDays > 0 ? read.add(addDays, 'day') : read;
  if (format === 'ago') return timeInAgo(value);
  if (timeZone || format === 'LT') return dateInTimezone(value, timeZone);
  return value.local().format(format);
}

/** Marks that don't show. What follows them is read in that direction. */
const [TO_THE_RIGHT, TO_THE_LEFT] = ['\u200e', '\u200f'];

/** In the format of the device, whose language can be another one than the app's. */
export function dateInTimezone(instant: ConfigType, timeZone?: string | null): string {
  const value = dayjs.utc(instant);
  if (!value.isValid()) return '';
  const {zone, shift} = readZone(timeZone ?? undefined);
  const time = getFormatter(undefined, {hour: '2-digit', minute: '2-digit'}, zone).format(value.valueOf() + shift);
  // An English app on an Arabic phone would otherwise show when something ends before when it begins.
  const isTurned = !isRTL() && /[\u0600-\u06ff]/.test(time);
  return isTurned ? TO_THE_RIGHT + TO_THE_LEFT + time + TO_THE_RIGHT : time;
}

const counted = (count: number, one: string, many: string) => `${count} ${count === 1 ? one : many}`;

export function timeInAgo(date: Dayjs, format = 'lll'): string {
  const now = dayjs();
  const seconds = now.diff(date, 'second', true);
  const minutes = seconds / 60;
  const hours = minutes / 60;
  const texts = LanguageText.dynamic;
  if (!date.isValid() || date.valueOf() <= now.subtract(2, 'day').valueOf()) return date.local().format(format);
  if (hours > 24) return texts.kYesterdayTxt;
  if (hours > 1) return counted(Math.round(hours), texts.kHourAgo, texts.kHoursAgo);
  if (seconds < 5) return texts.kJustNow;
  if (seconds < 60) return `${Math.round(seconds)} ${texts.kSecondsAgo}`;
  return counted(Math.round(minutes), texts.kMinuteAgo, texts.kMinutesAgo);
}

export function getTimeInWords(minutes: number): string {
  const hours = Math.floor(minutes / 60);
  const rest = minutes % 60;
  const {kHour, kHours, Kminute, Kminutes} = LanguageText.dynamic;
  return (hours > 0 ? `${counted(hours, kHour, kHours)} ` : '') + (rest === 0 ? '' : counted(rest, Kminute, Kminutes));
}

export function dateToUnix(date: ConfigType): number {
  return dayjs.utc(date).unix();
}

export function isDateInFuture(date: ConfigType): boolean {
  return dayjs.utc(date).valueOf() > Date.now();
}

export function isDateInPast(date: ConfigType): boolean {
  return dayjs.utc(date).valueOf() < Date.now();
}

/** Milliseconds, positive east of Greenwich. */
export function getTimezoneOffset(timeZone = 'UTC', instant: ConfigType = Date.now()): number {
  const time = dayjs.utc(instant).startOf('second').valueOf();
  if (Number.isNaN(time)) return 0;
  const {zone, shift} = readZone(timeZone);
  if (shift) return shift;
  const fields = {
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
    hourCycle: 'h23',
  } as const;
  const parts = getFormatter('en-US', fields, zone).formatToParts(time);
  const part = (type: Intl.DateTimeFormatPartTypes) => Number(parts.find(each => each.type === type)?.value);
  // Some engines write midnight as 24.
  const hour = part('hour') % 24;
  return Date.UTC(part('year'), part('month') - 1, part('day'), hour, part('minute'), part('second')) - time;
}

/** Such as "GMT+5:30". */
export function getTimezoneShortName(timeZone: string): string {
  try {
    const {zone, shift} = readZone(timeZone);
    const parts = getFormatter(undefined, {timeZoneName: 'shortOffset'}, zone).formatToParts(Date.now());
    const name = parts.find(part => part.type === 'timeZoneName')?.value;
    if (name && !shift) return name;
  } catch {
    // Not every engine can name an offset.
  }
  const minutes = getTimezoneOffset(timeZone) / 60000;
  const rest = Math.abs(minutes % 60);
  return `GMT${minutes < 0 ? '-' : '+'}${Math.floor(Math.abs(minutes) / 60)}${rest === 0 ? '' : `:${n(rest)}`}`;
}

export function isSessionLive(session: {starttime_gmt: string; endtime_gmt: string}): boolean {
  return isDateInPast(session.starttime_gmt) && isDateInFuture(session.endtime_gmt);
}

/** The day on which a time falls here, unless that is the reference day. */
export function dayOfSessionIfNotSame(utcTime: ConfigType, referenceDate: ConfigType): string | undefined {
  const day = dayjs.utc(utcTime).local();
  return !day.isValid() || day.isSame(dayjs(referenceDate), 'day') ? undefined : day.format('DD MMM');
}

/** "9:30" gives 570. */
export function convertTimeIntoCustomMinutes(time: string): number {
  const [hours, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
}

/** 570 gives "09:30", and the end of the day reads "24:00". */
export function convertCustomMinutesIntoTime(minutes: number): string {
  return `${n(Math.floor(minutes / 60))}:${n(minutes % 60)}`;
}

/** The number with at least two digits. */
export function n(value: number): string {
  return value > 9 ? `${value}` : `0${value}`;
}
