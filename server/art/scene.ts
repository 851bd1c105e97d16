/*
 * Draws pictures as SVG markup held in strings: a harbour view built from layers, and a single
 * object on a shaded ground. Both start a generator from the name and draw numbers from it one
 * after another, so the order and count of those draws belong to the result: one draw more or less
 * shifts whatever is drawn after it. The view is painted from far to near, since later markup
 * covers earlier. The result carries its size and inner markup, without an enclosing svg element.
 */
import {dice, pick} from '../dice';
import {fit} from './fit';
import {at, darker, type Drawing, gradient, lighter, mix} from './svg';
import {things} from './things';

/** The light over the harbour: sky from top to horizon, sea from horizon to bottom, sun, and far land. */
const lights = {
  dawn: {
    sky: ['#a9c8da', '#f7dcc0', '#f6c49a'],
    sea: ['#e9b995', '#5f92a3', '#2c6174'],
    sun: '#fff3d6',
    land: '#8fa5b3',
  },
  day: {sky: ['#8ec9dd', '#d4ebee'], sea: ['#5fb0c2', '#0b6e8a'], sun: '#ffffff', land: '#7fa9a5'},
  dusk: {
    sky: ['#3c4f7c', '#c9798a', '#f5b47c'],
    sea: ['#d78d7c', '#4a5580', '#26304f'],
    sun: '#ffe0ad',
    land: '#5d5577',
  },
  night: {sky: ['#0f2233', '#27506a'], sea: ['#27506a', '#0b1c2a'], sun: '#f3f0dc', land: '#173246'},
  fog: {sky: ['#cfd9dc', '#e9ecea'], sea: ['#c4d2d5', '#8fa8af'], sun: '#ffffff', land: '#bac7ca'},
} as const;

/**
 * Taken from the keys of the palettes, so a new palette becomes a valid light at once.
 */
export type Light = keyof typeof lights;
const paints = ['#c9672e', '#0b6e8a', '#8c3b46', '#e0a73a', '#4b8b5a', '#f1ede4'];

/** What stands in the picture, from far to near. */
export type Subject = 'boats' | 'ferry' | 'lighthouse' | 'cranes' | 'quay' | 'rowing' | 'bridge' | 'city';

/**
 * Width and height set the drawing's own coordinates, and horizon is a share of the height, 0.58
 * when left out. Subjects work as a set: their order and repeats change nothing, as the painting
 * order is fixed in scene.
 */
interface SceneWish {
  name: string;
  width: number;
  height: number;
  light: Light;
  subjects: Subject[];
  /** Where the water begins, from the top. */
  horizon?: number;
}

/**
 * Draws a ridge through seven points spread evenly over the width. For rolls from 0 to 1 each
 * point stands between a quarter and the whole of height above y.
 */
function land(width: number, y: number, height: number, colour: string, roll: () => number): string {
  const steps = 6;
  const points = Array.from(
    {length: steps + 1},
    (_value, index) => [(index * width) / steps, y - height * (0.25 + 0.75 * roll())] as const,
  );
  // Both control points lie halfway between two neighbours, each at the height of its own end, so
  // the curve is level at every point and the pieces join without a kink. Over points at x 0 and
  // 100 both controls sit at x 50.
  const curve = points.slice(1).map(([x, top], index) => {
    // Slicing off the first point shifts the index by one, so points[index] is the neighbour to
    // the left.
    const [before = 0, beforeTop = y] = points[index] ?? [];
    const middle = (before + x) / 2;
    return `C${middle} ${beforeTop} ${middle} ${top} ${x} ${top}`;
  });
  return `<path d="M0 ${y}V${points[0]?.[1]}${curve.join('')}V${y}Z" fill="${colour}"/>`;
}

/**
 * Sets houses wall to wall from 4% of the width until one would start at 62% or beyond; the last
 * may reach past that mark. The unit must be above zero, or the loop would not move on.
 */
function houses(width: number, y: number, unit: number, colour: string, roll: () => number): string {
  let content = '';
  for (let x = width * 0.04; x < width * 0.62;) {
    const wide = unit * (0.5 + roll() * 0.5);
    const high = unit * (0.5 + roll() * 1.1);
    const paint = mix(colour, pick(['#f7f4ec', '#f3c9a0', '#e9b9ad', '#cfe0dc'], roll()), 0.62);
    const roof = mix(colour, '#b5562c', 0.55);
    // The roof begins 2 left of the wall and ends 2 right of it. The minus sign written before the
    // rise also separates the two numbers in the path.
    content += `<rect x="${x}" y="${y - high}" width="${wide}" height="${high}" fill="${paint}"/><path d="M${x - 2} ${y - high}l${wide / 2 + 2}-${unit * 0.28} ${wide / 2 + 2} ${unit * 0.28}Z" fill="${roof}"/>`;
    // Floors are counted in units down from the eaves. A house 1 unit high gets rows at 0.2 and
    // 0.55, and the next at 0.9 fails the limit of 0.75.
    for (let floor = 0.2; floor < high / unit - 0.25; floor += 0.35) {
      content += `<rect x="${x + wide * 0.2}" y="${y - high + floor * unit}" width="${wide * 0.18}" height="${unit * 0.16}" fill="${darker(colour, 0.2)}" opacity="0.7"/><rect x="${x + wide * 0.6}" y="${y - high + floor * unit}" width="${wide * 0.18}" height="${unit * 0.16}" fill="${darker(colour, 0.2)}" opacity="0.7"/>`;
    }
    x += wide;
  }
  return content;
}

/**
 * Uses no rolls, so adding a bridge leaves the rest of the picture as it was.
 */
function bridge(width: number, y: number, unit: number, colour: string): string {
  const [left, right] = [width * 0.22, width * 0.74];
  const deck = y - unit * 0.9;
  const top = y - unit * 2.6;
  // The 19 hangers stand at shares 0.05 to 0.95 between the towers. Their upper ends follow a
  // parabola: at 0.05 a hanger has 81% of the tower's height above the deck, at 0.5 it has none.
  const hangers = Array.from({length: 19}, (_value, index) => {
    const share = (index + 1) / 20;
    const sag = deck - (deck - top) * (2 * share - 1) ** 2;
    return `M${left + (right - left) * share} ${sag}V${deck}`;
  });
  // The main cable's control point lies as far below the deck as the towers rise above it, which
  // makes the curve touch the deck in the middle and meet the hangers. Change one formula and the
  // other must follow.
  return `<g fill="none" stroke="${colour}"><path d="M0 ${deck}H${width}" stroke-width="${unit * 0.13}"/><path d="M${left} ${y}V${top}M${right} ${y}V${top}" stroke-width="${unit * 0.17}"/><path d="M${-width * 0.04} ${deck}Q${left * 0.7} ${deck} ${left} ${top}Q${(left + right) / 2} ${2 * deck - top} ${right} ${top}Q${right + (width - right) * 0.4} ${deck} ${width * 1.04} ${deck}" stroke-width="${unit * 0.06}"/><path d="${hangers.join('')}" stroke-width="${unit * 0.03}"/></g>`;
}

/** A view of the harbour: the same name always gives the same one. */
export function scene({name, width, height, light, subjects, horizon = 0.58}: SceneWish): Drawing {
  const roll = dice(name);
  const {sky, sea, sun, land: shore} = lights[light];
  const y = height * horizon;
  // Everything is measured in this unit, and the cap by height keeps subjects from outgrowing a
  // wide, low picture. At 1260 by 900 the unit is 140 and the scale 2.
  const unit = Math.min(width, height * 1.4) / 9;
  const scale = unit / 70;
  const has = (subject: Subject) => subjects.includes(subject);
  const paint = () => pick(paints, roll());
  const sunX = width * (0.28 + roll() * 0.46);
  // By day the sun has a fixed height and no roll is used, so from here on the same name gives
  // another layout by day than in other lights.
  const sunY = y - unit * (light === 'day' ? 2.3 : 1 + roll() * 0.7);
  // The sky reaches 1 below the horizon so that no gap shows at the sea's edge. The palettes are
  // readonly, hence the copies for gradient.
  const parts = [
    `<defs>${gradient('sky', [...sky])}${gradient('sea', [...sea])}</defs>`,
    `<rect width="${width}" height="${y + 1}" fill="url(#sky)"/>`,
    `<circle cx="${sunX}" cy="${sunY}" r="${unit * 1.5}" fill="${sun}" opacity="0.22"/><circle cx="${sunX}" cy="${sunY}" r="${unit * 0.72}" fill="${sun}" opacity="0.92"/>`,
  ];
  if (light === 'night') {
    const stars = Array.from(
      {length: 46},
      () =>
        `<circle cx="${(roll() * width).toFixed()}" cy="${(roll() * y * 0.8).toFixed()}" r="${(unit * (0.012 + roll() * 0.022)).toFixed(1)}" fill="#fff" opacity="${(0.4 + roll() * 0.5).toFixed(2)}"/>`,
    );
    parts.push(stars.join(''));
  } else {
    for (let cloud = 0; cloud < 3; cloud++) {
      const [x, top, long] = [roll() * width * 0.9, y * (0.1 + roll() * 0.4), unit * (1.3 + roll() * 1.4)];
      parts.push(
        `<g fill="#ffffff" opacity="0.42"><rect x="${x}" y="${top}" width="${long}" height="${unit * 0.24}" rx="${unit * 0.12}"/><rect x="${x + long * 0.3}" y="${top - unit * 0.17}" width="${long * 0.46}" height="${unit * 0.3}" rx="${unit * 0.15}"/></g>`,
      );
    }
  }
  // The far ridge is higher and paler and must come first, or it would hide the near one.
  parts.push(land(width, y, unit * 1.5, lighter(shore, 0.25), roll), land(width, y, unit * 0.8, shore, roll));
  if (has('city')) parts.push(houses(width, y + 1, unit * 0.8, shore, roll));
  if (has('bridge')) parts.push(bridge(width, y, unit, light === 'night' ? '#7d4a3c' : '#b5533a'));
  if (has('cranes'))
    parts.push(
      at(width * 0.76, y + 2, scale * 0.95, things.crane(darker(shore, 0.35))),
      at(width * 0.6, y + 2, scale * 0.7, things.crane(darker(shore, 0.18))),
    );
  // The sea is painted only now, so it cuts off the feet of land, houses and cranes in one
  // straight line.
  parts.push(`<rect y="${y}" width="${width}" height="${height - y}" fill="url(#sea)"/>`);
  for (let line = 0; line < 26; line++) {
    const depth = roll();
    // The power crowds the streaks towards the horizon: a depth of 0.5 lands about 37% of the way
    // down, not half.
    const top = y + depth ** 1.4 * (height - y) * 0.97 + 3;
    // The first 11 streaks lie under the sun in its colour and spread wider as they come nearer;
    // the others are faint and lie anywhere.
    const isGlitter = line < 11;
    const x = isGlitter ? sunX + (roll() - 0.5) * unit * (0.8 + depth * 1.8) : roll() * width;
    const long = unit * (0.25 + roll() * 0.7) * (0.6 + depth);
    parts.push(
      `<rect x="${(x - long / 2).toFixed(1)}" y="${top.toFixed(1)}" width="${long.toFixed(1)}" height="${(unit * 0.035 * (1 + depth * 1.5)).toFixed(1)}" rx="3" fill="${isGlitter ? sun : '#ffffff'}" opacity="${isGlitter ? 0.65 : 0.2}"/>`,
    );
  }
  if (has('lighthouse')) parts.push(at(width * 0.82, y + unit * 0.32, scale * 1.35, things.lighthouse('#c9503c')));
  // A paint is rolled only for a subject that is present, so adding a ferry also changes later
  // colours and the gulls.
  if (has('ferry')) parts.push(at(width * 0.42, y + unit * 0.5, scale * 0.95, things.ferry(paint())));
  if (has('boats')) {
    parts.push(at(width * 0.2, y + unit * 0.3, scale * 0.7, things.sailboat(paint(), '#f7f4ec')));
    parts.push(
      at(
        width * 0.56,
        y + unit * 1.05,
        scale * 1.5,
        things.sailboat(paint(), pick(['#f7f4ec', '#f3d6b0', '#f2c1a5'], roll())),
      ),
    );
  }
  if (has('rowing')) parts.push(at(width * 0.36, y + unit * 1.5, scale * 1.5, things.dinghy(paint())));
  if (has('quay')) {
    // The quay covers the lower ends of boats painted before it. It starts 0.95 units above the
    // bottom and is 1 unit high, so it runs slightly over the edge.
    const edge = height - unit * 0.95;
    parts.push(
      `<rect y="${edge}" width="${width}" height="${unit}" fill="#6f6459"/><rect y="${edge}" width="${width}" height="${unit * 0.13}" fill="#e0a73a"/>`,
    );
    parts.push(
      at(width * 0.16, edge + unit * 0.12, scale * 1.25, things.bollard()),
      at(width * 0.88, edge + unit * 0.12, scale * 1.25, things.bollard()),
    );
  }
  for (let gull = 0; gull < 4; gull++) {
    const colour = light === 'fog' || light === 'day' ? '#ffffff' : lighter(sky[0], 0.75);
    parts.push(
      at(width * (0.1 + roll() * 0.8), y * (0.2 + roll() * 0.5), scale * (0.35 + roll() * 0.35), things.gull(colour)),
    );
  }
  return {width, height, content: parts.join('')};
}

const grounds = [
  ['#d8ebee', '#9fcad3'],
  ['#f7e8cf', '#ecc794'],
  ['#e3efe2', '#aed0b4'],
  ['#f6ded6', '#e6ab98'],
  ['#e3e0f2', '#b3aed6'],
  ['#dfe7ec', '#a3b6c2'],
] as const;

interface StillWish {
  name: string;
  width: number;
  height: number;
  content: string;
}

/** One thing on a calm ground, as in a shop window or a close photograph. */
export function stillLife({name, width, height, content}: StillWish): Drawing {
  // The prefix gives the ground a seed of its own, apart from a scene with the same name.
  const roll = dice(`ground ${name}`);
  const [light, dark] = pick(grounds, roll());
  // Measures are made for a square of 256: at 512 by 768 the size is 2 and the pale disc has a
  // radius of 208.
  const size = Math.min(width, height) / 256;
  return {
    width,
    height,
    content:
      `<defs>${gradient('ground', [light, dark], true)}</defs><rect width="${width}" height="${height}" fill="url(#ground)"/>` +
      `<circle cx="${width / 2}" cy="${height / 2}" r="${size * 104}" fill="#ffffff" opacity="0.35"/>` +
      `<ellipse cx="${width / 2}" cy="${height / 2 + size * 82}" rx="${size * 82}" ry="${size * 9}" fill="${darker(dark, 0.45)}" opacity="0.25"/>` +
      at(width / 2, height / 2, size, fit(content, 176)),
  };
}
