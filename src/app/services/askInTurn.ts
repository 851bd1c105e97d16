import {currentStay, isCurrentStay} from '@/state/stay';
import {untilCalm} from './calm';

/** Longer than the pause between two advertisements. */
const CALM_MS = 800;

let lastTurn: Promise<unknown> = Promise.resolve();

/**
 * Asks what the app wants to know of its own accord: one question after the other, and none on top of something else.
 * Nothing is asked any more, and the answer is undefined, once the event was left.
 */
export function askInTurn<Answer>(ask: () => Promise<Answer> | Answer): Promise<Answer | undefined> {
  const stay = currentStay();
  const turn = lastTurn.then(async () => (isCurrentStay(stay) && (await untilCalm(CALM_MS)) ? ask() : undefined));
  lastTurn = turn.catch(() => undefined);
  return turn;
}
