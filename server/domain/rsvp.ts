import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {timeText} from '../times';
import {ids} from './people';

type Session = Row<'sessions'>;

/** The app reads the code out of JSON in which every quote is written as an entity. */
function refuse(code: string, resource?: object): never {
  throw new Refusal(JSON.stringify({code, resource}).replaceAll('"', '&quot;'));
}

/** The caller's replies: true for a seat, false for the waiting list. */
export function rsvpMap(call: Call): AnyRow {
  const mine = call.db.session_rsvp.filter(row => row.appuserid === call.me);
  return Object.fromEntries(mine.map(({sessionid, isrsvp}) => [sessionid, {isrsvp}]));
}

export function seatsTaken(call: Call, sessionid: number): number {
  return call.db.session_rsvp.filter(row => row.sessionid === sessionid && row.isrsvp).length;
}

function overlap(left: Session, right: Session): boolean {
  return left.starttime_gmt < right.endtime_gmt && right.starttime_gmt < left.endtime_gmt;
}

/** A ticket may allow a number of replies among its sessions; `held` are the sessions replied to so far. */
function areTicketsUsedUp({db, me}: Call, session: Session, held: Session[]): boolean {
  const own = db.ticketholders.having('appuserid', me).flatMap(row => db.tickets.get(row.ticketid) ?? []);
  const covering = own.filter(ticket => ids(ticket.sessionids).includes(session.sessionid));
  const isUsedUp = ({sessionids, rsvplimit}: Row<'tickets'>) =>
    rsvplimit !== null && held.filter(({sessionid}) => ids(sessionids).includes(sessionid)).length >= rsvplimit;
  return covering.length > 0 && covering.every(isUsedUp);
}

/** A seat (true) or a place on the waiting list (false) for the caller, or a refusal with its code. */
export function placeFor(call: Call, sessionid: number): boolean {
  const {db} = call;
  const session = db.sessions.get(sessionid);
  if (!session || session.eventid !== call.eventid || session.rsvp !== 1) refuse('not_rsvp_session');
  const now = timeText();
  const {rsvpopens, rsvpcloses} = session;
  if ((rsvpopens && now < rsvpopens) || (rsvpcloses && now > rsvpcloses)) {
    refuse('session_rsvp_window_unavailable', {starttime: rsvpopens, endtime: rsvpcloses});
  }
  const mine = db.session_rsvp.filter(row => row.appuserid === call.me);
  if (mine.some(row => row.sessionid === sessionid)) refuse('already_replied');
  const held = mine.filter(row => row.isrsvp).flatMap(row => db.sessions.get(row.sessionid) ?? []);
  if (areTicketsUsedUp(call, session, held)) refuse('max_ticket_rsvp_limit_reached');
  if (held.some(other => overlap(session, other))) refuse('rsvp_not_allowed');
  const track = db.tracks.get(session.scheduletrackid);
  if (track?.singlersvp && held.some(other => other.scheduletrackid === track.scheduletrackid)) {
    refuse('single_rsvp_per_track');
  }
  if (session.capacity === 0 || seatsTaken(call, sessionid) < session.capacity) return true;
  if (session.waitlist !== 1) refuse('session_seat_full');
  return false;
}

/** Gives free seats to those who have waited longest. */
export function fillSeats(call: Call, sessionid: number): void {
  const session = call.db.sessions.get(sessionid);
  if (!session) return;
  const waiting = call.db.session_rsvp.filter(row => row.sessionid === sessionid && !row.isrsvp);
  const free = session.capacity === 0 ? waiting.length : session.capacity - seatsTaken(call, sessionid);
  for (const row of waiting.slice(0, Math.max(0, free))) call.db.session_rsvp.change(row, {isrsvp: true});
}
