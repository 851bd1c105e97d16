import {useCallback, useEffect, useRef, useState} from 'react';

import {type SessionCheckinUsersRecord} from '@/core/records/checkinRecords';
import {fetchSessionCheckinUsers} from '@/state/operations/sessionCheckinOperations';

type Attendance = {
  entries: SessionCheckinUsersRecord['resource'];
  status: 'loading' | 'loaded' | 'failed';
};

const nobody: Attendance = {entries: [], status: 'loaded'};
const noCounts = {checkin_count: 0, checkout_count: 0};

/** Who has come to a session and who is still expected. Nothing is asked without a session, or when it is `isOff`. */
export function useSessionAttendance(sessionid: number | undefined, isOff: boolean) {
  const [attendance, setAttendance] = useState(nobody);
  const [counts, setCounts] = useState(noCounts);
  const latest = useRef(0);

  const refresh = useCallback(async () => {
    const mine = ++latest.current;
    if (!sessionid || isOff) return setAttendance(nobody);
    const reply = await fetchSessionCheckinUsers(sessionid);
    // Another session may have been chosen meanwhile, or somebody else let in.
    if (mine !== latest.current) return;
    setAttendance({entries: reply?.resource ?? [], status: reply ? 'loaded' : 'failed'});
    if (reply?.meta) {
      const {checkin_count, checkout_count} = reply.meta;
      setCounts({checkin_count: checkin_count || 0, checkout_count: checkout_count || 0});
    }
  }, [sessionid, isOff]);

  useEffect(() => {
    setAttendance({entries: [], status: 'loading'});
    setCounts(noCounts);
    void refresh();
  }, [refresh]);
  return {...attendance, counts, refresh};
}
