import {useEffect, useState} from 'react';

import {afterInteractions} from '@/core/ui/afterInteractions';

/** How many days on either side are drawn ahead: all of a usual event. */
const REACH = 2;

/**
 * Tells which days of a schedule to draw. The one in view comes first; the days beside it follow one after the other
 * whenever there is nothing else to do, so that they show as soon as they are touched.
 */
export function useDrawnDays(shown: number, count: number): (day: number) => boolean {
  const [drawn, setDrawn] = useState<readonly number[]>([]);
  const wanted = Array.from({length: count}, (_value, day) => day)
    .filter(day => Math.abs(day - shown) <= REACH)
    .sort((a, b) => Math.abs(a - shown) - Math.abs(b - shown));
  const next = wanted.find(day => !drawn.includes(day));
  useEffect(() => {
    if (next === undefined) return undefined;
    return afterInteractions(() => setDrawn(days => [...days, next]));
  }, [next]);
  return day => day === shown || (drawn.includes(day) && wanted.includes(day));
}
