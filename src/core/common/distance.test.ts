/*
 * Checks the haversine distance: one degree of latitude gives 6371000 × π / 180, about 111195
 * metres.
 */
import {haversineDistance} from './distance';

it.each([
  ['38.71,-9.13', 0],
  ['39.71,-9.13', 111195],
  ['here', NaN],
])('measures the way to %s', (position, metres) => {
  expect(Math.round(haversineDistance(38.71, -9.13, position))).toBe(metres);
});
