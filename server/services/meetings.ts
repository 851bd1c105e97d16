/*
 * Answers the requests around meetings: booking or changing one, settling places at a table,
 * listing free slots and bookable people, and reading the caller's itinerary. One route carries
 * three jobs, told apart by the posted data: a mid goes to changeTable, a missing or zero id to
 * newMeeting, and another id to a change of that meeting. Booking picks somebody free from the
 * other side and checks the room before it stores the row, so a refusal leaves nothing behind.
 */
import {boothOf, staffOf} from '../domain/booths';
import {changeMeeting, isBusy, isRoomTaken, tellOfMeeting} from '../domain/meetingChanges';
import {isPresent} from '../domain/people';
import {type Call} from '../http/Call';
import {notFound, Refusal} from '../http/Refusal';
import {type Services} from '../http/services';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {MINUTE} from '../times';
import {type Party, partyOf, slotsFor} from './meetingSlots';

type Meeting = Row<'meeting_new'>;

/**
 * Posted parts are of unknown shape. Null, text and arrays become an empty object, so reading a
 * key gives undefined instead of failing.
 */
function record(value: unknown): AnyRow {
  return value && typeof value === 'object' && !Array.isArray(value) ? (value as AnyRow) : {};
}

/** The holder of a table lets people in or turns them away; a guest takes a place back or joins a public one. */
function changeTable(call: Call, data: AnyRow): AnyRow {
  const {db, me} = call;
  const table = db.sessions.get(Number(data.mid));
  const person = Number(data.user1);
  const isHolder = table?.holder === me;
  if (!table || table.holder === null || !(isHolder || person === me)) return call.refuse();
  const {sessionid} = table;
  const request = db.tablerequests.find(row => row.sessionid === sessionid && row.appuserid === person);
  if (data.status === 'cancelled') {
    if (request) db.tablerequests.delete(request);
    db.sessions.change(table, {});
    return {resource: [{id: sessionid}]};
  }
  // A guest whose request is not accepted yet gets no further than asking: a first request is
  // stored, a repeated one stays as it is, and capacity is not checked here.
  if (!isHolder && request?.status !== 'accepted') {
    if (!request) db.tablerequests.insert({eventid: call.eventid, sessionid, appuserid: person});
    return {resource: [{id: sessionid}]};
  }
  // Who has withdrawn a request no longer wants the place.
  if (!request) throw new Refusal('request_withdrawn');
  const taken = db.tablerequests.filter(row => row.sessionid === sessionid && row.status === 'accepted').length;
  // The added 1 keeps one place beyond the accepted requests. With a capacity of 4, two accepted
  // give 3 and a third gets in, while three give 4 and the next is refused. A capacity of 0 means
  // no limit, and a request accepted before skips the test.
  if (request.status !== 'accepted' && table.capacity > 0 && taken + 1 >= table.capacity)
    throw new Refusal('no_capacity');
  db.tablerequests.change(request, {status: 'accepted'});
  return {resource: [{id: sessionid}]};
}

/** The person on the other side; for a company a member of its staff who is free then. */
function invited(call: Call, party: Party, times: {starttime: number; endtime: number}): Row<'appuser'> {
  // The first free person in the party's order gets the meeting; an empty party is refused like a
  // busy one.
  const free = party.people.find(person => !isBusy(call, person.appuserid, times));
  if (!free) throw new Refusal(party.booth ? 'no_capacity' : 'user_not_available');
  return free;
}

function newMeeting(call: Call, data: AnyRow, other: AnyRow): Meeting {
  const wished = call.db.meeting_new.cast(data);
  const times = {starttime: wished.starttime ?? 0, endtime: wished.endtime ?? 0};
  // Start and end count seconds, Date.now() milliseconds, hence the factor 1000. A missing time
  // counts as 0 and is refused; a start less than MINUTE ago still passes.
  if (times.endtime <= times.starttime || times.starttime * 1000 < Date.now() - MINUTE) {
    throw new Refusal('Choose a time that is still to come.');
  }
  const party = partyOf(call, Number(data.user1) === call.me ? Number(data.user2) : Number(data.user1), other);
  const guest = invited(call, party, times);
  const room = wished.linked_track ?? null;
  if (isRoomTaken(call, room, times)) throw new Refusal('no_capacity');
  const settings = call.db.meeting_settings.find(row => row.appuserid === guest.appuserid);
  // The wished columns come first so that the ones below override whatever the client sent for
  // them. Without a settings row for the guest the meeting starts as scheduled.
  const meeting = call.db.meeting_new.insert({
    ...wished,
    eventid: call.eventid,
    user1: call.me,
    user2: guest.appuserid,
    createdby: call.me,
    updatedby: call.me,
    companyid: party.booth?.id ?? null,
    companytype: party.booth?.type ?? null,
    status: settings?.autoconfirm === 1 ? 'accepted' : 'scheduled',
  });
  tellOfMeeting(call, meeting, 'created');
  return meeting;
}

function scheduleMeeting(call: Call): AnyRow {
  const data = record(call.body.data);
  const other = record(call.body.other);
  if (data.mid) return changeTable(call, data);
  const id = Number(data.id ?? 0);
  if (id === 0) return {resource: [{id: newMeeting(call, data, other).id}]};
  const meeting = call.db.meeting_new.get(id);
  // An outsider gets the same answer as for an unknown id, so the reply does not tell that the
  // meeting exists.
  if (!meeting || ![meeting.user1, meeting.user2].includes(call.me)) throw notFound();
  call.db.meeting_new.change(meeting, changeMeeting(call, meeting, call.db.meeting_new.cast(data)));
  return {resource: [{id}]};
}

function meetingSlots(call: Call): AnyRow {
  const others = record(call.body.others);
  return {resource: slotsFor(call, partyOf(call, call.number('receiver'), others), others.public === true)};
}

/** Whom and what one can book without being asked back: people, rooms and companies that are open to it. */
function publicMeetings(call: Call): AnyRow {
  const {db, eventid} = call;
  const rooms = db.rooms
    .filter(row => row.eventid === eventid)
    .map(({id, name, users}) => ({id, name, users: users as number[]}));
  const users = [...new Set(rooms.flatMap(room => room.users))];
  const staff = db.appuser.filter(
    person => person.eventid === eventid && isPresent(person) && person.ismeetingavailable === 1,
  );
  // Several staff can belong to one booth. The key joins type and id, since a bare id could stand
  // for booths of two types.
  const booths = new Map(
    staff.flatMap(person => boothOf(person) ?? []).map(booth => [`${booth.type} ${booth.id}`, booth]),
  );
  const company = [...booths.values()]
    .filter(booth => staffOf(call, booth).length > 0)
    .map(({id, type}) => ({id, type}));
  return {resource: {total: users.length + company.length, users, rooms, company}};
}

function myItinerary({db, me}: Call): AnyRow {
  const items = db.itinerary.filter(row => row.appuserid === me);
  const sorted = items.sort((left, right) => left.activitydate_gmt.localeCompare(right.activitydate_gmt));
  return {
    resource: sorted.map(({itinerary_vouchers_by_itinerary_items_id: vouchers, ...item}) => ({
      ...item,
      itinerary_vouchers_by_itinerary_items_id: vouchers ?? [],
    })),
  };
}

export const meetingServices: Services = {
  'POST post_common/schedule_meeting': scheduleMeeting,
  'POST meetingslots': meetingSlots,
  'GET get_common/publicmeetings': publicMeetings,
  'POST get_common/myItinerary': myItinerary,
};
