/*
 * Checks where a dropped player comes to rest and when it closes.
 */
import {dropPlace} from './dropPlace';

/**
 * The player is 200 wide, so `x` stops at 200; it rests at 600 at the lowest and closes only
 * beyond 700.
 */
const window = {width: 400, height: 800};

it.each([
  ['inside', [50, 300], [50, 300, false]],
  ['past the upper left corner', [-20, -5], [0, 0, false]],
  ['past the right edge', [350, 300], [200, 300, false]],
  ['low', [50, 650], [50, 600, false]],
  ['on the closing line', [50, 700], [50, 600, false]],
  ['below the closing line', [50, 701], [50, 800, true]],
] as const)('a floating player dropped %s', (_case, [x, y], [toX, toY, isClosing]) =>
  expect(dropPlace(x, y, window)).toEqual({x: toX, y: toY, isClosing}),
);
