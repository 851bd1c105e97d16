const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** "YYYY-MM-DD HH:mm:ss" in UTC, the form in which times travel. */
export function timeText(time: number | Date = Date.now()): string {
  return new Date(time).toISOString().slice(0, 19).replace('T', ' ');
}

/** Milliseconds of a text written by `timeText`; a day alone counts from its midnight. */
export function timeOf(text: string): number {
  return Date.parse(`${text.replace(' ', 'T')}${text.length > 10 ? '' : 'T00:00:00'}Z`);
}

const clocks = new Map<string, Intl.DateTimeFormat>();

function clock(zone: string): Intl.DateTimeFormat {
  let known = clocks.get(zone);
  if (!known) {
    known = new Intl.DateTimeFormat('sv-SE', {timeZone: zone, dateStyle: 'short', timeStyle: 'medium'});
    clocks.set(zone, known);
  }
  return known;
}

/** The same moment as the clocks of `zone` show it. */
export function localTime(time: number, zone: string): string {
  return clock(zone).format(time);
}

/** The moment at which the clocks of `zone` show `text`. */
export function momentOf(text: string, zone: string): number {
  const wished = timeOf(text);
  let moment = wished;
  // A second round settles the hours around a change between summer and winter time.
  for (let round = 0; round < 2; round++) moment += wished - timeOf(localTime(moment, zone));
  return moment;
}

export function isTimeZone(zone: string): boolean {
  try {
    clock(zone);
    return true;
  } catch {
    return false;
  }
}
