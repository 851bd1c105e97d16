/*
 * Draws the bar once and drives it through the store, then presses tabs and compares what they set
 * off. Scrolling, navigation and the call for sign-in all land in `moves`, in the order in which
 * they happen. The store and the drawn bar carry over from test to test, so each test offers its
 * own tabs first.
 */
import {act} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type EventRecord, type MenuTabRecord} from '@/core/records/eventRecords';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {setSelectedMenu} from '@/state/appTemp/appTempSlice';
import {logout, updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {draw} from '@/ui/testing/draw';
import {BottomBar} from './BottomBar';

/**
 * Shared by all the cases; whoever presses a tab empties it beforehand.
 */
const moves: unknown[] = [];
let container: HTMLElement;
/**
 * Searches anew at each call, since the tabs change with the store. A part of the name will do:
 * `schedule-2` finds `bottom-schedule-2`.
 */
const tabNamed = (name: string) =>
  [...container.querySelectorAll<HTMLElement>('[role=tab]')].find(({textContent}) => textContent?.includes(name));

const tab = (tabid: number, type: string): MenuTabRecord => ({tabid, type, name: type, taborder: tabid});
/**
 * Two tabs share a type, so that a bottom tab has to be matched to one of them and not just to the
 * type.
 */
const menu = [tab(1, 'schedule'), tab(2, 'schedule'), tab(3, 'news')];
const bottom = ['bottom-home', 'bottom-schedule-1', 'bottom-schedule-2', 'bottom-scanner', 'bottom-survey'];

/**
 * Bottom tabs get ids from 101 on, apart from the menu's 1 to 3. With `bottom`,
 * `bottom-schedule-1` has id 102, yet a press of it is expected to open menu tab 1.
 */
const offer = (types: string[]) =>
  act(() => {
    const tabs = [...menu, ...types.map((type, place) => tab(101 + place, type))];
    const eventinfo = {eventid: 1, settings: {isbottommenuactive: true}} as EventRecord;
    store.dispatch(updateEventInitInfo({tabs, eventinfo}));
  });

beforeAll(() => {
  jest.useFakeTimers();
  const list = {current: {scrollToOffset: ({offset}: {offset: number}) => moves.push(`to ${offset}`)}};
  Events.listen(EventNames.OpenSignIn, 'test', () => moves.push('sign-in'));
  container = draw(<BottomBar refList={list} />, {
    onMove(name, params: {params?: {navId: string}} = {}) {
      // Nested parameters are cut down to their `navId`, as in `['Home', '1']`. Without one the
      // parameters are kept whole, as in `{screen: 'Overview'}`.
      moves.push([name, params.params?.navId ?? params]);
    },
  });
});

// The three menu tabs are in the store both times, so the counts also show that they don't appear
// in the bar themselves.
it('needs two tabs', () => {
  offer(bottom.slice(0, 1));
  expect(container.querySelector('[role=tab]')).toBeNull();
  offer(bottom.slice(0, 2));
  expect(container.querySelectorAll('[role=tab]')).toHaveLength(2);
});

const user = {appuserid: 1, session_token: 't'};

it.each<[string, object | null, {tabid: number; type: string}, string, unknown[]]>([
  ['returns to the top of the overview', null, {tabid: 0, type: 'home'}, 'home', ['to 0']],
  ['returns to the top of a list', null, {tabid: 2, type: 'schedule'}, 'schedule-2', ['to 0']],
  ['opens another tab of the same type', null, {tabid: 2, type: 'schedule'}, 'schedule-1', [['Home', '1']]],
  ['opens the overview', null, {tabid: 2, type: 'schedule'}, 'home', [['Home', {screen: 'Overview'}]]],
  ['sends a guest who scans to sign-in', null, {tabid: 0, type: 'home'}, 'scanner', ['sign-in']],
  ['opens the scanner', user, {tabid: 0, type: 'home'}, 'scanner', [['Scanner', {openScan: true}]]],
  ['leaves a tab without content alone', user, {tabid: 0, type: 'home'}, 'survey', []],
])('%s', (_case, info, shown, name, expected) => {
  offer(bottom);
  act(() => {
    store.dispatch(info ? updateCurrentUserInfo(info as typeof user) : logout());
    store.dispatch(setSelectedMenu(shown));
  });
  // Emptied after the state is set and before the press, so that only the press counts.
  moves.splice(0);
  act(() => tabNamed(name)?.click());
  act(() => void jest.runAllTimers());
  expect(moves).toEqual(expected);
});

// The other schedule tab has the same type, so a comparison by type alone would mark two.
it('marks the tab of the screen alone', () => {
  offer(bottom);
  act(() => void store.dispatch(setSelectedMenu({tabid: 2, type: 'schedule'})));
  const marked = [...container.querySelectorAll('[aria-selected=true]')].map(({textContent}) => textContent);
  expect(marked).toEqual([expect.stringContaining('schedule-2')]);
});
