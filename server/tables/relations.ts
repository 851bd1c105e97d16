import {interestsOf} from '../domain/people';
import {type Call} from '../http/Call';
import {type Row} from './schema';
import {type AnyRow, type Database} from './Table';

export type CommentKind = 'common_commentid' | 'socialfeed_commentid' | 'communitypost_commentid' | 'liveqa_replyid';

/** The likes of a comment, under the name that the app reads for its kind. */
export function commentLikes(db: Database, kind: CommentKind, id: number): AnyRow {
  const likes = db.commentlikes.filter(row => row[kind] === id);
  return {
    [`commentlikes_by_${kind}`]: likes.map(({commentlikesid, likedbyid, icon}) => ({commentlikesid, likedbyid, icon})),
  };
}

export const withLikes = {
  common: ({db}: Call, row: Row<'comments'>) => ({...row, ...commentLikes(db, 'common_commentid', row.commentid)}),
  social: ({db}: Call, row: Row<'socialfeedcomments'>) => ({
    ...row,
    ...commentLikes(db, 'socialfeed_commentid', row.socialfeedcommentid),
  }),
  community: ({db}: Call, row: Row<'communitypostcomment'>) => ({
    ...row,
    ...commentLikes(db, 'communitypost_commentid', row.communitypostcommentid),
  }),
  reply: ({db}: Call, row: Row<'live_qa_reply'>) => ({...row, ...commentLikes(db, 'liveqa_replyid', row.replyid)}),
};

/** What a read may ask for by the name of a relation. */
export const relations: Record<string, (call: Call, row: AnyRow) => unknown> = {
  eventsettings_by_eventid: ({db}, {eventid}) => db.eventsettings.filter(row => row.eventid === eventid),
  comments_by_galleryid: (call, {id}) =>
    call.db.comments.filter(row => row.galleryid === id).map(row => withLikes.common(call, row)),
  gallerylikes_by_galleryid: ({db}, {id}) => db.gallerylikes.filter(row => row.galleryid === id),
  live_qa_likes_by_qaid: ({db}, {qaid}) => db.live_qa_likes.filter(row => row.qaid === qaid),
  live_qa_reply_by_qaid: (call, {qaid}) =>
    call.db.live_qa_reply.filter(row => row.qaid === qaid).map(row => withLikes.reply(call, row)),
  userinterests_by_appuserid: ({db}, {appuserid}) =>
    interestsOf(db, Number(appuserid)).map(interestid => ({interestid})),
  interests_by_userinterests: ({db}, {appuserid}) =>
    interestsOf(db, Number(appuserid)).map(interestid => ({
      interestid,
      interest: db.interests.get(interestid)?.interest ?? '',
    })),
  tickets_by_appuser_access: ({db, me, isKioskStaff}, {appuserid}) =>
    db.ticketholders
      .having('appuserid', Number(appuserid))
      .filter(() => isKioskStaff || appuserid === me)
      .flatMap(row => db.tickets.get(row.ticketid) ?? [])
      .map(({id, ticketname, tickecode, ticketdesc}) => ({id, ticketname, tickecode, ticketdesc})),
  communitypost_extra_by_communitypostidfk: ({db}, {communitypostid}) => communityPostExtra(db, communitypostid),
};

export function communityPostExtra(db: Database, postid: unknown): AnyRow | undefined {
  const extra = db.communitypost_extra.find(row => row.communitypostidfk === postid);
  return extra && db.communitypost_extra.open(extra);
}
