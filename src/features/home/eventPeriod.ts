import {toLocalDateTime} from '@/core/common/dates';

/** The event's days as it has stored them, which are the same for readers in every time zone. */
export function eventPeriod(start: string | undefined, end: string | undefined): string {
  return [start, end === start ? undefined : end]
    .map(day => (day ? toLocalDateTime(day, 'll', 0, undefined, true) : ''))
    .filter(Boolean)
    .join(' - ');
}
