/*
 * Seeds the agenda: days, tracks, sessions, requests for meeting tables, reservations and tickets.
 * The timetable is kept as text, one line per session; each line is parsed into cells, given
 * defaults, and then overlaid with the extras that special holds for its id. Start times are
 * relative to the seed's clock, so some sessions are running, some over and some still to come
 * whenever the demo starts. Ids are written by hand and tie the tables together: a session names
 * its track, a track its day, and seats and tickets name sessions.
 */
import {ids} from '../domain/people';
import {SERVER} from '../http/Call';
import {type Row} from '../tables/schema';
import {MINUTE, timeOf, timeText} from '../times';
import {document, HARBOUR, image, rows, type Seed} from './Seed';

type Session = Row<'sessions'>;

/** Days and tracks by id. The first track of a day with several is the one that joins them. */
const tracks: [id: number, day: number, order: number, name: string][] = [
  [2250, 2201, 1, '##NOTRACK##'],
  [2251, 2202, 1, 'All'],
  [2252, 2202, 2, 'Main hall'],
  [2253, 2202, 3, 'Boat shed'],
  [2254, 2203, 1, 'All'],
  [2255, 2203, 2, 'Main hall'],
  [2257, 2203, 3, 'Boat shed'],
  [2258, 2203, 4, '##NOTRACK##'],
  [2261, 2211, 1, 'Benches'],
  [2262, 2212, 1, 'Benches'],
  [2256, 2222, 1, 'Table 3'],
  [2266, 2222, 2, 'Table 5'],
  [2267, 2221, 1, 'Table 1'],
  [2268, 2223, 1, 'Table 3'],
];

/**
 * Picked by session id modulo five, so 2001 gets the second colour and keeps it wherever its line
 * stands in the timetable.
 */
const colours = ['#D8EEF4', '#F6E7CF', '#DDEFE0', '#F3DDE1', '#E4E0F3'];

/**
 * What happens when, by menu tab: id, track, start, minutes, place, speakers, tags, title and description. A start is so
 * many minutes from now, or a day from today and a time.
 */
const timetable = {
  201: rows(`
2001 | 2252 | -20 min | 90 | Main hall | 1201,1202 | 351,354 | Opening keynote: old wood, new boats |
2002 | 2253 | -15 min | 70 | Boat shed | 1203 | 352,354 | A mast in an afternoon | Maja Holm shapes a six-metre mast from one spruce log, by hand. You may take home the shavings.
2003 | 2253 | 10 min | 40 | The quay | 1204 | 352 | Tar, smoke and patience | How pine tar is cooked, and why it still beats most things that come in a tin.
2004 | 2252 | | 45 | Main hall | 1205,1206 | 358 | The harbour at five in the morning | A pilot and a river scientist tell about the hour when the city changes hands.
2005 | 2255 | 1 09:00 | 30 | | | | Coffee with the crew |
2006 | 2257 | 1 23:30 | 60 | Steps at gate 2 | 1207 | 355 | Night rowing under the bridge | Twelve oars, one lantern. Wear something warm; the river is not.
2007 | 2258 | 1 12:30 | 60 | The quay | | | A long table on the quay | Soup, bread, and a place beside somebody you do not know yet.
2008 | 2255 | 1 14:00 | 45 | Main hall | 1208 | | First showing: a film about a lock keeper | Forty years, one gate. The film opens here when the session begins.
2009 | 2255 | 1 08:00 | 45 | Pilot house | | | Breakfast with the harbour master | By invitation: eggs, charts and plain talk about the new breakwater.
2010 | 2255 | 1 10:00 | 60 | Main hall | 1209 | 351 | The splicing table | Sit down with two ends of rope, get up with one. Twenty seats and as many fids.
2011 | 2257 | 1 16:00 | 60 | Boat shed | 1210 | 355 | Steering by stars | Five people fit around the old sextant. We draw the blinds and switch the ceiling on.
2014 | 2257 | 1 15:00 | 45 | Slipway | 1207 | | Five in a dinghy | Balance, trust and a wet sleeve. There are five places and no sixth.
2015 | 2257 | 1 10:30 | 60 | Boat shed | 1206 | 355,356 | Reading the water | Eddies, boils and quiet places: what the surface tells about the ground.
2016 | 2255 | 1 17:00 | 60 | Main hall | | 357 | Choir of the last ferry | Sea shanties in four voices. Seats can be had from tomorrow morning.
2017 | 2257 | 1 13:45 | 45 | Boat shed | 1211 | | The model basin | Push a paper hull through a real wave. The forum pass covers one hands-on session.
2018 | 2255 | 1 11:15 | 45 | Main hall | 1209 | 351 | One hundred knots in forty-five minutes | Fast hands and a slow-motion camera.
2019 | 2250 | -1 10:00 | 60 | Main hall | 1212 | | Welcome on board | Where the coffee is, who has the keys, and what the yellow line means.
2020 | 2250 | -1 11:30 | 45 | Main hall | 1208,1211 | 353,356 | Wind is a material | A sail maker and a tide modeller argue kindly about which one is stronger.
2021 | 2250 | -1 15:00 | 60 | Gate 2 | | | Walk through the old dock | Two kilometres, nine stories, one gull that follows every tour.
2022 | 2253 | 20 min | 45 | Rope walk | 1208 | 353 | Sailcloth: mend it or make a bag | Bring something torn.
2023 | 2253 | 30 min | 50 | Bench 2 | | 354 | Copper nails and other small things | Small parts hold big boats together. A tour of the box that nobody may tidy.
2024 | 2253 | 125 min | 45 | Boat shed | 1201,1203 | 354 | Questions for the boat builders | No slides. Two builders, one bench, your questions.
2025 | 2252 | 75 min | 45 | Main hall | 1211 | 356 | Power from the tide | Four turns a day, never late: what the first winter of the turbine under the bridge has shown.
2026 | 2252 | 125 min | 60 | Main hall | 1202,1205,1212 | 358 | A harbour that belongs to everybody | Ferries, swimmers, container ships and a kindergarten: how a port makes room.
`),
  202: rows(`
2012 | 2262 | 0 16:00 | 120 | Bench 1 | | | Masterclass: a wooden block from scratch | Ash, lignum vitae and two hours. The block is yours afterwards.
2013 | 2261 | -1 14:00 | 120 | Bench 1 | | | Masterclass: sharpening without tears | Bring your bluntest plane iron.
2031 | 2261 | -1 10:00 | 60 | Rope walk | | 351 | First rope | Three strands, one twist, no machine.
2032 | 2262 | 0 10:00 | 60 | Bench 2 | | 352 | Paint that lasts a winter | Oil, pigment, and the courage to sand once more.
2033 | 2262 | 0 11:30 | 90 | The quay | | 353 | Build a kite that pulls | Then hold on.
2034 | 2262 | 0 14:00 | 60 | The quay | | | Children’s shipyard | Cork, matches, a sail of leaves. Adults only when accompanied by a child.
`),
  // Meeting tables: Ana holds three, sits at one, has asked for one and knows nothing of the last.
  211: rows(`
2041 | 2256 | 90 min | 30 | | | | Tide data over tea | Bring a question about the river. I bring the numbers.
2042 | 2266 | 150 min | 30 | | | | Rowing club, founding meeting | Two seats, two oars.
2043 | 2266 | -75 min | 30 | | | | Sensors for the lock |
2044 | 2266 | 200 min | 30 | | | | Ropes for research boats | Samples on the table, coffee beside it.
2045 | 2268 | 1 11:00 | 45 | | | | Larch or spruce? | An open table for people who cannot decide.
2046 | 2268 | 1 12:00 | 30 | | | | Partner lunch |
`),
};

/**
 * SERVER is joined directly to the path, with no slash added here.
 */
const clip = (name: string) => `${SERVER}store/morvella/${HARBOUR}/sessions/${name}.mp4`;

/** What some have beyond that. */
function special(seed: Seed): Record<number, Partial<Session> & {start?: string}> {
  // Shared by the sessions that take reservations. It also replaces the default checkintype, so a
  // session needing another one must set it after this spread.
  const seats = (capacity: number) => ({rsvp: 1, capacity, checkintype: 'bothside'});
  // Replaces the default sessiontype, which is 'general'.
  const open = {sessiontype: 'additional'};
  // Keys are session ids from any tab, and whatever is set here wins over the timetable and the
  // defaults. For 2004 the earlier of two starts is taken by sorting them as text, which relies on
  // time texts sorting in order of time. At noon that is 09:00; at 09:30 it is the one a hundred
  // minutes back, about 07:50. Either way its 45 minutes have passed.
  return {
    2001: {
      description:
        'Three hundred years ago this dock built ships from trees that stood within sight of the water. Sam Okoye and Lena Vik show what we can still learn from those boats, and why a plank that has crossed an ocean makes the best bow.',
      exhibitorids: [1301],
      sponsorids: [1401],
      videolink: clip('clip_iframe'),
      additionalvideo1: clip('clip_webinarjam'),
      additionalvideo2: 'https://www.youtube.com/watch?v=aqz-KE-bpKQ',
      additionalvideo3: 'https://zoom.us/j/8412345678?pwd=aB1',
      file1: document('keynote.pdf.enc'),
      allowliveqa: 1,
      allowpoll: 1,
      allowdiscussion: 1,
      coverimage: image('sessions/keynote'),
      mapid: 3301,
    },
    2002: {checkintype: 'scanqr', coverimage: image('sessions/mast')},
    2003: {checkintype: 'showqr'},
    2004: {
      // Over, however early the demo starts.
      start: [seed.at(0, '09:00'), seed.around(-100)].sort()[0],
      allowdiscussion: 1,
      coverimage: image('sessions/morning'),
    },
    2008: {videolink: clip('clip_iframe'), restrictstarttime1: 1},
    2009: {isprivate: 1},
    2010: {exhibitorids: [1301], ...seats(20), waitlist: 1, coverimage: image('sessions/splice')},
    2011: {...seats(5), waitlist: 1},
    2014: seats(5),
    2015: seats(30),
    2016: {...seats(60), rsvpopens: seed.at(1, '08:00'), rsvpcloses: seed.at(1, '16:30')},
    2017: {ticketassociated: '6201,6205', ...seats(12)},
    2018: seats(40),
    2022: {exhibitorids: [1303]},
    2024: {allowliveqa: 1},
    2025: {sponsorids: [1401], coverimage: image('sessions/tide')},
    2026: {allowliveqa: 1, allowpoll: 1},
    2012: {...open, ticketassociated: '6202,6203', capacity: 8},
    2013: {...open, ticketassociated: '6204', capacity: 8},
    2041: {holder: 9151, capacity: 4, ...open},
    2042: {holder: 9151, capacity: 2, ...open},
    2043: {holder: 9151, capacity: 3},
    2044: {holder: 9153, capacity: 4},
    2045: {holder: 9152, capacity: 6, ...open},
    2046: {holder: 9155, capacity: 3},
  };
}

/** Who wants to sit at a meeting table. */
const requests: [table: number, person: number, status: string, notes: string][] = [
  [2041, 9211, '', 'May I join? I draw flood maps.'],
  [2041, 9152, 'accepted', 'I bring the biscuits.'],
  [2042, 9212, 'accepted', 'Count me in.'],
  [2042, 9213, '', 'Is there a third oar?'],
  [2043, 9153, 'accepted', ''],
  [2044, 9151, 'accepted', 'We need two hundred metres.'],
  [2045, 9151, '', 'I have both and trust neither.'],
  [2046, 9156, 'accepted', ''],
];

function startOf(seed: Seed, text: string): string {
  // '10 min' splits into 10 and 'min' and counts from now; '1 09:00' splits into 1 and '09:00' and
  // means tomorrow at nine. A negative number goes back in time in both forms.
  const [amount, time] = text.split(' ');
  return time === 'min' ? seed.around(Number(amount)) : seed.at(Number(amount), time);
}

function seedSessions(seed: Seed, apptabid: number, sessions: string[][]): void {
  // Built afresh for each tab, though a tab uses only the entries with its own session ids.
  const more = special(seed);
  // The cells are taken by position, so a timetable line must keep an empty cell for a value it
  // lacks.
  for (const [id, track, begin, minutes, location, speakers, tags, title, description] of sessions) {
    const sessionid = Number(id);
    // Taking start out keeps it from reaching the insert as a column. The default is evaluated
    // only when special gives no start, so the empty start cell of 2004 is never parsed.
    const {start = startOf(seed, begin), ...columns} = more[sessionid] ?? {};
    // The end is computed from the start actually used, so move a session through start, not
    // starttime_gmt, or the end stays behind. Minutes are added to the time value, not the text:
    // 2006 starts at 23:30 and ends at 00:30 the next day. The columns from special come last so
    // that they override the defaults above them.
    seed.db.sessions.insert({
      sessionid,
      eventid: HARBOUR,
      apptabid,
      scheduletrackid: Number(track),
      starttime_gmt: start,
      endtime_gmt: timeText(timeOf(start) + Number(minutes) * MINUTE),
      title,
      description,
      location,
      tags,
      sessiontype: 'general',
      checkintype: 'selfcheckin',
      allowrating: 1,
      speakerids: ids(speakers),
      exhibitorids: [],
      sponsorids: [],
      backgroundcolor: colours[sessionid % colours.length] ?? null,
      primarytextcolor: '#103040',
      secondarytextcolor: '#40606E',
      settings: {allow_rsvp_cancellation: true},
      createdon: seed.at(-30, '10:00'),
      ...columns,
    });
  }
}

export function seedProgramme(seed: Seed): void {
  const {db} = seed;
  // The id of a tab's first day; the next two days count up from it, and tracks refers to the
  // results by number.
  const days: [tab: number, first: number][] = [
    [201, 2201],
    [211, 2221],
  ];
  for (const [apptabid, first] of days) {
    for (const offset of [0, 1, 2]) {
      // Offsets 0, 1 and 2 become yesterday, today and tomorrow, so tab 201 gets 2201, 2202 and
      // 2203 in that order.
      const scheduledate = seed.day(offset - 1);
      db.scheduledates.insert({scheduledateid: first + offset, eventid: HARBOUR, apptabid, scheduledate});
    }
  }
  // Tab 202 has no third day, so its two days are written out instead of going through the loop.
  db.scheduledates.insert({scheduledateid: 2211, eventid: HARBOUR, apptabid: 202, scheduledate: seed.day(-1)});
  db.scheduledates.insert({scheduledateid: 2212, eventid: HARBOUR, apptabid: 202, scheduledate: seed.day(0)});
  for (const [scheduletrackid, scheduledateid, displayorder, trackname] of tracks) {
    // Only one session in the main hall can be reserved tomorrow.
    const singlersvp = Number(scheduletrackid === 2255);
    // Track 2255 holds three sessions with seats, 2010, 2016 and 2018, and the flag applies to
    // them as a group. The sessions with seats in 2257 stay without it.
    db.tracks.insert({scheduletrackid, eventid: HARBOUR, scheduledateid, displayorder, trackname, singlersvp});
  }
  // Object keys come back as text, hence the conversion of the tab id.
  for (const [tab, sessions] of Object.entries(timetable)) seedSessions(seed, Number(tab), sessions);
  // An empty status marks a request that has not been accepted, such as the one 9151 has made for
  // table 2045.
  for (const [sessionid, appuserid, status, notes] of requests) {
    db.tablerequests.insert({eventid: HARBOUR, sessionid, appuserid, status, notes});
  }
  seedSeats(seed);
}

/** Who has a seat, a ticket or a place already. Sessions with 2010's rules are full in their own ways. */
function seedSeats({db}: Seed): void {
  // With isrsvp false the row records a person without giving them a seat.
  const reply = (sessionid: number, appuserid: number, isrsvp = true) =>
    db.session_rsvp.insert({eventid: HARBOUR, sessionid, appuserid, isrsvp});
  // A run of consecutive person ids: crowd(9222, 5) gives 9222 to 9226.
  const crowd = (from: number, count: number) => Array.from({length: count}, (_value, index) => from + index);
  // Twelve of the twenty seats in 2010 are taken, so it still has room. The crowds for the four
  // sessions do not overlap.
  for (const person of [9151, ...crowd(9211, 11)]) reply(2010, person);
  // Five replies for a capacity of five: 2011 is full, and it is a session with a waitlist.
  for (const person of crowd(9222, 5)) reply(2011, person);
  reply(2011, 9151, false);
  // Also five out of five, but 2014 has no waitlist, which makes it the other kind of full
  // session.
  for (const person of crowd(9228, 5)) reply(2014, person);
  // Four of thirty seats, so 2015 stays open.
  for (const person of crowd(9234, 4)) reply(2015, person);

  // sessionids is a comma-separated text. For 2012, 2013 and 2017 the same tie is also written in
  // special as ticketassociated, so change both sides together.
  const ticket = (
    id: number,
    ticketname: string,
    tickecode: string,
    ticketdesc: string,
    sessionids: string,
    rsvplimit: number | null = null,
  ) => db.tickets.insert({id, eventid: HARBOUR, ticketname, tickecode, ticketdesc, sessionids, rsvplimit});
  // The only ticket with an rsvplimit. Ticket 6205 names the same two sessions with no limit.
  ticket(6201, 'Forum pass', 'FORUM', 'Three days, all talks, one hands-on session', '2010,2017', 1);
  ticket(6202, 'Masterclass seat', 'MASTER', 'One seat in the paid workshop', '2012');
  ticket(6203, 'Masterclass with lunch', 'MASTERLUNCH', 'A seat and a bowl of soup', '2012');
  ticket(6204, 'Harbour dinner', 'DINNER', 'A place at the long table, and the sharpening class', '2013');
  ticket(6205, 'Hands-on pass', 'HANDSON', 'As many hands-on sessions as you like', '2010,2017');
  const holds = (ticketid: number, appuserid: number, orderid: number | null = null) =>
    db.ticketholders.insert({eventid: HARBOUR, ticketid, appuserid, orderid});
  // 9151 also has a seat in 2010, one of the two sessions this ticket names.
  holds(6201, 9151);
  // The only holder row with an order id. It goes with the purchase of 2013 below, the session
  // that ticket 6204 names.
  holds(6204, 9151, 8801);
  // The crowd runs from 9211 to 9230, so it includes everyone from the crowd seated in 2010.
  for (const person of [9152, 9153, 9161, 9162, ...crowd(9211, 20)]) holds(6201, person);
  db.purchases.insert({eventid: HARBOUR, sessionid: 2013, appuserid: 9151});
}
