/*
 * Turns the text of a scanned code into a person, company, speaker or session and acts on it. scan
 * serves attendees, admit serves organisers at a session, ownCodes hands out the codes to show,
 * and lookUp gives a person's details. A text is first tried against the codes of people and then,
 * in scan, read as a kind with an id; whatever is found must belong to the caller's event. Scans
 * are kept in userscans and check-ins in session_checkin, and both are looked up before an insert
 * so that a repeat adds no second row.
 */
import {code, readCode, tokenOf} from '../domain/codes';
import {english} from '../domain/people';
import {type Call} from '../http/Call';
import {notFound, Refusal} from '../http/Refusal';
import {type Services} from '../http/services';
import {readRows} from '../tables/reads';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {TableAccess} from '../tables/TableAccess';
import {timeText} from '../times';
import {exportMyData} from './exports';
import {scanRow} from './scans';

type Person = Row<'appuser'>;

/** Whoever a scanned text names, by our own code or by one of another system. */
export function personByCode(call: Call, text: string): Person | undefined {
  const token = tokenOf(text);
  if (!token) return undefined;
  // Both sides pass through tokenOf, so a code is compared in the same form however it was stored.
  return call.db.appuser.find(
    person =>
      person.eventid === call.eventid &&
      [person.userqrstring, person.oldqr, person.externalqr].some(known => tokenOf(known) === token),
  );
}

function ownCodes(call: Call): AnyRow {
  const person = call.db.appuser.get(call.number('userid'));
  if (!person || person.eventid !== call.eventid) throw notFound();
  if (person.appuserid !== call.me && !call.isKioskStaff) call.refuse();
  const {exhibitoridfk, sponsoridfk, speakeridfk} = person;
  const exhibitor = call.db.exhibitors.get(exhibitoridfk);
  const sponsor = call.db.sponsor.get(sponsoridfk);
  const speaker = call.db.speaker.get(speakeridfk);
  // A missing exhibitor, sponsor or speaker spreads nothing and so adds no key.
  return {
    resource: {
      personal: {qr: person.userqrstring, name: person.username},
      ...(exhibitor && {exhibitor: {qr: code('X', exhibitor.exhibitorid), name: exhibitor.name}}),
      ...(sponsor && {sponsor: {qr: code('P', sponsor.sponsorid), name: sponsor.name}}),
      ...(speaker && {speaker: {qr: code('K', speaker.speakerid), name: `${speaker.firstname} ${speaker.lastname}`}}),
    },
  };
}

/** When a scan was made offline, with what the lead form then said. */
function offlineColumns(call: Call): Partial<Row<'userscans'>> {
  const form = call.text('leadform');
  const made = call.number('createdon');
  // Conditions that fail spread nothing, so with neither form nor time the result is empty. A
  // device clock that runs ahead is held to the present: a scan dated 5 minutes in the future is
  // stored as made now.
  return {
    ...(form && call.mayQualifyLeads && {response_lead: form}),
    ...(made > 0 && {createdon: timeText(Math.min(made, Date.now()))}),
  };
}

function scanPerson(call: Call, person: Person): AnyRow {
  const resource = {id: person.appuserid, name: person.username, type: 'appuser'};
  if (person.appuserid === call.me) return {success: 1, resource: {...resource, code: 'same_qr'}};
  const table = call.db.userscans;
  const offline = offlineColumns(call);
  const existing = table.find(scan => scan.userid === call.me && scan.scanneduserid === person.appuserid);
  // A repeated scan updates the first row with the lead form and time sent along; without a time
  // the assignment below adds nothing.
  if (existing) {
    table.change(existing, offline);
    Object.assign(existing, offline.createdon ? {createdon: offline.createdon} : {});
    return {success: 1, resource: {...resource, code: 'already_scanned'}};
  }
  const scan = table.insert({eventid: call.eventid, userid: call.me, scanneduserid: person.appuserid, ...offline});
  return {success: 1, resource: {...resource, code: 'scanned', record: scanRow(call, scan)}};
}

function scanCompany(call: Call, type: 'exhibitor' | 'sponsor', id: number): AnyRow {
  const company = type === 'exhibitor' ? call.db.exhibitors.get(id) : call.db.sponsor.get(id);
  if (!company || company.eventid !== call.eventid) return invalid();
  const resource = {id, name: company.name, type};
  const column = type === 'exhibitor' ? 'exhibitorid' : 'sponsorid';
  const table = call.db.userscans;
  // The direction is turned round here: the caller stands as the scanned person and userid is
  // null, which tells these rows from scans a person made. A repeat answers success 0, unlike
  // scanPerson, which answers 1.
  const isKnown = table.find(scan => scan.userid === null && scan.scanneduserid === call.me && scan[column] === id);
  if (isKnown) return {success: 0, resource: {...resource, code: 'already_scanned'}};
  const scan = table.insert({eventid: call.eventid, userid: null, scanneduserid: call.me, [column]: id});
  return {success: 1, resource: {...resource, code: 'scanned', record: scanRow(call, scan)}};
}

/** A session's code at the door checks the caller in. */
function scanSession(call: Call, session: Row<'sessions'>): AnyRow {
  const {db, me} = call;
  const {sessionid} = session;
  const resource = {id: sessionid, name: english(session.title), type: 'session'};
  const invited = (call.user.my_sessions ?? []) as number[];
  if (session.isprivate && !invited.includes(sessionid))
    return {success: 0, resource: {...resource, code: 'private_session'}};
  const seat = db.session_rsvp.find(row => row.sessionid === sessionid && row.appuserid === me);
  // A seat row alone is not enough; isrsvp has to be set on it as well.
  if (session.rsvp === 1 && !seat?.isrsvp) return {success: 0, resource: {...resource, code: 'session_not_rsvpd'}};
  // A row that was checked out counts too, so scanning again does not bring the caller back in;
  // admit can do that with recheckin.
  const isIn = db.session_checkin.find(row => row.sessionid === sessionid && row.checkinbyid === me);
  if (isIn) return {success: 0, resource: {...resource, code: 'already_scanned'}};
  db.session_checkin.insert({eventid: call.eventid, sessionid, checkinbyid: me});
  return {success: 1, resource: {...resource, code: 'scanned'}};
}

function invalid(): AnyRow {
  return {success: 0, resource: {code: 'invalid_token'}};
}

function scan(call: Call): AnyRow {
  const text = call.text('token');
  // People come first because their codes may stem from another system and need not have a form
  // readCode knows.
  const person = personByCode(call, text);
  if (person) return scanPerson(call, person);
  const found = readCode(tokenOf(text));
  if (!found) return invalid();
  const {kind, id} = found;
  if (kind === 'X') return scanCompany(call, 'exhibitor', id);
  if (kind === 'P') return scanCompany(call, 'sponsor', id);
  if (kind === 'K') {
    const speaker = call.db.speaker.get(id);
    if (speaker?.eventid !== call.eventid) return invalid();
    return {
      success: 1,
      resource: {id, name: `${speaker.firstname} ${speaker.lastname}`, type: 'speaker', code: 'scanned'},
    };
  }
  // The id is read as a session's from here on. Only S checks the caller in; the other kinds just
  // name the session and store nothing.
  const session = call.db.sessions.get(id);
  if (session?.eventid !== call.eventid) return invalid();
  if (kind === 'S') return scanSession(call, session);
  const type = kind === 'Q' ? 'liveqa' : 'poll';
  return {success: 1, resource: {id, name: english(session.title), type, code: 'scanned'}};
}

/** Organisers let somebody into a session, or out of it when that is all they may do. */
function admit(call: Call): AnyRow {
  const mayLetIn = call.mayOrganise('sessioncheckins_checkin');
  const mayLetOut = call.mayOrganise('sessioncheckins_checkout');
  if (!mayLetIn && !mayLetOut) call.refuse();
  const {db} = call;
  const sessionid = call.number('sessionid');
  const session = db.sessions.get(sessionid);
  const token = call.text('qrtoken');
  // A token wins over a userid sent with it.
  const person = token ? personByCode(call, token) : db.appuser.get(call.number('userid'));
  if (session?.eventid !== call.eventid) throw new Refusal('This session is not known.');
  if (person?.eventid !== call.eventid) throw new Refusal('This code is not known.');
  if (person.isactive === 0) throw new Refusal(`${person.username} is not active.`);
  const userid = person.appuserid;
  const user = {userid};
  const existing = db.session_checkin.find(row => row.sessionid === sessionid && row.checkinbyid === userid);
  // Whoever holds both rights lets people in; the way out is for those who hold just the second.
  // success tells what happened: 1 for a change, 0 for somebody already in, 2 for somebody already
  // checked out.
  if (!mayLetIn) {
    if (!existing) throw new Refusal(`${person.username} has not checked in.`);
    if (existing.checkouton) return {success: 2, user};
    db.session_checkin.change(existing, {checkouton: timeText()});
    return {success: 1, user};
  }
  if (existing?.checkouton && call.number('recheckin') !== 1) return {success: 2, user};
  if (existing?.checkouton) {
    // Clearing checkouton reuses the old row, and the seat is not asked for again.
    db.session_checkin.change(existing, {checkouton: null});
    return {success: 1, user};
  }
  if (existing) return {success: 0, user};
  const seat = db.session_rsvp.find(row => row.sessionid === sessionid && row.appuserid === userid);
  if (session.rsvp === 1 && !seat?.isrsvp) throw new Refusal(`${person.username} has no seat in this session.`);
  db.session_checkin.insert({eventid: call.eventid, sessionid, checkinbyid: userid});
  return {success: 1, user};
}

const scanners: Record<string, (call: Call) => AnyRow> = {myqr: ownCodes, validateqrcode: scan, validateqr: admit};

/** `fields` is a piece of a query text, read as that of a table read. */
function lookUp(call: Call): AnyRow {
  const isOrganiser =
    call.isKioskStaff || call.mayOrganise('manageattendees_adminfeature', 'sessioncheckins_adminfeature');
  if (!isOrganiser) call.refuse();
  const person = personByCode(call, call.text('token'));
  if (!person) return {success: 0, message: 'This code is not known.'};
  // The prefix is removed and put back, so 'email' and 'fields=email' read alike.
  const query = Object.fromEntries(new URLSearchParams(`fields=${call.text('fields').replace(/^fields=/, '')}`));
  const access = new TableAccess(call, 'appuser');
  // ids comes last, so the text in fields cannot point the read at another person. A read without
  // a result gives an empty row, and the person's own columns are then added regardless.
  const [row = {}] = readRows(access, {...query, ids: String(person.appuserid)}).resource as AnyRow[];
  const {eventid, email, username, userqrstring, isadmin} = person;
  return {success: 1, userdetails: {...row, eventid, email, username, userqrstring, isadmin}};
}

export const codeServices: Services = {
  'POST eventqr': call => {
    const service = call.text('service');
    // Names outside the table, inherited ones included, are refused.
    return Object.hasOwn(scanners, service) ? scanners[service]?.(call) : call.refuse();
  },
  'POST userqr': call => {
    if (call.text('service') === 'exportmydata') return exportMyData(call);
    return call.text('service') === 'getUserDetails' ? lookUp(call) : call.refuse();
  },
};
