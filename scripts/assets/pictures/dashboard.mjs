/*
 * Builds the dashboard's art from the kit's vector shapes and exports it as one map that under
 * makes from the name 'overview'. All the pictures are constants built when the module loads.
 * Within a picture the arguments paint in the order given, so grounds come first and badges last.
 * The faces table feeds two pictures through portrait: networkUsers walks all of it, while
 * completeProfile picks two people out of it by index.
 */
import {
  blend,
  box,
  circle,
  detailed,
  ellipse,
  group,
  ink,
  line,
  mark,
  picture,
  shape,
  tag,
  text,
  under,
  veil,
} from '../kit.mjs';
import {person} from '../people.mjs';

/**
 * Returns an attribute object, not a colour string; the shape helpers take either one as their
 * last argument here.
 */
const white = opacity => ({fill: ink.paper, 'fill-opacity': opacity});

/** A round portrait; people appear in it from the chest up. */
function portrait(id, cx, cy, r, ground, options) {
  // A radius of 17 is the unit size. The person stands 58.5 units below the centre, so the circle
  // cuts off the lower body; at radius 14.2 the size is about 0.835 and the offset about 48.9.
  const size = r / 17;
  return [
    circle(cx, cy, r + 1.6, ink.paper),
    circle(cx, cy, r, ground),
    tag('clipPath', {id}, circle(cx, cy, r, '#000')),
    tag(
      'g',
      {'clip-path': `url(#${id})`},
      person({x: cx, y: cy + 58.5 * size, size, left: [-12, -27], right: [12, -27], ...options}),
    ),
  ];
}

/**
 * Pairs of ground colour and person options. completeProfile reads the options at index 1 and 2,
 * so reordering the rows changes its people too.
 */
const faces = [
  [ink.coolSoft, {shirt: ink.warm, look: 0, hair: 'bun'}],
  [ink.warmSoft, {shirt: ink.cool, look: 2, hair: 'short'}],
  ['#bcd9cf', {shirt: ink.slateMid, look: 1, hair: 'bob'}],
  [ink.slateSoft, {shirt: ink.warmDeep, look: 3, hair: 'short'}],
  [ink.coolSoft, {shirt: ink.coolDeep, look: 0, hair: 'scarf'}],
];

/**
 * Centres lie 24 apart, from 16 to 112, but a portrait with its paper rim is 31.6 wide. Neighbours
 * therefore overlap by 7.6, and the rim of the later one keeps them apart. The clip ids need the
 * index to stay unique within the picture.
 */
const networkUsers = picture(
  128,
  32,
  faces.map(([ground, options], index) => portrait(`face${index}`, 16 + index * 24, 16, 14.2, ground, options)),
);

const newMessage = picture(
  86,
  90,
  ellipse(43, 85, 32, 3.5, veil),
  group(
    'translate(8 34)',
    box(0, 0, 66, 46, 7, ink.warm),
    shape('M2,43L28,20H38L64,43Q63,46,59,46H7Q3,46,2,43Z', ink.warmDeep),
    shape('M1.5,4Q3,0,7,0H59Q63,0,64.5,4L37,26Q33,29,29,26Z', ink.warmSoft),
  ),
  group(
    'translate(30 4)',
    shape(
      'M10,0H42a10,10,0,0,1,10,10V20a10,10,0,0,1-10,10H24L13,38V30H10A10,10,0,0,1,0,20V10A10,10,0,0,1,10,0Z',
      ink.cool,
    ),
    [15, 26, 37].map(x => circle(x, 15, 3, ink.paper)),
  ),
  circle(78, 36, 7, '#e0584c'),
  text(78, 39.6, 10, '1', ink.paper),
);

/**
 * Mirrored about x 168: the portraits at 66 and 270 are both 102 away. The dot radii cycle through
 * 3, 4 and 5.
 */
const completeProfile = picture(
  336,
  75,
  box(0, 0, 336, 75, 0, ink.coolDeep),
  circle(50, 84, 62, white(0.06)),
  circle(286, -6, 66, white(0.06)),
  [
    [30, 18],
    [66, 56],
    [112, 14],
    [226, 60],
    [262, 18],
    [306, 52],
  ].map(([x, y], index) =>
    circle(x, y, 3 + (index % 3), {fill: index % 2 ? ink.warm : ink.coolSoft, 'fill-opacity': 0.8}),
  ),
  line('M84,40H126M210,40H252', ink.coolSoft, 2, {'stroke-dasharray': '1 7'}),
  portrait('left', 66, 38, 17, ink.warmSoft, faces[1][1]),
  portrait('right', 270, 38, 17, '#bcd9cf', faces[2][1]),
  circle(168, 38, 30, ink.paper),
  circle(168, 38, 27, ink.slateMist),
  mark('fill:user', 168, 40, 40, ink.slateSoft),
  circle(190, 57, 11, ink.warm),
  mark('bold:camera', 190, 57, 13, ink.paper),
);

// Black words stand on it in both appearances.
const userInterest = picture(
  336,
  79,
  blend('ground', [0, 0, 336, 79], ink.warmMist, '#e3f0f3'),
  box(0, 0, 336, 79, 0, 'url(#ground)'),
  circle(318, 84, 52, {fill: ink.cool, 'fill-opacity': 0.14}),
  circle(268, -18, 40, {fill: ink.warm, 'fill-opacity': 0.16}),
  circle(14, 74, 40, {fill: ink.warm, 'fill-opacity': 0.14}),
);

const addInterest = picture(
  60,
  60,
  group('rotate(-9 22 24)', box(3, 8, 36, 36, 11, ink.cool), mark('fill:heart', 21, 26.5, 25, ink.paper)),
  group('rotate(10 42 38)', box(25, 22, 31, 31, 10, ink.warm), mark('fill:star', 40.5, 37, 22, ink.paper)),
  circle(49, 12, 8.5, ink.slate),
  mark('bold:plus', 49, 12, 11, ink.paper),
);

/**
 * The nine bars are centred on y 15: a height of 5 at bar 0 gives M29,12.5v5, and the last bar
 * stands at x 62.6.
 */
const speaking = picture(
  72,
  30,
  box(0, 1, 72, 28, 14, ink.paper),
  box(1.5, 2.5, 69, 25, 12.5, ink.warmDeep),
  mark('fill:microphone', 16, 15, 18, ink.paper),
  line(
    [5, 11, 7, 15, 9, 13, 6, 10, 4].map((height, bar) => `M${29 + bar * 4.2},${15 - height / 2}v${height}`).join(''),
    ink.paper,
    2,
  ),
);

const companion = detailed(
  picture(
    50,
    50,
    blend('ground', [4, 4, 46, 46], '#3a96b6', ink.coolDeep),
    shape(
      'M25,4C38,4,46,12,46,23.5S38,43,25,43C22,43,19.5,42.6,17,41.8L8.500,46C7.500,46.500,6.600,45.700,6.900,44.700L9,36.500C5.800,33,4,28.600,4,23.500C4,12,12,4,25,4Z',
      'url(#ground)',
    ),
    box(12, 15, 26, 17, 8.5, ink.paper),
    circle(19.5, 23.5, 2.7, ink.coolDeep),
    circle(30.5, 23.5, 2.7, ink.coolDeep),
    shape(
      'M41,1.500C41.800,6,43.500,7.700,48,8.500C43.500,9.300,41.800,11,41,15.500C40.200,11,38.500,9.300,34,8.500C38.500,7.700,40.200,6,41,1.500Z',
      ink.warm,
    ),
  ),
);

/**
 * The keys name the pictures, so companion is found as taviskai.
 */
export const dashboard = under('overview', {
  completeProfile,
  userInterest,
  addInterest,
  newMessage,
  networkUsers,
  speaking,
  taviskai: companion,
});
