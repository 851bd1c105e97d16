/*
 * Checks the room below the keyboard against a start frame of 800 by 1280.
 */
import {Dimensions} from 'react-native';

import {roomBelowKeyboard} from './roomBelowKeyboard';

jest.mock('react-native-safe-area-context', () => ({initialWindowMetrics: {frame: {width: 800, height: 1280}}}));

// Upright, 1280 - 800 - 432 gives 48. Turned, the full height is 800, so 800 - 320 - 432. The thin
// bar's 24 is doubled.
it.each([
  ['as it was started', {width: 800, height: 1232}, {screenY: 800, height: 432}, 48],
  ['turned since then', {width: 1280, height: 752}, {screenY: 320, height: 432}, 48],
  ['with a thin bar', {width: 800, height: 1256}, {screenY: 824, height: 432}, 48],
])('finds the bar below the keyboard of a tablet %s', (_case, window, keyboard, room) => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({...window, scale: 1, fontScale: 1});
  expect(roomBelowKeyboard({...keyboard, duration: 0})).toBe(room);
});
