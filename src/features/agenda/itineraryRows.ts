import {dayjs} from '@/core/common/dayjs';
import {type ItineraryItemRecord} from '@/core/records/userRecords';

export type ItineraryRow =
  /** `day` is "YYYY-MM-DD" where the user is, or empty for what has no time. */
  | {kind: 'day'; key: string; day: string; isFirst: boolean}
  | {kind: 'item'; key: string; item: ItineraryItemRecord; isLast: boolean};

const dayOf = ({activitydate_gmt: time}: ItineraryItemRecord) =>
  time ? dayjs.utc(time).local().format('YYYY-MM-DD') : '';

/** The itinerary by day. A day stands where its first item does. */
export function itineraryRows(items: readonly ItineraryItemRecord[]): ItineraryRow[] {
  const days = new Map<string, ItineraryItemRecord[]>();
  for (const item of items) days.set(dayOf(item), [...(days.get(dayOf(item)) ?? []), item]);
  const rows = [...days].flatMap(([day, group], index): ItineraryRow[] => [
    {kind: 'day', key: `day ${day}`, day, isFirst: index === 0},
    ...group.map((item): ItineraryRow => ({kind: 'item', key: `${item.itineraryid}`, item, isLast: false})),
  ]);
  const last = rows.at(-1);
  return last?.kind === 'item' ? [...rows.slice(0, -1), {...last, isLast: true}] : rows;
}
