import {useCallback, useEffect, useState} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {
  type CheckinActionType,
  type CheckinDatesRecord,
  type CheckinDayRecord,
  type EventCheckinType,
} from '@/core/records/checkinRecords';
import {fetchUserCheckinDates, updateUserCheckinDate} from '@/state/operations/checkinOperations';
import {showNoAnswer} from '@/state/operations/showError';

type CheckinChange = {day?: CheckinDayRecord; datetime?: string; reset?: boolean};
export type ChangeCheckin = (type: EventCheckinType, action: CheckinActionType, change?: CheckinChange) => void;

/** One attendee's check-ins, loaded anew after each change. */
export function useCheckinDays(appuserid: number) {
  const [record, setRecord] = useState<CheckinDatesRecord>();
  useEffect(() => {
    let isOpen = true;
    const load = () => void fetchUserCheckinDates(appuserid).then(reply => isOpen && reply && setRecord(reply));
    load();
    const stopListening = Events.subscribe(EventNames.RefreshCheckinDetails, 'AttendeeModal', load);
    return () => {
      isOpen = false;
      stopListening();
    };
  }, [appuserid]);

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
