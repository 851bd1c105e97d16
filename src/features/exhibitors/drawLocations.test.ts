/*
 * Checks the geometry of a floor plan, from single shapes to layers and touches. drawShape is
 * tested alone for corners and booth numbers; drawLocations then adds boxes and layers, which
 * layersIn and shapeAt work on. The plan has the ratio 1 in those later tests, so their expected
 * numbers are the measures of the locations themselves.
 */
import {type MapLocationRecord, type MapPropertiesRecord} from '@/core/records/contentRecords';
import {drawLocations, layersIn, shapeAt} from './drawLocations';
import {drawShape} from './drawShape';

const place = (
  shape: string,
  [x, y, width, height]: number[],
  properties: MapPropertiesRecord = {},
  rest: Partial<MapLocationRecord> = {},
) =>
  ({
    shape,
    location_x: x,
    location_y: y,
    location_width: width,
    location_height: height,
    color: '#abc',
    properties,
    ...rest,
  }) as MapLocationRecord;

const size = {width: 1000, height: 1000, ratio: 1};
const everything = {left: 0, top: 0, right: 1000, bottom: 1000};
/**
 * Two decimals are enough to compare turned corners, which sines and cosines leave slightly off.
 */
const rounded = (corners: readonly (readonly number[])[] = []) =>
  corners.map(pair => pair.map(n => Math.round(n * 100) / 100));

it.each([
  [
    'a rectangle',
    place('rectangle', [10, 20, 30, 40]),
    1,
    [
      [10, 20],
      [40, 20],
      [40, 60],
      [10, 60],
    ],
  ],
  [
    'a turned one',
    place('rectangle', [10, 20, 30, 40], {rotation: 90}),
    1,
    [
      [10, 20],
      [10, 50],
      [-30, 50],
      [-30, 20],
    ],
  ],
  [
    'a triangle about its middle',
    place('triangle', [100, 100, 40, 0]),
    1,
    [
      [100, 60],
      [134.64, 120],
      [65.36, 120],
    ],
  ],
  [
    'a line between two places',
    place('line', [10, 10, 200, 10]),
    1,
    [
      [10, 10],
      [200, 10],
    ],
  ],
  [
    'a free shape on a plan of half the size',
    place('free', [200, 300, 0, 0], {points: '[[0,0],[100,0],[100,50],[0,50]]'}),
    0.5,
    [
      [200, 300],
      [250, 300],
      [250, 325],
      [200, 325],
    ],
  ],
])('draws %s', (_case, location, ratio, corners) => {
  expect(rounded(drawShape(location, 0, ratio)?.corners)).toEqual(corners);
});

// The middle of the rectangle is 10 + 30 / 2 = 25 and 20 + 40 / 2 = 40. The free shape's points
// are halved first, which gives 200 + 25 and 300 + 12.5.
it('puts booth numbers into the middle', () => {
  const look = {fontsize: 9, points: '[[0,0],[100,0],[100,50],[0,50]]'};
  const numberOf = (shape: string, measures: number[]) =>
    drawShape(place(shape, measures, look, {boothno: 'A1'}), 0, 0.5)?.text;
  expect(numberOf('rectangle', [10, 20, 30, 40])).toMatchObject({text: 'A1', at: [25, 40], size: 9});
  expect(numberOf('circle', [0, 0, 80, 40])).toMatchObject({at: [40, 23]});
  expect(numberOf('free', [200, 300, 0, 0])).toMatchObject({at: [225, 312.5]});
});

// "constructor" is a name that plain objects inherit, so a careless lookup by shape name would
// find something for it.
it('draws the others when some shapes are broken', () => {
  const broken = [
    place('free', [1, 1, 1, 1]),
    place('free', [1, 1, 1, 1], {points: '[[0,0'}),
    place('free', [1, 1, 1, 1], {points: '[null]'}),
    place('rectangle', [NaN, 1, 1, 1]),
    place('hexagon', [1, 1, 1, 1]),
    place('constructor', [1, 1, 1, 1]),
  ];
  const shapes = drawLocations([...broken, place('rectangle', [10, 10, 10, 10])], size, true);
  // The index is the place in the list that was passed in, so the broken shapes before it still
  // count and a touch leads to the right location.
  expect(shapes.map(({index}) => index)).toEqual([broken.length]);
});

// The booths meet at x = 100 and 200 without overlapping, so they share layer 0 and one path with
// three starts. The rug spans 50 to 150, covers parts of the first two and therefore moves to
// layer 1, although it looks the same.
it('joins booths that look alike, and keeps what covers others above them', () => {
  const booths = [0, 100, 200].map(x => place('rectangle', [x, 0, 100, 100]));
  const rug = place('rectangle', [50, 50, 100, 100]);
  const [ground, above, ...more] = layersIn(drawLocations([...booths, rug], size, true), everything, {
    zoom: 1,
    isPassing: false,
  });
  expect(ground?.paths).toHaveLength(1);
  expect(ground?.paths[0]?.path.match(/M/g)).toHaveLength(3);
  expect(above?.paths[0]?.path).toBe('M50 50L150 50L150 150L50 150Z');
  expect(more).toEqual([]);
});

// At (50, 20) the text lies on top but takes no touches, so the circle below it answers. The point
// (3, 3) is inside the circle's box but about 66 from its centre, beyond the radius of 50, so the
// rectangle gets it.
it('gives a touch to the uppermost shape that answers touches', () => {
  const shapes = drawLocations(
    [
      place('rectangle', [0, 0, 100, 100]),
      place('circle', [0, 0, 100, 100]),
      place('text', [0, 0, 100, 100], {fontsize: 90}, {description: 'WWW'}),
    ],
    size,
    true,
  );
  expect(shapeAt(shapes, 50, 20)?.index).toBe(1);
  expect(shapeAt(shapes, 3, 3)?.index).toBe(0);
  expect(shapeAt(shapes, 300, 300)).toBeUndefined();
});
