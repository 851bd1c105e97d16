import {useCallback, useEffect, useRef, useState} from 'react';

const PAUSE_MS = 500;
/** A camera that moves loses a code for a few pictures. */
const GONE_AFTER_MS = 1000;
/** What a camera needs to show its first picture. */
const START_MS = 2000;

/**
 * Lets one code at a time through to `handle`: none while one is handled and for a moment after it. A code that has
 * stayed in view since then is still the same person, and counts again only after it was gone. The camera runs on
 * meanwhile, because one that is switched on and off for everybody stops reading some day. Where it rests all the same,
 * `isOnTop` tells whether its screen is the uppermost one: whoever stood there before is likely to stand there still.
 */
export function useCodeGate(handle: (text: string) => Promise<void>, isOnTop = false) {
  const [isWaiting, setWaiting] = useState(false);
  // The camera reports a code with every picture, more often than the screen is drawn.
  const isBusy = useRef(false);
  const last = useRef({text: '', seenAgain: 0});
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef(handle);
  latest.current = handle;
  useEffect(() => () => clearTimeout(timer.current), []);
  useEffect(() => {
    if (isOnTop && !isWaiting) last.current.seenAgain = Date.now() + START_MS;
  }, [isOnTop, isWaiting]);

  const scan = useCallback((text: string) => {
    const now = Date.now();
    if (text === last.current.text && (isBusy.current || now - last.current.seenAgain < GONE_AFTER_MS)) {
      last.current.seenAgain = now;
      return;
    }
    if (isBusy.current) return;
    isBusy.current = true;
    setWaiting(true);
    last.current = {text, seenAgain: 0};
    void latest.current(text).finally(() => {
      timer.current = setTimeout(() => {
        isBusy.current = false;
        setWaiting(false);
      }, PAUSE_MS);
    });
  }, []);
  return {scan, isWaiting};
}
