const USUAL_RANGE = {least: 1, greatest: 3};

type Size = {width: number; height: number};
type Zoomed = {zoom: number; x: number; y: number};

/** Enlarges so that what lies at the focus stays there. All places count from the middle of the view. */
export function zoomedAbout(
  from: Zoomed,
  wanted: number,
  focusX: number,
  focusY: number,
  {least, greatest} = USUAL_RANGE,
): Zoomed {
  'worklet';
  const zoom = Math.max(least, Math.min(greatest, wanted));
  const growth = zoom / from.zoom;
  return {zoom, x: focusX - (focusX - from.x) * growth, y: focusY - (focusY - from.y) * growth};
}

/** How far enlarged content can be moved from the middle before its edge comes into the view. */
export function farthestPan(view: Size, zoom: number, contentRatio?: number): {x: number; y: number} {
  'worklet';
  const width = contentRatio ? Math.min(view.width, view.height * contentRatio) : view.width;
  const height = contentRatio ? Math.min(view.height, view.width / contentRatio) : view.height;
  return {x: Math.max(0, (width * zoom - view.width) / 2), y: Math.max(0, (height * zoom - view.height) / 2)};
}
