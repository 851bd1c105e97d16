/*
 * Pins the measures for an upright, a wide and a square view; in the square one the top band is
 * rounded up from 37.5 to 38.
 */
import {maskGeometry} from './maskGeometry';

it.each([
  [400, 800, {side: 50, top: 250, window: 300}],
  [800, 400, {side: 250, top: 50, window: 300}],
  [300, 300, {side: 37.5, top: 38, window: 225}],
])('leaves a square window in a view of %i by %i', (width, height, expected) =>
  expect(maskGeometry(width, height)).toEqual(expected),
);
