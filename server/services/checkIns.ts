/*
 * Keeps and reports who has come to the event, for a single day or for the whole of it. Both kinds
 * of check-in share one table and differ only in the day's id, which is 0 for the whole event. The
 * readers gather rows through checkInsOn or findCheckIn, while updateCheckIn settles right, person
 * and days before writeCheckIn touches a row. Check-ins made offline take a path of their own and
 * only concern the whole event.
 */
import {attendees, ids, isPresent, shiftedFor, ticketsOf} from '../domain/people';
import {type Call} from '../http/Call';
import {notFound} from '../http/Refusal';
import {type Services} from '../http/services';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {localTime, timeOf, timeText} from '../times';
import {personByCode} from './scannedCodes';

type CheckIn = Row<'checkins'>;

/**
 * This guards the three reports; changes ask mayDo, which tells checking in from checking out.
 */
const mayManage = (call: Call) => call.mayOrganise('manageattendees_adminfeature') || call.isKioskStaff;

/** The days of the event are those of its first schedule tab. */
function eventDays({db, eventid}: Call): Row<'scheduledates'>[] {
  // An event can have several schedule tabs, as Harbour has Programme and Workshops; days that
  // belong only to a later one don't count here.
  const tab = db.apptabs.find(row => row.eventid === eventid && row.tabslected === 'schedule');
  return db.scheduledates.filter(row => row.apptabid === tab?.apptabid);
}

/** Today, or the first day when the event is not on. */
function currentDay(call: Call): Row<'scheduledates'> {
  const days = eventDays(call);
  // The date is the one in the event's time zone, not the server's: at 23:30 UTC it is already
  // tomorrow in Lisbon in summer.
  const today = localTime(Date.now(), call.event.eventtimezone).slice(0, 10);
  const day = days.find(row => row.scheduledate === today) ?? days[0];
  if (!day) throw notFound();
  return day;
}

/** A check-in for the whole event stands under no day. */
const WHOLE = 0;

/**
 * Both writers look here before they insert, which keeps it to one row for a person and a day.
 * WHOLE is passed as a day like any other.
 */
function findCheckIn(call: Call, appuserid: number, scheduledateid: number): CheckIn | undefined {
  return call.db.checkins.find(row => row.appuserid === appuserid && row.scheduledateid === scheduledateid);
}

/** The check-ins of some days, with those for the whole event that were made on them. */
function checkInsOn(call: Call, days: Row<'scheduledates'>[]): CheckIn[] {
  const ids = new Set(days.map(day => day.scheduledateid));
  const dates = new Set(days.map(day => day.scheduledate));
  // A row for the whole event names no day, so the local date of its check-in time stands in:
  // somebody who checked in that way on the second day counts on the second day only.
  const dateOf = (row: CheckIn) => localTime(timeOf(row.checkindatetime), call.event.eventtimezone).slice(0, 10);
  return call.db.checkins.filter(
    row =>
      row.eventid === call.eventid &&
      (row.scheduledateid === WHOLE ? dates.has(dateOf(row)) : ids.has(row.scheduledateid)),
  );
}

function daysOfPerson(call: Call): AnyRow {
  if (!mayManage(call)) call.refuse();
  const person = call.db.appuser.get(call.number('appuserid'));
  if (!person || person.eventid !== call.eventid) throw notFound();
  const whole = findCheckIn(call, person.appuserid, WHOLE);
  return {
    appuserdata: {
      checkedin: Number(whole !== undefined),
      checkintime: whole?.checkindatetime ?? null,
      checkedout: Number(Boolean(whole?.checkoutdatetime)),
      checkedouttime: whole?.checkoutdatetime ?? null,
      email: shiftedFor(call, person.email),
      createdon: person.createdon,
      ...(call.isAdmin && {passcode: person.passcode}),
    },
    resource: eventDays(call).map(({scheduledateid, scheduledate}) => {
      // A day without a check-in is still listed, with id 0 and empty times.
      const row = findCheckIn(call, person.appuserid, scheduledateid);
      return {
        scheduledateid,
        id: row?.id ?? 0,
        scheduledate,
        checkedin: Number(row !== undefined),
        checkedout: Number(Boolean(row?.checkoutdatetime)),
        checkindatetime: row?.checkindatetime ?? null,
        checkoutdatetime: row?.checkoutdatetime ?? null,
      };
    }),
    ticketinfo: ticketsOf(call, person).map(ticket => ticket.ticketname),
  };
}

function liveCount(call: Call): AnyRow {
  if (!mayManage(call)) call.refuse();
  const day = currentDay(call);
  const rows = checkInsOn(call, [day]);
  // Somebody may have a row for the day and one for the whole event, so people are counted and not
  // rows. Those who left stay in the first figure: ten arrivals and three departures give 10 and
  // 3.
  const people = new Set(rows.map(row => row.appuserid));
  const out = new Set(rows.filter(row => row.checkoutdatetime !== null).map(row => row.appuserid));
  const date = new Intl.DateTimeFormat('en-GB', {day: 'numeric', month: 'long', year: 'numeric', timeZone: 'UTC'});
  return {
    resource: {},
    data: {
      date: date.format(timeOf(day.scheduledate)),
      checkedin: people.size,
      checkedout: out.size,
    },
  };
}

/** "99" asks for the whole event, otherwise a day's date; without either it is today. */
function statistics(call: Call): AnyRow {
  if (!mayManage(call)) call.refuse();
  const days = eventDays(call);
  // An empty value counts as none and means today. A date that isn't one of the event's days
  // matches nothing and gives empty lists.
  const wished = call.query.scheduledateid || currentDay(call).scheduledate;
  const rows = checkInsOn(
    call,
    days.filter(day => wished === '99' || day.scheduledate === wished),
  );
  const person = (appuserid: number) => call.db.appuser.get(appuserid);
  const unique = (list: CheckIn[]) => [...new Set(list.map(row => row.appuserid))];
  return {
    resource: [
      {
        eventdates: days.map(({scheduledate, scheduledateid}) => ({scheduledate, scheduledateid})),
        scheduledateid: wished,
        totalusers: attendees(call).length,
        checkedinusers: unique(rows).map(appuserid => {
          // Only the first of a person's groups is reported, or 0 for somebody without one.
          const [category = 0] = ids(person(appuserid)?.usercategory);
          const categoryname = call.db.usercategories.get(category)?.groupname ?? '';
          return {appuserid, usercategory: String(category), categoryname};
        }),
        checkedoutusers: unique(rows.filter(row => row.checkoutdatetime !== null)).map(appuserid => ({appuserid})),
      },
    ],
  };
}

/** Refusals of a check-in come with status 200 and a number. */
const refused = (errorcode: 401 | 403 | 404 | 405) => ({errorcode});

function namedDay(call: Call): Row<'scheduledates'> | undefined {
  const id = call.number('eventscheduledateid');
  const instant = call.text('instantdate').slice(0, 10);
  const days = eventDays(call);
  // An id goes before a date, and a date before today. An id or date that matches no day gives
  // undefined, without falling back to today.
  if (id > 0) return days.find(day => day.scheduledateid === id);
  return instant ? days.find(day => day.scheduledate === instant) : currentDay(call);
}

/**
 * Being kiosk staff is enough to check people in, but not to check them out.
 */
function mayDo(call: Call, action: string): boolean {
  if (action === 'checkout') return call.mayOrganise('manageattendees_checkout');
  return call.mayOrganise('manageattendees_checkin') || call.isKioskStaff;
}

/** Checks somebody in or out, or undoes it. False: a check-out without a check-in. */
function writeCheckIn(call: Call, appuserid: number, scheduledateid: number, action: string): boolean {
  const table = call.db.checkins;
  const existing = findCheckIn(call, appuserid, scheduledateid);
  const isReset = call.number('reset') === 1;
  const named = call.text('datetime');
  // A time in any other form, such as "9:00", is replaced by the present one.
  const time = /^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/.test(named) ? named : timeText();
  // Undoing a check-out clears only its time; the check-in stays.
  if (action === 'checkout') {
    if (existing) table.change(existing, {checkoutdatetime: isReset ? null : time});
    return existing !== undefined;
  }
  // Undoing a check-in removes the row and with it any check-out. If there is no row, nothing
  // happens and it still counts as done.
  if (isReset) {
    if (existing) table.delete(existing);
  } else if (existing) {
    // A time picked by hand corrects the first one; somebody who comes back is in again.
    table.change(existing, named ? {checkindatetime: time} : {checkoutdatetime: null});
  } else {
    table.insert({eventid: call.eventid, appuserid, scheduledateid, checkindatetime: time});
  }
  return true;
}

function updateCheckIn(call: Call): AnyRow {
  const action = call.text('actiontype') === 'checkout' ? 'checkout' : 'checkin';
  if (!mayDo(call, action)) return refused(401);
  const token = call.text('qrtoken');
  const person = token ? personByCode(call, token) : call.db.appuser.get(call.number('appuserid'));
  if (!person || person.eventid !== call.eventid || !isPresent(person)) return refused(404);
  const type = call.text('type');
  // "whole" gives only the row for the event, "daily" only the day's, and any other type or none
  // gives both.
  const targets = type === 'daily' ? [] : [WHOLE];
  if (type !== 'whole') {
    const day = namedDay(call);
    // This returns before anything is written, so an unknown day doesn't leave a check-in for the
    // whole event behind.
    if (!day) return refused(403);
    targets.push(day.scheduledateid);
  }
  // All targets are written first and judged afterwards; calling some directly on the writes would
  // stop after the first success. A check-out therefore fails with 405 only if none of the targets
  // had a check-in.
  const done = targets.map(target => writeCheckIn(call, person.appuserid, target, action));
  return done.some(Boolean) ? {resource: [], success: 1} : refused(405);
}

/** Check-ins that the kiosk made offline. The earlier one of two wins. */
function addOfflineCheckIns(call: Call): AnyRow {
  if (!mayDo(call, 'checkin')) call.refuse();
  const {db} = call;
  const rows = Array.isArray(call.body.resource) ? (call.body.resource as AnyRow[]) : [];
  for (const {appuserid, checkintime} of rows) {
    const person = db.appuser.get(Number(appuserid));
    // An unusable entry is passed over without stopping the rest, and the reply doesn't mention
    // it.
    if (!person || person.eventid !== call.eventid || typeof checkintime !== 'string') continue;
    // Looked up anew for each entry, so two for the same person in one batch also meet: 09:10
    // followed by 08:55 on the same day leaves 08:55.
    const existing = findCheckIn(call, person.appuserid, WHOLE);
    if (!existing) {
      const {appuserid: id, eventid} = person;
      db.checkins.insert({eventid, appuserid: id, scheduledateid: WHOLE, checkindatetime: checkintime});
    } else if (checkintime < existing.checkindatetime) {
      // The times are compared as text, which follows the clock as long as both are written year
      // first and with the same number of digits.
      db.checkins.change(existing, {checkindatetime: checkintime});
    }
  }
  return {success: 1};
}

export const checkInServices: Services = {
  'POST get_common/checkindates': daysOfPerson,
  'GET get_common/liveUserCount': liveCount,
  'GET get_common/checkin_statistics': statistics,
  'POST post_common/updateusercheckinDates': updateCheckIn,
  'POST post_common/offlinecheckinupdate': addOfflineCheckIns,
};
