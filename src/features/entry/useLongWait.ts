import {useEffect, useState} from 'react';

const PATIENCE = 8000;

/** Whether a wait has become longer than anybody likes. Setting it to false begins another one. */
export function useLongWait(isWaiting: boolean) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    if (!isWaiting || isLong) return undefined;
    const timer = setTimeout(() => setLong(true), PATIENCE);
    return () => clearTimeout(timer);
  }, [isLong, isWaiting]);
  return [isWaiting && isLong, setLong] as const;
}
