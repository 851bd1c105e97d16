/*
 * Checks the event bus: who hears a call, in which order, and what removal leaves behind. Calls
 * are collected in `heard`, and `splice(0)` empties it so that each check sees only the latest
 * ones.
 */
import {SKEvent} from './Events';

it('holds one listener per name and key, in the order of their keys', () => {
  const bus = new SKEvent<{'': unknown; x: unknown; y: unknown}>();
  const heard: unknown[] = [];
  // The second "A" replaces the first listener but keeps its place, hence time 3 is heard before 1
  // and 2.
  ['A', 'B', 'C', 'A'].forEach((key, time) => bus.listen('x', key, payload => heard.push([key, time, payload])));
  bus.trigger('x', 5);
  expect(heard.splice(0)).toEqual([
    ['A', 3, 5],
    ['B', 1, 5],
    ['C', 2, 5],
  ]);

  jest.spyOn(console, 'warn').mockImplementation();
  bus.listen('x', 'A', () => {
    throw new Error();
  });
  bus.trigger('x', 6);
  expect(heard.splice(0)).toEqual([
    ['B', 1, 6],
    ['C', 2, 6],
  ]);

  bus.remove('x', 'C');
  bus.triggerSpecific('x', 'B', false);
  bus.trigger('y');
  expect(heard.splice(0)).toEqual([['B', 1, false]]);
  expect(bus.listen('', 'A', () => heard.push('never'))).toBe(false);

  bus.removeAll('x');
  bus.trigger('x');
  expect(heard).toEqual([]);
});

it('lets a closing screen remove its own listener only', () => {
  const bus = new SKEvent<{x: unknown}>();
  const newer = jest.fn();
  const remove = bus.subscribe('x', 'Screen', jest.fn());
  bus.subscribe('x', 'Screen', newer);
  // Removal compares the listener itself, so the outdated function leaves the newer one under the
  // same key.
  remove();
  bus.trigger('x');
  expect(newer).toHaveBeenCalledWith(undefined);
});
