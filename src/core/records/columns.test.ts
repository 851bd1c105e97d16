/*
 * Checks `readColumns` on values as they may arrive, and the compile-time rule that number columns
 * must be declared. Column names decide the outcome, so those in the cases must keep their kind in
 * `columns.ts`.
 */
import {type Declared, readColumns} from './columns';

/**
 * Compiles only for a row that fits its own `Declared` form; there an undeclared number column has
 * a message text as its type, which no number fits.
 */
type Known<Row extends Declared<Row>> = Row;
// @ts-expect-error A number that isn't declared must not compile: as a text, its "0" would count as yes.
export type Unknown = Known<{isnewandunheardof: number}>;

// Similar gaps end differently. The missing `starttime` is a declared time and reads as '', while
// `enddate` isn't declared, so its zero date becomes null. In the table, 'a' and 3 are plain
// values, so the null between them keeps its place, but the null beside the row goes.
it.each([
  [
    'ids, flags and counts that are texts',
    {sessionid: '7', isread: '0', points: '2.5'},
    {sessionid: 7, isread: 0, points: 2.5},
  ],
  ['ids in a list', {speakerids: ['7', null, 8]}, {speakerids: [7, 8]}],
  ['a text of ids that is one number', {usercategory: 301, title: 7}, {usercategory: '301', title: 7}],
  ['texts that look like numbers', {title: '1', tags: '0', booth: '12'}, {title: '1', tags: '0', booth: '12'}],
  ['a number that is none', {capacity: '12 seats', id: ''}, {capacity: '12 seats', id: ''}],
  ['lists that are missing', {tracks: null, speakerids: null}, {tracks: [], speakerids: []}],
  [
    'days and tracks that lack their list',
    {scheduledateid: 1, tracks: [{scheduletrackid: 2}]},
    {scheduledateid: 1, scheduledate: '', tracks: [{scheduletrackid: 2, sessions: []}]},
  ],
  ['a tab without its list', {schedules: {201: null}}, {schedules: {201: []}}],
  ['empty rows', {surveys: [null, {formid: 1}], speakers: [null]}, {surveys: [{formid: 1}], speakers: []}],
  ['groups of rows', [[null, {sessionid: '7'}], null], [[{sessionid: 7}]]],
  ['a table with empty cells', [['a', null, 3], null], [['a', null, 3]]],
  ['times that are missing', {starttime: null, enddate: '0000-00-00 00:00:00'}, {starttime: '', enddate: null}],
  [
    'times as texts and as seconds',
    {starttime: '2027-01-31 09:00:00', endtime: '1801386000'},
    {starttime: '2027-01-31 09:00:00', endtime: 1801386000},
  ],
  ['what may be missing', {resource: null, location: null}, {resource: null, location: null}],
  ['answers', {form_responses: [null, {id: '7', value: '1'}]}, {form_responses: [{id: '7', value: '1'}]}],
])('reads %s', (_case, value, expected) => expect(readColumns(value)).toEqual(expected));
