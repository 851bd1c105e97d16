import {useCallback, useEffect, useRef, useState} from 'react';

import {type CheckinStatisticsRecord} from '@/core/records/checkinRecords';
import {fetchCheckinAnalytics} from '@/state/operations/checkinOperations';
import {showNoAnswer} from '@/state/operations/showError';

type Analytics = {
  days: CheckinStatisticsRecord['eventdates'];
  total: number;
  /** The day that the figures are of, or "99" for the whole event. */
  selected: string;
  figures: CheckinStatisticsRecord;
};

/** How far the check-in has got. The figures shown always belong to the day that stands above them. */
export function useCheckinAnalytics() {
  const [analytics, setAnalytics] = useState<Analytics>();
  const [hasFailed, setFailed] = useState(false);
  const latest = useRef(0);

  const load = useCallback(async (day?: string): Promise<void> => {
    const mine = ++latest.current;
    const figures = await fetchCheckinAnalytics(day);
    // Only the answer to the last question counts.
    if (mine !== latest.current) return;
    setFailed(!figures);
    if (!figures) return showNoAnswer();
    setAnalytics(held => ({
      days: figures.eventdates?.length ? figures.eventdates : (held?.days ?? []),
      total: figures.totalusers || (held?.total ?? 0),
      selected: `${figures.scheduledateid || (day ?? held?.selected ?? '')}`,
      figures,
    }));
  }, []);
  useEffect(() => {
    void load();
    return () => void (latest.current = -1);
  }, [load]);
  return {analytics, hasFailed, load};
}
