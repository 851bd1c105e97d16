import {onDrop, onProps, propsOf, send, views} from './screen';

/*
 * The camera package shares one camera among all its views: whoever starts takes it from the others, and whoever goes
 * stops it for all. A view starts as soon as it is made, which can be before those that it replaces have gone.
 */

const NAME = 'ViewManagerAdapter_ExpoCamera';
const STARTS_ANEW = ['facing', 'mode', 'barcodeScannerEnabled'];

let holder: number | undefined;

onProps((tag, viewName, props) => {
  if (viewName === NAME && STARTS_ANEW.some(name => name in props)) holder = tag;
});
onDrop(({viewName}) => {
  if (viewName === NAME) holder = undefined;
});

/** What the reader finds fit to be shown of a code: of a contact its name, of other codes all. */
function displayValueOf(code: string): string {
  const [, name] = /^(?:BEGIN:VCARD[^]*?\nFN|MECARD:N):([^\n;]*)/.exec(code) ?? [];
  return name ?? code;
}

/** Holds a code before the camera, and tells whether it runs. */
export function scan(code: string): boolean {
  const view = views().find(({tag}) => tag === holder);
  if (!view || !propsOf(view).barcodeScannerEnabled) return false;
  const place = {cornerPoints: [], bounds: {origin: {x: 0, y: 0}, size: {width: 0, height: 0}}};
  send(view, 'topBarcodeScanned', {data: displayValueOf(code), raw: code, type: 'qr', ...place, extra: null});
  return true;
}
