import {useEffect, useState} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {useLastKnown} from '@/core/http/useLastKnown';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {fetchCheckinAnalytics} from '@/state/operations/checkinOperations';
import {showNoAnswer} from '@/state/operations/showError';

async function fetchFigures(day?: string) {
  const figures = await fetchCheckinAnalytics(day);
  return figures && {...figures, selected: `${figures.scheduledateid || (day ?? '')}`};
}

/** How far the check-in has got. The figures shown always belong to the day that stands above them. */
export function useCheckinAnalytics() {
  /** The day that was chosen, or "99" for the whole event. */
  const [wish, setWish] = useState<{day?: string}>({});
  const {value, hasFailed} = useAnswer(fetchFigures, [wish.day], wish);
  const hasFocus = useScreenFocus();
  useEffect(() => {
    if (hasFailed && hasFocus) showNoAnswer();
  }, [hasFailed, hasFocus]);
  return {
    figures: useLastKnown(value),
    // Not every answer tells again what holds for all days.
    days: useLastKnown(value?.eventdates?.length ? value.eventdates : undefined),
    total: useLastKnown(value?.totalusers || undefined) ?? 0,
    hasFailed,
    load: (day?: string) => setWish({day}),
  };
}
