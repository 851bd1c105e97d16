/*
 * Checks how designer units become points and which style entries reach a text. The shared canvas
 * has scale 1, so two units make one point in the expected values.
 */
import {fitCanvas, layerBox, textStyle} from './layerGeometry';

const layer = {id: 1, htmlType: 'div', x: 100, y: 50, style: {width: 200, height: '100%'}};
const canvas = {width: 376, height: 564, scale: 1};

it('fits a design into the room that there is', () => {
  const room = {width: 376, height: 800};
  // The width is the tighter side: 376 / 10 is less than 800 / 15, so the height follows as 37.6 *
  // 15 = 564.
  const fitted = fitCanvas({canvas_size: '10#15'}, room);
  expect(fitted).toEqual({width: 376, height: expect.closeTo(564), scale: expect.closeTo(0.9948, 4)});
  expect(fitCanvas({canvas_size: '2#3', measurement: 'inch'}, room)?.scale).toBeCloseTo(376 / 192);
  expect(fitCanvas({}, room)).toBeUndefined();
});

it('places layers by half pixels, in their order', () => {
  // The numbers are halved, while "100%" is no number and takes the canvas's whole height.
  expect(layerBox(layer, canvas)).toEqual({position: 'absolute', left: 50, top: 25, width: 100, height: 564});
  const above = (displayOrder: number, htmlType = 'image') =>
    layerBox({...layer, displayOrder, htmlType}, canvas).zIndex;
  // A lower order lies higher: 2000 - 1 against 2000 - 2. Order 0 and shapes get no `zIndex` at
  // all.
  expect(above(1)).toBeGreaterThan(above(2) as number);
  expect([above(0), above(1, 'shape')]).toEqual([undefined, undefined]);
});

it.each([
  [{fontSize: 24}, {fontSize: 12}],
  [{fontSize: '24px'}, {fontSize: 12}],
  [{borderRadius: '10'}, {borderRadius: 5}],
  [{borderRadius: 10}, {borderRadius: 10}],
  [{borderRadius: 'none'}, {borderRadius: 0}],
  [{textDecoration: 'underline solid'}, {textDecorationLine: 'underline'}],
  [
    {letterSpacing: '2px', color: 'red'},
    {letterSpacing: 2, color: 'red'},
  ],
])('reads the style %j', (style, expected) => {
  expect(textStyle({...layer, style}, canvas)).toMatchObject(expected);
});

it('leaves out what would end the app on a phone', () => {
  const style = {lineHeight: 'normal', letterSpacing: null, position: 'relative'};
  // These four are set even when the style lacks them. The others drop out because neither
  // "normal", null nor "relative" yields a number.
  const known = ['fontSize', 'borderRadius', 'fontWeight', 'textDecorationLine'];
  expect(Object.keys(textStyle({...layer, style}, canvas))).toEqual(known);
});
