import {useEffect, useState} from 'react';

import {ScheduleCalendarConstants} from './calendarLayout';

const {nowFactor, nowTimer} = ScheduleCalendarConstants;

const present = () => Date.now() / 1000;

/** How far the present time lies below the top of a grid; nothing while it lies outside or the day is another one. */
export function useNowLine({start, end}: {start: number; end: number}, isToday: boolean): number | undefined {
  const [now, setNow] = useState(present);
  const isOver = !isToday || now >= end;
  useEffect(() => {
    if (isOver) return undefined;
    const timer = setInterval(() => setNow(present()), nowTimer);
    return () => clearInterval(timer);
  }, [isOver]);
  return isOver || now <= start ? undefined : (now - start) * nowFactor;
}
