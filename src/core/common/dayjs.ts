import dayjs, {type Dayjs, type PluginFunc} from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import utc from 'dayjs/plugin/utc';

type Inside = {
  parse(config: {date: unknown; args?: ArrayLike<unknown>}): void;
  $locale(): {formats?: {LT?: string}; meridiem?: unknown};
};

/** The empty date of databases, as it is and as some readers give it on. */
const EMPTY_DATE = /^-?0{3}/;

/**
 * The library takes a missing date for this moment and an empty one for a day of 1899, and writes both for the user. Here
 * neither is a date, and what is no date is written as an empty text.
 */
const withoutFalseDates: PluginFunc = (_option, {prototype}) => {
  const inside = prototype as unknown as Inside;
  const {parse} = inside;
  inside.parse = function parseGiven(this: Dayjs, config) {
    const {date, args} = config;
    const isMissing = date === undefined ? Boolean(args?.length) : typeof date === 'string' && EMPTY_DATE.test(date);
    parse.call(this, isMissing ? {...config, date: null} : config);
  };
  const {format, toISOString} = prototype;
  prototype.format = function formatDate(this: Dayjs, template) {
    return this.isValid() ? format.call(this, template) : '';
  };
  prototype.toISOString = function writeDate(this: Dayjs) {
    return this.isValid() ? toISOString.call(this) : '';
  };
};

/** A time written with "am" or "pm" is written by the clock of 24 hours in languages that have no words for the two. */
const withOwnClock: PluginFunc = (_option, {prototype}) => {
  const {format} = prototype;
  prototype.format = function formatTime(this: Dayjs, template) {
    const {formats, meridiem} = (this as unknown as Inside).$locale();
    const clock = formats?.LT ?? '';
    const hasWords = Boolean(meridiem) || !clock.startsWith('H');
    return format.call(this, hasWords ? template : template?.replace(/hh?:mm? a/i, clock));
  };
};

dayjs.extend(utc);
dayjs.extend(localizedFormat);
dayjs.extend(withoutFalseDates);
dayjs.extend(withOwnClock);

/** The one reader of dates: times in UTC, the language's own date forms, and nothing for what is none. */
export {dayjs};
