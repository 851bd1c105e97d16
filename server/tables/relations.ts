/*
 * Gathers the records that belong to a row, by the relation names that a read lists in `related`.
 * `TableAccess.present` looks a name up here, passes the stored row rather than its shown form,
 * and then trims the result to the wished columns. Nothing is cached between rows, so each
 * function searches its table again for each row of a page.
 */
import {commentsOn} from '../domain/comments';
import {interestsOf} from '../domain/people';
import {type Call} from '../http/Call';
import {type AnyRow, type Database} from './Table';

/** What a read may ask for by the name of a relation. */
export const relations: Record<string, (call: Call, row: AnyRow) => unknown> = {
  eventsettings_by_eventid: ({db}, {eventid}) => db.eventsettings.filter(row => row.eventid === eventid),
  comments_by_galleryid: ({db}, {id}) => commentsOn(db, 'comments', 'galleryid', id),
  gallerylikes_by_galleryid: ({db}, {id}) => db.gallerylikes.filter(row => row.galleryid === id),
  live_qa_likes_by_qaid: ({db}, {qaid}) => db.live_qa_likes.filter(row => row.qaid === qaid),
  live_qa_reply_by_qaid: ({db}, {qaid}) => commentsOn(db, 'live_qa_reply', 'qaid', qaid),
  userinterests_by_appuserid: ({db}, {appuserid}) =>
    interestsOf(db, Number(appuserid)).map(interestid => ({interestid})),
  interests_by_userinterests: ({db}, {appuserid}) =>
    interestsOf(db, Number(appuserid)).map(interestid => ({
      interestid,
      interest: db.interests.get(interestid)?.interest ?? '',
    })),
  // The filter ignores the ticketholder because the answer is all or nothing: kiosk staff get
  // anybody's tickets, other callers just their own. A holder whose ticket is gone is dropped by
  // the empty list.
  tickets_by_appuser_access: ({db, me, isKioskStaff}, {appuserid}) =>
    db.ticketholders
      .having('appuserid', Number(appuserid))
      .filter(() => isKioskStaff || appuserid === me)
      .flatMap(row => db.tickets.get(row.ticketid) ?? [])
      .map(({id, ticketname, tickecode, ticketdesc}) => ({id, ticketname, tickecode, ticketdesc})),
  communitypost_extra_by_communitypostidfk: ({db}, {communitypostid}) => communityPostExtra(db, communitypostid),
};

/**
 * `open` takes out the hidden columns here, since `present` does not do so for related records.
 */
export function communityPostExtra(db: Database, postid: unknown): AnyRow | undefined {
  const extra = db.communitypost_extra.find(row => row.communitypostidfk === postid);
  return extra && db.communitypost_extra.open(extra);
}
