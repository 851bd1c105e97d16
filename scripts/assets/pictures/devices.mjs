/*
 * Builds the pictures for the kiosk, the tutorial and the wallet button, and exports them as one
 * map. Small builders carry the repeated parts: folded draws both badge variants from one set of
 * measures, and phone frames the screen contents of the tutorial pictures. Shapes paint in
 * argument order, so what is passed later covers what came before. Everything is computed once,
 * when the module loads.
 */
import {box, circle, detailed, ellipse, group, ink, line, mark, picture, shape, text, veil, under} from '../kit.mjs';
import {person} from '../people.mjs';

/**
 * The person's y of 331 puts the feet on the floor ellipse at 330. The badge group comes after the
 * slot in the base, so the paper seems to come out of it.
 */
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

const success = detailed(
  picture(
    80,
    80,
    circle(40, 40, 39, {fill: '#3f8f78', 'fill-opacity': 0.18}),
    circle(40, 40, 30, '#3f8f78'),
    line('M27,41L36.500,50.500L54,31', ink.paper, 6),
  ),
);

/** A double badge on its roll; the fold joins the two halves. */
function folded(bottom) {
  // Both halves take their top edge y and are 112 tall, so either one can go above or below the
  // fold.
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
  // The fold sits in the middle of the 300 high picture. The upper half starts at 150 - 112 = 38
  // and the lower one ends at 262, which the 224 high outline spans exactly.
  const fold = 150;
  // With bottom set, the face is above the fold and the arrow runs upwards, from y 202 to 116;
  // otherwise the face is below and the arrow runs down, from 98 to 184. The halves and the arrow
  // must switch together, or the arrow would fold the wrong half.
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

/**
 * The screen area spans x 37 to 83 and y 14 to 106. Contents are neither moved nor clipped, so
 * callers use the coordinates of the whole picture, and a round button at x 80 with radius 15
 * reaches past the body's edge at 87.
 */
const phone = (...screen) => [
  circle(60, 60, 56, veil),
  box(33, 10, 54, 100, 10, '#5f7495'),
  box(37, 14, 46, 92, 6.5, '#f7f9fb'),
  screen,
];
/**
 * Rows are 8 high with a pitch of 12: rows(48, 4) starts them at 48, 60, 72 and 84 and ends at 92.
 */
const rows = (y, count) => Array.from({length: count}, (_, row) => box(42, y + row * 12, 36, 8, 3, ink.slateSoft));
/**
 * Marks the spot to touch; passed last to phone so that it lies over the controls.
 */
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

/** A ticket that looks out of a wallet. */
const walletButton = picture(
  198,
  55,
  box(0.75, 0.75, 196.5, 53.5, 27, {fill: ink.night, stroke: '#7b8ca6', 'stroke-width': 1.5}),
  group(
    'translate(24 13)',
    group('rotate(-10 14 8)', box(5, 0, 20, 18, 3, ink.paper), line('M9.5,4.500H16M9.5,8H20.5', ink.cool, 1.8)),
    box(0, 10, 31, 20, 5, ink.warm),
    line('M5,14H26', ink.warmSoft, 1.4, {'stroke-dasharray': '2 2.8'}),
    box(20, 17, 13, 7.5, 3.75, ink.warmDeep),
    circle(24.2, 20.75, 1.6, ink.paper),
  ),
  text(118, 33, 16, 'Add to Wallet', ink.paper),
);

/**
 * Both wallet keys share one picture. The flag given to folded decides which badge key shows its
 * face above the fold.
 */
export const devices = {
  ...under('kiosk', {success, icon: kioskIcon, badge_b: folded(true), badge_t: folded(false)}),
  ...under('tutorial', tutorial),
  ...under('wallet', {apple: walletButton, google: walletButton}),
};
