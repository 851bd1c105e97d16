export const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
export const nextFrame = () => new Promise<number>(resolve => requestAnimationFrame(resolve));

/** Waits until the page has had nothing to do for a while; what is prepared ahead is then there. */
export async function settle(): Promise<void> {
  const end = performance.now() + 3000;
  for (let calm = 0; calm < 8 && performance.now() < end;) {
    const start = performance.now();
    await pause(30);
    calm = performance.now() - start < 45 ? calm + 1 : 0;
  }
}

export async function timed(run: () => unknown): Promise<number> {
  const start = performance.now();
  await run();
  return performance.now() - start;
}
