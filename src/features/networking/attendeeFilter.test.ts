/*
 * Checks the directory's filter and its text search on three people. The filter cases pass their
 * options through filterChoice first, so both functions are tested together. Expected results are
 * lists of ids in the order of people.
 */
import {cipherMe, shiftKey} from '@/core/common/letterShift';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {filterChoice} from '@/features/common/filterChoice';
import {filterUsers, INTERESTS, searchAttendees, USER_GROUPS} from './attendeeFilter';

// Must be set before people is built, because person enciphers the addresses with it; the search
// for 'p3@demo' depends on reading them again.
EVENT_CONSTANTS.ecik = shiftKey(2417, 9);
const person = (appuserid: number, username: string, more: Partial<AttendeeRecord> = {}): AttendeeRecord => ({
  appuserid,
  username,
  email: cipherMe(`p${appuserid}@demo.test`, EVENT_CONSTANTS.ecik),
  ...more,
});
/**
 * The groups '12,31' are there to catch a comparison by parts: choosing 1 and 3 must find the
 * second person alone.
 */
const people = [
  person(1, 'Ana Ferreira', {usercategory: '12,31', jobtitle: 'Water engineer'}),
  person(2, 'Noé (Keel+)', {usercategory: '1', institution: 'Loft & Line'}),
  person(3, 'Sam Okoye'),
];
const idsOf = (found: AttendeeRecord[]) => found.map(({appuserid}) => appuserid);

it.each<[string, Record<number, string[]>, object, number[]]>([
  ['nothing chosen', {}, {}, [1, 2, 3]],
  ['whole ids of groups', {[USER_GROUPS]: ['1', '3']}, {}, [2]],
  ['any of group, interest and the back end', {[USER_GROUPS]: ['31'], [INTERESTS]: ['7']}, {interested: [3]}, [1, 3]],
  ['nobody who hides', {[-1]: ['x']}, {served: [2, 99]}, [2]],
  ['nobody when none fits', {[INTERESTS]: ['7']}, {interested: []}, []],
  ['everybody until there is an answer', {[INTERESTS]: ['7']}, {}, [1, 2, 3]],
])('filters by %s', (_case, chosen, found, expected) => {
  // Object keys arrive as strings, while the filter looks its groups up by number. The order -1
  // stands for a group that is not the app's own.
  const groups = Object.entries(chosen).map(([order, keys]) => ({
    order: Number(order),
    title: '',
    data: keys.map(key => ({key, value: key, selected: true})),
  }));
  expect(idsOf(filterUsers(people, filterChoice(groups), found))).toEqual(expected);
});

// Case, accents and outer spaces do not matter, and signs such as '(' and '+' are taken literally.
// The dot finds all three through their addresses, not as a wildcard.
it.each([
  [' noe ', [2]],
  ['(keel+', [2]],
  ['LOFT', [2]],
  ['water', [1]],
  ['p3@demo', [3]],
  ['.', [1, 2, 3]],
  ['zzz', []],
])('finds "%s"', (text, expected) => expect(idsOf(searchAttendees(people, text))).toEqual(expected));
