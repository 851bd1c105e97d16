/*
 * Checks the grouping, naming and order of the cards with rows that arrive unsorted.
 */
import {checkinCards} from './checkinCards';

it('counts who is in by user group, in the order of the groups', () => {
  const groups = [
    {id: 3, groupname: 'Crew'},
    {id: 7, groupname: 'Press'},
  ] as Parameters<typeof checkinCards>[1];
  // Each row's place becomes its `appuserid`. Group 12 isn't among the groups, so its name comes
  // from its rows, and the later "Visitors" replaces "Guests".
  const rows: [string, string?][] = [
    ['12', 'Guests'],
    ['staff'],
    ['3', ''],
    ['7', 'Reporters'],
    ['12', 'Visitors'],
    ['40'],
  ];
  const checkedinusers = rows.map(([usercategory, categoryname], appuserid) => ({
    appuserid,
    usercategory,
    categoryname,
  }));
  expect(checkinCards({checkedinusers}, groups).map(({label, users}) => [label, users])).toEqual([
    ['Checked in', [0, 1, 2, 3, 4, 5]],
    ['Checked out', []],
    ['Crew', [2]],
    ['Reporters', [3]],
    ['Visitors', [0, 4]],
    ['', [5]],
    ['', [1]],
  ]);
});
