/*
 * Sends the decision about somebody's place at a meeting table, then reloads the schedules of the
 * meeting tab. A number from setMyMeeting means that it is done; any other result is taken as the
 * reason for a refusal. Refusals are explained for public tables only, and after the reload,
 * because tellRefusal looks into the store to find out what has become of the request.
 */
import {useState} from 'react';

import {fillText, LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selMeetingTabId} from '@/state/appEvent/appEventSelectors';
import {selSessionById} from '@/state/appOther/appOtherSelectors';
import {fetchSchedules} from '@/state/appOther/appOtherThunks';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {setMyMeeting} from '@/state/operations/meetingOperations';
import {showError} from '@/state/operations/showError';
import {store} from '@/state/store';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** Whoever asked for a place can have withdrawn that since the page was loaded. */
function tellRefusal(reason: string, sessionid: number, userid: number): void {
  const texts = LanguageText.dynamic;
  // Read straight from the store: this runs after an await, when the values of the last render can
  // be older than the reload.
  const table = selSessionById(store.getState(), {id: sessionid});
  const USERNAME = selAttendeeById(userid)(store.getState())?.username;
  // A request that is gone takes precedence over the reason given. A table without any
  // meeting_requests counts as such a case too, but an unknown table or a person without a name
  // falls through to the reason.
  if (USERNAME && table && !table.meeting_requests?.some(({appuserid}) => appuserid === userid)) {
    return showError(fillText(texts.kMeetingCancelled, {USERNAME}));
  }
  const known: Record<string, string> = {
    no_capacity: texts.kMeetingRequestCapacityError,
    user_not_available: texts.kMeetingRequestUserNotFree,
  };
  // For a reason other than these two the lookup gives undefined, and the wording is up to
  // showError.
  showError(known[reason]);
}

/** Lets people sit at a meeting table, or has them leave it. */
export function useTableDecision({sessionid, sessiontype}: SessionRecord) {
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  const me = useAppSelector(selUserId);
  const apptabid = useAppSelector(selMeetingTabId);
  const isPublic = sessiontype === 'additional';
  /** Whose place is being decided on. */
  const [pending, setPending] = useState<number>();

  const decide = async (choice: 'accept' | 'reject', userid: number) => {
    // Holds for the whole table: while one person's place is being decided on, a decision about
    // another is ignored as well.
    if (pending !== undefined) return;
    setPending(userid);
    const status = choice === 'accept' ? 'accepted' : 'cancelled';
    const data = {mid: sessionid, user1: userid, user2: userid, status} as const;
    const result = await setMyMeeting(data, {type: 'attendee', public: isPublic});
    const isDone = typeof result === 'number';
    // Only users who give up their own place at a public table leave the page. It happens before
    // the reload, so that they don't wait for it.
    if (isDone && isPublic && choice === 'reject' && userid === me) goBack();
    // After a lost answer too: it shows whether the decision counts.
    if (apptabid) await dispatch(fetchSchedules({apptabid}));
    if (!isDone && isPublic) tellRefusal(result, sessionid, userid);
    setPending(undefined);
  };
  return {isPublic, pending, decide};
}
