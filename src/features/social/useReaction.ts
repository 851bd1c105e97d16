import {useCallback} from 'react';

import {selOwnLike} from '@/state/appNetworking/appNetworkingSelectors';
import {type ContentTarget} from '@/state/appNetworking/appNetworkingSlice';
import {useAppSelector} from '@/state/hooks';
import {react} from './react';

/** The user's reaction on a post, photo, question or comment of any kind, and the way to change it. */
export function useReaction({type, postid, commentid}: ContentTarget) {
  const likeIcon = useAppSelector(state => selOwnLike(state, {type, postid, commentid})?.icon);
  const actionLike = useCallback(
    (icon?: string) => void react({type, postid, commentid}, icon),
    [type, postid, commentid],
  );
  return {likeIcon, actionLike};
}
