import {useCallback, useState} from 'react';

import {Common} from '@/core/common/Common';
import {type CommunityPostRecord, type CommunityRecord} from '@/core/records/socialRecords';
import {useDraft} from '@/state/appDrafts/useDraft';
import {type CommunityPostInputRecord} from '@/state/operations/communityOperations';
import {showError} from '@/state/operations/showError';
import {newPostIn, sendCommunityPost} from './sendCommunityPost';

type Composer = {
  community: CommunityRecord;
  /** The post to change. */
  editPost?: CommunityPostRecord;
  /** What it begins with, beside title and text. */
  more?: Pick<CommunityPostInputRecord, 'linkurl' | 'extra'>;
  /** What can't be missing, each with what the user is told then. */
  required: (post: CommunityPostInputRecord) => [value: unknown, fault: string][];
  onSuccess: () => void;
};

/** A post for a community while it is written. It goes out once, however often it is sent. */
export function useCommunityComposer({community, editPost, more, required, onSuccess}: Composer) {
  const {communitypostid, title, description: desc} = editPost ?? {};
  const [opened] = useState((): CommunityPostInputRecord => ({communitypostid, title, desc, ...more}));
  const [thing] = useState(() => (communitypostid ? undefined : newPostIn(community)));
  const id = communitypostid ?? `in ${community.communitycategoryid}`;
  const {
    content: post,
    isReady,
    change: edit,
    send: sendDraft,
  } = useDraft({
    kind: 'community',
    id,
    start: () => opened,
    thing,
  });

  const change = useCallback(
    ({extra, ...changes}: CommunityPostInputRecord) =>
      edit(held => ({...changes, ...(extra && {extra: {...held.extra, ...extra}})})),
    [edit],
  );
  const send = async () => {
    const missing = required(post).find(([value]) => !Common.isHavingContent(value));
    if (missing) return showError(missing[1]);
    const isSaved = await sendDraft(post, (content, former) => sendCommunityPost(community, content, former, opened));
    if (isSaved) onSuccess();
    return undefined;
  };
  return {post, isReady, change, send: () => void send()};
}
