/*
 * Combines the event's feature setting with the session's own flags to tell whether polls and live
 * questions are offered, and makes the press handler for each.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SessionRecord} from '@/core/records/contentRecords';
import {selHasPollFeature} from '@/state/appEvent/appEventSelectors';
import {selUserState} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';

/** Whether a session has polls and live questions for the user, and the ways there. */
export function useSessionQuestions({sessionid, title, apptabid, allowpoll, allowliveqa}: SessionRecord) {
  const {isAdmin, isLoggedIn} = useAppSelector(selUserState);
  // Looked up for the session's own apptabid. Where no such feature is found the result is false,
  // which turns off both polls and live questions whatever the session's flags say.
  const isOffered = useAppSelector(state =>
    Boolean(selHasPollFeature(state, {menu: 'polls', apptabid})?.sessionpollandliveqa),
  );
  // Returns a handler instead of navigating, so that both screens share the same sign-in check. An
  // administrator passes it even when isLoggedIn is false.
  const open = (screen: 'PollList' | 'LiveQAList') => () => {
    if (!isAdmin && !isLoggedIn) return Events.trigger(EventNames.OpenSignIn);
    return NavigationUtil.navigate(screen, {sessionid, title});
  };
  const hasPolls = isOffered && Boolean(allowpoll);
  const hasLiveQA = isOffered && Boolean(allowliveqa);
  return {hasPolls, hasLiveQA, onPressPoll: open('PollList'), onPressLiveQA: open('LiveQAList')};
}
