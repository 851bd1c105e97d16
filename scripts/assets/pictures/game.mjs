/*
 * Builds the art for the game and the photo contest and exports it under keys that already contain
 * their folder. Shared parts are drawn around a local origin and put in place by a group
 * transform: cup stands on its foot, camera sits around its body, and laurel curves around the
 * cup. confetti, by contrast, takes points in picture coordinates and is placed last, over the
 * rest. contest lays a glow, rays and a disc beneath whatever body it gets. The module also
 * exports cup and confetti for use elsewhere.
 */
import {box, circle, detailed, glow, group, ink, line, mark, picture, polar, rays, shape} from '../kit.mjs';

/**
 * The golds go from light to dark as goldSoft, gold and goldDeep; the cup, the crown, the coin and
 * the laurel draw on them for highlight, body and shade.
 */
const gold = '#f7b547';
const goldSoft = '#fbd58d';
const goldDeep = '#d98a23';
const skin = '#e9b995';
const white = opacity => ({fill: ink.paper, 'fill-opacity': opacity});

/** A cup of 70 by 84 whose foot stands on 0, 0. */
export const cup = () => [
  line('M-22,-74C-38,-76,-38,-52,-17,-48M22,-74C38,-76,38,-52,17,-48', goldDeep, 5),
  shape('M-23,-84H23C24,-58,17,-43,0,-41C-17,-43,-24,-58,-23,-84Z', gold),
  shape('M-23,-84H-8C-9,-62,-7,-48,0,-41C-17,-43,-24,-58,-23,-84Z', goldSoft),
  box(-26, -88, 52, 7, 3.5, goldDeep),
  shape('M-5,-42H5L7,-20H-7Z', goldDeep),
  box(-14, -22, 28, 8, 4, gold),
  box(-20, -14, 40, 14, 4, '#5f7495'),
  mark('fill:star', 0, -64, 19, ink.paper),
];

/** Small shapes thrown about a point; the same ones at every run. */
export function confetti(points) {
  // Colour, shape and angle all follow from a point's place in the list, so inserting or
  // reordering points restyles the ones after it.
  const colors = [ink.warm, ink.coolSoft, goldSoft, ink.cool, ink.paper];
  return points.map(([x, y], index) => {
    const color = colors[index % colors.length];
    // Index 0, 3, 6 and so on become dots; the others become small bars.
    if (index % 3 === 0) return circle(x, y, 2.6, color);
    // The bar is centred on 0, 0, so it turns about its own point. The angle stays below 180, as a
    // bar looks the same after a half turn: index 1 gives 47 degrees, and index 4 gives 188 % 180
    // = 8.
    return group(`translate(${x} ${y}) rotate(${(index * 47) % 180})`, box(-4, -1.6, 8, 3.2, 1.6, color));
  });
}

/**
 * The foot stands at y 104 and the cup is 88 tall with its rim, so it starts at y 16.
 */
const trophy = picture(
  90,
  110,
  circle(45, 52, 42, white(0.2)),
  group('translate(45 104)', cup()),
  confetti([
    [10, 24],
    [82, 20],
    [6, 62],
    [85, 66],
    [20, 8],
    [70, 6],
  ]),
);

/**
 * The stroke in the fill's own colour rounds the points of the crown. The lighter shape repeats
 * the left half, up to x 45, and has to come before the band and jewels that cover its lower edge.
 */
const crown = picture(
  90,
  110,
  circle(45, 56, 42, white(0.2)),
  shape('M13,38L29,53L45,26L61,53L77,38L70,80H20Z', {
    fill: gold,
    stroke: gold,
    'stroke-width': 5,
    'stroke-linejoin': 'round',
  }),
  shape('M13,38L29,53L45,26V80H20Z', goldSoft),
  box(17, 76, 56, 11, 5, goldDeep),
  [
    [13, 35],
    [45, 22],
    [77, 35],
  ].map(([x, y]) => circle(x, y, 5.5, ink.warmDeep)),
  circle(45, 62, 6, ink.cool),
  circle(28, 65, 4, ink.paper),
  circle(62, 65, 4, ink.paper),
  confetti([
    [8, 14],
    [80, 12],
    [8, 92],
    [84, 96],
    [26, 10],
    [64, 8],
  ]),
);

/**
 * The gold disc is a little smaller than the dark one and sits 0.5 higher, which leaves a rim of
 * 0.9 at the bottom and only 0.1 at the top.
 */
const coin = detailed(
  picture(
    15,
    15,
    circle(7.5, 7.5, 7.2, goldDeep),
    circle(7.5, 7, 6.8, gold),
    circle(7.5, 7, 5, goldSoft),
    mark('fill:star', 7.5, 7, 7.5, goldDeep),
  ),
);

/**
 * The facets lie over the stroked body, which stays visible as the middle triangle and as the
 * rounded outline.
 */
const gamediamond = picture(
  55,
  55,
  circle(27.5, 27.5, 27, white(0.18)),
  shape('M17,14H38L48,26L27.5,47L7,26Z', {
    fill: ink.coolSoft,
    stroke: ink.coolSoft,
    'stroke-width': 3,
    'stroke-linejoin': 'round',
  }),
  shape('M17,14L20,26L27.5,47L7,26Z', ink.paper),
  shape('M38,14L35,26L27.5,47L48,26Z', '#6db4c8'),
  shape('M17,14H38L35,26H20Z', '#d5ecf2'),
);

// The text of the header stands at the left, so the art keeps to the right.
const questray = picture(
  360,
  142,
  rays(290, 76, 420, 18, white(0.09)),
  circle(290, 76, 56, white(0.14)),
  shape('M248,50L276,40L304,50L332,40V104L304,114L276,104L248,114Z', ink.paper),
  shape('M276,40L304,50V114L276,104Z', ink.slateMist),
  line('M259,100C262,84,276,94,281,82S297,70,306,76', ink.cool, 3, {'stroke-dasharray': '1 6'}),
  circle(258, 101, 4, ink.cool),
  line('M311,78V42', ink.slate, 3),
  shape('M312,41H334L328,49.5L334,58H312Z', ink.warm),
  confetti([
    [236, 34],
    [344, 26],
    [232, 112],
    [350, 92],
    [262, 22],
    [318, 128],
  ]),
);

/**
 * Takes the icon's name without its weight: 'check' becomes 'bold:check'. The disc fills the whole
 * 24 by 24 picture.
 */
const state = (icon, color) =>
  detailed(picture(24, 24, circle(12, 12, 12, color), mark(`bold:${icon}`, 12, 12, 13.5, ink.paper)));

/** A sprig that rises from the foot of the cup at one side. */
function laurel(side) {
  // The stem and the leaves share this circle around 0, -46. Its radius of 56 must equal the
  // radius in the arc command below, or the leaves would leave the stem. The result goes straight
  // into transform and path text.
  const at = angle => polar(0, -46, 56, angle);
  // The leaf grows upwards from 0, 0, so a rotation turns it about the point where it meets the
  // stem.
  const leaf = 'M0,0C-6,-5,-6,-13,0,-19C6,-13,6,-5,0,0Z';
  // A pair spreads 36 degrees to either side of angle - 90: at 152 the leaves turn by 26 and 98
  // degrees.
  const pairs = [152, 132, 112, 92, 72].map(angle =>
    [-1, 1].map(edge =>
      group(`translate(${at(angle)}) rotate(${angle - 90 + edge * 36})`, shape(leaf, edge < 0 ? goldSoft : gold)),
    ),
  );
  // The single end leaf follows the same rule without the spread: 58 - 90 = -32.
  const tip = group(`translate(${at(58)}) rotate(-32)`, shape(leaf, gold));
  // A side of -1 mirrors the sprig about x 0, the middle of the cup, so both sides stay alike from
  // one drawing.
  return group(`scale(${side} 1)`, line(`M${at(168)}A56,56,0,0,0,${at(56)}`, goldDeep, 2.4), pairs, tip);
}

// It lies over the lower edge of the winners' card, whose names must stay free.
const winners = picture(
  336,
  312,
  group('translate(168 302) scale(0.8)', laurel(1), laurel(-1), cup()),
  confetti([
    [24, 286],
    [52, 262],
    [78, 292],
    [286, 258],
    [312, 286],
    [258, 292],
    [14, 250],
    [324, 246],
    [84, 250],
    [250, 248],
    [44, 300],
    [294, 302],
  ]),
);

/** The contest's picture: a camera before rays, at the left of its banner. */
const contest = (...body) =>
  picture(
    250,
    115,
    glow('glow', 66, 60, 175, ink.warm, 0.22, 0.25),
    rays(66, 60, 190, 16, 'url(#glow)'),
    circle(66, 60, 42, {fill: ink.warm, 'fill-opacity': 0.2}),
    body,
  );

/**
 * x and y place the middle of the body's width, and the lens sits 6 units below that point before
 * scaling. The two colours can be replaced, which contestRules does to set the camera off from its
 * blue ground.
 */
const camera = (x, y, size, body = ink.cool, top = ink.coolDeep) =>
  group(
    `translate(${x} ${y}) scale(${size})`,
    shape('M-12,-24H12L17,-16H-17Z', ink.slate),
    box(-32, -17, 64, 43, 8, body),
    box(-32, -17, 64, 11, 5, top),
    circle(0, 6, 15, ink.paper),
    circle(0, 6, 11, ink.slate),
    circle(-3.5, 2.5, 3, ink.coolSoft),
    box(19, -13.5, 8, 4, 2, ink.warmSoft),
  );

/**
 * The print comes before the camera, so it looks out from behind it.
 */
const ray = contest(
  group(
    'translate(84 42) rotate(12)',
    box(-19, -22, 38, 42, 4, ink.paper),
    box(-15, -18, 30, 26, 2, ink.warmSoft),
    shape('M-15,8V2l9-8 8,7 5-4 8,7V8Z', ink.warm),
  ),
  camera(58, 68, 0.86),
  confetti([
    [18, 24],
    [112, 22],
    [14, 92],
    [116, 84],
    [44, 14],
  ]),
);

/**
 * Scaled by 0.98, the cup reaches from its foot at y 103 up to about y 17.
 */
const rayWinner = contest(
  group('translate(66 103) scale(0.98)', cup()),
  confetti([
    [16, 30],
    [112, 26],
    [20, 84],
    [114, 82],
    [32, 12],
    [98, 10],
  ]),
);

/**
 * Two prints lean away from each other, and the camera between them is drawn later so that it
 * overlaps their inner edges.
 */
const contestRules = picture(
  350,
  140,
  box(0, 0, 350, 140, 0, ink.coolDeep),
  rays(175, 150, 380, 24, white(0.05), 0.5, 3),
  group(
    'translate(104 76) rotate(-10)',
    box(-34, -38, 68, 74, 6, ink.paper),
    box(-28, -32, 56, 48, 3, ink.coolSoft),
    shape('M-28,16V6l17-15 15,13 9-7 15,13V16Z', ink.cool),
    circle(12, -20, 5, ink.paper),
  ),
  group(
    'translate(246 76) rotate(9)',
    box(-34, -38, 68, 74, 6, ink.paper),
    box(-28, -32, 56, 48, 3, ink.warmSoft),
    circle(0, -10, 10, ink.warmDeep),
    shape('M-18,16a18,16,0,0,1,36,0Z', ink.warmDeep),
  ),
  camera(175, 78, 1.12, ink.warm, ink.warmDeep),
  confetti([
    [40, 30],
    [310, 26],
    [28, 102],
    [322, 108],
    [150, 22],
    [206, 18],
    [64, 124],
    [288, 126],
  ]),
);

/**
 * The ribbon's tails end at y 58 and the notch between them at y 50. The lighter band repeats the
 * rounded top corners, so it must change along with them.
 */
const rankBg = picture(
  36,
  60,
  shape('M4,0H32a4,4,0,0,1,4,4V58L18,50L0,58V4a4,4,0,0,1,4-4Z', ink.warmDeep),
  shape('M4,0H32a4,4,0,0,1,4,4V7H0V4a4,4,0,0,1,4-4Z', ink.warm),
);

// The words stand in the lower half of the page, over its own colour.
const thumbsup = picture(
  375,
  750,
  glow('glow', 187, 270, 330, ink.warm, 0.16, 0.3),
  rays(187, 270, 330, 20, 'url(#glow)'),
  circle(187, 270, 118, {fill: ink.warm, 'fill-opacity': 0.14}),
  circle(187, 270, 88, {fill: ink.warm, 'fill-opacity': 0.2}),
  group(
    'translate(187 272) scale(1.6)',
    box(-46, -14, 22, 54, 6, ink.coolDeep),
    box(-29, -11, 9, 48, 4, ink.paper),
    shape('M-20,-9C-9,-14,-6,-25,-5,-37C-4,-46,12,-45,12,-31C12,-23,10,-16,8,-11V37H-12Q-20,37,-20,29Z', skin),
    [44, 46, 43, 37]
      .map((length, finger) => {
        // Fingers are 13 high but only 12 apart, so they overlap by 1 and no gap shows between
        // them.
        const [x, y] = [-4, -12 + finger * 12];
        // The crease covers the seam with the finger above. The first finger has none and yields
        // false, which sits inside the pair, so the list is flattened before the filter can drop
        // it.
        return [box(x, y, length, 13, 6.5, skin), finger > 0 && line(`M6,${y + 0.5}H${length - 12}`, '#cf976f', 1.8)];
      })
      .flat()
      .filter(Boolean),
    line('M-14,0C-8,-4,-3,-10,0,-17', '#f6d2b5', 2.6),
  ),
  confetti([
    [62, 150],
    [312, 140],
    [40, 250],
    [336, 262],
    [70, 372],
    [306, 380],
    [128, 112],
    [246, 106],
    [188, 84],
    [98, 420],
    [280, 430],
    [24, 330],
    [352, 196],
    [150, 150],
    [232, 396],
  ]),
);

/**
 * The three ch_ entries differ only in icon and colour.
 */
export const game = {
  'gamification/trophy': trophy,
  'gamification/crown': crown,
  'gamification/coin': coin,
  'gamification/gamediamond': gamediamond,
  'gamification/questray': questray,
  'gamification/ch_locked': state('lock-simple', '#8595ad'),
  'gamification/ch_completed': state('check', '#3f8f78'),
  'gamification/ch_ongoing': state('flag', ink.warmDeep),
  'gamification/gm_trophy': winners,
  'gallery/ray': ray,
  'gallery/rayWinner': rayWinner,
  'gallery/contestRules': contestRules,
  'gallery/rankBg': rankBg,
  'gallery/thumbsup': thumbsup,
};
