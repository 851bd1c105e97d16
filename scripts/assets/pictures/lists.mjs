/*
 * Builds the backgrounds, badges and small signs used with lists and exports them as one map,
 * partly grouped by under. Gradients and clips are defined by id inside a picture and then used
 * through a url reference, so both ends must carry the same id.
 */
import {blend, box, circle, ink, line, mark, picture, shape, tag, under} from '../kit.mjs';
import {person} from '../people.mjs';

const white = opacity => ({fill: ink.paper, 'fill-opacity': opacity});

/**
 * The gradient's x stays at 0, so it runs straight down.
 */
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

/**
 * The seals are centred and given a size larger than their pictures, 20 in 18 here and 37 in 30
 * below.
 */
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

const thumbnailBG = picture(
  320,
  180,
  blend('ground', [0, 0, 320, 180], ink.slate, ink.night),
  box(0, 0, 320, 180, 0, 'url(#ground)'),
  circle(262, 30, 90, white(0.05)),
  circle(56, 170, 80, white(0.05)),
);

/**
 * The people stand at y 88, below the picture's own height of 70; the clip repeats the screen's
 * box to cut them off at y 53.
 */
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

/**
 * arrow(3) lights all three chevrons, whereas arrow(2) would light only the last.
 */
export const lists = {
  pointer,
  boothicon,
  recommended,
  ...under('file-icon', {thumbnailBG, zoomBg}),
  ...under('animating_arrow', {arrow1: arrow(0), arrow2: arrow(1), arrow3: arrow(3)}),
  ...under('suggested', {percentage, badge: matchBadge}),
};
