/*
 * Works out when a person or a company can be met. partyOf turns an id into the people who are
 * available, and slotsFor takes that result, asks hoursOf for the hours of each and has slotsOfDay
 * cut them into slots. It then merges the slots of all people, leaves out taken rooms and groups
 * the rest by day and room. Slots count in seconds while the time helpers work in milliseconds,
 * hence the factors of 1000.
 */
import {type Booth, staffOf} from '../domain/booths';
import {isBusy, isRoomTaken} from '../domain/meetingChanges';
import {isPresent, parsed} from '../domain/people';
import {type Call} from '../http/Call';
import {notFound} from '../http/Refusal';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {isTimeZone, localTime, momentOf, timeOf} from '../times';

type Person = Row<'appuser'>;

/** One person, or a company with everybody who can stand in for it. */
export interface Party {
  name: string;
  image: string | null;
  people: Person[];
  booth?: Booth;
}

/** Opening hours of one weekday: Monday is 1, the minutes count from midnight. */
interface Window {
  day: number;
  from: number;
  till: number;
}

interface Slot {
  starttime: number;
  endtime: number;
}

interface RoomTimes {
  track: AnyRow;
  slots: AnyRow[];
}

interface MeetingHours {
  duration: number;
  breaktime: number;
  windows: Window[];
  zone: string;
}

/**
 * Only a public request can mean a company. In any other case the id is read as that of a person,
 * even if the type says exhibitor, and the caller's own id is answered as not found.
 */
export function partyOf(call: Call, id: number, {type, public: isPublic}: AnyRow): Party {
  if (isPublic === true && (type === 'exhibitor' || type === 'sponsor')) {
    const {db} = call;
    const company = type === 'exhibitor' ? db.exhibitors.get(id) : db.sponsor.get(id);
    if (!company || company.eventid !== call.eventid) throw notFound();
    // The two company tables name their picture column differently.
    const image = 'profileimage' in company ? company.profileimage : company.logoimgpath;
    return {name: company.name, image, people: available(staffOf(call, {type, id})), booth: {type, id}};
  }
  const person = call.db.appuser.get(id);
  if (!person || person.eventid !== call.eventid || person.appuserid === call.me) throw notFound();
  return {name: person.username, image: person.profileurl, people: available([person])};
}

/**
 * The list may end up empty; slotsFor then offers no days but still returns the name and picture.
 */
function available(people: Person[]): Person[] {
  return people.filter(person => isPresent(person) && person.ismeetingavailable === 1);
}

interface Defaults {
  default_duration?: number;
  default_breaktime?: number;
}

const wholeDay = {from: 9 * 60, till: 19 * 60};

function hoursOf(call: Call, {appuserid}: Person): MeetingHours {
  const own = call.db.meeting_settings.find(row => row.appuserid === appuserid);
  const defaults = parsed<Defaults>(call.eventSettings.meetingsettings, {});
  const windows = parsed<Window[]>(own?.schedule, []);
  // A person's own zone counts only together with their own windows. The default windows are meant
  // in the time of the event.
  const zone = own && isTimeZone(own.timezone) && windows.length > 0 ? own.timezone : call.event.eventtimezone;
  // A duration of 0 falls through to the next default, since slots without length and break would
  // never move the loop in slotsOfDay forward. A break of 0 is a valid choice and is kept.
  return {
    duration: own?.duration || defaults.default_duration || 15,
    breaktime: own?.breaktime ?? defaults.default_breaktime ?? 0,
    windows: windows.length > 0 ? windows : [1, 2, 3, 4, 5, 6, 7].map(day => ({day, ...wholeDay})),
    zone,
  };
}

const clockTime = (minutes: number) =>
  `${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}:00`;

/** Cut by the clock that runs on, not by the one on the wall: a change of summer time neither doubles nor shifts a slot. */
export function slotsOfDay(date: string, {duration, breaktime, windows, zone}: MeetingHours): Slot[] {
  // getUTCDay gives 0 for Sunday, which becomes 7 to fit weeks that start with Monday as 1.
  const weekday = new Date(timeOf(date)).getUTCDay() || 7;
  return windows
    .filter(window => window.day === weekday)
    .flatMap(({from, till}) => {
      // Each end is converted on its own, so a change of the clocks between them alters the real
      // length: in Lisbon, 00:20 to 03:10 on the spring day lasts 110 minutes, not 170.
      const [opening, closing] = [from, till].map(minutes => momentOf(`${date} ${clockTime(minutes)}`, zone) / 1000);
      const slots = [];
      // A slot must end by closing time. With 30 minutes and a break of 10, the hours 09:00 to
      // 10:10 give 09:00 and 09:40, the second ending exactly at closing.
      for (let starttime = opening; starttime + duration * 60 <= closing; starttime += (duration + breaktime) * 60) {
        slots.push({starttime, endtime: starttime + duration * 60});
      }
      return slots;
    });
}

/** The rooms and tables where meetings take place on a day, or one entry without a name. */
function roomsOf({db}: Call, scheduledateid: number): {scheduletrackid: number; trackname: string | null}[] {
  const tracks = db.tracks.filter(track => track.scheduledateid === scheduledateid);
  const rooms = tracks.map(({scheduletrackid, trackname}) => ({scheduletrackid, trackname}));
  return rooms.length > 0 ? rooms : [{scheduletrackid: 0, trackname: null}];
}

/**
 * The times at which the other side is free, by room and by the day on which they fall where the caller reads them. A
 * company is free while one of its staff is.
 */
export function slotsFor(call: Call, party: Party, isPublic: boolean): AnyRow {
  const {db} = call;
  const zone = isTimeZone(call.text('timezone')) ? call.text('timezone') : call.event.eventtimezone;
  const tab = db.apptabs.find(row => row.eventid === call.eventid && row.tabslected === 'meetings');
  const dates = party.people.length > 0 ? db.scheduledates.filter(row => row.apptabid === tab?.apptabid) : [];
  const now = Date.now() / 1000;
  const hours = party.people.map(person => ({person, hours: hoursOf(call, person)}));
  // The organisers name public meetings; who books one can't.
  const title = isPublic ? {title: `${party.name} · ${call.caller?.username ?? ''}`} : {};

  const days = new Map<number, Map<number, RoomTimes>>();
  for (const {scheduledate, scheduledateid} of dates) {
    // Keyed by start, so two colleagues who are free at the same time make one slot; the one
    // looked at last sets its end.
    const free = new Map<number, Slot>();
    for (const {person, hours: own} of hours) {
      for (const slot of slotsOfDay(scheduledate, own)) {
        if (slot.starttime > now && !isBusy(call, person.appuserid, slot)) free.set(slot.starttime, slot);
      }
    }
    const slots = [...free.values()].sort((left, right) => left.starttime - right.starttime);
    for (const track of roomsOf(call, scheduledateid)) {
      for (const slot of slots) {
        if (isRoomTaken(call, track.scheduletrackid, slot)) continue;
        // The date comes from the caller's zone: a slot at 23:30 UTC falls on the next day for
        // somebody an hour ahead. One day of the schedule can therefore fill two days here.
        const day = timeOf(localTime(slot.starttime * 1000, zone).slice(0, 10)) / 1000;
        const rooms = days.get(day) ?? new Map<number, RoomTimes>();
        const room: RoomTimes = rooms.get(track.scheduletrackid) ?? {track, slots: []};
        // The other side is known to be free by now, so this flag speaks of the caller alone.
        // Slots at which the caller is busy stay in the list, marked as not available.
        room.slots.push({...slot, ...title, isavailable: !isBusy(call, call.me, slot)});
        days.set(day, rooms.set(track.scheduletrackid, room));
      }
    }
  }
  // The map keeps the order of insertion, which follows the schedule rows and not the calendar, so
  // the days are sorted here.
  const entries = [...days].sort(([left], [right]) => left - right);
  return {
    info: {image: party.image, name: party.name, public: isPublic},
    eventdatearr: entries.map(([day]) => day),
    slots_by_tracks: Object.fromEntries(entries.map(([day, rooms]) => [day, [...rooms.values()]])),
    sender_timezone: zone,
    location: 'Meeting area',
  };
}
