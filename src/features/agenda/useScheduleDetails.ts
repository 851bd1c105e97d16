import {useEffect, useRef, useState} from 'react';
import {useStore} from 'react-redux';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {useAnswer} from '@/core/http/useAnswer';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type SessionCheckinStatus} from '@/core/records/checkinRecords';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {updateScheduleCommentList} from '@/state/appNetworking/appNetworkingSlice';
import {logGamification} from '@/state/gamification/logGamification';
import {updateUserSessionCheckinStatus} from '@/state/operations/sessionCheckinOperations';
import {fetchSessionUserInfo, leaveSession} from '@/state/operations/sessionOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {rowsOf} from '@/state/requests';
import {type RootState} from '@/state/store';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** What the signed-in user has done and can do in a session. `formid` names the form that rates it. */
export function useScheduleDetails(sessionid: number, formid: number | undefined) {
  const store = useStore<RootState>();
  const {goBack} = useRootNavigation();
  const {logScreenView} = useAppAnalytics('schedules');
  const {runAlone} = useOneAtATime();
  /** What the user did here. It shows until the back end has told more. */
  const [reached, setReached] = useState<SessionCheckinStatus>('none');
  /** The last step got no answer, and neither did the question whether it had arrived. */
  const isUnsure = useRef(false);

  useEffect(() => {
    logScreenView({id: sessionid});
    logGamification('attendsession');
  }, [logScreenView, sessionid]);

  const load = async (id: number) => {
    const asOf = store.getState().appNetworking.changes.count;
    const found = await fetchSessionUserInfo(id, formid);
    if (found) store.dispatch(updateScheduleCommentList({id, comments: found.comments ?? [], asOf}));
    return found;
  };
  const {value: info, ask: getSessionUserInfo, change} = useAnswer(useScreenFocus() && load, [sessionid], formid);

  const checkInUser = ({checkout = false} = {}) =>
    runAlone(async () => {
      const userid = NetworkAPI.userAccess.userId ?? 0;
      const wanted = checkout ? 'checkedout' : 'checkedin';
      const hasArrived = async () => {
        const found = await getSessionUserInfo();
        isUnsure.current = !found;
        return found?.checkinstatus === wanted;
      };
      // When only the answer got lost, a second try would count twice.
      const wasDone = isUnsure.current && (await hasArrived());
      if (isUnsure.current) return showNoAnswer();
      const rows = wasDone ? undefined : rowsOf(await updateUserSessionCheckinStatus({checkout, userid, sessionid}));
      const isDone = rows ? rows.length > 0 : wasDone || (await hasArrived());
      if (!rows && !isDone) return showNoAnswer();
      const checkinstatus = isDone ? wanted : 'none';
      setReached(checkinstatus);
      if (rows) void change(held => ({...held, checkinstatus}));
      if (isDone && !checkout) logGamification('scansessionqr', sessionid);
    });

  const cancelRSVP = () =>
    runAlone(async () => {
      if (await leaveSession(sessionid)) goBack();
      else showNoAnswer();
    });

  return {
    checkInStatus: info?.checkinstatus ?? reached,
    // Until the answer is there the session counts as rated: nobody is asked twice.
    isSessionRated: !info || Boolean(info.rating),
    unansweredPolls: info?.unanswered_polls ?? 0,
    sessionMap: info?.map,
    ratingForm: info?.rating_form,
    checkInUser,
    cancelRSVP,
    setIsSessionRated: () => void change(held => ({...held, rating: 1})),
  };
}
