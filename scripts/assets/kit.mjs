// What every picture of the app is drawn with. Lengths are points of the size at which it is shown.
import {duotone, outline} from './phosphor.mjs';

/** Slate for structure, one warm and one cool accent, each with a soft second tone. */
export const ink = {
  slate: '#3d4d66',
  slateMid: '#66758c',
  slateSoft: '#ccd5e1',
  slateMist: '#e9eef4',
  cool: '#2f7f9e',
  coolDeep: '#1c5a74',
  coolSoft: '#a9d3df',
  coolMist: '#e0f0f4',
  warm: '#f0934e',
  warmDeep: '#cf6f2c',
  warmSoft: '#f9cfa8',
  warmMist: '#fdeedd',
  paper: '#ffffff',
  night: '#1c2a3f',
  nightSoft: '#32445f',
};

/** A ground that reads as a soft grey on white and on the dark appearance alike. */
export const veil = {fill: '#7b8ca6', 'fill-opacity': 0.18};

export function picture(width, height, ...body) {
  return {width, height, body: body.flat(Infinity).join('')};
}

/** A small drawing that some screens also show large, so that it is kept at twice the pixels. */
export const detailed = drawing => ({...drawing, detail: 2});

/** Names the pictures of one folder by their files. */
export const under = (folder, pictures) =>
  Object.fromEntries(Object.entries(pictures).map(([key, drawing]) => [`${folder}/${key}`, drawing]));

export function tag(name, attributes, ...children) {
  const written = Object.entries(attributes)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => ` ${key}="${value}"`)
    .join('');
  return `<${name}${written}>${children.flat(Infinity).join('')}</${name}>`;
}

const style = paint => (typeof paint === 'string' ? {fill: paint} : paint);

export const circle = (cx, cy, r, paint) => tag('circle', {cx, cy, r, ...style(paint)});
export const ellipse = (cx, cy, rx, ry, paint) => tag('ellipse', {cx, cy, rx, ry, ...style(paint)});
export const box = (x, y, width, height, rx, paint) => tag('rect', {x, y, width, height, rx, ...style(paint)});
export const shape = (d, paint) => tag('path', {d, ...style(paint)});
export const group = (transform, ...children) => tag('g', {transform}, ...children);
export const fade = (opacity, ...children) => tag('g', {opacity}, ...children);

/** A line with round ends. */
export const line = (d, stroke, width = 2, more = {}) =>
  tag('path', {
    d,
    fill: 'none',
    stroke,
    'stroke-width': width,
    'stroke-linecap': 'round',
    'stroke-linejoin': 'round',
    ...more,
  });

const placed = (cx, cy, size) => `translate(${cx - size / 2} ${cy - size / 2}) scale(${size / 256})`;

/** An icon in two tones, centred on a point. */
export function glyph(icon, cx, cy, size, color, surface) {
  const {surface: inner, line: drawn} = duotone(icon);
  return group(placed(cx, cy, size), shape(inner, surface), shape(drawn, color));
}

/** An icon in one tone, centred on a point. */
export const mark = (icon, cx, cy, size, paint) => group(placed(cx, cy, size), shape(outline(icon), paint));

export function text(x, y, size, words, paint, more = {}) {
  return tag(
    'text',
    {x, y, 'font-size': size, 'font-family': 'DMSans-Bold', 'text-anchor': 'middle', ...style(paint), ...more},
    words,
  );
}

/** A point on a circle; 0 degrees is the top. */
export function polar(cx, cy, r, degrees) {
  const angle = ((degrees - 90) * Math.PI) / 180;
  return [round(cx + r * Math.cos(angle)), round(cy + r * Math.sin(angle))];
}

export const round = value => Math.round(value * 100) / 100;

/** Defines a paint `url(#id)` that fades out from a centre. */
export const glow = (id, cx, cy, r, color, opacity, from = 0) =>
  tag(
    'radialGradient',
    {id, gradientUnits: 'userSpaceOnUse', cx, cy, r},
    tag('stop', {offset: from, 'stop-color': color, 'stop-opacity': opacity}),
    tag('stop', {offset: 1, 'stop-color': color, 'stop-opacity': 0}),
  );

/** Defines a paint `url(#id)` that runs from one point to another. */
export const blend = (id, [x1, y1, x2, y2], ...colors) =>
  tag(
    'linearGradient',
    {id, gradientUnits: 'userSpaceOnUse', x1, y1, x2, y2},
    colors.map((color, index) => {
      const [paint, opacity] = [color].flat();
      return tag('stop', {offset: round(index / (colors.length - 1)), 'stop-color': paint, 'stop-opacity': opacity});
    }),
  );

/** Rays from a centre, as one shape. */
export function rays(cx, cy, radius, count, paint, share = 0.5, turn = 0) {
  const step = 360 / count;
  const wedges = Array.from({length: count}, (_, index) => {
    const from = polar(cx, cy, radius, turn + index * step);
    const to = polar(cx, cy, radius, turn + index * step + step * share);
    return `M${cx},${cy}L${from}L${to}Z`;
  });
  return shape(wedges.join(''), paint);
}
