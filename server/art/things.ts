/*
 * Draws single objects as SVG markup around a shared origin, where negative y points up, so that a
 * caller can move and scale them alike. Each function returns plain shapes without an svg element
 * and derives its shades from the colours passed in, next to fixed ones for wood, metal or light.
 * Shapes are painted in the order written, and many drawings rely on a later shape covering the
 * ends of an earlier one. The object's keys also serve as the type of valid names.
 */
import {darker, lighter} from './svg';

/** Things of the harbour. Those that float stand with their waterline on y = 0, the others with their feet. */
export const things = {
  // The hull reaches from 6 above the waterline to 18 below it. The sail left of the mast is a
  // tenth darker, which sets the two apart.
  sailboat: (colour: string, sail: string) =>
    `<path d="M-46-6H50c-4 16-14 24-24 24h-46c-12 0-22-10-26-24Z" fill="${colour}"/><path d="M-46-6H50l-1 5H-45Z" fill="${lighter(colour, 0.35)}"/>` +
    `<path d="M0-8V-124" stroke="#4a3a2c" stroke-width="4"/><path d="M5-16V-120C34-92 46-54 48-16Z" fill="${sail}"/><path d="M-5-16V-104c-22 28-32 58-34 88Z" fill="${darker(sail, 0.1)}"/>`,

  // The funnel runs 2 into the upper deck, from -106 to -76 where the deck starts at -78, so no
  // gap shows. The windows must stay within the cabin, which spans -96 to 94.
  ferry: (colour: string) =>
    `<path d="M-130-20H130l-18 42H-108Z" fill="${colour}"/><path d="M-130-20H130l-4 9H-126Z" fill="#f7f4ec"/>` +
    `<rect x="-96" y="-52" width="190" height="32" rx="5" fill="#f7f4ec"/><rect x="-62" y="-78" width="110" height="28" rx="5" fill="${lighter(colour, 0.7)}"/><rect x="20" y="-106" width="24" height="30" fill="#c9672e"/><rect x="20" y="-98" width="24" height="7" fill="#f7f4ec"/>` +
    [-80, -54, -28, -2, 24, 50, 74]
      .map(x => `<rect x="${x}" y="-44" width="15" height="13" rx="3" fill="${darker(colour, 0.1)}"/>`)
      .join(''),

  // The pale inside repeats the hull's sagging upper edge, so both paths must change together. The
  // oars come last and lie over the hull.
  dinghy: (colour: string) =>
    `<path d="M-58-12Q0 0 58-14 48 18 22 18H-24Q-50 18-58-12Z" fill="${colour}"/><path d="M-58-12Q0 0 58-14l-3 8Q0 8-54-5Z" fill="${lighter(colour, 0.4)}"/><path d="M-14-8L-76 16M16-9l58 24" stroke="#8a6842" stroke-width="5" stroke-linecap="round"/>`,

  // The two stripes follow the taper of the tower, which narrows from 20 to 13 on each side
  // between -20 and -148. Another tower shape needs new stripes.
  lighthouse: (stripe: string) =>
    `<path d="M-60 0q22-26 60-24t64 24Z" fill="#5c6b73"/><path d="M-20-20l7-128h26l7 128Z" fill="#f7f4ec"/><path d="M-18-52l2-34h32l2 34ZM-14.500-110l1.500-28h26l1.500 28Z" fill="${stripe}"/>` +
    `<rect x="-19" y="-154" width="38" height="7" rx="2" fill="#2b3a44"/><rect x="-10" y="-176" width="20" height="22" fill="#ffe9a8"/><path d="M-15-176q15-20 30 0Z" fill="${stripe}"/>`,

  // The cable hangs at x 112, the middle of the load that spans 96 to 128. The arm reaches far to
  // the right, so the drawing is not centred on its origin.
  crane: (colour: string) =>
    `<path d="M-34 0L-22-120M34 0L22-120M-29-50h58M-25-90h50M-32-20L26-90M32-20L-26-90" stroke="${colour}" stroke-width="7" fill="none"/><rect x="-30" y="-146" width="60" height="30" rx="4" fill="${colour}"/><path d="M-20-146L116-212M-20-146L-56-176" stroke="${colour}" stroke-width="9" stroke-linecap="round"/><path d="M112-210V-96" stroke="#2b3a44" stroke-width="2.500"/><rect x="96" y="-96" width="32" height="24" rx="2" fill="#c9672e"/>`,

  // The body ends 6 below the waterline, and the pale band crosses it from -10 to 2.
  buoy: (colour: string) =>
    `<path d="M-14 6l6-50h16l6 50Z" fill="${colour}"/><path d="M-12-10h24l1.600 12H-13.600Z" fill="#f7f4ec"/><circle cy="-52" r="9" fill="#ffe9a8"/>`,

  // The origin is the point where the wings meet, with the tips 26 to each side.
  gull: (colour = '#ffffff') =>
    `<path d="M-26-8Q-12-16 0 0 12-16 26-8" stroke="${colour}" stroke-width="5" fill="none" stroke-linecap="round" stroke-linejoin="round"/>`,

  // Takes no colour. Each turn of rope starts 1 further out than the one above, at 26, 27 and 28,
  // as the post widens downwards.
  bollard: () =>
    `<path d="M-22 0l4-46h36l4 46Z" fill="#2b3a44"/><rect x="-30" y="-60" width="60" height="18" rx="9" fill="#3a4b56"/><path d="M-26-26q26 14 52 0M-27-16q27 14 54 0M-28-6q28 14 56 0" stroke="#d9b377" stroke-width="8" fill="none"/>`,

  coil: (colour: string) => {
    // The widest ring comes first and each next one lies 9 higher, so smaller rings rest on larger
    // ones. A height of 0.42 of the width gives the slanted view: 76 wide, about 32 high. Even
    // rings are darkened to tell the turns apart.
    const rings = [76, 60, 44, 28].map(
      (r, index) =>
        `<ellipse cy="${-index * 9}" rx="${r}" ry="${r * 0.42}" fill="none" stroke="${index % 2 ? colour : darker(colour, 0.15)}" stroke-width="15"/>`,
    );
    return `${rings.join('')}<path d="M72 6q46 10 60-22" fill="none" stroke="${colour}" stroke-width="13" stroke-linecap="round"/>`;
  },

  // The ring's centre is at -92 with radius 15, so it ends at -77, just where the shank begins at
  // -76.
  anchor: (colour: string) =>
    `<g fill="none" stroke="${colour}" stroke-width="13" stroke-linecap="round" stroke-linejoin="round"><circle cy="-92" r="15"/><path d="M0-76V42M-32-48H32M-66-6q2 50 66 50t66-50M-80 10l14-18 16 16M80 10l-14-18-16 16"/></g>`,

  knot: (colour: string) => {
    const path = 'M-120 22C-60 22-30 20-8-8S34-52 54-30 48 26 8 22-50-20-30-42 28-50 60-10 100 26 130 26';
    // One path is stroked three times: 30 wide in a dark shade, 22 wide in the colour, which
    // leaves an edge of 4 on both sides, and a thin dashed line for the twist. The widest must
    // come first.
    return `<path d="${path}" fill="none" stroke="${darker(colour, 0.35)}" stroke-width="30" stroke-linecap="round"/><path d="${path}" fill="none" stroke="${colour}" stroke-width="22" stroke-linecap="round"/><path d="${path}" fill="none" stroke="${lighter(colour, 0.4)}" stroke-width="3" stroke-dasharray="9 8"/>`;
  },

  // Each of the four turns draws two opposite marks, which gives eight marks 45 degrees apart.
  compass: (colour: string) =>
    `<circle r="84" fill="${darker(colour, 0.3)}"/><circle r="72" fill="#f7f4ec"/>${[0, 45, 90, 135].map(turn => `<path d="M0-64V-54M0 54V64" stroke="#5c6b73" stroke-width="4" transform="rotate(${turn})"/>`).join('')}<g transform="rotate(28)"><path d="M0-50L13 0H-13Z" fill="#c9672e"/><path d="M0 50L13 0H-13Z" fill="#2b3a44"/></g><circle r="7" fill="${colour}"/>`,

  // The bars come after the glass and the flame so that they cross in front of both.
  lamp: (colour: string) =>
    `<path d="M-26-84q26-30 52 0" fill="none" stroke="#2b3a44" stroke-width="7"/><rect x="-34" y="-84" width="68" height="16" rx="6" fill="${colour}"/><rect x="-28" y="-68" width="56" height="82" rx="10" fill="#fff3c9"/><path d="M0 2c-16-2-18-26 0-46 18 20 16 44 0 46Z" fill="#f0a53a"/><path d="M-28-40h56M-28-12h56" stroke="${colour}" stroke-width="5"/><path d="M-40 14h80l8 28H-48Z" fill="${colour}"/>`,

  tin: (colour: string) =>
    `<path d="M-54-56h108V54q-54 20-108 0Z" fill="${colour}"/><ellipse cy="-56" rx="54" ry="15" fill="#2b2320"/><ellipse cy="-56" rx="54" ry="15" fill="none" stroke="${lighter(colour, 0.3)}" stroke-width="5"/><rect x="-54" y="-18" width="108" height="46" fill="#f7f4ec"/><path d="M-30-2h60M-20 12h40" stroke="${darker(colour)}" stroke-width="5" stroke-linecap="round"/><path d="M-54-50q54-76 108 0" fill="none" stroke="#5c6b73" stroke-width="4"/>`,

  // The flap widens by 3 over its height of 30, the same slant as the body's 10 over 104, so their
  // sides line up.
  bag: (colour: string) =>
    `<path d="M-34-40q0-50 34-50t34 50" fill="none" stroke="${darker(colour, 0.3)}" stroke-width="9"/><path d="M-64-40H64l10 104H-74Z" fill="${colour}"/><path d="M-64-40H64l3 30H-67Z" fill="${lighter(colour, 0.5)}"/><path d="M-20 10h40v30h-40Z" fill="none" stroke="${lighter(colour, 0.5)}" stroke-width="4"/>`,

  // Drawn larger and then shrunk to 0.76 and shifted, so the numbers inside do not compare with
  // those of other things: the sole at 78 ends up at about 67.
  boot: (colour: string) =>
    `<g transform="translate(-12 8) scale(0.76)"><path d="M-32-88l8-40 36 4-6 38Z" fill="#fff8e6"/><path d="M-16-112l18 2" stroke="#8a9aa3" stroke-width="4"/><path d="M-46-84H18V4q4 16 34 22 36 8 36 36H-46Z" fill="${colour}"/><path d="M-52-92H24v20H-52Z" fill="${lighter(colour, 0.3)}"/><path d="M-50 62H90v16H-8V70H-18v8h-32Z" fill="${darker(colour, 0.35)}"/></g>`,

  // The rungs widen downwards to stay with the leaning rails: half a rung is about 23.5 at -66 and
  // 32.4 at 60. If the rails lean otherwise, the 0.07 must change too.
  ladder: (colour: string) =>
    `<path d="M-34 76L-20-88M34 76L20-88" stroke="${colour}" stroke-width="11" stroke-linecap="round"/>${[-66, -34, -2, 30, 60].map(y => `<path d="M${-22 - (y + 88) * 0.07} ${y}H${22 + (y + 88) * 0.07}" stroke="${darker(colour)}" stroke-width="8"/>`).join('')}`,

  // Every second nail sits 12 lower, and the tilt grows by 7 degrees from -18 to 17.
  nails: (colour: string) =>
    [-60, -36, -12, 12, 36, 60]
      .map(
        (x, index) =>
          `<g transform="translate(${x} ${(index % 2) * 12}) rotate(${index * 7 - 18})"><path d="M0-54V50" stroke="${colour}" stroke-width="8"/><ellipse cy="-56" rx="13" ry="6" fill="${lighter(colour, 0.25)}"/></g>`,
      )
      .join(''),

  // The coloured half has the same centre and radius as the ball, and the pale belt hides the
  // seam.
  float: (colour: string) =>
    `<path d="M0-88q28 4 22 34" fill="none" stroke="#d9b377" stroke-width="7"/><circle cy="6" r="54" fill="#c89a63"/><path d="M-54 6a54 54 0 0 1 108 0Z" fill="${colour}"/><path d="M-53 6h106" stroke="#f7f4ec" stroke-width="8"/>`,

  // The handle is drawn first so that the body covers its inner ends.
  mug: (colour: string) =>
    `<path d="M50-30q44 0 40 30T46 30" fill="none" stroke="${darker(colour)}" stroke-width="13"/><path d="M-56-50H56V30q0 30-30 30h-52q-30 0-30-30Z" fill="${colour}"/><ellipse cy="-50" rx="56" ry="13" fill="#4a3224"/><path d="M-24-72q-10-14 0-26t0-26M16-72q-10-14 0-26t0-26" fill="none" stroke="#ffffff" stroke-width="6" opacity="0.7" stroke-linecap="round"/>`,

  // The legs start inside the shell, which is painted over them.
  crab: (colour: string) =>
    `<path d="M-46 12l-34 16M-44 24l-28 26M46 12l34 16M44 24l28 26M-40-8L-72-28M40-8L72-28" stroke="${colour}" stroke-width="8" stroke-linecap="round"/><ellipse cy="8" rx="54" ry="36" fill="${colour}"/><path d="M-72-28q-24-24 2-38 4 14 14 14 2 18-16 24ZM72-28q24-24-2-38-4 14-14 14-2 18 16 24Z" fill="${darker(colour, 0.1)}"/><circle cx="-15" cy="-24" r="7" fill="#1d2530"/><circle cx="15" cy="-24" r="7" fill="#1d2530"/>`,

  camera: (colour: string) =>
    `<path d="M-30-58h60l12 22h40q12 0 12 12v70q0 12-12 12H-82q-12 0-12-12v-70q0-12 12-12h40Z" fill="${colour}"/><circle cy="10" r="36" fill="#f7f4ec"/><circle cy="10" r="25" fill="#2b3a44"/><circle cx="-8" cy="2" r="8" fill="#8fc1cc"/><circle cx="70" cy="-18" r="6" fill="#e9b44c"/>`,

  // The small tube turns about a point near its own middle; a turn about the origin would carry it
  // away.
  sextant: (colour: string) =>
    `<path d="M0-76L-74 50Q0 92 74 50Z" fill="none" stroke="${colour}" stroke-width="12" stroke-linejoin="round"/><path d="M0-76L26 68" stroke="#c9672e" stroke-width="9"/><path d="M-34-18L30 12" stroke="${darker(colour)}" stroke-width="7"/><rect x="-76" y="-34" width="42" height="18" rx="6" fill="#2b3a44" transform="rotate(24 -50 -26)"/>`,

  // The blades stand 120 degrees apart. Each is turned around its root at the origin and then
  // moved to the hub at -22; the other order would swing the roots away from the hub.
  turbine: (colour: string) =>
    `<path d="M-10 90L-5-20H5L10 90Z" fill="${darker(colour, 0.2)}"/>${[20, 140, 260].map(turn => `<path d="M0 0Q20-46 4-104-14-60-8 0Z" fill="${colour}" transform="translate(0 -22) rotate(${turn})"/>`).join('')}<circle cy="-22" r="11" fill="#c9672e"/><path d="M-96-142q16-14 32 0t32 0 32 0 32 0 32 0 32 0" fill="none" stroke="${colour}" stroke-width="7" stroke-linecap="round"/>`,

  plane: (colour: string) =>
    `<path d="M-100 16q0-10 10-10H90q10 0 10 10v30h-200Z" fill="${colour}"/><path d="M-100 38H100v10h-200Z M-76 6q6-10 2-20h24q-4 10 2 20Z M36 6q10-22-12-48 24-12 40 4 10 12 8 26 0 12 10 18Z" fill="#8a5a33"/><circle cx="-62" cy="-22" r="17" fill="#8a5a33"/><path d="M-18 6L8-56h16L4 6Z" fill="#c9d1d6"/><path d="M-22 4q-20-14-14-34t22-14 10 18-14 4" fill="none" stroke="#f8e6c8" stroke-width="6" stroke-linecap="round"/>`,
} satisfies Record<string, (...colours: string[]) => string>;

/**
 * The object is checked with satisfies and not annotated as a record, so this stays the exact list
 * of names and does not widen to any string.
 */
export type Thing = keyof typeof things;
