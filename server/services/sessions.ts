/*
 * Serves what happens around a single session: its page details, seats, check-ins, edits by
 * speakers, questions and the agenda as a PDF. Most handlers first fetch the session through
 * sessionOf, which ties it to the caller's event, and then check the caller's rights before they
 * read or change rows. The check-in handlers share one permission and one idea of who came, taken
 * from the check-in rows. freeSeats relies on that to take seats back before it fills them again.
 */
import {commentsOn} from '../domain/comments';
import {mayModerate} from '../domain/moderation';
import {english, parsed} from '../domain/people';
import {fillSeats, rsvpMap, seatsTaken} from '../domain/rsvp';
import {onePagePdf} from '../files/pdf';
import {type Call} from '../http/Call';
import {notFound, Refusal} from '../http/Refusal';
import {guest, type Services} from '../http/services';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {localTime, timeOf} from '../times';

type Session = Row<'sessions'>;

/**
 * The id comes from the sessionid of the call unless the caller passes another. A session of a
 * different event gets the same refusal as one that does not exist, so the handlers below need no
 * event check of their own.
 */
function sessionOf(call: Call, id = call.number('sessionid')): Session {
  const session = call.db.sessions.get(id);
  if (!session || session.eventid !== call.eventid) throw notFound();
  return session;
}

/** What the page of a session needs besides the programme. */
function userInfo(call: Call): AnyRow {
  const {db, me} = call;
  const {sessionid, mapid} = sessionOf(call);
  // A caller number of zero or less matches no check-in here and no rating below, so such a caller
  // gets "none" and false.
  const checkIn = db.session_checkin.find(row => row.sessionid === sessionid && row.checkinbyid === me && me > 0);
  const isRated = db.sessionratings.find(row => row.sessionid === sessionid && row.appuserid === me && me > 0);
  const polls = db.poll_questions.filter(row => row.sessionid === sessionid && !row.isarchived);
  // A poll is open for the caller as long as no result row carries their id. With three current
  // polls and a result for one of them, unanswered_polls is 2.
  const isOpen = (pollid: number) => !db.poll_results.find(row => row.pollid === pollid && row.appuserid === me);
  const form = db.event_forms.get(call.number('formid'));
  return {
    resource: {
      checkinstatus: checkIn ? (checkIn.checkouton ? 'checkedout' : 'checkedin') : 'none',
      rating: isRated !== undefined,
      unanswered_polls: call.caller ? polls.filter(row => isOpen(row.pollid)).length : 0,
      ...(mapid && {map: {interactivemapid: mapid}}),
      ...(form && {rating_form: {formid: form.formid, formjson: form.formjson}}),
      comments: commentsOn(db, 'comments', 'sessionid', sessionid),
    },
  };
}

function rsvpState(call: Call): AnyRow {
  const session = sessionOf(call);
  return {
    resource: {
      results: rsvpMap(call),
      count: seatsTaken(call, session.sessionid),
      waitlistmode: session.waitlist === 1,
    },
  };
}

const mayCheckSessions = (call: Call) => call.mayOrganise('sessioncheckins_adminfeature');

function sessionsToCheck(call: Call): AnyRow {
  if (!mayCheckSessions(call)) call.refuse();
  // Rows with a holder are meeting tables and are left out, as are sessions that need no check-in.
  const sessions = call.db.sessions.filter(
    row => row.eventid === call.eventid && row.holder === null && row.checkintype !== 'nocheckinneeded',
  );
  return {resource: sessions.map(({sessionid, title, capacity}) => ({sessionid, title, capacity}))};
}

/** Everybody who came, then those with a seat who have not. */
function whoCame(call: Call): AnyRow {
  if (!mayCheckSessions(call)) call.refuse();
  const {sessionid} = sessionOf(call);
  const rows = call.db.session_checkin.filter(row => row.sessionid === sessionid);
  const came = new Set(rows.map(row => row.checkinbyid));
  // Seats of people already in the check-in rows are skipped so that nobody is listed under both
  // types. With check-ins by 4 and 5 and seats for 5 and 6, the reply lists 4 and 5 as check-ins
  // and 6 as rsvp.
  const expected = call.db.session_rsvp.filter(
    row => row.sessionid === sessionid && row.isrsvp && !came.has(row.appuserid),
  );
  return {
    resource: [
      ...rows.map(({id, checkinbyid, createdon, checkouton}) => ({
        id,
        userid: checkinbyid,
        type: 'sessioncheckin',
        createdon,
        checkouton,
      })),
      ...expected.map(({appuserid}) => ({userid: appuserid, type: 'rsvp'})),
    ],
    meta: {checkin_count: rows.length, checkout_count: rows.filter(row => row.checkouton !== null).length},
  };
}

/** Gives the seats of people who have not come to those who wait. */
function freeSeats(call: Call): AnyRow {
  if (!mayCheckSessions(call)) call.refuse();
  const session = sessionOf(call);
  // A session without seat booking or check-in gives no way to tell who stayed away, so nothing is
  // deleted and the reply carries a code instead of a refusal.
  if (session.rsvp !== 1 || session.checkintype === 'nocheckinneeded') return {success: 0, code: 'not_enabled'};
  const {sessionid} = session;
  const came = new Set(call.db.session_checkin.filter(row => row.sessionid === sessionid).map(row => row.checkinbyid));
  // This must come before fillSeats, which is to work with the places given up here. Rows without
  // isrsvp are kept, as are the seats of everybody who has checked in.
  call.db.session_rsvp.deleteWhere(row => row.sessionid === sessionid && row.isrsvp && !came.has(row.appuserid));
  fillSeats(call, sessionid);
  return {success: 1, code: 'success'};
}

const links = ['videolink', 'additionalvideo1', 'additionalvideo2', 'additionalvideo3', 'additionalvideo4'];
const files = ['file1', 'file2', 'file3', 'file4', 'file5'];

/** Speakers keep the files and videos of their sessions, and the texts where the event allows it. */
function editSession(call: Call): AnyRow {
  const session = sessionOf(call, Number(call.request.params.id));
  const settings = parsed<{session_linked_speaker?: string}>(call.eventSettings.custom_settings, {});
  // Administrators may edit everything. A speaker of this session gets the level from the event
  // settings, with "none" when it is not set, and everybody else gets "none".
  const level = call.isAdmin
    ? 'all'
    : call.speaksAt(session.sessionid)
      ? (settings.session_linked_speaker ?? 'none')
      : 'none';
  if (level === 'none') call.refuse();
  // Any level other than "none" opens the links and files, but only "all" adds the title and
  // description.
  const columns = [...links, ...files, ...(level === 'all' ? ['title', 'description'] : [])];
  // Only listed columns that are present in the body are changed. A body with videolink and
  // capacity changes videolink alone, and a column sent as null is still passed on, because the
  // test is for presence and not for value.
  const changes = Object.fromEntries(columns.flatMap(name => (name in call.body ? [[name, call.body[name]]] : [])));
  call.db.sessions.change(session, changes);
  return {success: 1};
}

function editQuestion(call: Call): AnyRow {
  const question = call.db.live_qa.get(Number(call.request.params.id));
  if (!question || question.eventid !== call.eventid) throw notFound();
  if (!mayModerate(call, question.sessionid)) call.refuse();
  // A member missing from the body keeps its present value, so a request can change one of the two
  // flags without touching the other.
  const {isimportant = question.isimportant, ispublished = question.ispublished} = call.body;
  call.db.live_qa.change(question, call.db.live_qa.cast({isimportant, ispublished}));
  return {success: 1};
}

/** The caller's sessions: seats, bookmarks and bought places. */
function downloadAgenda(call: Call): AnyRow {
  if (call.text('type') !== 'downloadschedules') throw new Refusal('This script does not exist.');
  const {db, me, event} = call;
  // The set merges the four sources, so a session that is both bookmarked and bought appears once
  // in the agenda.
  const ids = new Set([
    ...db.session_rsvp.filter(row => row.appuserid === me && row.isrsvp).map(row => row.sessionid),
    ...db.bookmarks.filter(row => row.appuserid === me && row.type === 'schedule').map(row => row.typeid),
    ...db.purchases.filter(row => row.appuserid === me).map(row => row.sessionid),
    ...((call.user.my_sessions ?? []) as number[]),
  ]);
  // The ids are gathered without regard to the event, so sessions of other events have to be
  // dropped here.
  const sessions = db.sessions.filter(row => ids.has(row.sessionid) && row.eventid === call.eventid);
  sessions.sort((left, right) => left.starttime_gmt.localeCompare(right.starttime_gmt));
  const lines = sessions.map(row => {
    const start = localTime(timeOf(row.starttime_gmt), event.eventtimezone).slice(0, 16);
    // Empty parts are removed before joining, so a session without a location leaves no trailing
    // gap.
    return [start, english(row.title), row.location].filter(Boolean).join('   ');
  });
  const agenda = lines.length > 0 ? lines : ['You have not chosen any sessions yet.'];
  const text = agenda.join('\n');
  // Devices keep a downloaded file for good, so a changed agenda gets a new name.
  const known = call.world.agendas.get(me);
  // An unchanged agenda returns the same path as last time, and any difference in the text takes a
  // fresh number.
  const pdfname =
    known?.text === text
      ? known.path
      : `morvella/${call.eventid}/documents/agenda_${me}_${call.world.nextNumber()}.pdf`;
  // The text is kept beside the path because the next download compares against it to decide
  // whether a new name is needed.
  call.world.agendas.set(me, {text, path: pdfname});
  call.world.files.set(pdfname, {bytes: onePagePdf(`Agenda of ${call.user.username}`, agenda), from: ''});
  return {success: true, resource: {pdfname}};
}

export const sessionServices: Services = {
  'POST get_common/session_user_info': guest(userInfo),
  'GET get_common/session_rsvp': rsvpState,
  'GET get_common/my_rsvps': call => ({resource: rsvpMap(call)}),
  'GET get_common/checkinSessions': sessionsToCheck,
  'POST get_common/sessionCheckins': whoCame,
  'POST eventqr/cancelconfirmedrsvp': freeSeats,
  'PATCH patch_common/session/:id': editSession,
  'PATCH patch_common/live_qa/:id': editQuestion,
  'POST custom_script': downloadAgenda,
};
