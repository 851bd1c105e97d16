/*
 * Checks the order of day and item rows, the mark on the last item and the empty itinerary.
 */
import {itineraryRows} from './itineraryRows';

const item = (itineraryid: number, activitydate_gmt?: string) => ({itineraryid, activitydate_gmt});

it('groups the items by the day on which they fall here, in the order of their first ones', () => {
  // Item 4 joins item 1's day although it comes last; item 3 has no time and lands under the empty
  // day.
  const items = [
    item(1, '2030-05-14 09:00:00'),
    item(2, '2030-05-15 09:00:00'),
    item(3),
    item(4, '2030-05-14 12:00:00'),
  ];
  const rows = itineraryRows(items).map(row => (row.kind === 'day' ? row.day : row.item.itineraryid));
  expect(rows).toEqual(['2030-05-14', 1, 4, '2030-05-15', 2, '', 3]);
  expect(itineraryRows(items).flatMap(row => (row.kind === 'item' && row.isLast ? row.key : []))).toEqual(['3']);
  expect(itineraryRows([])).toEqual([]);
});
