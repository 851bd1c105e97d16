import {useEffect, useState} from 'react';

import {useConnected} from '@/core/http/useConnected';
import {findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch} from '@/state/hooks';

/** The ids of the posts with a hashtag, of the feed or of one community. Nothing until they have come. */
export function useTaggedPosts(
  type: 'social' | 'community',
  tag: string,
  catid?: number,
): number[] | 'failed' | undefined {
  const dispatch = useAppDispatch();
  const isConnected = useConnected();
  const key = `${tag}/${catid}`;
  const [found, setFound] = useState<{key: string; ids: number[] | 'failed'}>();
  useEffect(() => {
    let isWanted = true;
    void dispatch(findPosts(type, {tags: tag, catid})).then(ids => {
      if (!isWanted) return;
      // Posts that were found stay in sight when they can't be asked for again.
      setFound(held => (ids || held?.key !== key ? {key, ids: ids ?? 'failed'} : held));
    });
    return () => {
      isWanted = false;
    };
  }, [dispatch, type, tag, catid, key, isConnected]);
  return found?.key === key ? found.ids : undefined;
}
