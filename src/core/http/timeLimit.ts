/** Cancels a request that has taken too long: the transport itself would wait for ever. */
export function timeLimit(milliseconds: number): AbortSignal {
  const controller = new AbortController();
  setTimeout(() => controller.abort(), milliseconds);
  return controller.signal;
}

/** Standing before a visitor, nobody waits for longer. */
export const SAVE_LIMIT_MS = 10_000;
