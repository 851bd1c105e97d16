import {useEffect} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {type RootState} from '@/state/store';

let isAsking = false;

/** One request serves all the rows of a screen that miss somebody. */
function askForNewAttendees(): void {
  if (isAsking) return;
  isAsking = true;
  setTimeout(() => {
    isAsking = false;
    Events.trigger(EventNames.RefreshAttendees);
  }, 0);
}

/** The directory comes later than the user, who is known from the start. */
const selPerson = (appuserid: number | undefined) => (state: RootState) => {
  const me = selUserInfo(state);
  return selAttendeeById(appuserid)(state) ?? (me?.appuserid === appuserid ? (me as AttendeeRecord) : undefined);
};

/** Somebody's entry in the directory. One who is missing there is asked for, unless the author stays unnamed. */
export function useAttendee(appuserid: number | undefined, isAnonymous = false): AttendeeRecord | undefined {
  const attendee = useAppSelector(selPerson(appuserid));
  const isMissing = Boolean(appuserid) && !attendee && !isAnonymous;
  useEffect(() => {
    if (isMissing) askForNewAttendees();
  }, [isMissing, appuserid]);
  return attendee;
}

/** Others see the photo and the name only of those who take part in networking and don't hide. */
export function isShownToOthers({isnetworking, isinvisible}: AttendeeRecord): boolean {
  return Boolean(isnetworking) && !isinvisible;
}
