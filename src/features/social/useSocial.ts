import {useCallback} from 'react';

import {selSocialPostWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useReaction} from './useReaction';
import {vote} from './vote';

/** What the user gave to a post of the feed: a reaction, and a vote when it is a poll. */
export function useSocial(socialfeedid: number) {
  const userid = useAppSelector(selUserId);
  const pollObj = useAppSelector(state =>
    selSocialPostWithId(socialfeedid)(state)?.socialfeedpollresult_by_socialfeedidfk?.find(
      ({appuserid}) => appuserid === userid,
    ),
  );
  const actionPollVote = useCallback((choice: string) => vote(socialfeedid, choice), [socialfeedid]);
  return {...useReaction({type: 'social', postid: socialfeedid}), pollObj, actionPollVote};
}
