import {type RefObject, useState} from 'react';

import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type CommentKind, type CommentRecord} from '@/core/records/socialRecords';
import {folded} from '@/core/storage/folded';
import {selAllVisibleAttendeeIds, selFilteredAttendeeIds} from '@/state/appAttendees/appAttendeesSelectors';
import {selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {addCommentToNetworkingPost, updateCommentToNetworkingPost} from '@/state/appNetworking/appNetworkingSlice';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {updateComment} from '@/state/operations/commentOperations';
import {keepingTries} from '@/state/operations/tries';
import {store} from '@/state/store';
import {type PickedMediaRecord, showImagePicker} from '@/ui/media/showImagePicker';
import {type SKFormattedTextInputRef} from './components/SKFormattedTextInput';
import {sendComment} from './sendComment';
import {useHashtags} from './useHashtags';

export type CommentBoxRequest = {
  type: CommentKind;
  /** The post, photo, question or session that is commented. */
  id: number;
  /** The top-level comment that a reply belongs to. */
  parentid?: number;
  /** The comment that is changed. */
  editing?: number;
  /** Leaves the author out, which only replies to live questions can. */
  asAnonymous?: boolean;
  /** Ends the reply. */
  cancelReply?: () => void;
  onSuccess?: (comment: Partial<CommentRecord>) => void;
};

const MOST_SUGGESTED = 2;

function findPeople(query: string | undefined): number[] {
  if (!query) return [];
  const state = store.getState();
  return selFilteredAttendeeIds(state, {
    text: new RegExp(Common.escapeRegExp(folded(query)), 'i'),
    keys: ['username'],
    ids: selAllVisibleAttendeeIds(state),
    limit: MOST_SUGGESTED,
  });
}

/** What a comment box holds besides its text, and what becomes of that. */
export function useCommentBox(request: CommentBoxRequest, input: RefObject<SKFormattedTextInputRef | null>) {
  const {type, id, parentid, editing, asAnonymous, cancelReply, onSuccess} = request;
  const [photo, setPhoto] = useState<PickedMediaRecord>();
  const [isSending, setSending] = useState(false);
  const [people, setPeople] = useState<number[]>([]);
  const {hashtags, toggleHashtag} = useHashtags(type);
  const [sendNew] = useState(() => keepingTries(sendComment));

  async function change(commentid: number, comment: string): Promise<void> {
    const changed = await updateComment({id: commentid, type, comment});
    if (!changed) return;
    store.dispatch(updateCommentToNetworkingPost({type, postid: id, commentid, comment: changed}));
    onSuccess?.(changed);
  }

  async function add(comment: string): Promise<void> {
    const community = type === 'community' ? selPost(store.getState(), {type, id}) : undefined;
    const created = await sendNew({
      type,
      postid: id,
      parentid,
      comment,
      uri: photo?.path,
      mime: photo?.mime,
      asAnonymous,
      apptabid: community?.communitycategoryidfk,
    });
    if (!created) return;
    store.dispatch(addCommentToNetworkingPost({type, id, comment: created as CommentRecord}));
    setPhoto(undefined);
    input.current?.ext_clear();
    cancelReply?.();
    onSuccess?.(created);
  }

  const send = async () => {
    if (!selIsLoggedIn(store.getState())) return Events.trigger(EventNames.OpenSignIn);
    const comment = input.current?.ext_value().trim() ?? '';
    if (isSending || (!comment && !photo)) return undefined;
    setSending(true);
    await (editing ? change(editing, comment) : add(comment));
    return setSending(false);
  };
  const attach = async () => {
    const picked = await showImagePicker({mediaType: 'photo', pickerType: 'both', croping: true});
    if (picked) setPhoto(picked);
  };

  return {
    photo,
    removePhoto: () => setPhoto(undefined),
    attach,
    isSending,
    send,
    people,
    toggleMention: (query?: string) => setPeople(findPeople(query)),
    hashtags,
    toggleHashtag,
  };
}
