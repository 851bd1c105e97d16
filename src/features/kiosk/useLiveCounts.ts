import {useEffect} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {type LiveUserCountRecord} from '@/core/records/checkinRecords';
import {fetchLiveUserCount} from '@/state/operations/checkinOperations';

const EVERY_MS = 10_000;

/** How many people are in, counted anew for as long as somebody looks. */
export function useLiveCounts(isWatched: boolean): LiveUserCountRecord | undefined {
  const {value: counts, ask} = useAnswer(isWatched && fetchLiveUserCount, []);
  useEffect(() => {
    if (!isWatched) return undefined;
    const timer = setInterval(() => void ask(), EVERY_MS);
    return () => clearInterval(timer);
  }, [ask, isWatched]);
  return counts;
}
