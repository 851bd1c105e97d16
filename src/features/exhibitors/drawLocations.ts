import {type MapLocationRecord} from '@/core/records/contentRecords';
import {drawField, drawShape, type Look, type PlanShape} from './drawShape';
import {type PlanSize, scaledLocations} from './planSize';

export type Box = {left: number; top: number; right: number; bottom: number};

/** Shapes of one layer cover nothing of each other, so that they can be drawn in any order. */
export type PlacedShape = PlanShape & {box: Box; layer: number};

/** Neighbours that only share a wall don't cover each other. */
const WALL = 0.5;

/** Nobody can read smaller texts. */
const LEAST_TEXT = 4;
/** So many are drawn between two frames. */
const QUICK_TEXTS = 60;

function boxOf(corners: PlanShape['corners']): Box {
  const [xs, ys] = [corners.map(([x]) => x), corners.map(([, y]) => y)];
  return {left: Math.min(...xs), top: Math.min(...ys), right: Math.max(...xs), bottom: Math.max(...ys)};
}

const overlap = (a: Box, b: Box) =>
  a.left < b.right - WALL && b.left < a.right - WALL && a.top < b.bottom - WALL && b.top < a.bottom - WALL;

/** The shapes of a plan in its drawn size. Those that can't be drawn are missing, and disturb no other. */
export function drawLocations(
  locations: readonly MapLocationRecord[],
  size: PlanSize,
  hasShapes: boolean,
): PlacedShape[] {
  const shapes: PlacedShape[] = [];
  scaledLocations(locations, size).forEach((location, index) => {
    const shape = hasShapes ? drawShape(location, index, size.ratio) : drawField(location, index);
    if (!shape) return;
    const box = boxOf(shape.corners);
    let layer = 0;
    for (const below of shapes) if (below.layer >= layer && overlap(below.box, box)) layer = below.layer + 1;
    shapes.push({...shape, box, layer});
  });
  return shapes;
}

type Path = {look: Look; path: string};
type Layer = {paths: Path[]; texts: NonNullable<PlanShape['text']>[]; icons: NonNullable<PlanShape['icon']>[]};

/** What is to be drawn of a part of the plan: a path for all shapes of one look in a layer, since each one costs time. */
export function layersIn(
  shapes: readonly PlacedShape[],
  view: Box,
  {zoom, isPassing}: {zoom: number; isPassing: boolean},
): Layer[] {
  let texts = 0;
  const layers: (Layer & {byLook: Map<string, Path>})[] = [];
  for (const {box, layer: place, path, look, text, icon} of shapes) {
    // Lines have no breadth of their own.
    if (box.left > view.right || box.right < view.left || box.top > view.bottom || box.bottom < view.top) continue;
    const layer = (layers[place] ??= {paths: [], texts: [], icons: [], byLook: new Map()});
    if (path && look) {
      const key = JSON.stringify(look);
      const same = layer.byLook.get(key);
      if (same) same.path += path;
      else {
        const first = {look, path};
        layer.byLook.set(key, first);
        layer.paths.push(first);
      }
    }
    if (text && text.size * zoom >= LEAST_TEXT && (!isPassing || texts++ < QUICK_TEXTS)) layer.texts.push(text);
    if (icon) layer.icons.push(icon);
  }
  return layers.filter(Boolean);
}

function isInside(corners: PlanShape['corners'], x: number, y: number): boolean {
  let inside = false;
  corners.forEach(([cornerX, cornerY], place) => {
    const [lastX, lastY] = corners.at(place - 1) ?? [0, 0];
    if (cornerY > y === lastY > y) return;
    if (x < ((lastX - cornerX) * (y - cornerY)) / (lastY - cornerY) + cornerX) inside = !inside;
  });
  return inside;
}

/** The uppermost shape at a point that answers touches. */
export const shapeAt = (shapes: readonly PlacedShape[], x: number, y: number): PlacedShape | undefined =>
  shapes.findLast(({takesTaps, corners}) => takesTaps && isInside(corners, x, y));

/** Where a location is shown: its shape, or its own point when nothing is drawn of it. */
export function spotOf(
  shapes: readonly PlacedShape[],
  location: MapLocationRecord,
  index: number,
  {ratio}: PlanSize,
): Box | undefined {
  const shape = shapes.find(drawn => drawn.index === index);
  if (shape) return shape.box;
  const x = (location.properties.startX ?? location.location_x) * ratio;
  const y = (location.properties.startY ?? location.location_y) * ratio;
  return Number.isFinite(x + y) ? {left: x, top: y, right: x, bottom: y} : undefined;
}
