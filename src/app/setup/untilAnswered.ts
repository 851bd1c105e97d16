import {growingPause} from '@/core/common/growingPause';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {duringStay} from '@/core/stay';

/**
 * For what no screen asks for itself: when `ask` fails, it is repeated as soon as answers come again. An overloaded server
 * that answers only others is left alone for longer and longer.
 */
export function untilAnswered(name: string, ask: () => Promise<unknown>, failures = 0): void {
  const askAgain = duringStay(() => untilAnswered(name, ask, failures + 1));
  ask().catch(() => {
    const stop = Events.subscribe(EventNames.AnswersComeAgain, name, () => {
      stop();
      setTimeout(askAgain, failures && growingPause(failures));
    });
  });
}
