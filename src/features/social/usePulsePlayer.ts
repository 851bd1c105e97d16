import {useCallback, useEffect, useRef, useState} from 'react';
import {useStore} from 'react-redux';

import {useAppActive} from '@/core/navigation/useAppActive';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {
  selIsReported,
  selPuslePosts,
  selPuslePostWithId,
  selSocialPostWithId,
} from '@/state/appNetworking/appNetworkingSelectors';
import {addToSeenPulse} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {type RootState} from '@/state/store';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {showComments} from './showComments';
import {storyAfter, type StoryMove, storyOrder} from './storyOrder';

/** A story that was deleted or reported is not shown any more. */
const selIsThere = (state: RootState, id: number) =>
  !!selSocialPostWithId(id)(state) && !selIsReported(state, {type: 'social_post', id});

/** Plays the stories from a poster's first on, or one story alone. */
export function usePulsePlayer({index, id}: {index: number; id?: number}) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const {goBack: dismiss} = useRootNavigation();
  const isFocused = useScreenFocus();
  const isActive = useAppActive();
  // A refresh behind the player sorts the stories anew, which must not change what comes next.
  const [order] = useState(() => {
    const state = store.getState();
    return storyOrder((id ? selPuslePostWithId(state, {id}) : selPuslePosts(state)) ?? []);
  });
  const [at, setAt] = useState(() => order.findIndex(({group}) => group === index));
  const latest = useRef(at);
  const [isHeld, setHeld] = useState(false);
  const seen = useRef(new Set<number>());

  const current = order[at];
  const post = useAppSelector(selSocialPostWithId(current?.id));
  const isThere = useAppSelector(state => !!current && selIsThere(state, current.id));

  const move = useCallback(
    (way: StoryMove) => {
      if (!order[latest.current]) return undefined;
      const next = storyAfter(order, latest.current, way, storyid => selIsThere(store.getState(), storyid));
      if (next === undefined) return way === 'back' ? undefined : dismiss();
      latest.current = next;
      setAt(next);
      return setHeld(false);
    },
    [dismiss, order, store],
  );
  const actionHold = useCallback((resume = false) => setHeld(!resume), []);
  const currentId = current?.id;
  const openComments = useCallback(
    (isCommenting = false) => {
      setHeld(true);
      showComments({type: 'social', postid: currentId, isCommenting}, () => setHeld(false));
    },
    [currentId],
  );

  useEffect(() => {
    if (isThere) seen.current.add(currentId);
    else if (currentId) move('next');
  }, [currentId, isThere, move]);
  useEffect(() => {
    const shown = seen.current;
    return () => void dispatch(addToSeenPulse([...shown]));
  }, [dispatch]);

  return {
    post: isThere ? post : undefined,
    isEmpty: !current,
    /** The stories of the same poster, this one among them. */
    group: order.filter(({group}) => group === current?.group).map(story => story.id),
    /** The story that is likely to come next. */
    following: order[at + 1]?.id,
    isPlaying: !isHeld && isFocused && isActive,
    move,
    /** The bar of a story that has been left has no say any more. */
    complete: () => latest.current === at && move('next'),
    actionHold,
    openComments,
    dismiss,
  };
}
