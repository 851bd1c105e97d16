/*
 * Mounts a bare component around `useCodeDelivery` and feeds it reports by hand, with fake timers
 * in place of real waiting. Each test calls `start` first, which clears the shared mock and
 * renders a new root. Rendering puts the hook's `accept` into a variable of the module, and `scan`
 * calls it from there.
 */
import {act} from 'react';
import {createRoot, type Root} from 'react-dom/client';

import {useCodeDelivery} from './useCodeDelivery';

let accept: (values: string[]) => void;
let root: Root;
const onScan = jest.fn();

function Scanner({delay}: {delay?: number}) {
  ({accept} = useCodeDelivery(onScan, delay));
  return null;
}

const scan = (...reports: string[][]) => act(() => reports.forEach(report => accept(report)));

beforeAll(() => {
  // React warns about `act` where this flag is not set.
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  jest.useFakeTimers();
});

const start = (delay?: number) => {
  onScan.mockClear();
  root = createRoot(document.createElement('div'));
  act(() => root.render(<Scanner delay={delay} />));
};

it('hands over the first code that says something, at every report', () => {
  start();
  scan([], ['', 'ticket', 'other'], ['ticket']);
  expect(onScan.mock.calls).toEqual([['ticket'], ['ticket']]);
});

it('reads nothing while a code waits, and the next one after that', () => {
  start(1000);
  scan(['first']);
  act(() => jest.advanceTimersByTime(300));
  scan(['second']);
  // The second code was dropped and did not prolong the wait: 300 + 699 is one short of the 1000
  // that the first needs.
  act(() => jest.advanceTimersByTime(699));
  expect(onScan).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1));
  scan(['third']);
  act(() => jest.advanceTimersByTime(1000));
  expect(onScan.mock.calls).toEqual([['first'], ['third']]);
});

it('forgets a waiting code when the scanner goes', () => {
  start(1000);
  scan(['first']);
  act(() => root.unmount());
  jest.advanceTimersByTime(2000);
  expect(onScan).not.toHaveBeenCalled();
});
