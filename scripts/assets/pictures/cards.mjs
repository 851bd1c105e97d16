// The grounds of the cards that people share. A card is a square of 100 by 100 here. Its lower layers
// take the event's colour, so they are shapes in black, whose lighter parts become a lighter tone.
import {box, circle, group, ink, line, picture, rays, shape, tag, under} from '../kit.mjs';

/**
 * A tinted layer counts only by its opacity: the contact sheet uses the file as a mask over the
 * theme colour, so white or grey paint in it would take that colour too. Lighter parts are
 * therefore made with tone, which lowers the opacity of the black.
 */
const tint = '#000';
const tone = opacity => ({fill: tint, 'fill-opacity': opacity});
/**
 * Light and shade have colours of their own to keep, so they belong in layers that are not tinted.
 * In pa2a, for example, shade(0.28) darkens whatever colour lies below.
 */
const light = opacity => ({fill: ink.paper, 'fill-opacity': opacity});
const shade = opacity => ({fill: ink.night, 'fill-opacity': opacity});
const all = paint => box(0, 0, 100, 100, 0, paint);

/**
 * The factor 3.36 brings the 100 units to 336 points, which the picture writer stores as 1008
 * pixels. Shapes may run past the square, as the edge of the picture cuts them off.
 */
const card = (...body) => picture(336, 336, group('scale(3.36)', body));

/** A grid of dots. */
const dots = (x, y, columns, rows, paint, step = 3.6) =>
  Array.from({length: columns * rows}, (_, index) =>
    circle(x + (index % columns) * step, y + Math.floor(index / columns) * step, 0.65, paint),
  );

/** Arches and heads of the app's mark, in a row. */
const crowd = (x, y, count, size, paint) =>
  Array.from({length: count}, (_, index) => {
    // The gap between figures is a quarter of their width. For crowd(58, 93, 4, 9) the left sides
    // are 58, 69.25, 80.5 and 91.75, so the last figure runs 0.75 past the right edge.
    const left = x + index * size * 1.25;
    return [
      circle(left + size / 2, y - size * 0.9, size * 0.27, paint),
      shape(`M${left},${y + size}V${y}a${size / 2},${size / 2},0,0,1,${size},0V${y + size}Z`, paint),
    ];
  });

/** A shape in the event's colour with lighter bubbles inside: [x, y, radius]. */
function bubbled(outline, ...bubbles) {
  // Two half circles make each hole: [87, 15, 9] starts at 78,15 and goes 18 to the right and
  // back. With the even-odd rule a bubble must lie wholly inside the outline and clear of the
  // others, since a part that sticks out would be filled instead of cut.
  const holes = bubbles.map(([x, y, r]) => `M${x - r},${y}a${r},${r},0,1,0,${2 * r},0a${r},${r},0,1,0,${-2 * r},0Z`);
  // The filling is 0.3 larger than its hole, so no bare rim shows between them; the surplus lies
  // on solid black, where it changes nothing.
  return [
    shape(outline + holes.join(''), {fill: tint, 'fill-rule': 'evenodd'}),
    bubbles.map(([x, y, r]) => circle(x, y, r + 0.3, tone(0.86))),
  ];
}

/**
 * The white square keeps the body, and black drawn over it hides the body by as much as it is
 * opaque. The id is fixed and each card becomes an SVG of its own, so a card can use relief or
 * without only once: a second mask would share the id, and both groups would take the first.
 */
const masked = (mask, ...body) => [
  tag('mask', {id: 'mask', maskUnits: 'userSpaceOnUse', x: 0, y: 0, width: 100, height: 100}, all('#fff'), mask),
  tag('g', {mask: 'url(#mask)'}, body),
];

/** The whole card in the event's colour; what is cut into it shows lighter, and a full cut is a window. */
const relief = (...cuts) => masked(cuts, all(tint));
/**
 * cut(0.2) leaves 0.8 of the colour, and overlapping cuts multiply. In ps1 the ring of radius 23.5
 * lies on the one of 28, so between the rays 0.9 × 0.8 = 0.72 remains. cut(1) leaves nothing,
 * whatever else lies there.
 */
const cut = opacity => ({fill: '#000', 'fill-opacity': opacity});

/** Drawings that leave out a window, given as a shape in black. */
const without = (window, ...body) => masked(window, body);

/** Everything but a window, through which the photo under the card shows. */
const around = (window, paint) =>
  shape(`M0,0H100V100H0Z${window}`, {...(typeof paint === 'string' ? {fill: paint} : paint), 'fill-rule': 'evenodd'});

/**
 * The keys carry the order of the layers: the plain name is the lowest, then "a", then "b". The
 * contact sheet stacks them by these endings and knows no further letters. It also tints by name,
 * so a new tinted layer needs a place in its expression.
 */
const attendee = {
  pa1: card(all(tint)),
  pa1a: card(
    circle(96, 96, 30, light(0.1)),
    circle(4, 100, 18, light(0.1)),
    dots(70, 4, 8, 1, light(0.6)),
    shape('M12,9H88a4,4,0,0,1,4,4V68a6,6,0,0,1-6,6H14a6,6,0,0,1-6-6V13a4,4,0,0,1,4-4Z', ink.paper),
    box(15, 15, 12, 1.2, 0.6, ink.slateSoft),
    shape('M92,44V68a6,6,0,0,1-6,6H56a36,32,0,0,1,36-30Z', ink.slateMist),
  ),
  pa2: card(all(tint)),
  pa2a: card(shape('M0,62C22,56,42,66,62,63S90,56,100,60V100H0Z', shade(0.28))),
  pa2b: card(
    rays(50, 26, 90, 24, light(0.05)),
    circle(50, 26, 12, light(0.16)),
    line('M50,51V58', ink.paper, 0.4, {'stroke-opacity': 0.6}),
    dots(80, 90, 5, 2, light(0.5)),
  ),
  // Their upper layers bring the white ground of the black words, whatever lies below the card.
  pa3: card(all(tint)),
  pa3a: card(
    shape('M0,50C16,62,34,66,50,66S84,62,100,50V100H0Z', light(0.72)),
    shape('M0,56C16,68,34,72,50,72S84,68,100,56V100H0Z', ink.paper),
    circle(98, 4, 22, light(0.1)),
    circle(4, 46, 12, light(0.1)),
    dots(82, 40, 4, 3, light(0.5)),
    circle(49, 57, 18, ink.paper),
  ),
  pa4: card(all(tint)),
  pa4a: card(
    shape('M0,37A50,22,0,0,0,100,37V100H34A30,18,0,0,0,0,82Z', light(0.7)),
    shape('M0,42A50,22,0,0,0,100,42V100H34A30,18,0,0,0,0,82Z', ink.paper),
    circle(4, 4, 18, light(0.1)),
    circle(97, 30, 11, light(0.1)),
    circle(50.5, 55.5, 17.5, ink.paper),
  ),
};

/**
 * Greys cannot survive in a tinted layer, which is why pe3 has its grey dots and line in pe3a. pe5
 * is not tinted at all and brings its own ground and colours.
 */
const exhibitor = {
  pe1: card(
    shape('M0,0H100V24C74,34,40,20,0,31Z', tone(0.28)),
    shape('M0,0H100V20C74,30,40,17,0,27Z', tint),
    crowd(58, 93, 4, 9, tone(0.1)),
  ),
  pe2: card(
    bubbled('M0,0H100V61H0Z', [87, 15, 9], [10, 42, 6]),
    shape('M100,66V100H66C82,98,98,84,100,66Z', tone(0.14)),
  ),
  pe3: card(
    box(-6, 27, 56, 14.5, 7.2, tint),
    box(54, 27, 14.5, 14.5, 7.2, tone(0.35)),
    box(72, 27, 14.5, 14.5, 7.2, tone(0.18)),
    box(0, 97, 100, 3, 0, tint),
  ),
  pe3a: card(dots(80, 47, 5, 4, {fill: ink.slateSoft}), line('M5,65H95', ink.slateSoft, 0.5)),
  pe4: card(
    shape('M0,70C30,60,66,84,100,66V100H0Z', tone(0.3)),
    bubbled('M0,76C30,66,66,90,100,72V100H0Z', [88, 90, 6], [12, 84, 4]),
    circle(100, 8, 14, tone(0.14)),
    dots(6, 6, 5, 3, tone(0.4)),
  ),
  pe5: card(
    all('#f7f9fb'),
    shape('M0,0H17C16,12,11,20,0,23Z', ink.warm),
    shape('M100,72V100H62C80,98,98,88,100,72Z', ink.coolSoft),
    shape('M100,84V100H76C88,99,98,94,100,84Z', ink.cool),
    line('M50,60V69', ink.slateSoft, 0.5),
    dots(3, 42, 2, 6, {fill: ink.slateSoft}),
  ),
  pe6: card(
    shape('M0,81H100V100H0Z', tint),
    shape('M0,81V79C22,84,70,74,100,80V81Z', tone(0.3)),
    box(0, 0, 100, 1.6, 0, tint),
    circle(100, 2, 14, tone(0.14)),
    circle(0, 52, 9, tone(0.14)),
  ),
  pe7: card(
    bubbled('M0,48.5H100V100H0Z', [88, 70, 9], [14, 68, 6]),
    shape('M0,0H14C13,10,9,17,0,20Z', tone(0.25)),
    circle(100, 20, 8, tone(0.14)),
  ),
  pe8: card(all(tint)),
  pe8a: card(
    circle(92, 62, 30, light(0.1)),
    circle(92, 62, 19, light(0.1)),
    shape('M0,82H100V100H0Z', shade(0.28)),
    dots(78, 24, 5, 3, light(0.5)),
  ),
  pe9: card(
    shape('M0,29H100V57.5H0Z', tint),
    shape('M0,82H100V100H0Z', tint),
    circle(100, 70, 12, tone(0.14)),
    dots(84, 24, 4, 1, tone(0.4)),
  ),
};

/**
 * Windows are closed paths, so that they can serve as a cut or as a hole. The lower left corner of
 * this one is repeated in the curved band of ps4, and the two have to change together.
 */
const photoRight = 'M61,0H100V66H67a6,6,0,0,1-6-6Z';
const photoLeft = 'M4,52H40a3,3,0,0,1,3,3V90a3,3,0,0,1-3,3H4a3,3,0,0,1-3-3V55a3,3,0,0,1,3-3Z';
/**
 * Both layers of ps8 leave this window open, from 7 to 43 across and 48 to 88 down. If only one
 * did, the other would cover the photo.
 */
const photoFramed = 'M11,48H39a4,4,0,0,1,4,4V84a4,4,0,0,1-4,4H11a4,4,0,0,1-4-4V52a4,4,0,0,1,4-4Z';
/**
 * Shares its centre line, x = 75, and its foot at 80 with the two wider arches of ps2, whose radii
 * are 26 and 21.5 against 17 here.
 */
const photoArch = 'M58,80V39a17,17,0,0,1,34,0V80Z';

/**
 * Windows in two layers have to agree. In ps3 the round one has a radius of 21, and the white ring
 * of ps3a, from 20 to 22, covers its edge. In ps5 the white layer with the window lies below, and
 * the tinted ps5a is cut away under its curve so that both stay visible.
 */
const session = {
  ps1: card(
    relief(
      rays(50, 33, 90, 24, cut(0.06)),
      circle(50, 33, 28, cut(0.1)),
      circle(50, 33, 23.5, cut(0.2)),
      crowd(-3, 97, 8, 11, cut(0.1)),
      dots(6, 6, 5, 3, cut(0.5)),
      circle(50, 33, 19, cut(1)),
    ),
  ),
  ps2: card(
    relief(
      shape('M49,80V39a26,26,0,0,1,52,0V80Z', cut(0.08)),
      shape('M53.5,80V39a21.5,21.5,0,0,1,43,0V80Z', cut(0.16)),
      shape(photoArch, cut(1)),
    ),
  ),
  ps2a: card(
    shape('M0,80H100V100H0Z', shade(0.28)),
    circle(0, 80, 16, light(0.08)),
    line('M6,70H20', ink.paper, 1, {'stroke-opacity': 0.7}),
    dots(30, 6, 6, 3, light(0.5)),
  ),
  // The white of the upper layer hides the corners of the photo below the slope.
  ps3: card(
    relief(
      circle(8, 8, 26, cut(0.1)),
      circle(8, 8, 15, cut(0.1)),
      shape('M0,64L100,46V52L0,70Z', cut(0.7)),
      shape('M0,70L100,52V100H0Z', cut(1)),
      circle(72, 56, 21, cut(1)),
    ),
  ),
  ps3a: card(
    without(
      circle(72, 56, 20, '#000'),
      shape('M0,70L100,52V100H0Z', ink.paper),
      circle(72, 56, 22, ink.paper),
      crowd(4, 95, 8, 9.6, {fill: ink.slateMist}),
      dots(78, 6, 5, 3, light(0.5)),
    ),
  ),
  ps4: card(
    relief(
      circle(0, 100, 38, cut(0.08)),
      circle(0, 100, 24, cut(0.1)),
      dots(37, 8, 5, 3, cut(0.5)),
      shape(photoRight, cut(1)),
    ),
    shape('M61,50C74,50,88,56,100,48V66H67a6,6,0,0,1-6-6Z', tone(0.45)),
  ),
  ps5: card(
    around(photoLeft, ink.paper),
    shape('M100,62V100H80C94,94,99,78,100,62Z', ink.slateMist),
    dots(50, 53, 8, 1, {fill: ink.slateSoft}),
  ),
  ps5a: card(
    relief(circle(0, 0, 34, cut(0.08)), circle(0, 0, 21, cut(0.1)), shape('M0,47C36,38,70,52,100,44V100H0Z', cut(1))),
    shape('M0,47C36,38,70,52,100,44V47C70,55,36,41,0,50Z', tone(0.35)),
    box(0, 97, 44, 3, 0, tint),
  ),
  ps6: card(
    relief(
      circle(88, 46, 44, cut(0.08)),
      circle(88, 46, 37, cut(0.18)),
      circle(0, 100, 22, cut(0.1)),
      circle(88, 46, 32, cut(1)),
    ),
  ),
  ps6a: card(
    box(6, 84, 88, 0.5, 0.25, light(0.6)),
    dots(6, 6, 6, 3, light(0.5)),
    circle(60, 74, 5, light(0.9)),
    circle(51, 81, 2, light(0.5)),
  ),
  ps7: card(
    shape('M0,46C24,36,70,54,100,42V100H0Z', tone(0.3)),
    relief(
      shape('M0,0H100V48C70,60,24,42,0,52Z', cut(1)),
      circle(92, 96, 26, cut(0.1)),
      circle(92, 96, 15, cut(0.1)),
      circle(4, 62, 9, cut(0.1)),
    ),
  ),
  ps7a: card(
    shape('M0,0H30C28,12,14,20,0,20Z', ink.paper),
    line('M6,84H20', ink.paper, 1, {'stroke-opacity': 0.7}),
    dots(77, 60, 5, 3, light(0.5)),
  ),
  ps8: card(relief(crowd(50, 96, 5, 9, cut(0.12)), shape(photoFramed, cut(1)))),
  ps8a: card(
    without(
      shape(photoFramed, '#000'),
      rays(100, 0, 150, 26, light(0.06)),
      circle(100, 0, 30, light(0.08)),
      circle(100, 0, 20, light(0.12)),
    ),
    line('M4,57V51a6,6,0,0,1,6-6H16M34,91H40a6,6,0,0,0,6-6V79', ink.paper, 1),
  ),
};

/**
 * The folder is part of the name, and the contact sheet treats pictures as cards by its start,
 * "promotions/".
 */
export const cards = {
  ...under('promotions/attendee', attendee),
  ...under('promotions/exhibitor', exhibitor),
  ...under('promotions/session', session),
};
