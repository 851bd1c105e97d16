/*
 * Builds the pictures for empty lists and exports them as one map under 'blank-contents'. Each one
 * goes through scene, which puts the same round backdrop and floor beneath the given body. Bodies
 * use the coordinates of the 150 by 150 picture, and their order is the stacking order, so an
 * object in front of a person has to follow that person. Helpers such as plant, bubble and
 * outlineOf draw around a local origin, while stripes is fixed in place.
 */
import {box, circle, ellipse, fade, group, ink, line, picture, shape, under, veil} from '../kit.mjs';
import {person} from '../people.mjs';

const paper = '#f7f9fb';
const edge = ink.slateSoft;

/** A scene of an empty list: a soft round room with a floor. */
function scene(...body) {
  // The floor's middle is at y 133, which is why most people and the plants are placed at that
  // height.
  const floor = ellipse(75, 133, 58, 5, {fill: '#7b8ca6', 'fill-opacity': 0.3});
  return picture(150, 150, circle(75, 74, 66, veil), floor, body);
}

/**
 * The pot stands on 0, 0, so scaling keeps it on the floor.
 */
const plant = (x, y, size = 1) =>
  group(
    `translate(${x} ${y}) scale(${size})`,
    shape('M0,-10C-9,-14,-9,-24,-6,-28C0,-24,1,-16,0,-10ZM0,-10C8,-13,10,-21,8,-26C2,-23,-1,-16,0,-10Z', '#5fa58f'),
    shape('M-6,-11H6L4.5,0H-4.5Z', ink.warm),
  );

/**
 * The warm box marks one day and must match the grid: column 3 gives 32 + 3 * 16.5 = 81.5, and row
 * 1 gives 61 + 14.5 = 75.5.
 */
const noSchedule = scene(
  box(24, 34, 78, 74, 9, paper),
  shape('M24,53V43a9,9,0,0,1,9-9H93a9,9,0,0,1,9,9V53Z', ink.cool),
  line('M42,28V40M84,28V40', ink.slate, 4),
  [0, 1, 2, 3].flatMap(column => [0, 1, 2].map(row => box(32 + column * 16.5, 61 + row * 14.5, 12, 9.5, 3, edge))),
  line('M38,108L32,132M88,108L94,132', ink.slateMid, 3),
  box(81.5, 75.5, 12, 9.5, 3, ink.warm),
  person({x: 112, y: 133, shirt: ink.warm, hair: 'bob', look: 1, left: [-18, -52, -0.5], right: [13, -27, -0.3]}),
);

/**
 * A positive tail hangs at the right, any other value at the left. It starts 4 units inside the
 * box so that no gap shows, and its tip ends 8 below it.
 */
const bubble = (x, y, width, height, color, tail) =>
  group(
    `translate(${x} ${y})`,
    box(0, 0, width, height, 10, color),
    shape(tail > 0 ? `M${width - 18},${height - 4}h11l2,12Z` : `M7,${height - 4}h11l-13,12Z`, color),
    [-1, 0, 1].map(dot => circle(width / 2 + dot * 8, height / 2, 2.3, ink.paper)),
  );

const noMessages = scene(
  bubble(26, 24, 46, 27, ink.cool, -1),
  bubble(80, 38, 42, 25, ink.warm, 1),
  person({x: 46, y: 133, shirt: ink.coolDeep, look: 2, hair: 'short', left: [-19, -60, 0.5], right: [12, -27, -0.3]}),
  person({x: 103, y: 133, shirt: ink.warmDeep, look: 0, hair: 'bun', left: [-12, -27, 0.3], right: [19, -56, -0.5]}),
);

/**
 * The feet stand on 0, 0. The head is a circle of radius 9 made of two half arcs, so that one
 * dashed path can hold the whole figure.
 */
const outlineOf = (x, y) =>
  group(
    `translate(${x} ${y})`,
    line('M-9,-47a9,9,0,0,1,18,0a9,9,0,0,1,-18,0ZM-14,0V-18a14,14,0,0,1,28,0V0Z', '#8595ad', 2, {
      'stroke-dasharray': '4 4.5',
    }),
  );

/**
 * The outlines at 35 and 115 are equally far from the person at 75.
 */
const noUsers = scene(
  outlineOf(35, 131),
  outlineOf(115, 131),
  person({
    x: 75,
    y: 133,
    size: 1.12,
    shirt: ink.cool,
    look: 1,
    hair: 'bob',
    left: [-11, -27, 0.3],
    right: [20, -62, -0.5],
  }),
);

/**
 * Six stripes of 13 run from x 30 to 108, the same span as the beam above them. Changing one means
 * changing the other.
 */
const stripes = [0, 1, 2, 3, 4, 5].map(index => {
  const x = 30 + index * 13;
  return shape(`M${x},44h13v13a6.5,6.5,0,0,1-13,0Z`, index % 2 ? paper : ink.warm);
});

/**
 * The counter hides the lower part of the posts, and the parcel follows the person so that it lies
 * in front.
 */
const noExhibitors = scene(
  line('M35,50V131M103,50V131', ink.slateMid, 4),
  box(30, 37, 78, 9, 4, ink.slate),
  stripes,
  box(31, 97, 76, 35, 5, ink.cool),
  box(31, 93, 76, 7, 3.5, ink.coolDeep),
  fade(0.35, line('M50,110V124M69,110V124M88,110V124', ink.paper, 2)),
  person({
    x: 117,
    y: 133,
    shirt: ink.slateMid,
    look: 0,
    hair: 'short',
    pose: 'step',
    left: [-15, -34, 0.5],
    right: [-9, -29, 0.9],
  }),
  box(86, 89, 21, 17, 3, '#d9a16c'),
  line('M96.5,89V95', ink.warmDeep, 3),
);

/**
 * The inner sheet is inset by 4 on all sides, so width and height must exceed 8.
 */
const frame = (x, y, width, height, color) => [
  box(x, y, width, height, 5, color),
  box(x + 4, y + 4, width - 8, height - 8, 2.5, paper),
];

/**
 * The hills fit the sheet of the frame exactly: it spans x 66 to 100 and ends at y 64, where the
 * path starts and closes. Moving the frame means moving the hills and the sun too.
 */
const noGallery = scene(
  line('M30,36h28v24h-28Z', '#8595ad', 2, {'stroke-dasharray': '4 4.5'}),
  line('M98,70h24v28h-24Z', '#8595ad', 2, {'stroke-dasharray': '4 4.5'}),
  line('M82,26L68,38M82,26L96,38', ink.slateMid, 2),
  circle(82, 26, 2.5, ink.slate),
  frame(62, 37, 42, 31, ink.warm),
  shape('M66,64v-4l9-9 8,8 5-5 12,10Z', ink.cool),
  circle(92, 48, 3, ink.warmSoft),
  person({
    x: 78,
    y: 133,
    size: 1.02,
    shirt: ink.cool,
    look: 3,
    hair: 'bun',
    left: [-13, -67, 0.25],
    right: [17, -66, -0.25],
  }),
  plant(38, 133),
);

/**
 * Joins the rows into one path, 5.5 apart: widths 21 and 14 at -26, 22 give
 * M-26,22h21M-26,27.5h14.
 */
const newsLines = (x, y, widths) =>
  line(widths.map((width, row) => `M${x},${y + row * 5.5}h${width}`).join(''), edge, 2);

/**
 * The paper is drawn after the person, who thus sits behind it. Its pages slope by 6 over 31
 * units, about 11 degrees, and the two skews tilt the lines of text to match.
 */
const noNews = scene(
  box(28, 106, 94, 7, 3.5, ink.warmDeep),
  line('M38,113V131M112,113V131', ink.slate, 4),
  person({x: 75, y: 133, size: 1.15, shirt: ink.slateMid, look: 2, hair: 'short', pose: 'sit'}),
  group(
    'translate(75 68)',
    shape('M0,3L-31,-3V32L0,39Z', paper),
    shape('M0,3L31,-3V32L0,39Z', ink.slateMist),
    line('M0,4V38', edge, 1.5),
    shape('M-27,2.5L-5,6.7V16.5L-27,12.3Z', ink.coolSoft),
    group('skewY(11)', newsLines(-26, 22, [21, 21, 14])),
    group('skewY(-11)', newsLines(6, 12, [20, 20, 20, 20, 11])),
    circle(-30, 17, 3.4, '#8d5d40'),
    circle(30, 17, 3.4, '#8d5d40'),
  ),
  box(107, 97, 9, 9, 2, ink.paper),
  line('M116,100q4,1.5,0,4', ink.paper, 1.6),
  line('M109.5,93q-1.5-2.5,0-5M113.5,93q-1.5-2.5,0-5', ink.slateMid, 1.5),
);

/**
 * The pencil's tip is at the origin of its group, so the rotation swings the shaft and leaves the
 * tip on the page at 70, 88.
 */
const noNotes = scene(
  box(30, 30, 66, 88, 8, ink.cool),
  box(40, 30, 56, 88, 7, paper),
  line('M50,46H84M50,58H84M50,70H74', edge, 2.5),
  [0, 1, 2, 3, 4].map(ring => line(`M34,${43 + ring * 16}h10`, ink.slate, 3)),
  group(
    'translate(70 88) rotate(62)',
    shape('M0,0L-5,-11H5Z', ink.warmSoft),
    shape('M0,0L-1.9,-4.200H1.900Z', ink.slate),
    box(-5, -55, 10, 45, 0, ink.warm),
    box(-5, -60, 10, 8, 3, ink.slateMid),
  ),
  person({x: 113, y: 133, shirt: ink.coolDeep, look: 0, hair: 'scarf', left: [-16, -58, -0.5], right: [11, -27, -0.3]}),
);

/**
 * The clapper comes first, so the bell hides its upper part. The person uses the 'floor' pose with
 * y at 156 instead of the usual 133.
 */
const noNotifications = scene(
  group(
    'translate(62 82)',
    circle(0, 45, 8, ink.warmDeep),
    shape(
      'M0,-47C-24,-47,-30,-28,-30,-8C-30,14,-35,24,-39,31Q-42,40,-34,40H34Q42,40,39,31C35,24,30,14,30,-8C30,-28,24,-47,0,-47Z',
      ink.warm,
    ),
    circle(0, -48, 5, ink.warmDeep),
    line('M-18,-3q5,5,10,0M8,-3q5,5,10,0', ink.slate, 2.4),
    line('M-3.5,9q3.5,2.5,7,0', ink.slate, 2.4),
    shape('M-21,-20C-19,-33,-12,-39,-4,-40', {
      fill: 'none',
      stroke: ink.warmSoft,
      'stroke-width': 4,
      'stroke-linecap': 'round',
    }),
  ),
  line('M97,47h9l-9,11h9', ink.slateMid, 2.6),
  line('M112,30h6.500l-6.5,8h6.5', ink.slateMid, 2.2),
  person({
    x: 104,
    y: 156,
    size: 0.95,
    shirt: ink.cool,
    look: 1,
    hair: 'bob',
    pose: 'floor',
    left: [9, -33, 0.4],
    right: [13, -32, 0.4],
  }),
);

/**
 * The layers go from frame to door, panels and padlock. The shackle spans x 65 to 77, centred on
 * the keyhole at 71.
 */
const noAccess = scene(
  box(44, 26, 54, 106, 6, ink.slate),
  box(49, 31, 44, 101, 3, ink.cool),
  fade(0.3, box(55, 38, 32, 30, 3, ink.paper), box(55, 92, 32, 32, 3, ink.paper)),
  box(60, 72, 22, 18, 4, ink.warm),
  line('M65,72V67a6,6,0,0,1,12,0V72', ink.warmDeep, 3.4),
  circle(71, 79.5, 2.3, ink.slate),
  line('M71,80V84.5', ink.slate, 2),
  person({x: 112, y: 133, shirt: ink.warmDeep, look: 0, hair: 'short', left: [-13, -28, 0.3], right: [10, -60, -1.6]}),
  plant(31, 133),
);

/**
 * The constants' names become the keys, so renaming one renames its picture.
 */
export const scenes = under('blank-contents', {
  noAccess,
  noExhibitors,
  noGallery,
  noMessages,
  noNews,
  noNotes,
  noNotifications,
  noSchedule,
  noUsers,
});
