import {SERVER} from '../http/Call';
import {type Row} from '../tables/schema';
import {document, HARBOUR, image, type Seed} from './Seed';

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

const colours = ['#D8EEF4', '#F6E7CF', '#DDEFE0', '#F3DDE1', '#E4E0F3'];

interface Entry extends Partial<Session> {
  id: number;
  track: number;
  start: string;
  /** Minutes. */
  length: number;
  title: string;
}

const clip = (name: string) => `${SERVER}store/morvella/${HARBOUR}/sessions/${name}.mp4`;
const main = 'Main hall';
const shed = 'Boat shed';

function entries(seed: Seed): Entry[] {
  const seats = (capacity: number): Partial<Session> => ({rsvp: 1, capacity, checkintype: 'bothside'});
  const thisMorning = [seed.at(0, '09:00'), seed.around(-100)].sort()[0] ?? '';
  return [
    {
      id: 2001,
      track: 2252,
      start: seed.around(-20),
      length: 90,
      title: 'Opening keynote: old wood, new boats',
      description:
        'Three hundred years ago this dock built ships from trees that stood within sight of the water. Sam Okoye and Lena Vik show what we can still learn from those boats, and why a plank that has crossed an ocean makes the best bow.',
      location: main,
      tags: '351,354',
      speakerids: [1201, 1202],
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
    {
      id: 2002,
      track: 2253,
      start: seed.around(-15),
      length: 70,
      title: 'A mast in an afternoon',
      description: 'Bea Holm shapes a six-metre mast from one spruce log, by hand. You may take home the shavings.',
      location: shed,
      speakerids: [1203],
      tags: '352,354',
      checkintype: 'scanqr',
      coverimage: image('sessions/mast'),
    },
    {
      id: 2003,
      track: 2253,
      start: seed.around(10),
      length: 40,
      title: 'Tar, smoke and patience',
      description: 'How pine tar is cooked, and why it still beats most things that come in a tin.',
      location: shed,
      speakerids: [1204],
      tags: '352',
      checkintype: 'showqr',
    },
    {
      id: 2004,
      track: 2252,
      start: thisMorning,
      length: 45,
      title: 'The harbour at five in the morning',
      description: 'A pilot, a fish seller and a street sweeper tell about the hour when the city changes hands.',
      location: main,
      speakerids: [1205, 1206],
      tags: '358',
      allowdiscussion: 1,
      coverimage: image('sessions/morning'),
    },
    {
      id: 2005,
      track: 2255,
      start: seed.at(1, '09:00'),
      length: 30,
      title: 'Coffee with the crew',
    },
    {
      id: 2006,
      track: 2257,
      start: seed.at(1, '23:30'),
      length: 60,
      title: 'Night rowing under the bridge',
      description: 'Twelve oars, one lantern. Wear something warm; the river is not.',
      location: 'Steps at gate 2',
      speakerids: [1207],
      tags: '355',
    },
    {
      id: 2007,
      track: 2258,
      start: seed.at(1, '12:30'),
      length: 60,
      title: 'A long table on the quay',
      description: 'Soup, bread, and a place beside somebody you do not know yet.',
      location: 'The quay',
    },
    {
      id: 2008,
      track: 2255,
      start: seed.at(1, '14:00'),
      length: 45,
      title: 'First showing: a film about a lock keeper',
      description: 'Forty years, one gate. The film opens here when the session begins.',
      location: main,
      speakerids: [1208],
      videolink: clip('clip_iframe'),
      restrictstarttime1: 1,
    },
    {
      id: 2009,
      track: 2255,
      start: seed.at(1, '08:00'),
      length: 45,
      title: 'Breakfast with the harbour master',
      description: 'By invitation: eggs, charts and plain talk about the new breakwater.',
      location: 'Pilot house',
      isprivate: 1,
    },
    {
      id: 2010,
      track: 2255,
      start: seed.at(1, '10:00'),
      length: 60,
      title: 'The splicing table',
      description: 'Sit down with two ends of rope, get up with one. Twenty seats and as many fids.',
      location: main,
      speakerids: [1209],
      exhibitorids: [1301],
      tags: '351',
      ...seats(20),
      waitlist: 1,
      coverimage: image('sessions/splice'),
    },
    {
      id: 2011,
      track: 2257,
      start: seed.at(1, '16:00'),
      length: 60,
      title: 'Steering by stars',
      description: 'Five people fit around the old sextant. We draw the blinds and switch the ceiling on.',
      location: shed,
      speakerids: [1210],
      tags: '355',
      ...seats(5),
      waitlist: 1,
    },
    {
      id: 2014,
      track: 2257,
      start: seed.at(1, '15:00'),
      length: 45,
      title: 'Five in a dinghy',
      description: 'Balance, trust and a wet sleeve. There are five places and no sixth.',
      location: 'Slipway',
      speakerids: [1207],
      ...seats(5),
    },
    {
      id: 2015,
      track: 2257,
      start: seed.at(1, '10:30'),
      length: 60,
      title: 'Reading the water',
      description: 'Eddies, boils and quiet places: what the surface tells about the ground.',
      location: shed,
      speakerids: [1206],
      tags: '355,356',
      ...seats(30),
    },
    {
      id: 2016,
      track: 2255,
      start: seed.at(1, '17:00'),
      length: 60,
      title: 'Choir of the last ferry',
      description: 'Sea shanties in four voices. Seats can be had from tomorrow morning.',
      location: main,
      tags: '357',
      ...seats(60),
      rsvpopens: seed.at(1, '08:00'),
      rsvpcloses: seed.at(1, '16:30'),
    },
    {
      id: 2017,
      track: 2257,
      start: seed.at(1, '13:45'),
      length: 45,
      title: 'The model basin',
      description: 'Push a paper hull through a real wave. The forum pass covers one hands-on session.',
      location: shed,
      speakerids: [1211],
      ticketassociated: '6201,6205',
      ...seats(12),
    },
    {
      id: 2018,
      track: 2255,
      start: seed.at(1, '11:15'),
      length: 45,
      title: 'One hundred knots in forty-five minutes',
      description: 'Fast hands and a slow-motion camera.',
      location: main,
      speakerids: [1209],
      tags: '351',
      ...seats(40),
    },
    {
      id: 2019,
      track: 2250,
      start: seed.at(-1, '10:00'),
      length: 60,
      title: 'Welcome on board',
      description: 'Where the coffee is, who has the keys, and what the yellow line means.',
      location: main,
      speakerids: [1212],
    },
    {
      id: 2020,
      track: 2250,
      start: seed.at(-1, '11:30'),
      length: 45,
      title: 'Wind is a material',
      description: 'A sail maker and a tide modeller argue kindly about which one is stronger.',
      location: main,
      speakerids: [1208, 1211],
      tags: '353,356',
    },
    {
      id: 2021,
      track: 2250,
      start: seed.at(-1, '15:00'),
      length: 60,
      title: 'Walk through the old dock',
      description: 'Two kilometres, nine stories, one gull that follows every tour.',
      location: 'Gate 2',
    },
    {
      id: 2022,
      track: 2253,
      start: seed.around(20),
      length: 45,
      title: 'Sailcloth: mend it or make a bag',
      description: 'Bring something torn.',
      location: shed,
      speakerids: [1208],
      exhibitorids: [1303],
      tags: '353',
    },
    {
      id: 2023,
      track: 2253,
      start: seed.around(30),
      length: 50,
      title: 'Copper nails and other small things',
      description: 'Small parts hold big boats together. A tour of the box that nobody may tidy.',
      location: shed,
      tags: '354',
    },
    {
      id: 2024,
      track: 2253,
      start: seed.around(50),
      length: 45,
      title: 'Questions for the boat builders',
      description: 'No slides. Four builders, one bench, your questions.',
      location: shed,
      speakerids: [1201, 1203],
      allowliveqa: 1,
      tags: '354',
    },
    {
      id: 2025,
      track: 2252,
      start: seed.around(75),
      length: 45,
      title: 'Power from the tide',
      description: 'Four turns a day, never late: what the first winter of the turbine under the bridge has shown.',
      location: main,
      speakerids: [1211],
      sponsorids: [1401],
      tags: '356',
      coverimage: image('sessions/tide'),
    },
    {
      id: 2026,
      track: 2252,
      start: seed.around(125),
      length: 60,
      title: 'A harbour that belongs to everybody',
      description: 'Ferries, swimmers, container ships and a kindergarten: how a port makes room.',
      location: main,
      speakerids: [1202, 1205, 1212],
      allowliveqa: 1,
      allowpoll: 1,
      tags: '358',
    },
  ];
}

function workshops(seed: Seed): Entry[] {
  const bench = 'Bench 1';
  return [
    {
      id: 2012,
      track: 2262,
      start: seed.at(0, '16:00'),
      length: 120,
      title: 'Masterclass: a wooden block from scratch',
      description: 'Ash, lignum vitae and two hours. The block is yours afterwards.',
      location: bench,
      sessiontype: 'additional',
      ticketassociated: '6202,6203',
      capacity: 8,
    },
    {
      id: 2013,
      track: 2261,
      start: seed.at(-1, '14:00'),
      length: 120,
      title: 'Masterclass: sharpening without tears',
      description: 'Bring your bluntest plane iron.',
      location: bench,
      sessiontype: 'additional',
      ticketassociated: '6204',
      capacity: 8,
    },
    {
      id: 2031,
      track: 2261,
      start: seed.at(-1, '10:00'),
      length: 60,
      title: 'First rope',
      description: 'Three strands, one twist, no machine.',
      location: 'Rope walk',
      tags: '351',
    },
    {
      id: 2032,
      track: 2262,
      start: seed.at(0, '10:00'),
      length: 60,
      title: 'Paint that lasts a winter',
      description: 'Oil, pigment, and the courage to sand once more.',
      location: 'Bench 2',
      tags: '352',
    },
    {
      id: 2033,
      track: 2262,
      start: seed.at(0, '11:30'),
      length: 90,
      title: 'Build a kite that pulls',
      description: 'Then hold on.',
      location: 'The quay',
      tags: '353',
    },
    {
      id: 2034,
      track: 2262,
      start: seed.at(0, '14:00'),
      length: 60,
      title: 'Children’s shipyard',
      description: 'Cork, matches, a sail of leaves. Adults only when accompanied by a child.',
      location: 'The quay',
    },
  ];
}

interface Table extends Entry {
  holder: number;
  requests?: [person: number, status: string, notes: string][];
}

/** Meeting tables: `ana` holds three, sits at one, has asked for one and knows nothing of the last. */
function tables(seed: Seed): Table[] {
  const open = {sessiontype: 'additional'};
  return [
    {
      id: 2041,
      track: 2256,
      start: seed.around(90),
      length: 30,
      title: 'Tide data over tea',
      description: 'Bring a question about the river. I bring the numbers.',
      holder: 9151,
      capacity: 4,
      ...open,
      requests: [
        [9211, '', 'May I join? I draw flood maps.'],
        [9152, 'accepted', 'I bring the biscuits.'],
      ],
    },
    {
      id: 2042,
      track: 2266,
      start: seed.around(150),
      length: 30,
      title: 'Rowing club, founding meeting',
      description: 'Two seats, two oars.',
      holder: 9151,
      capacity: 2,
      ...open,
      requests: [
        [9212, 'accepted', 'Count me in.'],
        [9213, '', 'Is there a third oar?'],
      ],
    },
    {
      id: 2043,
      track: 2266,
      start: seed.around(-75),
      length: 30,
      title: 'Sensors for the lock',
      description: '',
      holder: 9151,
      capacity: 3,
      requests: [[9153, 'accepted', '']],
    },
    {
      id: 2044,
      track: 2266,
      start: seed.around(200),
      length: 30,
      title: 'Ropes for research boats',
      description: 'Samples on the table, coffee beside it.',
      holder: 9153,
      capacity: 4,
      requests: [[9151, 'accepted', 'We need two hundred metres.']],
    },
    {
      id: 2045,
      track: 2268,
      start: seed.at(1, '11:00'),
      length: 45,
      title: 'Larch or spruce?',
      description: 'An open table for people who cannot decide.',
      holder: 9152,
      capacity: 6,
      ...open,
      requests: [[9151, '', 'I have both and trust neither.']],
    },
    {
      id: 2046,
      track: 2268,
      start: seed.at(1, '12:00'),
      length: 30,
      title: 'Partner lunch',
      description: '',
      holder: 9155,
      capacity: 3,
      requests: [[9156, 'accepted', '']],
    },
  ];
}

function addSession(seed: Seed, apptabid: number, entry: Entry): void {
  const {id, track, start, length, ...columns} = entry;
  const end = new Date(`${start.replace(' ', 'T')}Z`).getTime() + length * 60_000;
  seed.db.sessions.insert({
    sessionid: id,
    eventid: HARBOUR,
    apptabid,
    scheduletrackid: track,
    starttime_gmt: start,
    endtime_gmt: new Date(end).toISOString().slice(0, 19).replace('T', ' '),
    sessiontype: 'general',
    checkintype: 'selfcheckin',
    allowrating: 1,
    speakerids: [],
    exhibitorids: [],
    sponsorids: [],
    backgroundcolor: colours[id % colours.length] ?? null,
    primarytextcolor: '#103040',
    secondarytextcolor: '#40606E',
    settings: {allow_rsvp_cancellation: true},
    createdon: seed.at(-30, '10:00'),
    ...columns,
  });
}

export function seedProgramme(seed: Seed): void {
  const {db} = seed;
  const days: [tab: number, first: number][] = [
    [201, 2201],
    [211, 2221],
  ];
  for (const [apptabid, first] of days) {
    for (const offset of [0, 1, 2]) {
      const scheduledate = seed.day(offset - 1);
      db.scheduledates.insert({scheduledateid: first + offset, eventid: HARBOUR, apptabid, scheduledate});
    }
  }
  db.scheduledates.insert({scheduledateid: 2211, eventid: HARBOUR, apptabid: 202, scheduledate: seed.day(-1)});
  db.scheduledates.insert({scheduledateid: 2212, eventid: HARBOUR, apptabid: 202, scheduledate: seed.day(0)});
  for (const [scheduletrackid, scheduledateid, displayorder, trackname] of tracks) {
    // Only one session in the main hall can be reserved tomorrow.
    const singlersvp = Number(scheduletrackid === 2255);
    db.tracks.insert({scheduletrackid, eventid: HARBOUR, scheduledateid, displayorder, trackname, singlersvp});
  }
  for (const entry of entries(seed)) addSession(seed, 201, entry);
  for (const entry of workshops(seed)) addSession(seed, 202, entry);
  for (const {requests = [], ...table} of tables(seed)) {
    addSession(seed, 211, table);
    for (const [appuserid, status, notes] of requests) {
      db.tablerequests.insert({eventid: HARBOUR, sessionid: table.id, appuserid, status, notes});
    }
  }
  seedSeats(seed);
}

/** Who has a seat, a ticket or a place already. Sessions with 2010's rules are full in their own ways. */
function seedSeats({db}: Seed): void {
  const reply = (sessionid: number, appuserid: number, isrsvp = true) =>
    db.session_rsvp.insert({eventid: HARBOUR, sessionid, appuserid, isrsvp});
  const crowd = (from: number, count: number) => Array.from({length: count}, (_value, index) => from + index);
  for (const person of [9151, ...crowd(9211, 11)]) reply(2010, person);
  for (const person of crowd(9222, 5)) reply(2011, person);
  reply(2011, 9151, false);
  for (const person of crowd(9228, 5)) reply(2014, person);
  for (const person of crowd(9234, 4)) reply(2015, person);

  const ticket = (
    id: number,
    ticketname: string,
    tickecode: string,
    ticketdesc: string,
    sessionids: string,
    rsvplimit: number | null = null,
  ) => db.tickets.insert({id, eventid: HARBOUR, ticketname, tickecode, ticketdesc, sessionids, rsvplimit});
  ticket(6201, 'Forum pass', 'FORUM', 'Three days, all talks, one hands-on session', '2010,2017', 1);
  ticket(6202, 'Masterclass seat', 'MASTER', 'One seat in the paid workshop', '2012');
  ticket(6203, 'Masterclass with lunch', 'MASTERLUNCH', 'A seat and a bowl of soup', '2012');
  ticket(6204, 'Harbour dinner', 'DINNER', 'A place at the long table, and the sharpening class', '2013');
  ticket(6205, 'Hands-on pass', 'HANDSON', 'As many hands-on sessions as you like', '2010,2017');
  const holds = (ticketid: number, appuserid: number, orderid: number | null = null) =>
    db.ticketholders.insert({eventid: HARBOUR, ticketid, appuserid, orderid});
  holds(6201, 9151);
  holds(6204, 9151, 8801);
  for (const person of [9152, 9153, 9161, 9162, ...crowd(9211, 20)]) holds(6201, person);
  db.purchases.insert({eventid: HARBOUR, sessionid: 2013, appuserid: 9151});
}
