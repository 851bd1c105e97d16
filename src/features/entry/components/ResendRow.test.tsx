/*
 * Checks that the resend button follows the clock and not the number of ticks.
 */
import {act} from 'react';

import {draw} from '@/ui/testing/draw';
import {ResendRow} from './ResendRow';

it('counts the time that the user spends in another app, where timers stand still', () => {
  jest.useFakeTimers();
  const onResend = jest.fn();
  const container = draw(<ResendRow onResend={onResend} />);
  const tap = () => act(() => container.querySelector<HTMLElement>('[tabindex]')?.click());
  act(() => jest.advanceTimersByTime(1000));
  expect(container.textContent).toContain('00:29');
  tap();
  expect(onResend).not.toHaveBeenCalled();

  // Moves the clock by a minute without firing a timer, as when the app is suspended. The single
  // tick after it must end the wait.
  jest.setSystemTime(Date.now() + 60_000);
  act(() => jest.advanceTimersByTime(1000));
  expect(container.textContent).not.toContain('00:');
  tap();
  expect(onResend).toHaveBeenCalledTimes(1);
  expect(container.textContent).toContain('00:30');
});
