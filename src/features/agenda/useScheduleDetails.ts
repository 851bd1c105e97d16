import {useCallback, useEffect, useRef, useState} from 'react';
import {useStore} from 'react-redux';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type SessionCheckinStatus, type SessionUserInfoRecord} from '@/core/records/checkinRecords';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {updateScheduleCommentList} from '@/state/appNetworking/appNetworkingSlice';
import {logGamification} from '@/state/gamification/logGamification';
import {useAppDispatch} from '@/state/hooks';
import {updateUserSessionCheckinStatus} from '@/state/operations/sessionCheckinOperations';
import {fetchSessionUserInfo, leaveSession} from '@/state/operations/sessionOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {rowsOf} from '@/state/requests';
import {type RootState} from '@/state/store';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

type Progress = {checkInStatus: SessionCheckinStatus; isSessionRated: boolean};

/** What the signed-in user has done and can do in a session. */
export function useScheduleDetails(sessionid: number) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const {goBack} = useRootNavigation();
  const {logScreenView} = useAppAnalytics('schedules');
  const [info, setInfo] = useState<SessionUserInfoRecord>();
  const [progress, setProgress] = useState<Progress>({checkInStatus: 'none', isSessionRated: true});
  /** What the user did since the last question: an answer under way doesn't know of it. */
  const news = useRef<Partial<Progress>>({});
  const {runAlone} = useOneAtATime();

  useEffect(() => {
    logScreenView({id: sessionid});
    logGamification('attendsession');
  }, [logScreenView, sessionid]);

  const advance = useCallback((done: Partial<Progress>) => {
    news.current = {...news.current, ...done};
    setProgress(held => ({...held, ...done}));
  }, []);

  const getSessionUserInfo = useCallback(
    async (formid: number | undefined) => {
      const asOf = store.getState().appNetworking.changes.count;
      news.current = {};
      const found = await fetchSessionUserInfo(sessionid, formid);
      if (!found) return;
      setInfo(found);
      setProgress({checkInStatus: found.checkinstatus, isSessionRated: Boolean(found.rating), ...news.current});
      dispatch(updateScheduleCommentList({id: sessionid, comments: found.comments ?? [], asOf}));
    },
    [dispatch, store, sessionid],
  );

  const checkInUser = useCallback(
    ({checkout = false} = {}) =>
      runAlone(async () => {
        const userid = NetworkAPI.userAccess.userId ?? 0;
        const rows = rowsOf(await updateUserSessionCheckinStatus({checkout, userid, sessionid}));
        const wanted = checkout ? 'checkedout' : 'checkedin';
        // When only the answer got lost, a second try would count twice.
        const isDone = rows
          ? rows.length > 0
          : (await fetchSessionUserInfo(sessionid, undefined))?.checkinstatus === wanted;
        if (!rows && !isDone) return showNoAnswer();
        advance({checkInStatus: isDone ? wanted : 'none'});
        if (isDone && !checkout) logGamification('scansessionqr', sessionid);
      }),
    [advance, runAlone, sessionid],
  );

  const cancelRSVP = useCallback(
    () =>
      runAlone(async () => {
        if (await leaveSession(sessionid)) goBack();
        else showNoAnswer();
      }),
    [goBack, runAlone, sessionid],
  );

  return {
    ...progress,
    hasAnswer: !!info,
    unansweredPolls: info?.unanswered_polls ?? 0,
    sessionMap: info?.map,
    ratingForm: info?.rating_form,
    getSessionUserInfo,
    checkInUser,
    cancelRSVP,
    setIsSessionRated: useCallback((isSessionRated: boolean) => advance({isSessionRated}), [advance]),
  };
}
