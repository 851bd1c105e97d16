/*
 * Changes messages, conversations and the order of pinned posts. Each handler first loads the row,
 * checks that it belongs to the event or to the caller, and then writes. The checks rely on
 * `call.refuse` ending the request by throwing, as nothing returns after it. No row is removed
 * here: deleting and clearing only set a mark.
 */
import {notPinned} from '../domain/posts';
import {type Call} from '../http/Call';
import {notFound} from '../http/Refusal';
import {type Services} from '../http/services';
import {type AnyRow} from '../tables/Table';
import {timeText} from '../times';

/** Deleted messages stay as rows, so that the other devices hear of it. */
function deleteMessage(call: Call): AnyRow {
  const {db, me} = call;
  const id = call.number('id');
  // The type chooses the table, because the same id can exist among community comments and among
  // chat messages.
  if (call.text('type') === 'community') {
    const message = db.communitypostcomment.get(id);
    if (!message || message.eventid !== call.eventid) throw notFound();
    // A moderator may delete the comments of others in a community. A chat message below can be
    // deleted only by its sender.
    if (message.commentedby !== me && !call.hasRight('moderate_community')) call.refuse();
    db.communitypostcomment.change(message, {deletedby: me});
    return {success: 1};
  }
  const message = db.chat.get(id);
  if (!message || message.eventid !== call.eventid) throw notFound();
  if (message.senderid !== me) call.refuse();
  db.chat.change(message, {deletedby: me});
  return {success: 1};
}

/** Clears the conversation for the caller's side alone. */
function clearThread(call: Call): AnyRow {
  const {db, me} = call;
  const thread = db.chatthread.get(call.number('id'));
  // Someone who takes no part in the conversation gets the same answer as for an unknown id.
  if (!thread || ![thread.senderid, thread.receiverid].includes(me)) throw notFound();
  // Each side has its own time of clearing, so the other person's view does not change.
  db.chatthread.change(thread, {[thread.senderid === me ? 'senderclearts' : 'receiverclearts']: timeText()});
  return {resource: [{chatthreadid: thread.chatthreadid}]};
}

/** Pins a post, or moves a pinned one up, down, to the top or to the bottom. */
function togglePin(call: Call): AnyRow {
  const isCommunity = call.text('type') === 'community';
  if (!call.hasRight(isCommunity ? 'moderate_community' : 'moderate_social')) call.refuse();
  const {socialfeed, communitypost} = call.db;
  const id = call.number('id');
  // Community posts are pinned within their category, so only posts that share it are ordered
  // together.
  const home = communitypost.get(id)?.communitycategoryidfk;
  // Both tables are brought to the same shape here, so the ordering below need not know which one
  // it handles.
  const posts: {id: number; pinorder: number; eventid: number}[] = isCommunity
    ? communitypost.filter(row => row.communitycategoryidfk === home).map(row => ({...row, id: row.communitypostid}))
    : socialfeed.all().map(row => ({...row, id: row.socialfeedid}));
  if (!posts.some(post => post.id === id && post.eventid === call.eventid)) throw notFound();
  const pinned = posts
    .filter(post => post.eventid === call.eventid && post.pinorder < notPinned)
    .sort((left, right) => left.pinorder - right.pinorder)
    .map(post => post.id);
  // Is -1 for a post that is not pinned yet.
  const place = pinned.indexOf(id);
  const others = pinned.filter(other => other !== id);
  // The shift 0 means the top, so a missing shift has to be told apart from it and cannot be
  // tested as falsy.
  const shift = call.body.shift === undefined || call.body.shift === null ? undefined : call.number('shift');
  // For pinned posts 5, 8, 9 and id 8, place is 1 and others is [5, 9]. Shift -1 gives [8, 5, 9],
  // shift 1 gives [5, 9, 8], 0 puts it first and 2 last.
  const places: Record<number, number> = {[-1]: place - 1, 1: place + 1, 0: 0, 2: others.length};
  // Moving the top post up would give -1, which splice counts from the end; the lower limit keeps
  // it at the top. An unknown shift leaves a pinned post in its place.
  if (shift !== undefined) others.splice(Math.max(0, places[shift] ?? place), 0, id);
  else if (call.number('pinned') === 1) others.unshift(id);
  const set = (postid: number, pinorder: number) => {
    const post = isCommunity ? undefined : socialfeed.get(postid);
    if (post) socialfeed.change(post, {pinorder}, {quiet: true});
    const communityPost = isCommunity ? communitypost.get(postid) : undefined;
    if (communityPost) communitypost.change(communityPost, {pinorder}, {quiet: true});
  };
  // Unpins the post first. If it is among the others, the next step gives it a number again, so
  // these two must not change places. The pinned posts are numbered from 1 without gaps.
  set(id, notPinned);
  others.forEach((postid, index) => set(postid, index + 1));
  return {success: 1};
}

export const conversationServices: Services = {
  'POST post_common/chat': deleteMessage,
  'PATCH post_common/chat': clearThread,
  'POST post_common/toggle_pin': togglePin,
};
