import {Common} from '@/core/common/Common';

/** The event's days as it has stored them, which are the same for readers in every time zone. */
export function eventPeriod(start: string | undefined, end: string | undefined): string {
  return [start, end === start ? undefined : end]
    .map(day => (day ? Common.toLocalDateTime(day, 'll', 0, undefined, true) : ''))
    .filter(Boolean)
    .join(' - ');
}
