/*
 * Checks with fake timers that a wait ends at once when nothing is expected, with the last
 * expected picture, or at its limit.
 */
import {PictureWait} from './PictureWait';

it('waits for the last picture, but not for ever', async () => {
  jest.useFakeTimers();
  const wait = new PictureWait();
  await wait.untilComplete();

  const [first, second] = [wait.expect(), wait.expect()];
  const complete = jest.fn();
  void wait.untilComplete().then(complete);
  first();
  // Telling twice about one picture counts once, so the second is still missing.
  first();
  await jest.advanceTimersByTimeAsync(100);
  expect(complete).not.toHaveBeenCalled();
  second();
  await jest.advanceTimersByTimeAsync(0);
  expect(complete).toHaveBeenCalledTimes(1);

  wait.expect();
  void wait.untilComplete(2000).then(complete);
  await jest.advanceTimersByTimeAsync(2000);
  expect(complete).toHaveBeenCalledTimes(2);
});
