import {currentStay, isCurrentStay} from '@/core/stay';
import {untilCalm} from './calm';
import {createQueue} from './createQueue';

/** Longer than the pause between two advertisements. */
const CALM_MS = 800;

const inTurn = createQueue();

/**
 * Asks what the app wants to know of its own accord: one question after the other, and none on top of something else.
 * Nothing is asked any more, and the answer is undefined, once the event was left.
 */
export function askInTurn<Answer>(ask: () => Promise<Answer> | Answer): Promise<Answer | undefined> {
  const stay = currentStay();
  return inTurn(async () => (isCurrentStay(stay) && (await untilCalm(CALM_MS)) ? ask() : undefined));
}
