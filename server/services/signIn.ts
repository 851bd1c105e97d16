/*
 * Signs people in with a mailed passcode or a login token and then keeps their session and device
 * up to date. magicEmail finds the person and mails a passcode, verifyToken checks what comes
 * back, and both end in signedIn, which opens the session. The state between these calls lives in
 * the world: login tokens, pending tokens, wrong tries and the time of the last verification.
 * registerDevice depends on that last entry, as it may run before the app uses its new session.
 * Other handlers move a person to another event or list their events.
 */
import {eventRow} from '../domain/eventRows';
import {english, ownRow, parsed, sameText} from '../domain/people';
import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {guest, type Services, signIn} from '../http/services';
import {parseFilter, valuesAskedFor} from '../tables/filter';
import {readRows} from '../tables/reads';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {TableAccess} from '../tables/TableAccess';
import {MINUTE} from '../times';
import {randomText} from '../World';

type Person = Row<'appuser'>;

const mostWrongTries = 5;
const isAddress = (text: string) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);
/**
 * Everything but digits is dropped, so "+00 (12) 345-678" and "0012345678" compare as equal.
 */
const digitsOf = (text: string) => text.replace(/\D/g, '');
const isPhone = (text: string) => /^\+?[\d\s()-]{6,}$/.test(text);

/** The person with this address or, where the event signs people in by phone, with this number. */
function personNamed(call: Call, name: string): Person | undefined {
  const settings = parsed<{enable_phone_based_login?: boolean}>(call.eventSettings.custom_settings, {});
  // Unless the event allows phone login and the name looks like a number, this stays undefined and
  // only addresses are compared. That keeps people without a phone, whose digits are empty, from
  // matching by accident.
  const number = settings.enable_phone_based_login && isPhone(name) ? digitsOf(name) : undefined;
  return call.db.appuser.find(
    person =>
      person.eventid === call.eventid &&
      (sameText(person.email, name) || (number !== undefined && digitsOf(person.phone ?? '') === number)),
  );
}

/** The reply to a completed sign-in, with a new session. */
export function signedIn(call: Call, person: Person): AnyRow {
  const event = call.db.event.get(person.eventid);
  if (!event) throw new Refusal('not found', 404);
  // registerDevice reads this entry to accept the device for a short time after sign-in.
  call.world.verified.set(person.appuserid, {device: call.request.device, at: Date.now()});
  const session = call.world.sessions.open(person.appuserid, person.eventid);
  return {
    isverified: true,
    token: {session_token: session},
    user: ownRow(call, person),
    eventdetails: [eventRow(call.db, event)],
  };
}

function mailPasscode(call: Call, person: Person, subject: string): void {
  const to = person.email ?? person.phone ?? '';
  const passcode = person.passcode ?? '';
  // This token goes out with the mail and signs the person in without a passcode. It is separate
  // from the pending token that magicEmail returns, which does need one.
  const token = randomText('lt');
  call.world.loginTokens.set(token, person.appuserid);
  // A new mail clears the count of wrong tries, which is the way back in for somebody who has used
  // them up.
  call.world.wrongTries.set(person.appuserid, 0);
  const query = new URLSearchParams({email: to, passcode}).toString();
  call.world.send({to, subject, passcode, token, link: `harbour://demo/open/${person.eventid}/autologin?${query}`});
}

/** An organiser sends somebody the mail with which they get into the app. */
function sendWelcome(call: Call, name: string): AnyRow {
  if (!call.mayOrganise('manageattendees_adminfeature')) call.refuse();
  const person = personNamed(call, name);
  if (!person) throw new Refusal('This person is not registered for the event.');
  mailPasscode(call, person, `Welcome to ${english(call.event.eventname)}`);
  return {success: 1};
}

function magicEmail(call: Call): AnyRow {
  const name = call.text('email').trim();
  // Any source other than "peer" is handled as an organiser's request, and sendWelcome checks the
  // right for that.
  if (call.text('source') !== 'peer') return sendWelcome(call, name);
  if (!isAddress(name) && !isPhone(name)) return {errorcode: 1};
  const person = personNamed(call, name);
  // A closed event is reported before the person is looked at, so code 4 comes back whether or not
  // the name is registered. An unknown name at an open event gets an empty reply and no mail.
  if (call.event.notopen) return {errorcode: 4};
  if (!person) return {};
  if (person.userwaitlistmode === 1) return {errorcode: 2};
  if (person.isactive === 0) return {errorcode: 3};
  const passcode = call.text('apcode');
  // A passcode sent along is checked at once. This path returns before any mail is sent, so a
  // wrong try here does not reset the counter.
  if (passcode) return isRightPasscode(call, person, passcode) ? signedIn(call, person) : {errorcode: 5};
  mailPasscode(call, person, 'Your passcode');
  const token = randomText('pc');
  // The app sends this token back with the passcode, and verifyToken finds the person through it.
  call.world.pending.set(token, person.appuserid);
  return {token};
}

/** Guessing is over after a few wrong tries, until the person asks for a new mail. */
function isRightPasscode({world}: Call, {appuserid, passcode}: Person, tried: string): boolean {
  const wrongTries = world.wrongTries.get(appuserid) ?? 0;
  // The limit is tested together with the passcode. After five wrong tries the count is 5, so even
  // the right passcode fails on the sixth, and the count goes on rising.
  const isRight = wrongTries < mostWrongTries && tried.trim() === passcode;
  world.wrongTries.set(appuserid, isRight ? 0 : wrongTries + 1);
  return isRight;
}

function verifyToken(call: Call): AnyRow {
  const {world} = call;
  const token = call.text('token');
  if (call.text('autologin') === '1') {
    const person = call.db.appuser.get(world.loginTokens.get(token));
    if (!person) return {errorcode: 5};
    // A login token works once. It is removed before the session is opened, so the same token
    // gives code 5 the next time.
    world.loginTokens.delete(token);
    return signedIn(call, person);
  }
  const person = call.db.appuser.get(world.pending.get(token));
  if (!person) return {errorcode: 5};
  if (!isRightPasscode(call, person, call.text('passcode'))) {
    // isRightPasscode has already raised the count, so the fifth wrong try brings it to 5 and
    // drops the pending token. Before that the token stays, so the person can try again.
    if ((world.wrongTries.get(person.appuserid) ?? 0) >= mostWrongTries) world.pending.delete(token);
    return {errorcode: 5};
  }
  world.pending.delete(token);
  return signedIn(call, person);
}

function renewSession(call: Call): AnyRow {
  const token = call.world.sessions.renew(call.request.token);
  if (!token) throw new Refusal('session expired', 401);
  return {session_token: token};
}

/** Right after signing in the app has not put its new session into the headers yet. */
function registerDevice(call: Call): AnyRow {
  const person = call.db.appuser.get(call.number('appuserid'));
  const device = call.text('logindeviceid');
  const verified = person && call.world.verified.get(person.appuserid);
  // The verification must be under two minutes old, and the device named in the body must be the
  // one that makes the request. A verification that recorded a different device does not count.
  const isJustVerified =
    verified !== undefined &&
    // A sign-in page of another system does not know the device.
    ['', device].includes(verified.device) &&
    device === call.request.device &&
    Date.now() - verified.at < 2 * MINUTE;
  // The test for undefined matters, because an unknown person and a call without a caller would
  // otherwise compare as equal.
  const isOwn = person !== undefined && person.appuserid === call.caller?.appuserid;
  if (!person || !(isOwn || isJustVerified)) call.refuse();
  const isLeaving = call.body.logout === true;
  // Logging out clears the device, after which authStatus no longer sees the person as signed in
  // elsewhere.
  call.db.appuser.change(person, {logindeviceid: isLeaving ? null : device}, {quiet: true});
  return {success: 1};
}

/** The device on which one person signed in last: all that is told of a person without a session. */
function devices(call: Call): AnyRow {
  const filter = parseFilter(call.query.filter ?? '');
  const [email] = valuesAskedFor(filter, 'email');
  const [id] = valuesAskedFor(filter, 'appuserid');
  // When no id is asked for, Number gives NaN, which equals no row, so the search then rests on
  // the address alone.
  const person = call.db.appuser.find(
    row => row.eventid === call.eventid && (sameText(row.email, email) || row.appuserid === Number(id)),
  );
  return {resource: person?.logindeviceid ? [{logindeviceid: person.logindeviceid}] : []};
}

/** The same person at another event: a new session without a new passcode. */
function switchEvent(call: Call): AnyRow {
  const {session} = call.request;
  const here = session && call.db.appuser.get(session.appuserid);
  const [wished] = valuesAskedFor(parseFilter(call.query.filter ?? ''), 'email');
  // The address asked for has to be the caller's own at the event of their session. The person is
  // then looked up at the event of this call, so nobody can switch into someone else's entry.
  const there = here?.email && sameText(here.email, wished) ? personNamed(call, here.email) : undefined;
  // A switch that is not possible gives an empty list and not an error, whether the person is
  // missing, inactive or waiting, or the event is not open.
  if (!there || there.isactive === 0 || there.userwaitlistmode === 1 || call.event.notopen) return {resource: []};
  call.world.verified.set(there.appuserid, {device: call.request.device, at: Date.now()});
  const token = call.world.sessions.open(there.appuserid, there.eventid);
  return {resource: [{...ownRow(call, there), session_token: token}]};
}

function readPeople(call: Call): AnyRow {
  // The same route serves two purposes: a request for a token switches events, and anything else
  // is a plain read of the table.
  return call.query.include_token === 'true'
    ? switchEvent(call)
    : readRows(new TableAccess(call, 'appuser'), call.query);
}

/** The other events of the caller. The app wants a bare list. */
export function otherEvents(call: Call): AnyRow[] {
  const {email} = call.user;
  // People at the present event are left out, so the list holds only other events where the same
  // address is active.
  const elsewhere = call.db.appuser.filter(
    person => person.eventid !== call.eventid && person.isactive === 1 && sameText(person.email, email),
  );
  const group = call.text('group_number');
  // A person whose event is not found gives an empty list, which flatMap drops.
  return elsewhere
    .flatMap(person => call.db.event.get(person.eventid) ?? [])
    .filter(event => !group || event.groups.split(',').includes(group))
    .map(event => eventRow(call.db, event));
}

export const signInServices: Services = {
  'POST magicemail': signIn(magicEmail),
  'POST verifytoken': signIn(verifyToken),
  'PUT user/session': signIn(renewSession),
  'POST post_common/appuser_devices': signIn(registerDevice),
  'GET morvella/_table/appuser_devices': signIn(devices),
  'GET insights/_table/appuser': guest(readPeople),
};
