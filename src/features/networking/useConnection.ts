/*
 * Tells a screen how the user is connected with somebody and hands it ready actions for asking,
 * accepting, refusing, talking and meeting. The thread with that person and the event's rules come
 * from the store and go through connectionStep. Actions that change the connection send a request
 * and then load the threads again, so the result flows back through the selector.
 */
import {performWithNetworkingStatusCheck} from '@/app/consent/performWithNetworkingStatusCheck';
import {type ConnectionStatus} from '@/core/records/socialRecords';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {selCanInitiateMeeting, selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selChatThreadsByUser} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchChatThreads} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {createChatThread, updateConnectionRequestStatus} from '@/state/operations/chatOperations';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {connectionStep} from './connection';

/** How the user stands with somebody, and the ways to get in touch. */
export function useConnection(userid: number, takesMeetings: boolean) {
  const dispatch = useAppDispatch();
  const {navigate} = useRootNavigation();
  const hasMessages = useAppSelector(state => Boolean(selMenuUserAccess(state, {menu: 'message'})));
  const needsApproval = useAppSelector(state => Boolean(state.appEvent.eventInfo?.chatinvites));
  const thread = useAppSelector(selChatThreadsByUser(userid));
  const canMeet = useAppSelector(selCanInitiateMeeting) && takesMeetings;
  const {isRunning, runAlone} = useOneAtATime();

  /** The buttons change only with the list of threads, which also knows of a change whose answer got lost. */
  const change = (send: () => Promise<unknown>) =>
    runAlone(async () => {
      // What this resolves to isn't looked at, since the list loaded next shows whether the change
      // took effect.
      await send();
      await dispatch(fetchChatThreads({showHud: false}));
    });
  const setStatus = (status: ConnectionStatus) => {
    // Without a thread there is no request to answer, so accepting and refusing do nothing.
    if (thread) void change(() => updateConnectionRequestStatus(thread.chatthreadid, status));
  };
  // Returns a handler, so the check runs at each press and not while rendering.
  const gated = (run: () => void) => () => performWithNetworkingStatusCheck(run);

  return {
    step: connectionStep({userid, hasMessages, needsApproval, thread}),
    isBusy: isRunning,
    ask: gated(() => {
      // An existing thread is set to 'requested' instead of creating a second one for the same two
      // people.
      if (thread) setStatus('requested');
      else void change(() => createChatThread(userid, needsApproval));
    }),
    accept: gated(() => setStatus('accepted')),
    reject: gated(() => setStatus('denied')),
    talk: gated(() => navigate('Chat', {receiverid: userid})),
    meet: canMeet ? gated(() => navigate('ScheduleMeeting', {userid})) : undefined,
  };
}
