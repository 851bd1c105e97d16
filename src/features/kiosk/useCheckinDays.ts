import {useCallback, useEffect} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useAnswer} from '@/core/http/useAnswer';
import {type CheckinActionType, type CheckinDayRecord, type EventCheckinType} from '@/core/records/checkinRecords';
import {fetchUserCheckinDates, updateUserCheckinDate} from '@/state/operations/checkinOperations';
import {showNoAnswer} from '@/state/operations/showError';

type CheckinChange = {day?: CheckinDayRecord; datetime?: string; reset?: boolean};
export type ChangeCheckin = (type: EventCheckinType, action: CheckinActionType, change?: CheckinChange) => void;

/** One attendee's check-ins, loaded anew after each change. */
export function useCheckinDays(appuserid: number) {
  const {value: record, ask} = useAnswer(fetchUserCheckinDates, [appuserid]);
  useEffect(() => Events.subscribe(EventNames.RefreshCheckinDetails, 'AttendeeModal', () => void ask()), [ask]);

  const change: ChangeCheckin = useCallback(
    (type, action, {day, datetime, reset} = {}) => {
      void updateUserCheckinDate(appuserid, type, action, day, datetime, reset).then(isAnswered => {
        if (isAnswered) return;
        showNoAnswer();
        // Only the answer may have got lost.
        Events.trigger(EventNames.RefreshCheckinDetails);
      });
    },
    [appuserid],
  );
  return {record, change};
}
