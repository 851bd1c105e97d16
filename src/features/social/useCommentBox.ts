import {type RefObject, useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {serverNow} from '@/core/http/serverTime';
import {type CommentKind, type CommentRecord} from '@/core/records/socialRecords';
import {selAllVisibleAttendeeIds, selFilteredAttendeeIds} from '@/state/appAttendees/appAttendeesSelectors';
import {selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {addCommentToNetworkingPost, updateCommentToNetworkingPost} from '@/state/appNetworking/appNetworkingSlice';
import {selIsLoggedIn, selUserId} from '@/state/appUser/appUserSelectors';
import {addComment, fetchCommentsSince, updateComment} from '@/state/operations/commentOperations';
import {store} from '@/state/store';
import {type PickedMediaRecord, showImagePicker} from '@/ui/media/showImagePicker';
import {commentRow} from './commentRow';
import {type SKFormattedTextInputRef} from './components/SKFormattedTextInput';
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
    text: new RegExp(Common.escapeRegExp(query), 'i'),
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
  /** When the comment was first sent. */
  const triedon = useRef<string>(undefined);

  async function change(commentid: number, comment: string): Promise<void> {
    const changed = await updateComment({id: commentid, type, comment});
    if (!changed) return;
    store.dispatch(updateCommentToNetworkingPost({type, postid: id, commentid, comment: changed}));
    onSuccess?.(changed);
  }

  /** The back end can have taken a comment though its answer was lost. */
  async function findSaved(comment: string): Promise<CommentRecord | undefined> {
    if (!triedon.current) return undefined;
    const author = type === 'liveqna' && asAnonymous ? 0 : selUserId(store.getState());
    const comments = await fetchCommentsSince(type, id, triedon.current);
    return comments.find(saved => {
      const {appuserid, text, parentId} = commentRow(type, saved);
      return appuserid === author && text === comment && parentId === parentid;
    });
  }

  async function add(comment: string): Promise<void> {
    const community = type === 'community' ? selPost(store.getState(), {type, id}) : undefined;
    const saved = await findSaved(comment);
    triedon.current ??= Common.toMySqlDateTime(dayjs(serverNow()));
    const created =
      saved ??
      (await addComment({
        type,
        postid: id,
        parentid,
        comment,
        uri: photo?.path,
        mime: photo?.mime,
        asAnonymous,
        apptabid: community?.communitycategoryidfk,
      }));
    if (!created) return;
    triedon.current = undefined;
    store.dispatch(addCommentToNetworkingPost({type, id, comment: created}));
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
