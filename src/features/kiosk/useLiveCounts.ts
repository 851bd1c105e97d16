import {useEffect, useState} from 'react';

import {type LiveUserCountRecord} from '@/core/records/checkinRecords';
import {fetchLiveUserCount} from '@/state/operations/checkinOperations';

const EVERY_MS = 10_000;

/** How many people are in, counted anew for as long as somebody looks. */
export function useLiveCounts(isWatched: boolean): LiveUserCountRecord | undefined {
  const [counts, setCounts] = useState<LiveUserCountRecord>();
  useEffect(() => {
    if (!isWatched) return undefined;
    let isOn = true;
    const count = () => void fetchLiveUserCount().then(latest => isOn && setCounts(latest));
    count();
    const timer = setInterval(count, EVERY_MS);
    return () => {
      isOn = false;
      clearInterval(timer);
    };
  }, [isWatched]);
  return counts;
}
