import {useEffect, useState} from 'react';

import {APP_CONFIGS} from '@/core/constants/appConstants';

/** What screens need at most on a slow phone for what they do when they appear. */
const WAKING_MS = 500;

/** Whether screens drawn beneath the splash come to life: shortly before its time is over, so that they stand then. */
export function useWaking(isBeneath: boolean): boolean {
  const [isAwake, setAwake] = useState(false);
  useEffect(() => {
    if (!isBeneath) return undefined;
    const timer = setTimeout(() => setAwake(true), APP_CONFIGS.splashTimeout - WAKING_MS);
    return () => {
      clearTimeout(timer);
      setAwake(false);
    };
  }, [isBeneath]);
  return isAwake;
}
