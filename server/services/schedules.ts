/*
 * Builds the programme of an event as days, tracks and sessions, seen through the eyes of one
 * person. scheduleOf filters and sorts the sessions of a tab once and then deals them out to the
 * tracks, while sessionRow turns each into a reply row and adds the guest details for meeting
 * tables. A session with a holder is treated as a meeting table, one without as an ordinary
 * session. allSchedules does this for every tab that scheduleTabs finds, and the route for a
 * single tab.
 */
import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {guest, type Services} from '../http/services';
import {type Row} from '../tables/schema';
import {type AnyRow, type Database} from '../tables/Table';
import {localTime, timeOf} from '../times';

type Session = Row<'sessions'>;
type Tab = Row<'apptabs'>;

/** Private sessions stand only in the programme of those who were invited. */
function isListed(db: Database, session: Session, me: number): boolean {
  if (session.isprivate === 0) return true;
  // A person who is not found counts as invited to nothing, so private sessions stay hidden from
  // them.
  const invited = (db.appuser.get(me)?.my_sessions ?? []) as number[];
  return invited.includes(session.sessionid);
}

/** What a meeting table tells its holder and its guests. */
function tableMembers(db: Database, table: Session, me: number): AnyRow {
  const requests = db.tablerequests.filter(row => row.sessionid === table.sessionid);
  const own = requests.find(row => row.appuserid === me);
  const confirmed = requests.filter(row => row.status === 'accepted').map(row => row.appuserid);
  // The caller is left out of their own list, and so is a missing holder. With holder 7, accepted
  // guests 9 and 12, and caller 9, the reply holds "7,12".
  const participants = [table.holder, ...confirmed].filter(id => id !== null && id !== me);
  return {
    other_users: participants.join(','),
    ...(table.holder === me && {
      meeting_requests: requests.map(({appuserid, status, notes}) => ({appuserid, status, notes})),
    }),
    ...(own && {meeting_status: {status: own.status}}),
  };
}

function sessionRow(db: Database, session: Session, {me, zone}: {me: number; zone: string}): AnyRow {
  const isTable = session.holder !== null;
  // Only a purchase by this caller counts. For a meeting table the result is not used, since there
  // being the holder sets ispurchased.
  const isBought = db.purchases.find(row => row.sessionid === session.sessionid && row.appuserid === me) !== undefined;
  // Members after the spread win over those of the same name in it, so the times go out in the
  // zone of the event and a table can add its guest details last.
  return {
    ...db.sessions.open(session),
    trackname: db.tracks.get(session.scheduletrackid)?.trackname ?? '##NOTRACK##',
    starttime: localTime(timeOf(session.starttime_gmt), zone),
    endtime: localTime(timeOf(session.endtime_gmt), zone),
    ispurchased: Number(isTable ? session.holder === me : isBought),
    ...(isTable && tableMembers(db, session, me)),
  };
}

/** The days of a schedule tab, or of the meetings tab with the tables that concern the caller. */
export function scheduleOf(db: Database, tab: Tab, me: number): AnyRow[] {
  const zone = db.event.get(tab.eventid)?.eventtimezone ?? 'UTC';
  // A request of any status gives a place here, so a guest also sees tables that have not accepted
  // them yet. An id of zero or less never has a place.
  const hasPlace = (table: Session) =>
    me > 0 &&
    (table.holder === me || db.tablerequests.find(row => row.sessionid === table.sessionid && row.appuserid === me));
  // The start times are compared as text, and the order made here carries over to each track,
  // because the later filter by track keeps it.
  const sessions = db.sessions
    .filter(row => row.apptabid === tab.apptabid)
    .filter(row => (row.holder === null ? isListed(db, row, me) : hasPlace(row)))
    .sort((left, right) => left.starttime_gmt.localeCompare(right.starttime_gmt));
  const days = db.scheduledates.filter(row => row.apptabid === tab.apptabid);
  return days.map(({scheduledateid, scheduledate}) => {
    const tracks = db.tracks
      .filter(row => row.scheduledateid === scheduledateid)
      .sort((left, right) => left.displayorder - right.displayorder)
      .map(({scheduletrackid, trackname}) => ({
        scheduletrackid,
        trackname,
        sessions: sessions
          .filter(row => row.scheduletrackid === scheduletrackid)
          .map(row => sessionRow(db, row, {me, zone})),
      }));
    const isMeetings = tab.tabslected === 'meetings';
    // Tracks without sessions disappear from the meetings tab only. The days themselves stay, even
    // with an empty track list.
    return {
      scheduledateid,
      scheduledate,
      tracks: isMeetings ? tracks.filter(track => track.sessions.length > 0) : tracks,
    };
  });
}

export function scheduleTabs(db: Database, eventid: number): Tab[] {
  return db.apptabs.filter(tab => tab.eventid === eventid && ['schedule', 'meetings'].includes(tab.tabslected));
}

export function allSchedules(db: Database, eventid: number, me: number): AnyRow {
  return Object.fromEntries(scheduleTabs(db, eventid).map(tab => [tab.apptabid, scheduleOf(db, tab, me)]));
}

function schedule(call: Call): AnyRow {
  // The search runs over the schedule and meetings tabs of the caller's event, so the id of
  // another kind of tab, or of another event, ends in the 404 below.
  const tab = scheduleTabs(call.db, call.eventid).find(({apptabid}) => apptabid === call.number('apptabid'));
  if (!tab) throw new Refusal('not found', 404);
  return {resource: scheduleOf(call.db, tab, call.me)};
}

export const scheduleServices: Services = {'POST get_common/session': guest(schedule)};
