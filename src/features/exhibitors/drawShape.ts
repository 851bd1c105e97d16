/*
 * Turns a location of a floor plan into a plain description of what to paint: a path with its
 * look, a text, an icon or a picture, plus the corners. drawShape finds the function for the kind
 * in a table, measures the record once and passes the result on, then adds the index and whether
 * the shape takes taps. The ratio is applied just to the points of a free shape and to the size of
 * a free-standing text; x, y, width and height are used as they come. drawField goes the same way
 * with the record reduced to a bare rectangle. Nothing is kept between calls.
 */
import {Common} from '@/core/common/Common';
import {parseJson} from '@/core/common/parseJson';
import {INTERACTIVE_MAP_DISABLED_COMPONENTS} from '@/core/constants/appConstants';
import {type MapLocationRecord} from '@/core/records/contentRecords';

type Point = readonly [x: number, y: number];

/** How an outline is painted; equal looks are told by this text. */
export type Look = {fill?: string; fillOpacity?: number; stroke?: string; strokeWidth?: number};

type PlanText = {
  text: string;
  at: Point;
  angle: number;
  size: number;
  color?: string;
  opacity?: number;
  isCentred: boolean;
  family?: string;
  weight?: string;
};

export type PlanShape = {
  /** Of the location. */
  index: number;
  /** The corners, as far as touches and neighbours ask for them. */
  corners: readonly Point[];
  takesTaps: boolean;
  path?: string;
  look?: Look;
  text?: PlanText;
  icon?: {name: string; at: Point; angle: number; size: number; color?: string};
  picture?: {path: string; at: Point; angle: number; width: number; height: number; opacity: number};
};

/**
 * What a drawing function gives back; drawShape adds the two fields left out here, so no kind has
 * to know its index.
 */
type Drawn = Omit<PlanShape, 'index' | 'takesTaps'>;

/**
 * How many corners stand in for a circle in its corners. The path itself uses true arcs.
 */
const ROUND = 24;

/**
 * Where y grows downward, as in a path, positive degrees turn clockwise: [10, 0] about [0, 0] by
 * 90 becomes [0, 10].
 */
function turned([x, y]: Point, [aroundX, aroundY]: Point, degrees: number): Point {
  const angle = (degrees * Math.PI) / 180;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  return [aroundX + (x - aroundX) * cos - (y - aroundY) * sin, aroundY + (x - aroundX) * sin + (y - aroundY) * cos];
}

/**
 * Two decimals keep the path short, and the unary plus drops trailing zeros, so 12.50 is written
 * 12.5.
 */
const closed = (corners: readonly Point[]) =>
  `M${corners.map(([x, y]) => `${+x.toFixed(2)} ${+y.toFixed(2)}`).join('L')}Z`;

/**
 * The quarter turn taken off the angle puts the first corner straight above the centre: for radius
 * 10 about [0, 0] it is [0, -10].
 */
const regular = ([x, y]: Point, radius: number, count: number): Point[] =>
  Array.from({length: count}, (_, corner) => {
    const angle = (corner * 2 * Math.PI) / count - Math.PI / 2;
    return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)];
  });

export const shouldRenderText = (boothno: unknown, fontsize: unknown): boolean =>
  Common.isHavingContent(boothno) && typeof fontsize === 'number' && fontsize > 0;

/** A location with what its drawing asks for again and again. */
function measured({
  location_x: x,
  location_y: y,
  location_width: w,
  location_height: h,
  ...location
}: MapLocationRecord) {
  const {properties, color, boothno} = location;
  // A missing or unreadable rotation counts as none. As NaN it would spread into the turned
  // corners, and drawShape would drop the shape.
  const angle = Number(properties.rotation) || 0;
  const origin: Point = [x, y];
  // Takes an offset in the location's own unturned frame and turns it about x and y, which is the
  // top left corner and not the middle.
  const placed = (dx: number, dy: number) => turned([x + dx, y + dy], origin, angle);
  const boothText = (at: Point, turn: number): PlanText | undefined =>
    shouldRenderText(boothno, properties.fontsize)
      ? {
          text: `${boothno}`,
          at,
          angle: turn,
          size: properties.fontsize ?? 0,
          color: properties.fontcolor ?? properties.strokecolor,
          isCentred: true,
        }
      : undefined;
  const look: Look = {fill: color, fillOpacity: properties.opacity};
  // The order runs around the edge. With two neighbours swapped, the closed path would cross
  // itself.
  const box = [placed(0, 0), placed(w, 0), placed(w, h), placed(0, h)];
  return {x, y, w, h, angle, origin, placed, boothText, look, box, ...location};
}

type Measured = ReturnType<typeof measured>;

function RectangleS({w, h, angle, placed, boothText, look, box}: Measured): Drawn {
  return {corners: box, path: closed(box), look, text: boothText(placed(w / 2, h / 2), angle)};
}

function CircleS({w, h, angle, placed, boothText, look, properties}: Measured): Drawn {
  const radius = Math.min(w, h) / 2;
  const [x, y] = placed(w / 2, h / 2);
  // An arc that ends where it starts paints nothing, so the circle is two halves: with radius 10,
  // one goes 20 to the right and the other 20 back.
  const half = `a${radius} ${radius} 0 1 0`;
  return {
    corners: regular([x, y], radius, ROUND),
    path: `M${x - radius} ${y}${half} ${2 * radius} 0${half} ${-2 * radius} 0Z`,
    look,
    text: boothText(placed(w / 2, h / 2 + (properties.fontsize ?? 0) / 3), angle),
  };
}

/**
 * Here x and y are the centre and the width is the radius; the height plays no part. The text
 * stays upright while the corners turn.
 */
function PolygonS({shape, w, angle, origin, boothText, look}: Measured): Drawn {
  const corners = regular(origin, w, shape === 'triangle' ? 3 : 5).map(corner => turned(corner, origin, angle));
  return {corners, path: closed(corners), look, text: boothText(origin, 0)};
}

/**
 * Width and height are the coordinates of the far end, not a length: x 10, y 20, width 50, height
 * 20 gives M10 20L50 20. Rotation is not applied.
 */
function LineS({x, y, w, h, color, properties}: Measured): Drawn {
  return {
    corners: [
      [x, y],
      [w, h],
    ],
    path: `M${x} ${y}L${w} ${h}`,
    look: {stroke: color, strokeWidth: properties.strokewidth ?? 1},
  };
}

function FreeS({x, y, boothText, look, properties}: Measured, ratio: number): Drawn | undefined {
  const points = parseJson<Point[]>(properties.points);
  // An empty list has to stop here, since the mean below divides by the number of corners. A point
  // that lacks a number passes, becomes NaN and is refused by drawShape.
  if (!Array.isArray(points) || !points.length || !points.every(Array.isArray)) return undefined;
  // Points are offsets from x and y: with x 100 and ratio 0.5, an offset of 40 lands at 120.
  const corners = points.map(([dx, dy]): Point => [x + dx * ratio, y + dy * ratio]);
  const mean = (side: 0 | 1) => corners.reduce((sum, corner) => sum + corner[side], 0) / corners.length;
  return {corners, path: closed(corners), look, text: boothText([mean(0), mean(1)], 0)};
}

/**
 * An arrow pointing right, in fractions of width and height. For 100 by 20 its tip is at [100,
 * 10].
 */
const arrow: readonly Point[] = [
  [1, 0.5],
  [0.7, 0.2],
  [0.7, 0.4],
  [0.05, 0.4],
  [0.05, 0.6],
  [0.7, 0.6],
  [0.7, 0.8],
];

function ArrowS({w, h, placed, color, properties}: Measured): Drawn {
  const corners = arrow.map(([along, across]) => placed(along * w, across * h));
  const look = {fill: color, stroke: properties.strokecolor, strokeWidth: properties.strokewidth};
  return {corners, path: closed(corners), look};
}

function writing({angle, placed, color, description, properties}: Measured, ratio: number): Drawn | undefined {
  const size = (Number(properties.fontsize) || 0) * ratio;
  const text = Common.parseCurrentLanguageContent(description);
  if (!size || !text) return undefined;
  // An estimate of 0.6 of the size for each character, as no font is measured here: 10 characters
  // at size 20 count as 120 wide. It shapes the corners alone, not the text.
  const width = text.length * size * 0.6;
  return {
    corners: [placed(0, -size / 2), placed(width, -size / 2), placed(width, size), placed(0, size)],
    text: {
      text,
      at: placed(0, size / 2),
      angle,
      size,
      color,
      opacity: properties.opacity,
      isCentred: false,
      family: properties.fontfamily,
      weight: properties.fontstyle,
    },
  };
}

const drawings: Record<string, (location: Measured, ratio: number) => Drawn | undefined> = {
  rectangle: RectangleS,
  circle: CircleS,
  triangle: PolygonS,
  pentagon: PolygonS,
  line: LineS,
  free: FreeS,
  arrow: ArrowS,
  text: writing,
  svg: ({origin, angle, h, box, color, properties}) => ({
    corners: box,
    icon: {name: properties.fonttitle || 'question', at: origin, angle, size: h, color},
  }),
  image: ({origin, angle, w, h, box, locationname = '', properties}) => ({
    corners: box,
    picture: {path: locationname, at: origin, angle, width: w, height: h, opacity: properties.opacity ?? 1},
  }),
};

const untouchable = new Set([...INTERACTIVE_MAP_DISABLED_COMPONENTS, 'svg', 'image']);

/** The drawing of a location; nothing for a kind that the app doesn't know and for one whose measures are broken. */
export function drawShape(location: MapLocationRecord, index: number, ratio: number): PlanShape | undefined {
  const {shape} = location;
  // Only the table's own keys count; a plain lookup would also find inherited names such as
  // "constructor".
  const drawn = Object.hasOwn(drawings, shape) ? drawings[shape](measured(location), ratio) : undefined;
  // One number that isn't any would take along all shapes that share its path.
  if (!drawn?.corners.every(([x, y]) => Number.isFinite(x) && Number.isFinite(y))) return undefined;
  return {...drawn, index, takesTaps: !untouchable.has(shape)};
}

/** On a plan that doesn't tell its size, every location is a translucent field. */
export function drawField(location: MapLocationRecord, index: number): PlanShape | undefined {
  const {color} = location;
  // Empty properties take away rotation and font size, so the field is unturned and has no text.
  // As the shape is replaced too, taps are decided as for a rectangle, whatever the location's own
  // kind.
  const plain = {...location, shape: 'rectangle', boothno: '', properties: {}} as const;
  const field = drawShape(plain, index, 1);
  return field && {...field, look: {fill: color, fillOpacity: 0.5, stroke: color, strokeWidth: 2}};
}
