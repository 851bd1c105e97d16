/** Where the demo event takes place. */
const DOCK = {latitude: 38.6965, longitude: -9.1989};
const METRES_PER_DEGREE = 111_320;
const TILE = 256;

const every = (step: number, from: number, to: number) =>
  Array.from({length: Math.floor((to - from) / step) + 1}, (_, index) => from + index * step);
const lines = (width: number, paths: string[]) => `<path stroke-width="${width}" d="${paths.join('')}"/>`;

/** The town in metres around the dock: north of the shore lie its streets, south of it the river. */
const town = [
  '<rect x="-9000" y="-9000" width="18000" height="18000" fill="#f1eee6"/>',
  '<g fill="#cfe3c4"><rect x="-560" y="-690" width="300" height="170" rx="30"/><circle cx="620" cy="-420" r="90"/>',
  '<rect x="1500" y="-1180" width="420" height="260" rx="40"/></g>',
  '<g fill="none" stroke="#fff" stroke-linecap="round" transform="rotate(-7)">',
  lines(
    9,
    every(95, -6000, 6000).map(x => `M${x} -6000V-40`),
  ),
  lines(
    9,
    every(140, -6000, -60).map(y => `M-6000 ${y}H6000`),
  ),
  '<g stroke="#f6d58f">',
  lines(18, ['M-6000 -480H6000', 'M-285 -6000V-60', 'M1995 -6000V-60']),
  '</g></g>',
  '<path fill="#a9d3e3" d="M-9000 1200L-9000 1120L-120 60V-30H-70V50L60 30V-70H120V25L9000 -1060V9000H-9000Z"/>',
  '<path fill="none" stroke="#8d9aa3" stroke-width="5" d="M-9000 1120L-120 60V-30H-70V50L60 30V-70H120V25L9000 -1060"/>',
].join('');

/** A square of the map of the town, as maps in the web count them. */
export function streetTile(zoom: number, column: number, row: number): string {
  const tiles = 2 ** zoom;
  const shrink = Math.cos((DOCK.latitude * Math.PI) / 180);
  const size = (360 / tiles) * METRES_PER_DEGREE * shrink;
  const north = Math.asinh(Math.tan((DOCK.latitude * Math.PI) / 180));
  const x = (column - ((DOCK.longitude + 180) / 360) * tiles) * size;
  const y = (row - ((1 - north / Math.PI) / 2) * tiles) * size;
  const box = [x, y, size, size].map(value => value.toFixed(2)).join(' ');
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE}" height="${TILE}" viewBox="${box}">${town}</svg>`;
}
