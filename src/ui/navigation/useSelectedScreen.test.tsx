/*
 * Mounts a component that only calls the hook, under a real store and a fake navigation object
 * whose `dispatch` writes down where it was sent. Sign-in, page flip and session entry are
 * recorded in the same `moves` array, so a test can compare both what happened and in which order.
 * The component hands the hook's result out through `router`, and the tests call its methods
 * directly, run the timers and then read `moves` and the store.
 */
import {NavigationContext} from '@react-navigation/native';
import {act, type ContextType} from 'react';
import {createRoot} from 'react-dom/client';
import {Provider} from 'react-redux';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type AdRecord, type MenuTabRecord} from '@/core/records/eventRecords';
import {preparePlatform} from '@/platform/prepare';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {createStore} from '@/state/store';
import {registerSessionOpener} from './sessionOpener';
import {useSelectedScreen} from './useSelectedScreen';

const {store} = createStore();
const moves: unknown[] = [];
const record = (entry: unknown) => void moves.push(entry);
let router: ReturnType<typeof useSelectedScreen>;

function Menu() {
  router = useSelectedScreen();
  return null;
}

beforeAll(async () => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  await preparePlatform();
  const tab = (tabid: number, type: string) => ({tabid, type, name: `Tab ${tabid}`, taborder: tabid}) as MenuTabRecord;
  store.dispatch(
    updateEventInitInfo({tabs: [tab(7, 'schedule'), tab(11, 'webview'), tab(12, 'webview'), tab(13, 'support')]}),
  );
  // Keeps just what the cases compare: name, parameters, and a trailing 'pop' when that option was
  // set. A plain move is recorded as ['Home', {...}], one with the option as ['Home', {...},
  // 'pop'].
  const dispatch = ({payload}: {payload: {name: string; params?: object; pop?: boolean}}) =>
    record([payload.name, payload.params, ...(payload.pop ? ['pop'] : [])]);
  const navigation = {dispatch} as unknown as ContextType<typeof NavigationContext>;
  act(() =>
    createRoot(document.createElement('div')).render(
      <Provider store={store}>
        <NavigationContext value={navigation}>
          <Menu />
        </NavigationContext>
      </Provider>,
    ),
  );
  Events.listen(EventNames.OpenSignIn, 'test', () => record('sign-in'));
  Events.listen(EventNames.DoFlipAnimation, 'test', () => record('flip'));
  registerSessionOpener(id => record(`session ${id}`));
  jest.useFakeTimers();
});

// Empties the array in place, because the listeners are registered once and go on pushing to this
// same array.
beforeEach(() => moves.splice(0));

const home = (screen: string, params?: object) => ['Home', {screen, ...(params && {params})}];
type Arguments = Parameters<typeof router.navigateToMenuItem>;

it.each<[string, Arguments, unknown[], object | null]>([
  ['sends a guest to sign-in', ['notes'], ['sign-in'], null],
  ['opens the overview without a tab', ['home'], [home('Overview')], {tabid: 0, type: 'home'}],
  [
    'opens the first tab of a type',
    ['webview'],
    [home('WebView', {navId: '11', title: 'Tab 11'})],
    {tabid: 11, type: 'webview'},
  ],
  [
    'opens a further tab of a kind on a screen of its own, with the caller’s parameters over its own',
    ['webview', 12, {title: 'Mine'}],
    [home('WebView/12', {navId: '12', title: 'Mine'})],
    {tabid: 12, type: 'webview'},
  ],
  [
    'turns the page first and hands the options on',
    ['schedule', 7, undefined, true, {pop: true}],
    ['flip', [...home('Schedule', {navId: '7', title: 'Tab 7'}), 'pop']],
    {tabid: 7, type: 'schedule'},
  ],
  [
    'shows the overview for a tab without a screen of its own',
    ['support'],
    [home('Overview', {navId: '13', title: 'Tab 13'})],
    {tabid: 13, type: 'support'},
  ],
  ['ignores a tab that the user does not have', ['schedule', 99], [], null],
])('%s', (_case, args, expected, selected) => {
  // The store lives through all cases, so a null in the last column means that the selection stays
  // as the case before left it.
  const before = store.getState().appTemp.selectedMenu;
  router.navigateToMenuItem(...args);
  // The navigation is put off by a delay, so `moves` is complete only after the timers have run.
  jest.runAllTimers();
  expect(moves).toEqual(expected);
  expect(store.getState().appTemp.selectedMenu).toEqual(selected ?? before);
});

it.each<[string, Partial<AdRecord>, (string | RegExp)[]]>([
  ['a session through its gate', {relatedid: 5, internalscreen: 'schedule'}, ['session 5']],
  ['an exhibitor', {relatedid: 5, internalscreen: 'exhibitor'}, ['ExhibitorDetails']],
  ['nothing for a related item of another kind', {relatedid: 5, internalscreen: 'news'}, []],
  ['a menu entry', {internalscreen: 'schedule'}, ['Home']],
  ['nothing at all', {}, []],
])('leads from an advertisement to %s', (_case, ad, expected) => {
  // The case's fields lie over a bare advertisement. With none of them it has no link, no related
  // item and no screen, and nothing opens.
  router.navigateForAdvertisment({advtid: 1, screen: 'home', ...ad});
  jest.runAllTimers();
  // Cuts a navigation down to its screen name and leaves recorded strings whole, so both kinds fit
  // in one list of expectations.
  expect(moves.map(move => (Array.isArray(move) ? move[0] : move))).toEqual(expected);
});
