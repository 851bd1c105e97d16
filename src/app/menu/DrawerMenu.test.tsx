/*
 * Draws the side menu as an open drawer and checks its texts for different kinds of users, then
 * presses an entry. The drawer's closing, the navigation and the sign-up for pushes are all noted
 * in `moves`. The last test builds on the event, the user and the moves that the cases before it
 * leave behind, so it can't run alone.
 */
import {type DrawerContentComponentProps, DrawerStatusContext} from '@react-navigation/drawer';
import {act} from 'react';

import {NotificationService} from '@/app/services/NotificationService';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {type EventRecord, type MenuTabRecord} from '@/core/records/eventRecords';
import {type UserRecord} from '@/core/records/userRecords';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {logout, updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {draw} from '@/ui/testing/draw';
import {DrawerMenu} from './DrawerMenu';

const moves: unknown[] = [];
let container: HTMLElement;
/**
 * Compares the end of the text, so whatever a button draws ahead of its name doesn't matter.
 */
const button = (text: string) =>
  [...container.querySelectorAll<HTMLElement>('[role=button]')].find(({textContent}) => textContent?.endsWith(text));

const tab = (tabid: number, type: string, name = type): MenuTabRecord => ({tabid, type, name, taborder: tabid});
/**
 * The names differ from the types, so a match shows that the tab's own name was drawn. Id 7 of the
 * meetings comes back in the last test.
 */
const tabs = [tab(5, 'schedule', 'Programme'), tab(6, 'message', 'Letters'), tab(7, 'meetings', 'Talks')];

beforeAll(() => {
  jest.useFakeTimers();
  jest.spyOn(NotificationService, 'setUserId').mockImplementation(async id => void moves.push(`pushes of ${id}`));
  const navigation = {closeDrawer: () => moves.push('close')} as unknown as DrawerContentComponentProps['navigation'];
  container = draw(
    <DrawerStatusContext value="open">
      <DrawerMenu {...({navigation} as DrawerContentComponentProps)} />
    </DrawerStatusContext>,
    {onMove: name => moves.push(name)},
  );
});

/**
 * Both an exhibitor and a speaker. A further case has the speaker's id alone and expects no tools.
 */
const staff = {exhibitoridfk: 3, speakeridfk: 4};

// The columns are the name, whether the event has users, who is signed in, the texts that must
// appear and those that must not.
it.each<[string, boolean, Partial<UserRecord> | null, string[], string[]]>([
  [
    'the event alone where it has no users',
    false,
    null,
    ['Settings', 'Programme', 'Talks'],
    ['Notes', 'Letters', 'Hey'],
  ],
  ['a guest the way in', true, null, ['Hey There!', 'TAP TO LOGIN', 'Notes', 'Letters'], ['Manage', 'EVENT TOOLS']],
  ['staff their tools', true, staff, ['EVENT TOOLS', 'Exhibitor Dash', 'My Speaker', 'EVENT MENU'], ['Sponsor Dash']],
  ['a speaker no tools', true, {speakeridfk: 4}, ['Ana', 'MY PROFILE'], ['EVENT TOOLS', 'My Speaker', 'Manage']],
  ['an admin the event', true, {isadmin: true}, ['Manage'], ['Switch']],
])('shows %s', (_case, hasUsers, user, present, absent) => {
  // The features are on in every case. `Notes` is still expected to be absent from the first,
  // because the event has no `users` tab there.
  const settings = {custom_settings: {user_feature: {notes: true, notifications: true, bookmarks: true}}};
  const eventinfo = {eventid: 1, eventname: 'Forum', settings} as unknown as EventRecord;
  act(() => {
    store.dispatch(updateEventInitInfo({tabs: hasUsers ? [...tabs, tab(99, 'users')] : tabs, eventinfo}));
    // Logging out first keeps fields of the previous case's user, such as `exhibitoridfk`, out of
    // the next one.
    store.dispatch(logout());
    if (user) store.dispatch(updateCurrentUserInfo({appuserid: 1, username: 'Ana', session_token: 't', ...user}));
  });
  // What is left after filtering is compared with an empty list, so a failure names the texts at
  // fault.
  const text = container.textContent ?? '';
  expect(present.filter(part => !text.includes(part))).toEqual([]);
  expect(absent.filter(part => text.includes(part))).toEqual([]);
});

it('closes for the screen that it opens, and tells others which tab holds the meetings', () => {
  expect(EVENT_CONSTANTS.meetingTabId).toBe('7');
  // Looks through what the earlier cases gathered and empties the list in the same step, so that
  // only the press is compared below.
  expect(moves.splice(0)).toContain('pushes of 1');
  act(() => button('Programme')?.click());
  act(() => void jest.runAllTimers());
  expect(moves).toEqual(['close', 'Home']);
  expect(button('Programme')?.getAttribute('aria-pressed')).toBe('true');
});
