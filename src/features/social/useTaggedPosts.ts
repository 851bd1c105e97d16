import {useEffect, useState} from 'react';

import {findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch} from '@/state/hooks';

/** The ids of the posts with a hashtag, of the feed or of one community. Nothing until they have come. */
export function useTaggedPosts(type: 'social' | 'community', tag: string, catid?: number): number[] | undefined {
  const dispatch = useAppDispatch();
  const key = `${tag}/${catid}`;
  const [found, setFound] = useState<{key: string; ids?: number[]}>();
  useEffect(() => {
    let isWanted = true;
    void dispatch(findPosts(type, {tags: tag, catid})).then(ids => isWanted && setFound({key, ids}));
    return () => {
      isWanted = false;
    };
  }, [dispatch, type, tag, catid, key]);
  return found?.key === key ? found.ids : undefined;
}
