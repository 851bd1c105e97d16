import {isHomeCovered} from '@/app/navigation/isHomeCovered';
import {pause} from '@/core/common/pause';
import {currentStay, isCurrentStay} from '@/core/stay';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {store} from '@/state/store';

const STEP_MS = 100;

/** Whether what the app shows of its own accord would now cover something. */
export const isScreenTaken = () =>
  store.getState().appTemp.showSplash || ScreenOverlayManager.shared.arrPopupIds.length > 0 || isHomeCovered();

/** Waits until nothing has been open over the event's screens for so long. Gives false when the event was left. */
export async function untilCalm(milliseconds: number): Promise<boolean> {
  const stay = currentStay();
  for (let calm = 0; calm < milliseconds && isCurrentStay(stay); calm = isScreenTaken() ? 0 : calm + STEP_MS) {
    await pause(STEP_MS);
  }
  return isCurrentStay(stay);
}

/** Waits until the user has opened something of their own accord, or has left the event. */
export async function untilUsed(): Promise<void> {
  const stay = currentStay();
  while (isCurrentStay(stay) && !isHomeCovered()) await pause(STEP_MS);
}
