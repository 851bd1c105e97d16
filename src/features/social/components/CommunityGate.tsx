import {type ReactNode, useEffect} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {selCanEnterCommunity, selCommunityWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchCommunities} from '@/state/appNetworking/appNetworkingThunks';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {hasLoaded} from '@/state/createOperation';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {store} from '@/state/store';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {ListEmptyLoading} from '@/ui/lists/ListEmptyComponent';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {offerToJoin} from '../communityEntry';

/**
 * Stands around everything that a community holds. Links, pushes and the search lead here with no more than an id: who
 * may not enter goes back and is offered to join.
 */
export function CommunityGate({id, children}: {id: number; children: ReactNode}) {
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  const hasFocus = useScreenFocus();
  const canEnter = useAppSelector(state => !!selCanEnterCommunity(state, {id}));
  const isPrivate = useAppSelector(state => !!selCommunityWithId(id)(state)?.isprivate);

  useEffect(() => {
    if (!hasFocus || (canEnter && !isPrivate)) return undefined;
    let isWaiting = true;
    const decide = (hasAnswer: boolean) => {
      const state = store.getState();
      if (!isWaiting || selCanEnterCommunity(state, {id})) return;
      goBack();
      const community = selCommunityWithId(id)(state);
      if (!selIsLoggedIn(state)) Events.trigger(EventNames.OpenSignIn);
      else if (community) offerToJoin(community);
      else if (hasAnswer) showError(LanguageText.dynamic.kNoPageDesc);
      else showNoAnswer();
    };
    // The user can have been let in since the list was loaded, or sent away.
    void dispatch(fetchCommunities()).then(answer => decide(hasLoaded(answer)));
    return () => {
      isWaiting = false;
    };
  }, [canEnter, dispatch, goBack, hasFocus, id, isPrivate]);

  return (
    <>
      {canEnter ? children : <ListEmptyLoading />}
      <AccessDenied menu="community" />
    </>
  );
}
