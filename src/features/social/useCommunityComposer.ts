import {useCallback, useState} from 'react';

import {type CommunityRecord} from '@/core/records/socialRecords';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {type CommunityPostInputRecord} from '@/state/operations/communityOperations';
import {showError} from '@/state/operations/showError';
import {keepingTries} from '@/state/operations/tries';
import {currentStay, isCurrentStay} from '@/state/stay';
import {sendCommunityPost} from './sendCommunityPost';

type Composer = {
  community: CommunityRecord;
  /** What the form begins with. */
  start: CommunityPostInputRecord;
  /** Why a post can't go out yet. */
  faultOf: (post: CommunityPostInputRecord) => string | undefined;
  onSuccess: () => void;
};

/** A post for a community while it is written. It goes out once, however often it is sent. */
export function useCommunityComposer({community, start, faultOf, onSuccess}: Composer) {
  const [post, setPost] = useState(start);
  const {runAlone} = useOneAtATime();
  const [sendPost] = useState(() =>
    keepingTries<CommunityPostInputRecord, boolean>((content, former) => sendCommunityPost(community, content, former)),
  );

  const change = useCallback(
    ({extra, ...changes}: CommunityPostInputRecord) =>
      setPost(held => ({...held, ...changes, ...(extra && {extra: {...held.extra, ...extra}})})),
    [],
  );
  const send = async () => {
    const fault = faultOf(post);
    if (fault) return showError(fault);
    const stay = currentStay();
    if ((await sendPost(post)) && isCurrentStay(stay)) onSuccess();
    return undefined;
  };
  return {post, change, send: () => void runAlone(send)};
}
