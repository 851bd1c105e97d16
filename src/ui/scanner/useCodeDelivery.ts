import {useCallback, useEffect, useRef, useState} from 'react';

/**
 * Hands the codes over that the camera reports: each report at once, or with a `delay` one after the other, with
 * nothing read in between. `sweeps` counts those that had to wait.
 */
export function useCodeDelivery(onScan: (value: string) => void, delay?: number) {
  const [isPending, setPending] = useState(false);
  const [sweeps, setSweeps] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const deliver = useRef(onScan);
  deliver.current = onScan;

  useEffect(() => () => clearTimeout(timer.current), []);

  const accept = useCallback(
    (values: string[]) => {
      const value = values.find(Boolean);
      if (!value || timer.current !== undefined) return;
      if (delay === undefined) return deliver.current(value);
      setPending(true);
      setSweeps(count => count + 1);
      timer.current = setTimeout(() => {
        timer.current = undefined;
        setPending(false);
        deliver.current(value);
      }, delay);
    },
    [delay],
  );

  return {accept, isPending, sweeps};
}
