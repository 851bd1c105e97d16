/*
 * Builds the app's mark from two heads and two arches, and places it in the logo, the cover and
 * the launcher's pictures. The mark is drawn on its own grid of 100, which scaled moves and sizes
 * for each picture.
 */
import {box, circle, group, ink, line, picture, shape} from '../kit.mjs';

// Two people side by side, whose arches meet to an "m".
const arch = (x, color) => line(`M${x},79V56a14,14,0,0,1,28,0V79`, color, 13);

/** The mark on a grid of 100 by 100. */
export const sign = ({left = ink.paper, right = ink.warm} = {}) => [
  circle(36, 23, 9, left),
  circle(64, 23, 9, right),
  arch(50, right),
  arch(22, left),
];

const scaled = (x, y, size, ...body) => group(`translate(${x} ${y}) scale(${size / 100})`, ...body);

/** Rows of an audience seen from behind, the nearest the largest and darkest. */
function audience(width, top, height) {
  const tones = ['#2b6f8a', '#25647e', '#1f5872', '#184a61', '#123c50'];
  return tones.flatMap((tone, row) => {
    const size = 0.62 + row * 0.2;
    const step = 74 * size;
    // The distance between rows grows towards the front. On the cover the rows begin 0, 41, 104,
    // 189 and 296 points below the top. Bodies reach down to the bottom edge, so the nearer rows
    // must be drawn later to cover them.
    const y = top + (row * row * 0.55 + row * 1.5) * (height / 15);
    // One seat is added because odd rows begin half a step to the left.
    const seats = Math.ceil(width / step) + 1;
    return Array.from({length: seats}, (_, seat) => {
      const x = (seat - (row % 2) * 0.5) * step;
      // The rule is fixed, so each run draws the same picture. On the cover it picks one seat,
      // number 3 of row 4: 21 + 16 = 37 leaves 3.
      const paint = (seat * 7 + row * 4) % 17 === 3 ? ink.warm : tone;
      const [head, half] = [15 * size, 29 * size];
      const shoulders = y + 22 * size;
      return [
        circle(x, y, head, paint),
        shape(
          `M${x - half},${top + height}V${shoulders + half}a${half},${half},0,0,1,${2 * half},0V${top + height}Z`,
          paint,
        ),
      ];
    });
  });
}

/**
 * The png flag makes the picture writer keep these at their size in pixels and store them as PNG.
 */
const launcher = (size, ...body) => ({...picture(size, size, ...body), png: true});

export const brand = {
  logo: picture(200, 100, box(54, 4, 92, 92, 26, ink.coolDeep), scaled(58, 8, 84, sign())),
  group_cover: picture(
    420,
    820,
    box(0, 0, 420, 820, 0, ink.coolDeep),
    circle(210, 400, 250, {fill: ink.cool, 'fill-opacity': 0.28}),
    circle(210, 400, 160, {fill: ink.cool, 'fill-opacity': 0.3}),
    scaled(140, 310, 140, sign()),
    audience(420, 520, 300),
  ),
  icon: launcher(1024, box(0, 0, 1024, 1024, 0, ink.coolDeep), scaled(132, 132, 760, sign())),
  // Android shows the middle two thirds of the foreground.
  'adaptive-foreground': launcher(1024, scaled(232, 232, 560, sign())),
  'adaptive-monochrome': launcher(1024, scaled(232, 232, 560, sign({right: ink.paper}))),
  splash: launcher(1024, box(192, 192, 640, 640, 180, ink.coolDeep), scaled(222, 222, 580, sign())),
  'notification-icon': launcher(96, scaled(0, 0, 96, sign({right: ink.paper}))),
};
