/*
 * Builds a programme whose ids, times, titles and speakers all follow from the day, track and
 * place of a session, and puts it into the store. Since titleOf uses the same three numbers, other
 * pages can tell which title to expect without reading the store.
 */
import {type ScheduleDayRecord, type SessionRecord} from '@/core/records/contentRecords';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {store} from '@/state/store';
import {TAB} from './stage';

const DAYS = ['2030-05-14', '2030-05-15', '2030-05-16'];
const TRACKS = 12;
/** On each track of a day: 1,500 together. */
const SESSIONS = 42;
const SPEAKERS = 300;

const numbers = (count: number) => Array.from({length: count}, (_value, index) => index);

/** Each has a number of its own. */
export const titleOf = (day: number, track: number, place: number) =>
  `Session ${(day * TRACKS + track) * SESSIONS + place} of day ${DAYS[day].slice(-2)}`;

function session(day: number, track: number, place: number): SessionRecord {
  // Unique while a track has fewer than 100 sessions: day 2, track 11, place 41 gives 21142.
  const sessionid = day * 10_000 + track * 100 + place + 1;
  const hour = `${8 + Math.floor(place / 4)}`.padStart(2, '0');
  // Four sessions an hour from eight: place 41 runs from 18:25 to 18:29. The minutes passed in are
  // 10 or more, so they need no leading zero.
  const time = (minutes: number) => `${DAYS[day]} ${hour}:${15 * (place % 4) + minutes}:00`;
  return {
    sessionid,
    apptabid: TAB,
    title: titleOf(day, track, place),
    description: 'Three knots that hold, and one that lets go when you want it to.',
    starttime: time(10),
    starttime_gmt: time(10),
    endtime_gmt: time(14),
    location: `Hall ${track}`,
    trackname: `Track ${track}`,
    speakerids: [(sessionid % SPEAKERS) + 1, ((sessionid * 7) % SPEAKERS) + 1],
    tags: `${sessionid % 9}`,
  };
}

/** Fills the menu tab with a programme of 1,500 sessions on twelve tracks. */
export function storeProgramme(): SessionRecord[] {
  const schedule = DAYS.map((scheduledate, day): ScheduleDayRecord => ({
    scheduledateid: day + 1,
    scheduledate,
    tracks: numbers(TRACKS).map(track => ({
      scheduletrackid: day * TRACKS + track + 1,
      trackname: `Track ${track}`,
      sessions: numbers(SESSIONS).map(place => session(day, track, place)),
    })),
  }));
  const speakers = numbers(SPEAKERS).map(index => ({
    speakerid: index + 1,
    firstname: 'Speaker',
    lastname: `${index}`,
    company: `Yard ${index % 70}`,
    profileimage: `morvella/2417/images/speakers/${index}.png`,
  }));
  store.dispatch(updateOtherInitInfo({schedules: {[TAB]: schedule}, speakers}));
  // In the order of the numbers in the titles: index 504 holds "Session 504 of day 15".
  return schedule.flatMap(({tracks}) => tracks.flatMap(track => track.sessions));
}
