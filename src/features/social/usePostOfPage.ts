import {useEffect, useRef} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {ofStay} from '@/core/stay';
import {selIsReported, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {type PostOf} from '@/state/appNetworking/contentKinds';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

export const showPostGone = () => showError(LanguageText.dynamic.kPostDeletedByAdminMsg);

/** Posts that the user has deleted, such as "social/17": their open pages close without a word. */
export const deletedPosts = ofStay(new Set<string>());

/**
 * The post of a page. It is fetched when no list holds it, as a push can lead to such. The page of one that is gone
 * closes, and so does that of one that the user deletes or reports.
 */
export function usePostOfPage<Type extends 'social' | 'community'>(type: Type, id: number): PostOf[Type] | undefined {
  const dispatch = useAppDispatch();
  const {goBack} = useRootNavigation();
  const post = useAppSelector(state => selPost(state, {type, id}));
  const isReported = useAppSelector(state => selIsReported(state, {type: `${type}_post`, id}));
  const isMissing = !post && !isReported;
  const wasShown = useRef(false);
  useEffect(() => {
    if (!isMissing) {
      wasShown.current = true;
      return undefined;
    }
    if (wasShown.current && deletedPosts.has(`${type}/${id}`)) {
      goBack();
      return undefined;
    }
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
  useEffect(() => {
    if (isReported) goBack();
  }, [goBack, isReported]);
  return isReported ? undefined : post;
}
