import {act} from 'react';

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
  expect(handled).toEqual(['ana']);
  hold('ben', 100);
  await answer();
  act(() => jest.advanceTimersByTime(500));
  // Typed anew, a code has not been in view meanwhile.
  act(() => scan('ben'));
  expect(handled).toEqual(['ana', 'ben', 'ben']);
});
