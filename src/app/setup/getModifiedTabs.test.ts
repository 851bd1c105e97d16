/*
 * Checks which floating options follow from the tabs, the access map and the notes feature, and
 * that a finished menu passes through unchanged.
 */
import {type UserAccessRecord} from '@/core/records/eventRecords';
import {getModifiedTabs} from './getModifiedTabs';

const tab = (apptabid: number, tabslected: string) => ({apptabid, tabslected, displaytabname: '', taborder: apptabid});
const TABS = [tab(1, 'schedule'), tab(2, 'social'), tab(3, 'users'), tab(4, 'scan'), tab(5, 'schedule')];

// Numeric keys are tab ids. {5: null} still offers the agenda through the second schedule tab,
// because the key alone counts.
it.each<[string, UserAccessRecord | undefined, string[]]>([
  ['everything to a guest', undefined, ['agenda', 'post', 'note', 'qr']],
  ['notes alone to a user without rights', {}, ['note']],
  ['a post only to those who may write one', {2: {add_social: false}}, ['note']],
  ['the agenda for meetings', {2: {add_social: true}, meeting: {}}, ['post', 'note', 'agenda']],
  ['the scanner', {5: null, scanning: {}}, ['note', 'qr', 'agenda']],
])('offers %s', (_case, access, expected) => {
  const {floatingOptions, tabs} = getModifiedTabs(TABS, access, {notes: true});
  // The spread keeps the order of insertion, so the order is tested too.
  expect([...floatingOptions]).toEqual(expected);
  // The menu that came out of it goes through again with the user's own rights.
  expect(getModifiedTabs(tabs, access, {notes: true})).toEqual({floatingOptions, tabs});
});
