/*
 * Runs useMeetingSchedule once and shares its result through a context, so that the components
 * inside work on one and the same schedule. The default is undefined, which lets
 * useMeetingScheduleContext throw where no provider stands above.
 */
import {createContext, type ReactNode, useContext} from 'react';

import {type MeetingParty, useMeetingSchedule} from './useMeetingSchedule';

export const MeetingScheduleContext = createContext<ReturnType<typeof useMeetingSchedule> | undefined>(undefined);

/** Holds the meeting that is being booked for the steps inside. */
export function MeetingScheduleProvider({children, ...party}: MeetingParty & {children: ReactNode}) {
  return <MeetingScheduleContext value={useMeetingSchedule(party)}>{children}</MeetingScheduleContext>;
}

export function useMeetingScheduleContext() {
  const schedule = useContext(MeetingScheduleContext);
  if (!schedule) throw new Error('A step of the booking stands outside of it');
  return schedule;
}
