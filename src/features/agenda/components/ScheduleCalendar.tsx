import {useMemo} from 'react';

import {sessionsOfDay} from '@/features/agenda/calendarLayout';
import {noSessions} from '@/features/agenda/noSessions';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {ScheduleCalendarView, type ScheduleCalendarViewProps} from './ScheduleCalendarView';

/** A track's sessions of a day on a grid of its hours. */
export function ScheduleCalendar({
  data,
  scheduleName,
  ...view
}: ScheduleCalendarViewProps & {
  /** For the empty state. */
  scheduleName: string;
}) {
  const sessions = useMemo(() => sessionsOfDay(data, view.scheduleDate), [data, view.scheduleDate]);
  if (sessions.length === 0) return <ListEmptyComponent {...noSessions(scheduleName)} />;
  return <ScheduleCalendarView data={sessions} {...view} />;
}
