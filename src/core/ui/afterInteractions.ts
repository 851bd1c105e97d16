type Idle = {request(run: () => void, options: {timeout: number}): number; cancel(handle: number): void};

/** The longest that work waits for a quiet moment. */
const LONGEST_WAIT = 1000;

// Not every browser tells when it is idle.
const idle: Idle =
  typeof requestIdleCallback === 'function'
    ? {request: (run, options) => requestIdleCallback(run, options), cancel: handle => cancelIdleCallback(handle)}
    : {request: run => setTimeout(run, 50) as unknown as number, cancel: handle => clearTimeout(handle)};

/**
 * Runs work that may wait once the touch or the opening of a screen is through. Endless animations don't hold it up.
 * The returned function cancels it.
 */
export function afterInteractions(run: () => void): () => void {
  const handle = idle.request(run, {timeout: LONGEST_WAIT});
  return () => idle.cancel(handle);
}
