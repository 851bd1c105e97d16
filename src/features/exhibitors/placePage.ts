/*
 * Builds a whole HTML page as one string: a map with a single pin and an open bubble that shows
 * title and address. The map library's script and styles are written into the page, and the values
 * reach its script as one JSON literal. The page waits until its map element has a size and then
 * draws once. It counts on a web view that provides ReactNativeWebView, through which a touch on
 * the bubble posts 'open'.
 */
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {buildValue} from '@/platform/buildConfig';
import {type Place} from './directions';

/** Replaced by the file's content when the app is bundled. */
declare function packageText(path: string): string;

/** What a place and its surroundings measure on the first view, in degrees. */
const SPAN = {latitude: 0.0043, longitude: 0.0034};

/** The page of a map with one place, whose bubble posts a message when it is touched. */
export function placePage(place: Place, isDark: boolean): string {
  // A title containing </script> would end the script element early, so each < is written as an
  // escape that JavaScript reads back as the same character. Values that are undefined are left
  // out of the JSON, and the page then skips the tiles or the credit.
  const values = JSON.stringify({
    ...place,
    span: SPAN,
    tiles: buildValue('MAP_TILES_URL'),
    credit: buildValue('MAP_TILES_CREDIT'),
  }).replaceAll('<', '\\u003c');
  // The doctype has to come first, or the page is laid out in quirks mode. Colours are fixed when
  // the string is built, so a change of theme needs a new page; the dark filter covers the tiles
  // alone, not the pin or the bubble. The first view is centred on the place: latitude 50 shows
  // 49.99785 to 50.00215.
  return `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<style>${packageText('leaflet/dist/leaflet.css')}</style>
<style>
  html, body, #map {height: 100%; max-width: none; margin: 0; padding: 0}
  #map {background: ${colorWithOpacity(SKColors.grey100)}; font: 14px/1.4 App, sans-serif}
  ${isDark ? '.leaflet-tile-pane {filter: invert(1) hue-rotate(180deg) brightness(.9) contrast(.9)}' : ''}
  .leaflet-popup-content-wrapper, .leaflet-popup-tip {
    background: ${colorWithOpacity(SKColors.white)}; color: ${colorWithOpacity(SKColors.grey500)}
  }
  .leaflet-popup-content {margin: 0}
  .place {
    all: unset; display: block; box-sizing: border-box; padding: 12px 16px; min-height: 48px; max-width: 260px;
    cursor: pointer; overflow-wrap: anywhere
  }
  .place:focus-visible {outline: 2px solid ${colorWithOpacity(SKColors.theme)}; border-radius: 12px}
  .place b {display: block; font-size: 16px; color: ${colorWithOpacity(SKColors.grey700)}}
  .pin {color: ${colorWithOpacity(SKColors.theme)}}
</style>
<div id="map"></div>
<script>${packageText('leaflet/dist/leaflet.js')}</script>
<script>
  const {title, address, latitude, longitude, span, tiles, credit} = ${values};
  const ground = document.getElementById('map');
  // A screen that is still opening can have no size yet, in which nothing finds its place.
  new ResizeObserver((_sizes, observer) => {
    if (!ground.clientWidth || !ground.clientHeight) return;
    observer.disconnect();
    draw();
  }).observe(ground);
  function draw() {
    const map = L.map(ground, {zoomControl: false, attributionControl: false});
    map.fitBounds([
      [latitude - span.latitude / 2, longitude - span.longitude / 2],
      [latitude + span.latitude / 2, longitude + span.longitude / 2],
    ]);
    if (tiles) L.tileLayer(tiles, {maxZoom: 19}).addTo(map);
    if (credit) L.control.attribution({prefix: false}).addAttribution(credit).addTo(map);
    const pin = '<svg class="pin" viewBox="0 0 32 42" width="32" height="42"><path fill="currentColor" stroke="#fff" ' +
      'stroke-width="2" d="M16 41C10 31 1 25 1 16a15 15 0 0 1 30 0c0 9-9 15-15 25z"/><circle cx="16" cy="16" r="5" fill="#fff"/></svg>';
    const icon = L.divIcon({html: pin, className: '', iconSize: [32, 42], iconAnchor: [16, 42], popupAnchor: [0, -40]});
    const bubble = document.createElement('button');
    bubble.className = 'place';
    bubble.dir = 'auto';
    const name = document.createElement('b');
    name.textContent = title;
    bubble.append(name, address);
    bubble.onclick = () => ReactNativeWebView.postMessage('open');
    L.marker([latitude, longitude], {icon, alt: title}).addTo(map)
      .bindPopup(bubble, {closeButton: false, minWidth: 120}).openPopup();
  }
</script>`;
}
