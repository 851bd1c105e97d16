/*
 * Checks the zoom arithmetic with plain numbers, in a view of 400 by 800.
 */
import {farthestPan, zoomedAbout} from './zoomLimits';

const view = {width: 400, height: 800};

it.each([
  ['in about a corner', {zoom: 1, x: 0, y: 0}, 2, [200, 400], {zoom: 2, x: -200, y: -400}],
  ['no farther than three times', {zoom: 2, x: 10, y: 0}, 9, [0, 0], {zoom: 3, x: 15, y: 0}],
  ['out to the middle, never smaller than the view', {zoom: 2, x: -200, y: 0}, 0.2, [200, 0], {zoom: 1, x: 0, y: 0}],
] as const)('zooms %s', (_case, from, wanted, [focusX, focusY], expected) =>
  expect(zoomedAbout(from, wanted, focusX, focusY)).toEqual(expected),
);

// With ratio 2 the picture is 400 by 200. Three times that is 1200 by 600: (1200 - 400) / 2 leaves
// 400 sideways, and 600 is still below 800, so nothing upwards.
it.each([
  ['content that fills the view', 2, undefined, {x: 200, y: 400}],
  ['a wide picture, which has room above and below', 3, 2, {x: 400, y: 0}],
  ['anything that is not enlarged', 1, 2, {x: 0, y: 0}],
])('limits the way of %s', (_case, zoom, ratio, expected) => expect(farthestPan(view, zoom, ratio)).toEqual(expected));
