import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';

/** A text with a time is in UTC, as the back end writes it. A day alone begins where the user is. */
const readTarget = (text: string) => (text.includes(' ') ? dayjs.utc(text) : dayjs(text));

/** The whole minutes of a countdown that is shown from one time on; 0 before that, and once it is over. */
export function minutesLeft(from: string | undefined, till: string | undefined): number {
  if (from && Common.isDateInFuture(from)) return 0;
  if (!till || !Common.isDateInFuture(till)) return 0;
  return Math.max(0, readTarget(till).diff(dayjs(), 'minute'));
}

/** Days, hours and minutes. */
export const splitMinutes = (minutes: number) =>
  [Math.floor(minutes / 1440), Math.floor((minutes % 1440) / 60), minutes % 60] as const;
