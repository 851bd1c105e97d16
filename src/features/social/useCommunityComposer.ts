import {useCallback, useState} from 'react';

import {type CommunityRecord} from '@/core/records/socialRecords';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {useDraft} from '@/state/appDrafts/useDraft';
import {type CommunityPostInputRecord} from '@/state/operations/communityOperations';
import {showError} from '@/state/operations/showError';
import {newPostIn, sendCommunityPost} from './sendCommunityPost';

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
  const {communitypostid} = start;
  const [thing] = useState(() => (communitypostid ? undefined : newPostIn(community)));
  const id = communitypostid ?? `in ${community.communitycategoryid}`;
  const {
    content: post,
    isReady,
    change: edit,
    send: sendDraft,
  } = useDraft({kind: 'community', id, start: () => start, thing});
  const {runAlone} = useOneAtATime();

  const change = useCallback(
    ({extra, ...changes}: CommunityPostInputRecord) =>
      edit(held => ({...changes, ...(extra && {extra: {...held.extra, ...extra}})})),
    [edit],
  );
  const send = async () => {
    const fault = faultOf(post);
    if (fault) return showError(fault);
    const isSaved = await sendDraft(post, (content, former) => sendCommunityPost(community, content, former));
    if (isSaved) onSuccess();
    return undefined;
  };
  return {post, isReady, change, send: () => void runAlone(send)};
}
