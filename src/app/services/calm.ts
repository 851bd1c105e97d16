import {isHomeCovered} from '@/app/navigation/isHomeCovered';
import {pause} from '@/core/common/pause';
import {inStay} from '@/core/stay';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {store} from '@/state/store';

const STEP_MS = 100;

/** Whether what the app shows of its own accord would now cover something. */
export const isScreenTaken = () =>
  store.getState().appTemp.showSplash || ScreenOverlayManager.isOpen() || isHomeCovered();

/** Waits until nothing has been open over the event's screens for so long. */
export async function untilCalm(milliseconds: number): Promise<void> {
  for (let calm = 0; calm < milliseconds; calm = isScreenTaken() ? 0 : calm + STEP_MS) await inStay(pause(STEP_MS));
}

/** Waits until the user has opened something of their own accord. */
export async function untilUsed(): Promise<void> {
  while (!isHomeCovered()) await inStay(pause(STEP_MS));
}
