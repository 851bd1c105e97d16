import {dayjs} from '@/core/common/dayjs';

type CalendarCell = {
  key: string;
  /** The day of the month. */
  day: number;
  /** The unix second of its 00:00 UTC; absent for the days of the months around. */
  date?: number;
};

/** The weeks of a month from Sunday to Saturday, filled up with the days of the months around it. Days count in UTC. */
export function monthGrid(month: number): CalendarCell[] {
  const first = dayjs.utc(month).startOf('month');
  const length = first.daysInMonth();
  const before = first.day();
  const after = 6 - first.date(length).day();
  return Array.from({length: before + length + after}, (_cell, place) => {
    const date = first.add(place - before, 'day');
    const isInside = place >= before && place < before + length;
    return {key: date.format('YYYY-MM-DD'), day: date.date(), date: isInside ? date.unix() : undefined};
  });
}
