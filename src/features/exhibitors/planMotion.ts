import {zoomedAbout} from '@/ui/media/zoomLimits';

type Size = {width: number; height: number};

/** How much the plan is enlarged, and how far its middle stands from that of the area, in points of the screen. */
export type PlanPlace = {zoom: number; x: number; y: number};

export type PlanLimits = {area: Size; plan: Size; minScale: number};

export const GREATEST_ZOOM = 10;

/** The zoom at which the whole plan is in view. */
export const fitZoom = (area: Size, plan: Size) => Math.min(area.width / plan.width, area.height / plan.height);

/** No edge of the plan comes further in than it has to. */
export function kept({zoom, x, y}: PlanPlace, {area, plan}: PlanLimits): PlanPlace {
  'worklet';
  const farX = Math.max(0, (plan.width * zoom - area.width) / 2);
  const farY = Math.max(0, (plan.height * zoom - area.height) / 2);
  return {zoom, x: Math.max(-farX, Math.min(farX, x)), y: Math.max(-farY, Math.min(farY, y))};
}

/** What lies at the focus stays there, as far as the edges allow. The focus counts from the middle of the area. */
export function zoomBy(from: PlanPlace, factor: number, limits: PlanLimits, focusX = 0, focusY = 0): PlanPlace {
  'worklet';
  const range = {least: limits.minScale, greatest: Math.max(limits.minScale, GREATEST_ZOOM)};
  return kept(zoomedAbout(from, from.zoom * factor, focusX, focusY, range), limits);
}

/** Where a point of the plan stands in the area. */
export const onScreen = ({zoom, x, y}: PlanPlace, {area, plan}: PlanLimits, point: {x: number; y: number}) => ({
  x: area.width / 2 + x + (point.x - plan.width / 2) * zoom,
  y: area.height / 2 + y + (point.y - plan.height / 2) * zoom,
});

/** Which point of the plan stands there. */
export const onPlan = ({zoom, x, y}: PlanPlace, {area, plan}: PlanLimits, point: {x: number; y: number}) => ({
  x: (point.x - x - area.width / 2) / zoom + plan.width / 2,
  y: (point.y - y - area.height / 2) / zoom + plan.height / 2,
});

/** Moves the plan just so far that a box of it can be seen; of one that is too large, its beginning. */
export function broughtIn(
  from: PlanPlace,
  limits: PlanLimits,
  box: {left: number; top: number; right: number; bottom: number},
  margin: number,
): PlanPlace {
  const start = onScreen(from, limits, {x: box.left, y: box.top});
  const end = onScreen(from, limits, {x: box.right, y: box.bottom});
  const shift = (first: number, last: number, room: number) =>
    first < margin ? margin - first : Math.max(margin - first, Math.min(0, room - margin - last));
  return {
    zoom: from.zoom,
    x: from.x + shift(start.x, end.x, limits.area.width),
    y: from.y + shift(start.y, end.y, limits.area.height),
  };
}
