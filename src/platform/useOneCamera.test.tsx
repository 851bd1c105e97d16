/*
 * Mounts scanners that note in a shared set whether they hold the camera, and checks with fake
 * timers who does right after a change and one second later.
 */
import {act} from 'react';
import {createRoot} from 'react-dom/client';

import {renewCamera, useOneCamera} from './useOneCamera';

let shown = new Set<string>();

function Scanner({name, isActive}: {name: string; isActive: boolean}) {
  if (useOneCamera(true, isActive)) shown.add(name);
  return null;
}

it('shows one camera at a time, and none while the system clears the former one away', () => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  jest.useFakeTimers();
  const root = createRoot(document.createElement('div'));
  /** Who shows a camera at once, and a second later. */
  const after = (change: () => void) => {
    const draw = () => {
      shown = new Set();
      // Every scanner tells again.
      act(() => root.render(scanners()));
      return [...shown].join();
    };
    act(change);
    const atOnce = draw();
    // One second is well past the 250 ms that the hook waits before it hands the camera on.
    act(() => jest.advanceTimersByTime(1000));
    return [atOnce, draw()];
  };
  let open = [{name: 'first', isActive: true}];
  const scanners = () => open.map(scanner => <Scanner key={scanner.name} {...scanner} />);
  const show = (next: typeof open) => () => {
    open = next;
    root.render(scanners());
  };

  expect(after(show(open))).toEqual(['first', 'first']);
  const second = {name: 'second', isActive: true};
  // The first scanner stays mounted but inactive, so it gives the camera up without leaving the
  // line.
  expect(after(show([{name: 'first', isActive: false}, second]))).toEqual(['', 'second']);
  expect(after(renewCamera)).toEqual(['', 'second']);
  // Here the second scanner is unmounted while it holds the camera, and the first still has to
  // wait.
  expect(after(show([{name: 'first', isActive: true}]))).toEqual(['', 'first']);
});
