/*
 * Reads the check-in record of one attendee and sends changes to it; after a change the record is
 * asked for again, so what is returned comes from `fetchUserCheckinDates` and not from a local
 * edit.
 */
import {useCallback} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {type CheckinActionType, type CheckinDayRecord, type EventCheckinType} from '@/core/records/checkinRecords';
import {fetchUserCheckinDates, updateUserCheckinDate} from '@/state/operations/checkinOperations';
import {showNoAnswer} from '@/state/operations/showError';

type CheckinChange = {day?: CheckinDayRecord; datetime?: string; reset?: boolean};
export type ChangeCheckin = (type: EventCheckinType, action: CheckinActionType, change?: CheckinChange) => unknown;

/** One attendee's check-ins, loaded anew after each change. */
export function useCheckinDays(appuserid: number) {
  const {value: record, ask} = useAnswer(fetchUserCheckinDates, [appuserid]);
  const change: ChangeCheckin = useCallback(
    async (type, actiontype, changes) => {
      // The spread adds `day`, `datetime` or `reset` where the caller gave them; without changes
      // it adds nothing.
      if (!(await updateUserCheckinDate({appuserid, type, actiontype, ...changes}))) showNoAnswer();
      // Also then: only the answer may have got lost.
      void ask();
    },
    [appuserid, ask],
  );
  return {record, change};
}
