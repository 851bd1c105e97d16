import {inStay, onStayEnd} from '@/core/stay';

let running: Promise<unknown> = Promise.resolve();
onStayEnd(() => (running = Promise.resolve()));

/** Told by the set-up whenever it starts. */
export function noteSetUp(run: Promise<unknown>): void {
  running = run;
}

/** Resolves when the set-up that is running has ended, at once when there is none. */
export const setUpEnd = () => inStay(running.catch(() => undefined));
