import {currentStay, isCurrentStay} from '@/core/stay';
import {untilCalm, untilUsed} from './calm';
import {createQueue} from './createQueue';

/** Longer than the pause between two advertisements. */
const CALM_MS = 800;

const inTurn = createQueue();

/** The stay in which somebody was last asked. */
let asked = -1;

/**
 * Asks what the app wants to know of its own accord: none on top of something else, and after each question the user
 * first gets to what they came for.
 * Nothing is asked any more, and the answer is undefined, once the event was left.
 */
export function askInTurn<Answer>(ask: () => Promise<Answer> | Answer): Promise<Answer | undefined> {
  const stay = currentStay();
  return inTurn(async () => {
    if (asked === stay) await untilUsed();
    if (!isCurrentStay(stay) || !(await untilCalm(CALM_MS))) return undefined;
    asked = stay;
    return ask();
  });
}
