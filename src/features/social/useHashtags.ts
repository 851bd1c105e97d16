import {useState} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {useLastKnown} from '@/core/http/useLastKnown';
import {type CommentKind} from '@/core/records/socialRecords';
import {sameEmptyList} from '@/state/keyedSelector';
import {fetchHashtags} from '@/state/operations/socialOperations';

/** The hashtags that others used and that begin like the one being typed. Only feed and communities have them. */
export function useHashtags(type: CommentKind) {
  const [search, toggleHashtag] = useState<string>();
  const kind = type === 'social' || type === 'community' ? type : undefined;
  const isAsked = !!search && !!kind;
  const {value, hasFailed} = useAnswer(isAsked && fetchHashtags, [kind ?? 'social', {search}]);
  return {hashtags: sameEmptyList(useLastKnown(isAsked && !hasFailed ? value : [])), toggleHashtag};
}
