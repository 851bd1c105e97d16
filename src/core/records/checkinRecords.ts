import {type Flag, type SessionRecord} from './contentRecords';
import {type RatingFormRecord} from './formRecords';
import {type CommentRecord} from './socialRecords';
import {type UserRow} from './userRecords';

/** The whole event, one of its days, or both at once from a scanned badge. */
export type EventCheckinType = 'whole' | 'daily' | 'both';
export type CheckinActionType = 'checkin' | 'checkout';

/** A session at whose door the staff can stand. */
export type CheckinSessionRecord = Pick<SessionRecord, 'sessionid' | 'title' | 'capacity'>;

/** A check-in to a session, as the table holds it. */
export type SessionCheckinRow = {
  id: number;
  sessionid: number;
  checkinbyid: number;
  createdon: string;
  checkouton: string | null;
};

/** Who has a place and has not come has neither `id` nor times. */
export type SessionCheckinEntryRecord = {
  id?: number;
  userid: number;
  type: 'sessioncheckin' | 'rsvp';
  createdon?: string;
  checkouton?: string | null;
};

export type SessionCheckinUsersRecord = {
  resource: SessionCheckinEntryRecord[];
  meta: {checkin_count: number; checkout_count: number};
};

/** 1: done; 0: already checked in; 2: already checked out. */
export type SessionScanReplyRecord = {success: 0 | 1 | 2; user?: {userid: number}};

/** A day of the event for one person. The flags are 0 or 1, the times UTC texts. */
export type CheckinDayRecord = {
  scheduledateid: number;
  id?: number | null;
  scheduledate: string;
  checkedin: number;
  checkedout: number;
  checkindatetime: string | null;
  checkoutdatetime: string | null;
};

/** What is known of one person's check-in to the whole event. */
export type AttendeeCheckinInfoRecord = {
  checkedin: number;
  checkintime: string | null;
  checkedout: number;
  checkedouttime: string | null;
  /** In the shifted form. */
  email: string | null;
  createdon?: string;
  /** Only organisers get it. */
  passcode?: string;
};

export type CheckinDatesRecord = {
  appuserdata: AttendeeCheckinInfoRecord;
  resource: CheckinDayRecord[];
  ticketinfo: string[];
};

/** Whom a badge belongs to, with the columns that were asked for. */
export type CheckinUserRecord = UserRow;

export type CheckinStatisticsRecord = {
  eventdates: {scheduledate: string; scheduledateid: number}[];
  /** The day's date, or "99" for the whole event. */
  scheduledateid: string;
  totalusers: number;
  checkedinusers: {appuserid: number; usercategory?: string; categoryname?: string}[];
  checkedoutusers: {appuserid: number}[];
};

export type LiveUserCountRecord = {date: string; checkedin: number; checkedout: number};

export type SessionCheckinStatus = 'none' | 'checkedin' | 'checkedout';

/** What the back end knows of the user and one session. */
export type SessionUserInfoRecord = {
  checkinstatus: SessionCheckinStatus;
  rating?: Flag;
  unanswered_polls?: number;
  rating_form?: RatingFormRecord;
  /** The session's room. */
  map?: {interactivemapid: number};
  comments?: CommentRecord[];
};
