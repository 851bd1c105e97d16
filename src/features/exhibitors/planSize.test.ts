/*
 * Checks how a plan's size is worked out from its written measures, when none is known, and that
 * locations shrink by the same ratio.
 */
import {type MapLocationRecord} from '@/core/records/contentRecords';
import {computePlanSize, scaledLocations} from './planSize';

const map = {interactivemapid: 1, mapname: 'Hall', mapfilepath: '', displayorder: 1};

// 30 by 20 inch is 2880 by 1920, and 1080 / 2880 gives 0.375. For 12 by 25 the height decides:
// 1920 / 2400 is 0.8. 'Inch' with a capital counts about 37.8 for a unit, just like no unit.
it.each([
  ['30#20', 'inch', {width: 1080, height: 720, ratio: 0.375}],
  ['12#25', 'inch', {width: 921.6, height: 1920, ratio: 0.8}],
  ['20#40', 'Inch', {width: 755.9, height: 1511.8, ratio: 1}],
  ['1000#500', undefined, {width: 1079.8, height: 539.9, ratio: 0.02857}],
])('draws a plan of %s %s in a size that fits a phone', async (mapsize, measurement, expected) => {
  const size = await computePlanSize({...map, mapsize, measurement});
  expect(size?.ratio).toBe(expected.ratio);
  expect(size?.width).toBeCloseTo(expected.width, 1);
  expect(size?.height).toBeCloseTo(expected.height, 1);
});

it.each(['', '30', '30#', '30#wide', '0#20'])('knows no size from "%s"', async mapsize => {
  expect(await computePlanSize({...map, mapsize})).toBeUndefined();
});

it('moves places with the plan', () => {
  const place = {location_x: 400, location_y: 40, location_width: 80, location_height: 8} as MapLocationRecord;
  const [moved] = scaledLocations([place], {width: 1080, height: 720, ratio: 0.375});
  expect(moved).toEqual({location_x: 150, location_y: 15, location_width: 30, location_height: 3});
});
