/*
 * Drives `useCodeGate` through small components that hand its `scan` out to the test. The first
 * test keeps the handler's promise open to see what becomes of codes reported meanwhile; the
 * second switches the hook's other argument off and on again. Time is faked, and repeated calls
 * stand in for a camera that goes on reporting.
 */
import {act, useState} from 'react';

import {draw} from '@/ui/testing/draw';
import {useCodeGate} from './useCodeGate';

it('handles one code at a time, and nobody twice who only stays in view', async () => {
  jest.useFakeTimers();
  const handled: string[] = [];
  let finish = () => {};
  let scan = (_code: string) => {};
  function Door() {
    ({scan} = useCodeGate(code => {
      handled.push(code);
      // Stays open until `answer` calls `finish`, so the test decides how long a code is being
      // handled.
      return new Promise(resolve => (finish = resolve));
    }));
    return null;
  }
  draw(<Door />);
  /** The camera reports what it sees ten times a second. */
  const hold = (code: string, ms: number) => {
    for (let time = 0; time < ms; time += 100) {
      act(() => {
        scan(code);
        jest.advanceTimersByTime(100);
      });
    }
  };
  const answer = () => act(async () => finish());

  hold('ana', 300);
  hold('ben', 300);
  await answer();
  hold('ana', 3000);
  // The reports of 'ben' fell into the handling of 'ana' and are not made up for later, and 'ana'
  // stayed in view after the answer.
  expect(handled).toEqual(['ana']);
  hold('ben', 100);
  await answer();
  act(() => jest.advanceTimersByTime(500));
  // Typed anew, a code has not been in view meanwhile.
  act(() => scan('ben'));
  expect(handled).toEqual(['ana', 'ben', 'ben']);
});

it('takes whoever stood there before another screen opened for the same person', async () => {
  jest.useFakeTimers();
  const handled: string[] = [];
  let scan = (_code: string) => {};
  let show = (_isOnTop: boolean) => {};
  function Scanner() {
    const [isOnTop, setOnTop] = useState(true);
    show = setOnTop;
    ({scan} = useCodeGate(async code => void handled.push(code), isOnTop));
    return null;
  }
  draw(<Scanner />);
  await act(async () => scan('ana'));
  act(() => show(false));
  act(() => jest.advanceTimersByTime(60_000));
  act(() => show(true));
  for (let time = 0; time < 5000; time += 500) {
    act(() => jest.advanceTimersByTime(500));
    await act(async () => scan('ana'));
  }
  // Reports 500 ms apart count as one unbroken stay. Only this longer gap ends it, so the next
  // report is handled.
  act(() => jest.advanceTimersByTime(1500));
  expect(handled).toEqual(['ana']);
  await act(async () => scan('ana'));
  expect(handled).toEqual(['ana', 'ana']);
});
