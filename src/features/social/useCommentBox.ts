/*
 * Holds the draft of a new or edited comment and carries it to the back end and into the store.
 * Text, photo, reply target and anonymity live in one `useDraft` content, which the returned
 * functions change piece by piece. `send` checks sign-in and content, then takes the way of an
 * edit or of a new comment. Both wait for the back end's answer before they touch the store and
 * call `onSuccess`.
 */
import {type RefObject, useState} from 'react';

import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type CommentKind, type CommentRecord} from '@/core/records/socialRecords';
import {folded} from '@/core/storage/folded';
import {selAllVisibleAttendeeIds, selFilteredAttendeeIds} from '@/state/appAttendees/appAttendeesSelectors';
import {createOnce} from '@/state/appDrafts/createOnce';
import {useDraft} from '@/state/appDrafts/useDraft';
import {selComment, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {addCommentToNetworkingPost, updateCommentToNetworkingPost} from '@/state/appNetworking/appNetworkingSlice';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {type NewComment, updateComment} from '@/state/operations/commentOperations';
import {store} from '@/state/store';
import {type PickedMediaRecord} from '@/ui/media/showImagePicker';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {type ReplyTarget} from './commentRow';
import {type SKFormattedTextInputRef} from './components/SKFormattedTextInput';
import {newComment} from './newComment';
import {useHashtags} from './useHashtags';

export type CommentBoxRequest = {
  type: CommentKind;
  /** The post, photo, question or session that is commented. */
  id: number;
  /** The comment that is changed, and its text in the stored form. */
  editing?: number;
  text?: string;
  /**
   * Gets the comment as the back end returned it, once the store has been updated.
   */
  onSuccess?: (comment: Partial<CommentRecord>) => void;
};

type CommentDraft = {text: string; photo?: PickedMediaRecord; replyTo?: ReplyTarget; asAnonymous?: boolean};

const MOST_SUGGESTED = 2;

/**
 * Finds at most two visible attendees by name. The query is folded and escaped before it becomes a
 * pattern, so that "(" is searched as a character and doesn't break the expression. An empty query
 * gives nobody, where an empty pattern would match everyone.
 */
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

/** What a comment box holds, and what becomes of that. */
export function useCommentBox(request: CommentBoxRequest, input: RefObject<SKFormattedTextInputRef | null>) {
  const {type, id, editing, text: former = '', onSuccess} = request;
  // The id keeps drafts apart: a new comment on photo 4901 has "gallery/4901/", a change of
  // comment 77 there "gallery/4901/77".
  const draft = useDraft({
    kind: 'comment',
    id: [type, id, editing].join('/'),
    start: (): CommentDraft => ({text: former}),
    thing: editing ? undefined : newComment,
  });
  const {text, photo, asAnonymous = false} = draft.content;
  const commentid = draft.content.replyTo?.parentid;
  // What answers a comment that is deleted meanwhile becomes a comment of its own.
  const isAnswerable = useAppSelector(state => !!selComment(state, {type, postid: id, commentid}));
  // The draft itself keeps the target; it is only left out of what is shown and sent.
  const replyTo = isAnswerable ? draft.content.replyTo : undefined;
  const [people, setPeople] = useState<number[]>([]);
  const {hashtags, toggleHashtag} = useHashtags(type);

  async function change(commentid: number, comment: string): Promise<void> {
    const changed = await draft.send({id: commentid, type, comment}, updateComment);
    if (!changed) return;
    store.dispatch(updateCommentToNetworkingPost({type, postid: id, commentid, comment: changed}));
    onSuccess?.(changed);
  }

  async function add(comment: string): Promise<void> {
    // Only a community comment needs the tab's id, and it comes from the post in the store.
    // Without that post it stays undefined.
    const community = type === 'community' ? selPost(store.getState(), {type, id}) : undefined;
    const content: NewComment = {
      type,
      postid: id,
      parentid: replyTo?.parentid,
      comment,
      uri: photo?.path,
      mime: photo?.mime,
      asAnonymous,
      apptabid: community?.communitycategoryidfk,
    };
    // `createOnce` gets the earlier tries along, so a comment whose answer got lost can be found
    // instead of being added twice.
    const created = await draft.send(content, (sent, tries) => createOnce(newComment, sent, tries));
    if (!created) return;
    store.dispatch(addCommentToNetworkingPost({type, id, comment: created}));
    // Reached only after success, so a failed send does not clear the photo or the reply target
    // here. The choice of author is left alone.
    draft.change(() => ({photo: undefined, replyTo: undefined}));
    input.current?.ext_clear();
    onSuccess?.(created);
  }

  const send = async () => {
    if (!selIsLoggedIn(store.getState())) return Events.trigger(EventNames.OpenSignIn);
    const comment = text.trim();
    // A photo may go without text, but blanks alone may not. A second tap during sending does
    // nothing.
    if (draft.isSending || (!comment && !photo)) return undefined;
    return editing ? change(editing, comment) : add(comment);
  };
  const pick = useImagePicker('comment', picked => draft.change(() => ({photo: picked})));

  return {
    text,
    /** False while it is looked up whether the text has arrived already. */
    isReady: draft.isReady,
    write: (written: string) => draft.change(() => ({text: written})),
    replyTo,
    answer: (answered: ReplyTarget) => draft.change(() => ({replyTo: answered})),
    cancelReply: () => draft.change(() => ({replyTo: undefined})),
    asAnonymous,
    chooseAuthor: (isAnonymous: boolean) => draft.change(() => ({asAnonymous: isAnonymous})),
    photo,
    removePhoto: () => draft.change(() => ({photo: undefined})),
    attach: () => pick({mediaType: 'photo', pickerType: 'both', croping: true}),
    isSending: draft.isSending,
    send,
    people,
    // Called without a query it empties the list, which closes the suggestions.
    toggleMention: (query?: string) => setPeople(findPeople(query)),
    hashtags,
    toggleHashtag,
  };
}
