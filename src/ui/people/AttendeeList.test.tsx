/*
 * Opens the sheet through `showAttendeeList` in a real overlay container, with people put into the
 * shared store beforehand, and follows it from ranking through search to closing. Everything is
 * read from the drawn text.
 */
import {act} from 'react';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {store} from '@/state/store';
import {ScreenOverlayContainer} from '@/ui/overlay/ScreenOverlayContainer';
import {draw} from '@/ui/testing/draw';
import {enterText} from '@/ui/testing/enterText';
import {showAttendeeList} from './showAttendeeList';

const names = ['Ana', 'Bo (Lead)', 'Cy', 'Di', 'Ed', 'Fi', 'Gu', 'Ha', 'Io', 'Jo', 'Leo'];
let container: HTMLElement;
const shown = () => names.filter(name => container.textContent?.includes(name));
/**
 * Sorts the first five names by where they stand in the drawn text, which gives the order of the
 * rows.
 */
const order = () => names.slice(0, 5).sort((a, b) => text().indexOf(a) - text().indexOf(b));
const text = () => container.textContent ?? '';

beforeAll(() => {
  jest.useFakeTimers();
  const data = names.map((firstname, place) => ({
    appuserid: place + 1,
    firstname,
    username: firstname,
    isinvisible: 1,
  }));
  store.dispatch({type: 'appAttendees/fetchAttendeesList/fulfilled', payload: {data, force: true}});
  container = draw(<ScreenOverlayContainer />);
});

it('ranks people by points, finds them by name and goes with what was opened from it', () => {
  const logs = [
    {userid: 2, points: 0},
    {userid: 4, points: 30},
    {userid: 3, points: 5},
  ];
  act(() => void showAttendeeList({data: names.map((_name, place) => place + 1), logs}));
  act(() => void jest.runOnlyPendingTimers());
  expect(order()).toEqual(['Di', 'Cy', 'Bo (Lead)', 'Ana', 'Ed']);
  expect(text()).toContain('30 pts');

  // The open bracket must count as plain text: "(le" finds "Bo (Lead)" but not "Leo".
  enterText(container.querySelector('input'), '(le');
  act(() => void jest.advanceTimersByTime(APP_CONFIGS.keystrokeTimeout));
  expect(shown()).toEqual(['Bo (Lead)']);

  // This id is not the sheet's own, yet the sheet is expected to leave the stack with it.
  act(() => ScreenOverlayManager.close('another overlay'));
  act(() => void jest.advanceTimersByTime(1000));
  expect(ScreenOverlayManager.shared.arrOverlays).toEqual([]);
});
