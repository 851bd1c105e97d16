import {useEffect} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch} from '@/state/hooks';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

export const showPostGone = () => showError(LanguageText.dynamic.kPostDeletedByAdminMsg);

/** Fetches the post of a page when no list holds it, as a push can lead to such. The page of one that is gone closes. */
export function useMissingPost(type: 'social' | 'community', id: number, isMissing: boolean): void {
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  useEffect(() => {
    if (!isMissing) return undefined;
    let isShown = true;
    void dispatch(findPosts(type, {ids: id})).then(found => {
      if (!isShown || found?.includes(id)) return;
      if (found) showPostGone();
      else showNoAnswer();
      goBack();
    });
    return () => {
      isShown = false;
    };
  }, [dispatch, goBack, id, isMissing, type]);
}
