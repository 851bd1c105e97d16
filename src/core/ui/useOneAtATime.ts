import {useCallback, useRef, useState} from 'react';

/** Runs one task at a time. What is asked for meanwhile, as by a second tap, is left out. */
export function useOneAtATime() {
  const isBusy = useRef(false);
  const [isRunning, setRunning] = useState(false);
  const runAlone = useCallback(async (task: () => Promise<unknown>) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(true);
    try {
      await task();
    } finally {
      isBusy.current = false;
      setRunning(false);
    }
  }, []);
  return {isRunning, runAlone};
}
