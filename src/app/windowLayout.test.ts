/*
 * Checks how a window is divided. Upright, the menu leaves 64 of the width free, so 360 gives 296;
 * a square window counts as upright.
 */
import {windowLayout} from './windowLayout';

it.each([
  ['a phone', 360, 640, {sideMenuWidth: 296, usableWidth: 360, landscape: false}],
  ['a wide window', 900, 600, {sideMenuWidth: 270, usableWidth: 630, landscape: true}],
  ['a huge window', 2000, 1200, {sideMenuWidth: 400, usableWidth: 1600, landscape: true}],
  ['a square window', 500, 500, {sideMenuWidth: 400, usableWidth: 500, landscape: false}],
])('divides %s', (_case, width, height, expected) => expect(windowLayout(width, height)).toEqual(expected));
