import {createContext, useCallback, useContext, useLayoutEffect, useRef} from 'react';

/** Longer than this a drawing waits for no picture. */
const USUAL_LIMIT = 15_000;

/** Knows which pictures inside a view are still on their way, so that no drawing of it misses one. */
export class PictureWait {
  private readonly missing = new Set<object>();
  private waiting: (() => void)[] = [];

  /** Gives what to call when the picture is there, or will not come. */
  expect(): () => void {
    const picture = {};
    this.missing.add(picture);
    return () => {
      if (!this.missing.delete(picture) || this.missing.size > 0) return;
      this.waiting.forEach(resolve => resolve());
      this.waiting = [];
    };
  }

  async untilComplete(limitMs = USUAL_LIMIT): Promise<void> {
    if (this.missing.size === 0) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    await new Promise<void>(resolve => {
      this.waiting.push(resolve);
      timer = setTimeout(resolve, limitMs);
    });
    clearTimeout(timer);
  }
}

/** Set inside a view that will be drawn into a file. */
export const PictureWaitContext = createContext<PictureWait | undefined>(undefined);

/** Lets the view around wait for one picture. Gives what to call when that is there, or will not come. */
export function useAwaitedPicture(address: string): () => void {
  const wait = useContext(PictureWaitContext);
  const settle = useRef<() => void>(undefined);
  useLayoutEffect(() => {
    settle.current = address ? wait?.expect() : undefined;
    return settle.current;
  }, [wait, address]);
  return useCallback(() => settle.current?.(), []);
}
