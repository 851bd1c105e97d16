import {useEffect, useMemo, useReducer} from 'react';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {selScheduleList} from '@/state/appOther/appOtherSelectors';
import {selScheduleView} from '@/state/appSettings/appSettingsSelectors';
import {useAppSelector} from '@/state/hooks';
import {untilNextChange, upcomingSessions} from './upcomingSessions';

/** Longer timers would go off at once. */
const LONGEST = 24 * 60 * 60 * 1000;

/** What the dashboard shows of a schedule tab; it goes on as sessions begin and end. */
export function useUpcomingSessions(id: string, ismeeting: boolean) {
  const days = useAppSelector(state => selScheduleList(state, {id}));
  const isByTime = useAppSelector(selScheduleView) === 'time' || ismeeting;
  const isFocused = useScreenFocus();
  const [moment, goOn] = useReducer((count: number) => count + 1, 0);
  // The clock is read here: a new moment gives new sessions.
  const sessions = useMemo(() => ({moment, list: upcomingSessions(days, isByTime)}), [days, isByTime, moment]).list;

  useEffect(() => {
    const wait = isFocused ? untilNextChange(sessions) : undefined;
    if (wait === undefined) return undefined;
    const timer = setTimeout(goOn, Math.min(wait + 1000, LONGEST));
    return () => clearTimeout(timer);
  }, [sessions, isFocused]);
  return sessions;
}
