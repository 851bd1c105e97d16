/*
 * Builds a cartoon portrait as SVG text from nothing but a name. The part of the name before the
 * first dash chooses skin, hair and extras from a table, while dice seeded with the name choose
 * clothes, colours and smile. The person is put together in a square of 256 by stacking shapes
 * from back to front, with hair split into a layer behind the head and one over it. The same
 * figure is then set on a small square or, enlarged, on a tall picture with waves.
 */
import {dice, pick} from '../dice';
import {at, darker, type Drawing, gradient, lighter} from './svg';

const skins = {pale: '#f6d3bd', fair: '#eebd9a', olive: '#d9a066', tan: '#c58c5c', brown: '#9c6540', deep: '#6d4530'};
const hairs = {
  black: '#241f24',
  brown: '#5a3a29',
  chestnut: '#84512f',
  blond: '#d9ae66',
  red: '#b5562c',
  grey: '#a9adb3',
  white: '#dfe2e6',
};

/**
 * Taken from the keys of the colour tables, so a tone or hair colour in the table of looks that
 * has no entry there does not compile.
 */
type Skin = keyof typeof skins;
type Hair = keyof typeof hairs;
/**
 * A new cut also needs an entry in hairOf, whose record must hold every member of this type.
 */
type Cut = 'crop' | 'side' | 'curls' | 'bob' | 'long' | 'bun' | 'afro' | 'wave' | 'bald' | 'scarf' | 'beanie' | 'braid';
/**
 * Each of these shows only through a test in figure; a new word here draws nothing until one is
 * added there.
 */
type Extra = 'beard' | 'stubble' | 'glasses' | 'earrings';

/** How people look, by first name: skin, hair, cut, and what else strikes one. */
const looks: Record<string, [Skin, Hair, Cut, ...Extra[]]> = {
  ana: ['olive', 'brown', 'wave', 'earrings'],
  sam: ['deep', 'black', 'crop', 'beard'],
  erin: ['pale', 'red', 'bun'],
  erik: ['pale', 'blond', 'side', 'beard'],
  sara: ['fair', 'blond', 'bob', 'glasses'],
  adam: ['olive', 'brown', 'side', 'stubble', 'glasses'],
  olga: ['fair', 'chestnut', 'braid'],
  omar: ['tan', 'black', 'curls', 'beard'],
  will: ['pale', 'red', 'beanie', 'stubble'],
  dina: ['olive', 'black', 'long'],
  otto: ['fair', 'grey', 'bald', 'beard'],
  ivy: ['fair', 'black', 'bob', 'glasses'],
  lena: ['pale', 'blond', 'long'],
  bea: ['pale', 'chestnut', 'beanie'],
  matteo: ['olive', 'black', 'curls', 'stubble'],
  ines: ['olive', 'brown', 'bun', 'earrings'],
  karim: ['tan', 'black', 'side', 'glasses'],
  niamh: ['pale', 'red', 'curls'],
  clara: ['fair', 'brown', 'bob'],
  tomas: ['tan', 'black', 'crop', 'stubble'],
  yuki: ['fair', 'black', 'bun'],
  maja: ['fair', 'red', 'braid'],
  aiko: ['fair', 'black', 'wave'],
  elsa: ['pale', 'white', 'bob', 'glasses'],
  rui: ['olive', 'grey', 'side', 'beard'],
  noe: ['fair', 'chestnut', 'curls'],
  maren: ['pale', 'blond', 'braid'],
  ifeoma: ['deep', 'black', 'afro', 'earrings'],
  lars: ['pale', 'blond', 'beanie', 'beard'],
  aoife: ['pale', 'red', 'wave'],
  joana: ['olive', 'brown', 'long', 'glasses'],
  pablo: ['tan', 'black', 'side'],
  signe: ['pale', 'white', 'bun'],
  fatima: ['tan', 'black', 'scarf'],
  hugo: ['fair', 'brown', 'crop', 'glasses'],
  mei: ['fair', 'black', 'long'],
  kofi: ['deep', 'black', 'crop'],
  diego: ['tan', 'brown', 'curls', 'beard'],
  amina: ['brown', 'black', 'scarf', 'earrings'],
  sven: ['pale', 'grey', 'side', 'stubble'],
  leonor: ['olive', 'chestnut', 'wave'],
  kenji: ['fair', 'black', 'side', 'glasses'],
  chidi: ['deep', 'black', 'bald', 'glasses'],
  bruno: ['olive', 'black', 'beanie'],
  salma: ['tan', 'black', 'wave', 'earrings'],
  finn: ['pale', 'blond', 'curls'],
  luz: ['brown', 'black', 'braid'],
  jonas: ['fair', 'brown', 'side', 'beard'],
  marta: ['olive', 'grey', 'bob'],
  idris: ['brown', 'black', 'crop', 'beard'],
  freya: ['pale', 'blond', 'long'],
  nuno: ['olive', 'brown', 'crop'],
  hana: ['fair', 'black', 'bob'],
  emil: ['pale', 'chestnut', 'side', 'glasses'],
  sofia: ['olive', 'brown', 'long', 'earrings'],
};

/**
 * Pairs of a light and a dark tone for the gradient. The dark one is also the base for the waves
 * of tall portraits, so it has to bear being darkened further.
 */
const backs = [
  ['#cfe6ea', '#8fc1cc'],
  ['#f5e3c6', '#e6bf8a'],
  ['#dcebdd', '#a3c8ac'],
  ['#f3d9d2', '#dca394'],
  ['#dfdcf0', '#aaa6d0'],
  ['#d5dfe6', '#94aab8'],
] as const;
/**
 * Colours for both clothes and headwear. Each should appear once, since figure filters by value to
 * keep the two apart.
 */
const cloths = ['#0b6e8a', '#103040', '#c9672e', '#4b8b5a', '#e0a73a', '#8c3b46', '#f1ede4', '#5d6fa3'];

/** Hair behind the head, and hair over the forehead. The face is centred on (128, 118). */
function hairOf(cut: Cut, hair: string, cloth: string): {front: string; back?: string} {
  // Hair that hangs behind the head is mostly filled with this darker tone, which sets it off from
  // the front layer.
  const shade = darker(hair, 0.25);
  // Shared forehead hair of the long, bun and braid cuts, which differ only in what lies behind
  // the head.
  const cap = `<path d="M80 116C76 74 98 56 128 56s52 18 48 60c-4-16-12-28-22-33-18 8-42 8-58 1-8 6-13 16-16 32Z" fill="${hair}"/>`;
  // Centre x, centre y and radius of each curl, in an arc from the left temple over the crown to
  // the right.
  const balls = [
    [86, 92, 17],
    [98, 72, 18],
    [118, 61, 19],
    [140, 60, 19],
    [160, 72, 18],
    [171, 92, 16],
  ];
  // The markup for all cuts is built on each call and one entry is returned. A cut without a back
  // layer leaves it out. The cloth colour matters only to scarf and beanie.
  const cuts: Record<Cut, {front: string; back?: string}> = {
    bald: {front: ''},
    crop: {
      front: `<path d="M81 112c-3-36 18-55 47-55s50 19 47 55c-3-14-7-22-13-27-22 5-46 5-68 0-6 5-10 13-13 27Z" fill="${hair}"/>`,
    },
    side: {
      front: `<path d="M80 114c-6-40 20-62 52-61 32 0 50 24 43 60-3-12-8-20-15-25-24 0-42-4-54-13-4 16-18 22-26 39Z" fill="${hair}"/>`,
    },
    curls: {front: balls.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${hair}"/>`).join('')},
    afro: {
      front: `<path d="M84 104c4-26 20-38 44-38s40 12 44 38c-14-16-30-20-44-20s-30 4-44 20Z" fill="${hair}"/>`,
      back: `<circle cx="128" cy="92" r="66" fill="${hair}"/>`,
    },
    bob: {
      front: `<path d="M78 122c-4-42 16-64 50-64s54 22 50 64c-6-22-12-32-20-38-26 4-44 2-58-4-8 10-18 20-22 42Z" fill="${hair}"/>`,
      back: `<path d="M72 150c-6-60 8-98 56-98s62 38 56 98c-10 10-28 8-32 0h-48c-4 8-22 10-32 0Z" fill="${shade}"/>`,
    },
    long: {
      front: cap,
      back: `<path d="M70 214c-8-40-2-74 0-104 4-40 24-58 58-58s54 18 58 58c2 30 8 64 0 104-20 10-40 2-40 2H110s-20 8-40-2Z" fill="${shade}"/>`,
    },
    wave: {
      front: `<path d="M78 120c-4-44 18-64 50-64s54 20 50 64c-5-20-13-30-24-36-14-2-28-8-36-16-8 16-30 22-40 52Z" fill="${hair}"/>`,
      back: `<path d="M66 188c-8-16 6-28 2-46-4-50 16-92 60-92s64 42 60 92c-4 18 10 30 2 46-12 18-36 10-40-4h-44c-4 14-28 22-40 4Z" fill="${shade}"/>`,
    },
    bun: {front: cap, back: `<circle cx="128" cy="44" r="20" fill="${shade}"/>`},
    braid: {
      front: cap,
      back: `<path d="M164 120c18 20 20 44 14 84-2 12-16 12-18 0-2-30-4-54-12-74Z" fill="${shade}"/><path d="M162 150h20M162 170h21M162 190h19" stroke="${hair}" stroke-width="4"/>`,
    },
    scarf: {
      front: `<path d="M78 128c-6-46 14-72 50-72s56 26 50 72c0-30-16-50-50-50s-50 20-50 50Z" fill="${lighter(cloth, 0.12)}"/>`,
      back: `<path d="M66 214c0-24 2-60 4-96 2-44 24-68 58-68s56 24 58 68c2 36 4 72 4 96-30 20-94 20-124 0Z" fill="${cloth}"/>`,
    },
    beanie: {
      front: `<path d="M78 94c0-34 20-52 50-52s50 18 50 52Z" fill="${cloth}"/><rect x="74" y="84" width="108" height="20" rx="9" fill="${darker(cloth, 0.2)}"/>`,
    },
  };
  return cuts[cut];
}

function clothes(kind: number, cloth: string): string {
  const dark = darker(cloth, 0.25);
  // The shoulders reach down to y 268, past the lower edge of the square at 256, so that no gap
  // shows under them.
  const body = `<path d="M28 268c2-46 30-66 68-74h64c38 8 66 28 68 74Z" fill="${cloth}"/>`;
  // The bounds are tested in rising order, so each test only sees what the ones before let
  // through: 0.6 fails 0.3 and 0.55 and gets the open collar with a button line, and 0.8 or more
  // falls through to the straps and bib.
  if (kind < 0.3) return `${body}<path d="M96 194c8 20 56 20 64 0l6 4c-8 28-68 28-76 0Z" fill="${dark}"/>`;
  if (kind < 0.55) {
    // Both ends lie 8 below y and the control point 8 above, which puts the middle of the curve
    // exactly on y: the first stripe runs from 222 up to 214 and back.
    const stripes = [214, 230, 246].map(
      y => `<path d="M32 ${y + 8}Q128 ${y - 8} 224 ${y + 8}" stroke="#f7f4ec" stroke-width="6" fill="none"/>`,
    );
    return `${body}${stripes.join('')}<path d="M96 194c8 18 56 18 64 0l4 3c-8 24-64 24-72 0Z" fill="${dark}"/>`;
  }
  if (kind < 0.8)
    return `${body}<path d="M100 190l28 34 28-34 12 8-26 44-14-16-14 16-26-44Z" fill="#f7f4ec"/><path d="M128 226v42" stroke="${dark}" stroke-width="3"/>`;
  return `${body}<path d="M84 200v68M172 200v68" stroke="${dark}" stroke-width="14"/><rect x="92" y="236" width="72" height="40" rx="6" fill="${dark}"/>`;
}

/** Head and shoulders in a square of 256, without background. */
function figure(name: string): string {
  // The rolls are used in a fixed order: cloth, accent, smile, then the kind of clothes inside the
  // list below. A roll added between them shifts all later ones and changes how people look.
  const roll = dice(name);
  const first = name.split('-')[0] ?? '';
  // Keys are lower case first names, so "ana-x" finds ana. A name not in the table gets olive
  // skin, a brown crop and no extras.
  const [tone, colour, cut, ...extras] = looks[first] ?? ['olive', 'brown', 'crop'];
  const skin = skins[tone];
  const hair = hairs[colour];
  const cloth = pick(cloths, roll());
  // Drawn from the other seven colours, so a scarf or beanie never matches the clothes.
  const accent = pick(
    cloths.filter(other => other !== cloth),
    roll(),
  );
  const shade = darker(skin, 0.14);
  const {front, back = ''} = hairOf(cut, hair, accent);
  const has = (extra: Extra) => extras.includes(extra);
  // White hair gets brows based on grey, as white ones would hardly show on pale skin. Stubble
  // uses this tone too.
  const brow = darker(hair === hairs.white ? hairs.grey : hair, 0.15);
  // Half the width of the mouth, which keeps it centred on x 128. A roll of 0.5 gives 13, so the
  // mouth runs from 115 to 141.
  const smile = 10 + Math.round(roll() * 6);
  // Later entries cover earlier ones, so the order matters. The neck is drawn again after the
  // clothes to lie over the collar, the beard comes before the mouth, and front hair covers the
  // brows but not the glasses. A scarf hides the ears, and earrings are then left out even if the
  // table lists them.
  return [
    back,
    `<path d="M106 160h44v34c0 20-44 20-44 0Z" fill="${shade}"/>`,
    clothes(roll(), cloth),
    `<path d="M106 180h44v14c0 20-44 20-44 0Z" fill="${shade}"/>`,
    cut === 'scarf'
      ? ''
      : `<circle cx="81" cy="124" r="10" fill="${shade}"/><circle cx="175" cy="124" r="10" fill="${shade}"/>`,
    `<path d="M82 112c0-34 18-52 46-52s46 18 46 52c0 40-20 64-46 64s-46-24-46-64Z" fill="${skin}"/>`,
    `<circle cx="102" cy="142" r="9" fill="#e2604a" opacity="0.16"/><circle cx="154" cy="142" r="9" fill="#e2604a" opacity="0.16"/>`,
    has('stubble')
      ? `<path d="M83 128c4 34 22 48 45 48s41-14 45-48c-8 14-20 18-45 18s-37-4-45-18Z" fill="${brow}" opacity="0.18"/>`
      : '',
    has('beard')
      ? `<path d="M82 118c0 44 20 70 46 70s46-26 46-70c-6 16-14 22-24 22-8-6-36-6-44 0-10 0-18-6-24-22Z" fill="${hair}"/>`
      : '',
    `<path d="M128 122c-2 8-6 12-4 15 2 2 6 2 8 0" stroke="${shade}" stroke-width="3.5" fill="none" stroke-linecap="round"/>`,
    `<circle cx="109" cy="121" r="4.6" fill="#1d2530"/><circle cx="147" cy="121" r="4.6" fill="#1d2530"/>`,
    `<path d="M100 109q9-6 18-1M138 108q9-5 18 1" stroke="${brow}" stroke-width="4" fill="none" stroke-linecap="round"/>`,
    `<path d="M${128 - smile} 152q${smile} ${smile * 0.8} ${2 * smile} 0" stroke="${has('beard') ? '#f3c9b6' : darker(skin, 0.45)}" stroke-width="4" fill="none" stroke-linecap="round"/>`,
    front,
    has('glasses')
      ? `<g fill="none" stroke="#22303a" stroke-width="3.5"><circle cx="109" cy="122" r="14"/><circle cx="147" cy="122" r="14"/><path d="M123 120q5-4 10 0M95 119l-13-3M161 119l13-3"/></g>`
      : '',
    has('earrings') && cut !== 'scarf'
      ? `<circle cx="80" cy="138" r="4.5" fill="#e9b44c"/><circle cx="176" cy="138" r="4.5" fill="#e9b44c"/>`
      : '',
  ].join('');
}

/** A flat portrait; on the tall pictures of speakers the same person stands larger before the harbour. */
export function portrait(name: string, isTall = false): Drawing {
  // A seed of its own keeps the background apart from the figure: rolls added here leave face and
  // clothes as they are.
  const roll = dice(`back ${name}`);
  const [light, dark] = pick(backs, roll());
  const defs = `<defs>${gradient('b', [light, dark])}</defs>`;
  if (!isTall) {
    const sun = `<circle cx="${60 + roll() * 140}" cy="${60 + roll() * 40}" r="92" fill="#ffffff" opacity="0.28"/>`;
    return {
      width: 256,
      height: 256,
      content: `${defs}<rect width="256" height="256" fill="url(#b)"/>${sun}${figure(name)}`,
    };
  }
  // Each wave is four arcs of 120, just the width of 480, filled down to the bottom edge. The
  // lower ones lie over the upper and are darker, by 0.08, 0.15 and 0.22.
  const waves = [470, 500, 534].map(
    (y, index) =>
      `<path d="M0 ${y}q60-14 120 0t120 0 120 0 120 0V720H0Z" fill="${darker(dark, 0.08 + index * 0.07)}" opacity="0.6"/>`,
  );
  const sun = `<circle cx="${110 + roll() * 260}" cy="190" r="120" fill="#ffffff" opacity="0.35"/>`;
  // Scaled by 2.14 and moved by -34, the face centre at x 128 lands on 240, the middle of the
  // picture. The shoulders end near y 745, below the edge at 720.
  return {
    width: 480,
    height: 720,
    content: `${defs}<rect width="480" height="720" fill="url(#b)"/>${sun}${waves.join('')}${at(-34, 172, 2.14, figure(name))}`,
  };
}
