import {onStayEnd} from '@/core/stay';
import {untilCalm, untilUsed} from './calm';
import {createQueue} from './createQueue';

/** Longer than the pause between two advertisements. */
const CALM_MS = 800;

let inTurn = createQueue();
let wasAsked = false;
onStayEnd(() => {
  inTurn = createQueue();
  wasAsked = false;
});

/**
 * Asks what the app wants to know of its own accord: none on top of something else, and after each question the user
 * first gets to what they came for.
 */
export const askInTurn = <Answer>(ask: () => Promise<Answer> | Answer): Promise<Answer> =>
  inTurn(async () => {
    if (wasAsked) await untilUsed();
    await untilCalm(CALM_MS);
    wasAsked = true;
    return ask();
  });
