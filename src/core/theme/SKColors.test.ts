/*
 * Checks which text colour is chosen on different event colours.
 */
import {colorOnTheme, LightColors, SKColors} from './SKColors';

// White has a contrast of about 3.3 on the green but 2.3 on the turquoise, on either side of the
// limit of 3.
it.each([
  ['deep blue', '16, 94, 251', SKColors.whiteNoChange],
  ['green of medium light', '22, 163, 74', SKColors.whiteNoChange],
  ['light turquoise', '57, 192, 143', SKColors.blackNoChange],
  ['yellow', '255, 196, 0', SKColors.blackNoChange],
])('can be read on %s', (_case, theme, expected) => {
  LightColors[SKColors.theme] = theme;
  expect(colorOnTheme()).toBe(expected);
});
