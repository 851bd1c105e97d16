import {useAnswer} from '@/core/http/useAnswer';
import {findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch} from '@/state/hooks';

/** The ids of the posts with a hashtag, of the feed or of one community. Nothing until they have come. */
export function useTaggedPosts(
  type: 'social' | 'community',
  tag: string,
  catid?: number,
): number[] | 'failed' | undefined {
  const dispatch = useAppDispatch();
  const {value, hasFailed} = useAnswer((...query) => dispatch(findPosts(...query)), [
    type,
    {tags: tag, catid},
  ] as const);
  return hasFailed ? 'failed' : value;
}
