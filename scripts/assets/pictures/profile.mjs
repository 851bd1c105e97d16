import {blend, box, circle, glow, ink, line, picture, shape, under} from '../kit.mjs';

const white = opacity => ({fill: ink.paper, 'fill-opacity': opacity});

const profileGradientBar = picture(
  336,
  64,
  blend('ground', [0, 0, 336, 64], ink.coolDeep, ink.cool, '#5aa3b5'),
  box(0, 0, 336, 64, 0, 'url(#ground)'),
  circle(300, 70, 60, white(0.07)),
  circle(220, -30, 62, white(0.07)),
);

/**
 * Five columns and three rows form a chequered pattern: cells with an odd sum get a dot, the
 * others an arch.
 */
const profilePattern = picture(
  120,
  64,
  [0, 1, 2, 3, 4].flatMap(column =>
    [0, 1, 2].map(row => {
      // Columns run from 12 to 108 and rows from 12 to 54.
      const [x, y] = [12 + column * 24, 12 + row * 21];
      // The arch spans 6 to either side of x and 5 above and below y, so it shares its centre with
      // the dots.
      return (column + row) % 2
        ? circle(x, y, 3, white(0.35))
        : line(`M${x - 6},${y + 5}v-4a6,6,0,0,1,12,0v4`, ink.paper, 2, {'stroke-opacity': 0.3});
    }),
  ),
);

/**
 * One path draws all four corner brackets, 8 units outside the panel's left and right edges.
 */
const profileQRBg = picture(
  110,
  90,
  box(12, 2, 86, 86, 10, ink.paper),
  line(
    'M4,24V12a8,8,0,0,1,8-8H22M88,4H98a8,8,0,0,1,8,8V24M106,66V78a8,8,0,0,1-8,8H88M22,86H12a8,8,0,0,1-8-8V66',
    ink.warm,
    3,
  ),
);

/**
 * Ids count from spot0 in every call, so a picture can use soft only once; put all its spots into
 * that call.
 */
const soft = (...spots) =>
  spots.map(([x, y, r, color, opacity], index) => [
    glow(`spot${index}`, x, y, r, color, opacity),
    circle(x, y, r, `url(#spot${index})`),
  ]);

// The names over it keep the colours of the appearance, so it only tints the ground.
const profileBackground = picture(
  360,
  220,
  box(0, 0, 360, 220, 0, {fill: '#7b8ca6', 'fill-opacity': 0.1}),
  soft([40, 20, 200, ink.cool, 0.26], [330, 210, 200, ink.warm, 0.22]),
  [70, 104, 138].map(r =>
    circle(330, 20, r, {fill: 'none', stroke: '#7b8ca6', 'stroke-opacity': 0.22, 'stroke-width': 2}),
  ),
);

const profileBlur = picture(
  180,
  390,
  blend('ground', [0, 0, 180, 390], '#5e8ea3', '#47617e', '#8f7a74'),
  box(0, 0, 180, 390, 0, 'url(#ground)'),
  soft(
    [30, 70, 120, '#9fd0de', 0.6],
    [160, 170, 130, '#f3b58a', 0.55],
    [50, 300, 140, '#3c6f8c', 0.7],
    [170, 370, 110, '#e8b796', 0.45],
  ),
);

/**
 * The discs share a centre and their tints add up: where all four overlap, they cover about 25
 * percent.
 */
const framebackground = picture(
  360,
  250,
  box(0, 0, 360, 250, 0, {fill: '#7b8ca6', 'fill-opacity': 0.12}),
  [78, 112, 146, 180].map(r => circle(180, 125, r, {fill: '#7b8ca6', 'fill-opacity': 0.07})),
  [
    [52, 58, 6, ink.warm],
    [310, 74, 5, ink.cool],
    [74, 196, 5, ink.cool],
    [298, 190, 7, ink.warm],
    [110, 30, 3, ink.cool],
    [262, 226, 3, ink.warm],
  ].map(([x, y, r, color]) => circle(x, y, r, color)),
);

/**
 * The head ends at y 208 and the shoulders start at 232, which leaves a gap for the neck.
 */
const placeholder = picture(
  300,
  360,
  blend('ground', [0, 0, 0, 360], '#8fa0b8', '#5f7392'),
  box(0, 0, 300, 360, 0, 'url(#ground)'),
  circle(150, 150, 58, white(0.75)),
  shape('M40,360C40,276,86,232,150,232S260,276,260,360Z', white(0.75)),
);

export const profile = {
  placeholder,
  'frame/framebackground': framebackground,
  ...under('profile-background', {
    profileBackground,
    profileBlur,
    profileGradientBar,
    profilePattern,
    profileQRBg,
  }),
};
