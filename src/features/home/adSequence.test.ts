/*
 * Drives the advertisement sequence with the real store and overlay manager under fake timers. A
 * test puts advertisements into the store, starts a sequence, moves the clock and reads the
 * topmost overlay to see what is on show. Closing a popup goes through a helper that does what the
 * popup would: hide itself, then report whether it was opened. The store and the overlays are
 * shared by the tests, so overlays are removed after each one.
 */
import {createElement, type ReactElement} from 'react';

import {type AdRecord} from '@/core/records/eventRecords';
import {endStay} from '@/core/stay';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {setShowSplash} from '@/state/appTemp/appTempSlice';
import {store} from '@/state/store';
import {createAdSequence} from './adSequence';
import {type AppAdPopupProps} from './components/AppAdPopup';

/**
 * Ids follow the place in the list, from 1. A call without arguments stores an empty list, which
 * clears what an earlier test has left.
 */
const ads = (...screens: AdRecord['screen'][]) =>
  store.dispatch(updateEventInitInfo({ads: screens.map((screen, place) => ({advtid: place + 1, screen}))}));

/** The advertisement on show, if any. */
function popup(): AppAdPopupProps | undefined {
  // The popup is the only child of the frame that the manager keeps, so its props are read one
  // level down. Any other overlay on top would be read in the same way.
  const frame = ScreenOverlayManager.shared.arrOverlays.at(-1) as ReactElement<{children: ReactElement}> | undefined;
  return frame?.props.children.props as AppAdPopupProps | undefined;
}
const shown = () => popup()?.adObject.screen;

/**
 * The popup is read before it is hidden, since it can't be found afterwards. It is hidden before
 * the callback runs, so the sequence finds the screen free.
 */
function press(isOpened: boolean): void {
  const ad = popup();
  ScreenOverlayManager.hide(ad?.modalId);
  ad?.onPress(isOpened);
}

/**
 * The first resume gives the focus and takes the first step; without it nothing would be shown.
 */
function start() {
  const sequence = createAdSequence(store.getState);
  sequence.resume();
  return sequence;
}

beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(setShowSplash(false));
});
afterEach(() => {
  // Hides one overlay at a time until none is left on top. This comes before the real timers
  // return.
  while (popup()) ScreenOverlayManager.hide();
  jest.useRealTimers();
});

it('shows one over the whole screen, then one in its middle, and no more', async () => {
  ads('splash', 'home', 'splash', 'home');
  const sequence = start();
  expect(shown()).toBeUndefined();
  // The same 500 ms as the pause of the sequence.
  await jest.advanceTimersByTimeAsync(500);
  expect(popup()).toMatchObject({fullScreen: true, adObject: {screen: 'splash'}});

  // The list changes as soon as one of them is marked as seen.
  sequence.pause();
  // While an advertisement is on show there is no next step, so coming back opens no second one.
  sequence.resume();
  press(false);
  expect(shown()).toBeUndefined();
  await jest.advanceTimersByTimeAsync(500);
  expect(popup()).toMatchObject({fullScreen: false, adObject: {screen: 'home'}});

  press(false);
  // Showing the one in the middle leaves no next step, although two advertisements of each kind
  // were stored.
  sequence.resume();
  await jest.advanceTimersByTimeAsync(2000);
  expect(shown()).toBeUndefined();
});

it.each([
  ['what an advertisement has opened', true],
  ['the screen that the user has gone on to', false],
])('does not cover %s, but goes on when the user is back', async (_case, isOpened) => {
  ads('splash', 'home');
  const sequence = start();
  await jest.advanceTimersByTimeAsync(500);
  press(isOpened);
  // After an opened advertisement nothing is waiting, and the return itself leads to the next one.
  // After a closed one the wait has begun: it runs out without the focus, the step is kept, and
  // the return starts the pause again.
  sequence.pause();
  await jest.advanceTimersByTimeAsync(2000);
  expect(shown()).toBeUndefined();
  sequence.resume();
  await jest.advanceTimersByTimeAsync(500);
  expect(shown()).toBe('home');
});

it('waits until the user has closed what they have opened', async () => {
  ads('home');
  // An overlay of some other kind takes the screen before the sequence starts, so even the first
  // step has to wait.
  const id = ScreenOverlayManager.showCustomView(createElement('div'), false);
  start();
  await jest.advanceTimersByTimeAsync(2000);
  expect(ScreenOverlayManager.shared.arrPopupIds).toEqual([id]);
  ScreenOverlayManager.hide(id);
  await jest.advanceTimersByTimeAsync(500);
  expect(shown()).toBe('home');
});

it('shows at once what comes late, save for those over the whole screen', async () => {
  ads();
  const sequence = start();
  // The first step found an empty list and has already moved on to the home advertisement, so a
  // splash that comes now is passed over.
  ads('splash');
  sequence.resume();
  await jest.advanceTimersByTimeAsync(2000);
  expect(shown()).toBeUndefined();
  ads('splash', 'home');
  sequence.resume();
  // No time is advanced before this check: with the screen free, the home advertisement opens
  // within the call.
  expect(shown()).toBe('home');
});

it.each([
  ['the event was left', () => endStay()],
  ['the screen is gone', (sequence: ReturnType<typeof start>) => sequence.end()],
])('shows nothing once %s', async (_case, leave) => {
  ads('splash');
  // Leaving comes before the first 500 ms have passed, so the splash is still waiting and has to
  // be dropped when its pause is over.
  leave(start());
  await jest.advanceTimersByTimeAsync(2000);
  expect(shown()).toBeUndefined();
});
