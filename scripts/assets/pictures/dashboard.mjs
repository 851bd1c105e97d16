import {
  blend,
  box,
  circle,
  ellipse,
  fade,
  glow,
  glyph,
  group,
  ink,
  line,
  mark,
  picture,
  shape,
  tag,
  text,
  veil,
} from '../kit.mjs';
import {person} from '../people.mjs';

const white = opacity => ({fill: ink.paper, 'fill-opacity': opacity});
const skins = ['#e9b995', '#c08a63', '#8d5d40', '#f0c9a8'];

/** A round portrait; people appear in it from the chest up. */
function portrait(id, cx, cy, r, ground, options) {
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

const faces = [
  [ink.coolSoft, {shirt: ink.warm, look: 0, hair: 'bun'}],
  [ink.warmSoft, {shirt: ink.cool, look: 2, hair: 'short'}],
  ['#bcd9cf', {shirt: ink.slateMid, look: 1, hair: 'bob'}],
  [ink.slateSoft, {shirt: ink.warmDeep, look: 3, hair: 'short'}],
  [ink.coolSoft, {shirt: ink.coolDeep, look: 0, hair: 'scarf'}],
];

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

const companion = picture(
  100,
  100,
  group(
    'scale(2)',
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

// --- The profile

const profileGradientBar = picture(
  336,
  64,
  blend('ground', [0, 0, 336, 64], ink.coolDeep, ink.cool, '#5aa3b5'),
  box(0, 0, 336, 64, 0, 'url(#ground)'),
  circle(300, 70, 60, white(0.07)),
  circle(220, -30, 62, white(0.07)),
);

const profilePattern = picture(
  120,
  64,
  [0, 1, 2, 3, 4].flatMap(column =>
    [0, 1, 2].map(row => {
      const [x, y] = [12 + column * 24, 12 + row * 21];
      return (column + row) % 2
        ? circle(x, y, 3, white(0.35))
        : line(`M${x - 6},${y + 5}v-4a6,6,0,0,1,12,0v4`, ink.paper, 2, {'stroke-opacity': 0.3});
    }),
  ),
);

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

const placeholder = picture(
  300,
  360,
  blend('ground', [0, 0, 0, 360], '#8fa0b8', '#5f7392'),
  box(0, 0, 300, 360, 0, 'url(#ground)'),
  circle(150, 150, 58, white(0.75)),
  shape('M40,360C40,276,86,232,150,232S260,276,260,360Z', white(0.75)),
);

// --- Lists

const recommended = picture(
  360,
  290,
  blend('ground', [0, 0, 0, 290], ['#000', 0.2], ['#000', 0.07]),
  shape('M0,0H360V236C300,290,224,200,140,232C88,252,44,262,0,236Z', 'url(#ground)'),
);

const boothicon = picture(
  64,
  54,
  shape('M10,2H54a8,8,0,0,1,8,8V36a8,8,0,0,1-8,8H39L32,52L25,44H10a8,8,0,0,1-8-8V10A8,8,0,0,1,10,2Z', ink.coolDeep),
);

const pointer = picture(44, 30, shape('M0,0H44C36,0,32,4,28,12L24,26C23,30,19,30,18,26L15,12C12,4,8,0,0,0Z', '#000'));

const percentage = picture(18, 18, mark('fill:seal-check', 9, 9, 20, ink.warm));
const matchBadge = picture(30, 30, mark('fill:seal', 15, 15, 37, ink.warmDeep));

/** Chevrons that light up one after the other. */
const arrow = lit =>
  picture(
    24,
    40,
    [0, 1, 2].map(step =>
      line(`M5,${7 + step * 11}l7,7l7-7`, ink.paper, 3, {'stroke-opacity': lit === step || lit === 3 ? 1 : 0.35}),
    ),
  );

// --- Video

const thumbnailBG = picture(
  320,
  180,
  blend('ground', [0, 0, 320, 180], ink.slate, ink.night),
  box(0, 0, 320, 180, 0, 'url(#ground)'),
  circle(262, 30, 90, white(0.05)),
  circle(56, 170, 80, white(0.05)),
);

const zoomBg = picture(
  100,
  70,
  box(5, 3, 90, 54, 7, '#5f7495'),
  box(9, 7, 82, 46, 4, ink.slateMist),
  box(9, 7, 40, 46, 4, ink.coolSoft),
  box(51, 7, 40, 46, 4, ink.warmSoft),
  tag('clipPath', {id: 'screen'}, box(9, 7, 82, 46, 4, '#000')),
  tag(
    'g',
    {'clip-path': 'url(#screen)'},
    person({x: 29, y: 88, shirt: ink.cool, look: 2, hair: 'short', left: [-12, -27], right: [12, -27]}),
    person({x: 71, y: 88, shirt: ink.warmDeep, look: 0, hair: 'bob', left: [-12, -27], right: [12, -27]}),
  ),
  line('M36,66H64M50,58V65', '#5f7495', 4),
);

// --- Kiosk

const badgeCard = (x, y, size, tone) =>
  group(
    `translate(${x} ${y}) scale(${size})`,
    box(-34, 0, 68, 92, 8, ink.paper),
    shape('M-34,24V8a8,8,0,0,1,8-8H26a8,8,0,0,1,8,8V24Z', tone),
    box(-9, 7, 18, 5, 2.5, ink.paper),
    circle(0, 46, 12, ink.slateSoft),
    mark('fill:user', 0, 47, 18, ink.paper),
    line('M-18,68H18M-11,77H11', ink.slateSoft, 4),
  );

const kioskIcon = picture(
  300,
  350,
  circle(150, 170, 146, veil),
  ellipse(150, 330, 120, 9, {fill: '#7b8ca6', 'fill-opacity': 0.3}),
  box(84, 60, 112, 150, 14, ink.slate),
  box(92, 68, 96, 134, 8, ink.coolMist),
  mark('qr-code', 140, 116, 74, ink.coolDeep),
  box(108, 164, 64, 14, 7, ink.warm),
  line('M120,171H160', ink.paper, 3),
  shape('M118,210H162L168,296H112Z', '#5f7495'),
  box(84, 292, 112, 34, 10, ink.slate),
  box(98, 304, 84, 7, 3.5, ink.night),
  group(
    'translate(140 307)',
    shape('M-30,0H30V22a5,5,0,0,1-5,5H-25a5,5,0,0,1-5-5Z', ink.paper),
    line('M-18,9H18M-10,17H10', ink.slateSoft, 3.5),
  ),
  person({
    x: 236,
    y: 331,
    size: 2.35,
    shirt: ink.warm,
    look: 1,
    hair: 'bob',
    left: [-19, -56, -0.35],
    right: [12, -27, -0.3],
  }),
);

const success = picture(
  160,
  160,
  group(
    'scale(2)',
    circle(40, 40, 39, {fill: '#3f8f78', 'fill-opacity': 0.18}),
    circle(40, 40, 30, '#3f8f78'),
    line('M27,41L36.500,50.500L54,31', ink.paper, 6),
  ),
);

/** A double badge on its roll; the fold joins the two halves. */
function folded(bottom) {
  const face = y => [
    box(27, y, 96, 112, 0, ink.paper),
    box(27, y, 96, 28, 0, ink.cool),
    box(63, y + 8, 24, 6, 3, ink.paper),
    circle(75, y + 52, 14, ink.slateSoft),
    line(`M51,${y + 82}H99M61,${y + 94}H89`, ink.slateSoft, 5),
  ];
  const back = y => [
    box(27, y, 96, 112, 0, ink.slateMist),
    line(`M45,${y + 30}H105M45,${y + 46}H105M45,${y + 62}H85`, ink.slateSoft, 5),
  ];
  const fold = 150;
  return picture(
    150,
    300,
    bottom ? [face(fold - 112), back(fold)] : [back(fold - 112), face(fold)],
    box(27, fold - 112, 96, 224, 0, {fill: 'none', stroke: '#8595ad', 'stroke-width': 1.5}),
    line(`M15,${fold}H135`, ink.warm, 3, {'stroke-dasharray': '7 7'}),
    bottom
      ? line(
          `M134,${fold + 52}C148,${fold + 30},148,${fold - 10},136,${fold - 34}M134,${fold - 22}L135,${fold - 36}L147,${fold - 31}`,
          ink.warm,
          4,
        )
      : line(
          `M134,${fold - 52}C148,${fold - 30},148,${fold + 10},136,${fold + 34}M134,${fold + 22}L135,${fold + 36}L147,${fold + 31}`,
          ink.warm,
          4,
        ),
  );
}

// --- The first steps in the app

const phone = (...screen) => [
  circle(60, 60, 56, veil),
  box(33, 10, 54, 100, 10, ink.slate),
  box(37, 14, 46, 92, 6.5, '#f7f9fb'),
  screen,
];
const rows = (y, count) => Array.from({length: count}, (_, row) => box(42, y + row * 12, 36, 8, 3, ink.slateSoft));
const tap = (x, y) => [circle(x, y, 12, {fill: ink.warm, 'fill-opacity': 0.3}), circle(x, y, 7, ink.warm)];

const tutorial = {
  guide: picture(
    120,
    120,
    phone(
      box(42, 20, 36, 22, 4, ink.coolSoft),
      rows(48, 4),
      group('translate(80 76)', circle(0, 0, 15, ink.warm), mark('bold:compass', 0, 0, 21, ink.paper)),
    ),
  ),
  menu: picture(
    120,
    120,
    phone(
      box(37, 14, 30, 92, 6.5, ink.cool),
      line('M43,32H58M43,44H58M43,56H54M43,68H58', ink.paper, 3),
      circle(46, 21, 3, ink.paper),
      tap(76, 22),
    ),
  ),
  more: picture(
    120,
    120,
    phone(
      rows(22, 5),
      box(37, 92, 46, 14, 6, ink.slateMist),
      [46, 55, 64].map(x => circle(x, 99, 2.4, ink.slateMid)),
      tap(75, 99),
    ),
  ),
  qr: picture(120, 120, phone(mark('qr-code', 60, 56, 44, ink.slate), line('M38,56H82', ink.warm, 3))),
  support: picture(
    120,
    120,
    phone(
      box(42, 24, 27, 14, 6, ink.slateSoft),
      box(51, 44, 27, 14, 6, ink.cool),
      box(42, 64, 22, 14, 6, ink.slateSoft),
      group('translate(80 84)', circle(0, 0, 15, ink.warm), mark('bold:headset', 0, 0, 20, ink.paper)),
    ),
  ),
};

const walletButton = icon =>
  picture(
    198,
    55,
    box(0.75, 0.75, 196.5, 53.5, 27, {fill: ink.night, stroke: '#7b8ca6', 'stroke-width': 1.5}),
    glyph(icon, 38, 27.5, 30, ink.paper, ink.warm),
    text(118, 33, 16, 'Add to Wallet', ink.paper),
  );

const under = (area, pictures) =>
  Object.fromEntries(Object.entries(pictures).map(([key, drawing]) => [`${area}/${key}`, drawing]));

export const dashboard = {
  placeholder,
  pointer,
  boothicon,
  recommended,
  'frame/framebackground': framebackground,
  ...under('profile-background', {profileBackground, profileBlur, profileGradientBar, profilePattern, profileQRBg}),
  ...under('file-icon', {thumbnailBG, zoomBg}),
  ...under('animating_arrow', {arrow1: arrow(0), arrow2: arrow(1), arrow3: arrow(3)}),
  ...under('suggested', {percentage, badge: matchBadge}),
  ...under('overview', {
    completeProfile,
    userInterest,
    addInterest,
    newMessage,
    networkUsers,
    speaking,
    taviskai: companion,
  }),
  ...under('kiosk', {success, icon: kioskIcon, badge_b: folded(true), badge_t: folded(false)}),
  ...under('tutorial', tutorial),
  ...under('wallet', {apple: walletButton('wallet'), google: walletButton('cardholder')}),
};
