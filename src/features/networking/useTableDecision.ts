import {useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selMeetingTabId} from '@/state/appEvent/appEventSelectors';
import {fetchSchedules} from '@/state/appOther/appOtherThunks';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {setMyMeeting} from '@/state/operations/meetingOperations';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

function tellRefusal(reason: string): void {
  const texts = LanguageText.dynamic;
  const known: Record<string, string> = {
    no_capacity: texts.kMeetingRequestCapacityError,
    user_not_available: texts.kMeetingRequestUserNotFree,
  };
  SKToastMsg.showToast({title: known[reason] ?? texts.kSomethingWentWrongMsg, type: 'error'});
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
    if (pending !== undefined) return;
    setPending(userid);
    const status = choice === 'accept' ? 'accepted' : 'cancelled';
    const data = {mid: sessionid, user1: userid, user2: userid, status} as const;
    const result = await setMyMeeting(data, {type: 'attendee', public: isPublic});
    if (typeof result === 'number') {
      if (isPublic && choice === 'reject' && userid === me) goBack();
    } else if (isPublic) tellRefusal(result);
    // After a lost answer too: it shows whether the decision counts.
    if (apptabid) await dispatch(fetchSchedules({apptabid}));
    setPending(undefined);
  };
  return {isPublic, pending, decide};
}
