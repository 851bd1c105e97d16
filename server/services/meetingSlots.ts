import {type Booth, staffOf} from '../domain/booths';
import {isBusy} from '../domain/meetingChanges';
import {isPresent, parsed} from '../domain/people';
import {type Call} from '../http/Call';
import {notFound} from '../http/Refusal';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {isTimeZone, momentOf, timeOf} from '../times';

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

interface MeetingHours {
  duration: number;
  breaktime: number;
  windows: Window[];
  zone: string;
}

export function partyOf(call: Call, id: number, {type, public: isPublic}: AnyRow): Party {
  if (isPublic === true && (type === 'exhibitor' || type === 'sponsor')) {
    const {db} = call;
    const company = type === 'exhibitor' ? db.exhibitors.get(id) : db.sponsor.get(id);
    if (!company || company.eventid !== call.eventid) throw notFound();
    const image = 'profileimage' in company ? company.profileimage : company.logoimgpath;
    return {name: company.name, image, people: available(staffOf(call, {type, id})), booth: {type, id}};
  }
  const person = call.db.appuser.get(id);
  if (!person || person.eventid !== call.eventid || person.appuserid === call.me) throw notFound();
  return {name: person.username, image: person.profileurl, people: available([person])};
}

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
  const zone = own && isTimeZone(own.timezone) && windows.length > 0 ? own.timezone : call.event.eventtimezone;
  return {
    duration: own?.duration || defaults.default_duration || 15,
    breaktime: own?.breaktime ?? defaults.default_breaktime ?? 0,
    windows: windows.length > 0 ? windows : [1, 2, 3, 4, 5, 6, 7].map(day => ({day, ...wholeDay})),
    zone,
  };
}

const clockTime = (minutes: number) =>
  `${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}:00`;

function slotsOfDay(
  date: string,
  {duration, breaktime, windows, zone}: MeetingHours,
): {starttime: number; endtime: number}[] {
  const weekday = new Date(timeOf(date)).getUTCDay() || 7;
  return windows
    .filter(window => window.day === weekday)
    .flatMap(({from, till}) => {
      const slots = [];
      for (let start = from; start + duration <= till; start += duration + breaktime) {
        const starttime = momentOf(`${date} ${clockTime(start)}`, zone) / 1000;
        slots.push({starttime, endtime: starttime + duration * 60});
      }
      return slots;
    });
}

/** The rooms and tables where meetings take place on a day, or one entry without a name. */
function roomsOf({db}: Call, scheduledateid: number): AnyRow[] {
  const tracks = db.tracks.filter(track => track.scheduledateid === scheduledateid);
  const rooms = tracks.map(({scheduletrackid, trackname}) => ({scheduletrackid, trackname}));
  return rooms.length > 0 ? rooms : [{scheduletrackid: 0, trackname: null}];
}

/** The times at which the other side is free, by day and room. A company is free while one of its staff is. */
export function slotsFor(call: Call, party: Party, isPublic: boolean): AnyRow {
  const tab = call.db.apptabs.find(row => row.eventid === call.eventid && row.tabslected === 'meetings');
  const days = party.people.length > 0 ? call.db.scheduledates.filter(row => row.apptabid === tab?.apptabid) : [];
  const now = Date.now() / 1000;
  const [first] = party.people;
  const entries = days.flatMap(({scheduledate, scheduledateid}): [number, AnyRow[]][] => {
    const slots = (first ? slotsOfDay(scheduledate, hoursOf(call, first)) : []).filter(
      slot => slot.starttime > now && party.people.some(person => !isBusy(call, person.appuserid, slot)),
    );
    if (slots.length === 0) return [];
    const shown = slots.map(slot => ({...slot, isavailable: !isBusy(call, call.me, slot)}));
    const midnight = timeOf(scheduledate) / 1000;
    return [[midnight, roomsOf(call, scheduledateid).map(track => ({track, slots: shown}))]];
  });
  return {
    info: {image: party.image, name: party.name, public: isPublic},
    eventdatearr: entries.map(([day]) => day),
    slots_by_tracks: Object.fromEntries(entries),
    sender_timezone: call.text('timezone') || call.event.eventtimezone,
    location: 'Meeting area',
  };
}
