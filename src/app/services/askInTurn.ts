import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';

/** Longer than the pause between two advertisements. */
const CALM_MS = 800;
const STEP_MS = 100;

const isScreenTaken = () => store.getState().appTemp.showSplash || ScreenOverlayManager.shared.arrPopupIds.length > 0;

async function untilCalm(stay: number): Promise<void> {
  let calm = 0;
  while (calm < CALM_MS && isCurrentStay(stay)) {
    await new Promise(resolve => setTimeout(resolve, STEP_MS));
    calm = isScreenTaken() ? 0 : calm + STEP_MS;
  }
}

let lastTurn: Promise<unknown> = Promise.resolve();

/**
 * Asks what the app wants to know of its own accord: one question after the other, and none on top of something else.
 * Nothing is asked any more, and the answer is undefined, once the event was left.
 */
export function askInTurn<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  const stay = currentStay();
  const turn = lastTurn.then(async () => {
    await untilCalm(stay);
    return isCurrentStay(stay) ? ask() : undefined;
  });
  lastTurn = turn.catch(() => undefined);
  return turn;
}
