import {useRef, useState} from 'react';

import {type CommentKind, type HashtagRecord} from '@/core/records/socialRecords';
import {sameEmptyList} from '@/state/keyedSelector';
import {fetchHashtags} from '@/state/operations/socialOperations';

/** The hashtags that others used and that begin like the one being typed. Only feed and communities have them. */
export function useHashtags(type: CommentKind) {
  const [hashtags, setHashtags] = useState<HashtagRecord[]>(sameEmptyList([]));
  const asked = useRef<string>(undefined);

  const toggleHashtag = async (query?: string) => {
    if (query === asked.current) return;
    asked.current = query;
    if (!query || (type !== 'social' && type !== 'community')) return setHashtags(sameEmptyList([]));
    const found = await fetchHashtags(type, {search: query});
    // Replies can come in another order.
    if (asked.current === query) setHashtags(found);
  };

  return {hashtags, toggleHashtag: (query?: string) => void toggleHashtag(query)};
}
