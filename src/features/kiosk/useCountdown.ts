import {useEffect, useEffectEvent, useState} from 'react';

/** Counts down to 0, and a second later calls. Without any seconds it never does. */
export function useCountdown(seconds: number, onEnd: () => void): number {
  const [left, setLeft] = useState(seconds);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (!(seconds > 0)) return undefined;
    let remaining = seconds;
    const timer = setInterval(() => {
      remaining -= 1;
      if (remaining >= 0) return setLeft(remaining);
      clearInterval(timer);
      end();
    }, 1000);
    return () => clearInterval(timer);
  }, [seconds]);
  return left;
}
