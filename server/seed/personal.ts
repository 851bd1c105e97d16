/*
 * Gives one account of the main event a life of its own: bookmarks, notes, activities, a journey,
 * a survey answer and an inbox with many kinds of notification. Around it come pushes to other
 * people, and the leads and visits of an exhibitor's booth. Small local helpers fill in the
 * columns that rows share, so a call shows only what differs. Names of posters and the questions
 * of the lead form are read from the database, so people and forms have to be seeded first.
 */
import {parsed} from '../domain/people';
import {type Row} from '../tables/schema';
import {document, HARBOUR, image, people, type Seed} from './Seed';

/**
 * These are user ids, not rows, and they go straight into columns such as appuserid and sentto.
 */
const {ana, sam, erin, erik, sara, adam} = people;

type Notice = Partial<Row<'notifications'>>;

/** One notification of each kind: who caused it, how many minutes ago, and where it leads. */
const notices: [type: string, by: number | null, minutes: number, more: Notice][] = [
  ['chat', sam, 28, {typekey: 'meeting', associatedid: 5302}],
  ['connectionrequest', 9212, 40, {associatedid: 5004}],
  ['meetingcreated', 9214, 140, {associatedid: 5303}],
  ['meetingaccepted', erin, 170, {associatedid: 5301}],
  ['meetingrescheduled', erin, 190, {associatedid: 5301}],
  ['meetingcancelled', 9161, 205, {associatedid: 5304}],
  ['socialpost', sam, 60, {associatedid: 4003, socialfeedid: 4003, apptabid: 207}],
  ['sociallike', 9213, 33, {associatedid: 4001, socialfeedid: 4001, apptabid: 207}],
  ['socialpoll', 9214, 300, {associatedid: 4004, socialfeedid: 4004, apptabid: 207}],
  [
    'socialcomment',
    sam,
    30,
    {relatedtext: 'Lovely knot!', associatedid: 4201, parentassociatedid: 4001, socialfeedid: 4001, apptabid: 207},
  ],
  ['socialcommentlike', erin, 22, {associatedid: 4202, parentassociatedid: 4001, apptabid: 207}],
  ['gallerylike', sam, 70, {associatedid: 4901, parentassociatedid: 4901, apptabid: 209}],
  [
    'gallerycomment',
    sam,
    40,
    {relatedtext: 'I can hear it.', associatedid: 1, parentassociatedid: 4901, apptabid: 209},
  ],
  ['gallerycommentlike', 9215, 32, {associatedid: 2, parentassociatedid: 4901, apptabid: 209}],
  ['sessioncomment', 9161, 10, {relatedtext: 'See you on the quay.', associatedid: 3601, parentassociatedid: 2001}],
  ['sessioncommentlike', sam, 6, {associatedid: 3602, parentassociatedid: 2001}],
  [
    'communitypost',
    9212,
    250,
    {
      typekey: 'posted',
      relatedtext: 'Old rope, new life',
      associatedid: 4414,
      communitycategoryid: 401,
      communitypostid: 4414,
    },
  ],
  ['communitylike', erin, 290, {associatedid: 4412, communitycategoryid: 401, communitypostid: 4412}],
  [
    'communitycomment',
    sam,
    280,
    {
      typekey: 'commented-text',
      relatedtext: 'Milk the cover back by an arm’s length.',
      associatedid: 1,
      parentassociatedid: 4412,
      communitycategoryid: 401,
    },
  ],
  ['communitycommentlike', 9219, 260, {associatedid: 2, parentassociatedid: 4412, communitycategoryid: 401}],
  [
    'session',
    sam,
    400,
    {notificationtext: '{USERNAME} has changed the session that you bookmarked.', associatedid: 2001},
  ],
  [
    'outreach',
    null,
    260,
    {
      notificationtext:
        'The forum boat meets the water tomorrow at five. Be on the slipway ten minutes before, and bring your voice.',
      title: 'Launch at five',
      image: image('news/boat'),
      batchno: 'B-6501',
      redirectto: 'news',
      redirectvalue: '3202',
    },
  ],
  [
    'outreachscheduled',
    null,
    270,
    {
      notificationtext: 'Your seat at the splicing table is waiting. Fids are provided.',
      title: 'Tomorrow at ten',
      batchno: 'B-6502',
      redirectto: 'session',
      redirectvalue: '2010',
    },
  ],
  [
    'outreach',
    null,
    600,
    {
      notificationtext: 'The south bank is one crossing away.',
      title: 'Timetable of the night ferry',
      batchno: 'B-6503',
      redirectto: 'external',
      redirectvalue: 'https://ferries.test/timetable',
    },
  ],
  [
    'outreach',
    ana,
    19,
    {
      sentto: sam,
      relatedtext: 'Opening keynote: old wood, new boats',
      associatedid: 3501,
      parentassociatedid: 2001,
      extrainfo: {associatedtype: 'liveqa'},
    },
  ],
  ['socialcomment', 9217, 20, {typekey: 'deleted', associatedid: 4299, parentassociatedid: 4001}],
];

/** What was sent to many on the first day, and when. */
const earlierPushes: [time: string, title: string, text: string, newsid?: number][] = [
  ['21:50', 'Ferry at 22:40', 'The last one tonight leaves from pier 4.'],
  ['18:15', 'Found: one boot', 'It is green, it is the left one, and it misses you.', 3203],
  ['17:40', 'Choir under the bridge', 'Bring a voice, or an ear.'],
  ['17:10', 'Nail number 100', 'Two hundred to go. The boat shed has a hammer for you.'],
  ['12:30', 'Soup is served', 'On the quay, until the pot is empty.'],
  ['11:15', 'Rain from two', 'The walk through the old dock takes umbrellas along.'],
  ['09:20', 'Tram 15 is late', 'Ten minutes. On foot it is quicker: follow the blue line.'],
  ['09:00', 'Doors open', 'Coffee is at gate 2, and the first talk begins at ten.'],
  ['08:00', 'Welcome on board', 'Three days of wood, wind and water lie ahead.'],
];

function seedNotifications(seed: Seed): void {
  const {db} = seed;
  notices.forEach(([type, by, minutes, more], index) => {
    // By is null for most of the pushes, and an id from the crowd can be absent when few attendees
    // are seeded. Where no row is found, the name below becomes empty and the networking flag
    // null.
    const poster = db.appuser.get(by);
    // Unread are the entries at index 1, 6, 11, 16 and 21, five of the 26. An entry put into the
    // middle of the list therefore shifts both ids and unread marks. More comes last and can
    // replace any column, even the recipient: one entry goes to sam this way. Without a poster,
    // createdby falls back to adam while postedbyuserid stays null.
    db.notifications.insert({
      notificationid: 5601 + index,
      eventid: HARBOUR,
      sentto: ana,
      issent: 1,
      isread: index % 5 === 1 && index < 25 ? 0 : 1,
      type,
      createdby: by ?? adam,
      postedbyuserid: by,
      postedbyusername: poster?.username ?? '',
      // One poster has withdrawn from networking since.
      postedbyusernetworking: type === 'sociallike' ? 0 : poster ? 1 : null,
      createdon: seed.ago(minutes),
      ...more,
    });
  });
  // Inside this function the list hides the imported people, which is a map of ids. It leaves out
  // ana, whose inbox is filled above.
  const people = db.appuser.filter(
    person => person.eventid === HARBOUR && person.appuserid !== ana && person.isactive === 1,
  );
  earlierPushes.forEach(([time, title, notificationtext, newsid], index) => {
    // A push reaches twelve people at most, so nine pushes make 108 rows when enough people are
    // there.
    for (const {appuserid} of people.slice(0, 12)) {
      // Odd user ids have read the push, even ones have not. The rows of one push share a batchno,
      // from B-6511 to B-6519, and only a push with a newsid gets a redirect.
      db.notifications.insert({
        eventid: HARBOUR,
        sentto: appuserid,
        issent: 1,
        isread: appuserid % 2,
        type: 'outreach',
        title,
        notificationtext,
        ...(newsid && {redirectto: 'news', redirectvalue: `${newsid}`}),
        batchno: `B-${6511 + index}`,
        postedbyusername: '',
        createdon: seed.at(-1, time),
      });
    }
  });
  // This one is still to be sent, tomorrow morning. The slice keeps 16 characters, which in an ISO
  // timestamp is the date and the time down to the minute. The count adds one for ana, whom the
  // filter above took out although the target group is everybody.
  db.notification_scheduled.insert({
    id: 6551,
    eventid: HARBOUR,
    batchno: 'B-6551',
    title: 'Good morning, harbour',
    notificationtext: 'The hall opens in ten minutes.',
    schedule_time: seed.at(1, '07:50').slice(0, 16),
    status: 'scheduled',
    targetgroup: 'all',
    count: people.length + 1,
  });
}

/** Leads without a code: id, who met them, first and last name, address, phone, company and job. */
const typedLeads = [
  [5801, erin, 'Mia', 'Stone', 'mia@example.test', '', 'Keel & Co', 'Buyer'],
  [5802, erik, 'Paul', 'Berger', 'paul@example.test', '+1 202 555 0188', 'Tall Ship Aurora', 'Bosun'],
  [5803, erin, 'Aya', 'Mori', 'aya@example.test', '', '', 'Kite builder'],
] as const;

function seedBooth(seed: Seed): void {
  const {db} = seed;
  // Reads the lead form from the database. If it has not been seeded yet, the list of questions is
  // empty and lead() returns '[]', so scans lose their answers without an error.
  const questions = parsed<{id: string}[]>(db.event_forms.get(3007)?.formjson, []);
  const lead = (score: string, remark: string) => {
    // Each question is copied and gets the answer with the same id as its value, so a stored lead
    // carries its form along. A question without an answer here gets an empty string, while wants
    // stays an empty list, because ?? replaces only null and undefined.
    const answers: Record<string, unknown> = {leadscore: score, remark, wants: []};
    return JSON.stringify(questions.map(question => ({...question, value: answers[question.id] ?? ''})));
  };
  const scan = (
    id: number,
    userid: number | null,
    scanneduserid: number,
    minutes: number,
    more: Partial<Row<'userscans'>> = {},
  ) => db.userscans.insert({id, eventid: HARBOUR, userid, scanneduserid, createdon: seed.ago(minutes), ...more});
  scan(5701, erin, ana, 240, {response_lead: lead('hot', 'Needs 200 m of hemp line.')});
  scan(5702, erin, 9211, 220, {response_lead: lead('warm', 'Wants samples in orange.')});
  scan(5703, erik, 9212, 180, {response_lead: lead('cold', 'Was looking for the toilet.')});
  scan(5704, erik, 9213, 150);
  scan(5705, erin, 9215, 90);
  // No member of the booth scanned here, so userid is null. The row names the exhibitor instead
  // and carries a note in place of lead answers.
  scan(5706, null, 9214, 60, {exhibitorid: 1301, note: 'Please send me the price list.'});
  const later = [
    [erin, 9216, 'hot', 'Twelve ships to refit before spring.'],
    [erik, 9217, 'warm', 'Compares us with two others.'],
    [erin, 9218, 'hot', 'Call about the price of 40 mm hawsers.'],
    [erik, 9219, 'cold', 'A student. Took a catalogue.'],
    [erin, 9220, 'warm', 'Wants to see the ropewalk.'],
  ] as const;
  // The place in the list gives both id and age: 5707 is 50 minutes old, and the fifth, 5711, is
  // 50 - 4 * 6 = 26.
  later.forEach(([member, visitor, score, remark], place) =>
    scan(5707 + place, member, visitor, 50 - place * 6, {response_lead: lead(score, remark)}),
  );
  for (const [leadid, userid, firstName, lastName, email, phone, company, designation] of typedLeads) {
    // A typed lead has no account to point at, so the contact details are stored in the row as
    // JSON text. Only 5801 has answers to the lead form; for the others response_lead is
    // undefined.
    db.external_leads.insert({
      leadid,
      eventid: HARBOUR,
      userid,
      leadinfo: JSON.stringify({firstName, lastName, email, phone, company, designation}),
      response_lead: leadid === 5801 ? lead('warm', 'Buys for three yards.') : undefined,
      createdon: seed.ago(100),
    });
  }
  // The remainders mix the figures. The 9 visits that divide by 4 go to sponsor 1401, the other 25
  // to exhibitor 1301. Visits 0, 11, 22 and 33 count as email, the first of them for the sponsor.
  // The visitors are numbered from 9211 to 9244.
  for (let visit = 0; visit < 34; visit++) {
    db.analytics.insert({
      eventid: HARBOUR,
      screen: visit % 4 ? 'exhibitors' : 'sponsors',
      type: visit % 11 ? 'view' : 'email',
      associatedid: visit % 4 ? 1301 : 1401,
      appuserid: 9211 + visit,
    });
  }
}

export function seedPersonal(seed: Seed): void {
  const {db} = seed;
  // Type tells what kind of thing typeid refers to, so the two have to be changed together: 'news'
  // with 3201 is a story, 'user' with erin an account.
  const bookmark = (bookmarkid: number, type: string, typeid: number) =>
    db.bookmarks.insert({bookmarkid, eventid: HARBOUR, appuserid: ana, type, typeid});
  bookmark(5401, 'schedule', 2001);
  bookmark(5402, 'speaker', 1202);
  bookmark(5403, 'exhibitor', 1301);
  bookmark(5404, 'sponsor', 1401);
  bookmark(5405, 'news', 3201);
  bookmark(5406, 'social', 4051);
  bookmark(5407, 'user', erin);

  // What a note is about comes in through more: an exhibitor, an attendee, or neither, as in 5503.
  const note = (id: number, text: string, minutes: number, more: Partial<Row<'appuser_notes'>>) =>
    db.appuser_notes.insert({id, eventid: HARBOUR, appuserid: ana, note: text, createdon: seed.ago(minutes), ...more});
  note(5501, 'Ask about the tar, and whether it comes in small tins.', 200, {
    exhibitorid: 1301,
    image: image('appusers/notes/n1'),
  });
  note(5502, 'Owes me a brick.', 150, {attendeeid: sam});
  note(5503, 'Ideas for the lock: two sensors, one bell, no app.', 90, {
    image: image('appusers/notes/n2'),
    additional_attachments: image('appusers/notes/n3'),
  });

  // An entry lasts one day: start and end get the same offset, where 0 is today and 1 tomorrow.
  const activity = (activityid: number, title: string, description: string, day: number, location: string) =>
    db.appuser_activity.insert({
      activityid,
      eventid: HARBOUR,
      appuserid: ana,
      title,
      description,
      startdate: seed.day(day),
      enddate: seed.day(day),
      location,
      createdon: seed.ago(1000),
    });
  activity(5901, 'Dinner with the crew', 'Otto cooks. Bring bread.', 0, 'Pier 4');
  activity(5902, 'Return the bicycle', '', 1, 'Stand 7');

  // The time comes in complete from seed.at, because the stops fall on different days, from two
  // days back to two days ahead.
  const trip = (
    itineraryid: number,
    itemtype: string,
    itemtitle: string,
    activitydesc: string,
    time: string,
    more: Partial<Row<'itinerary'>> = {},
  ) =>
    db.itinerary.insert({
      itineraryid,
      eventid: HARBOUR,
      appuserid: ana,
      itemtype,
      itemtitle,
      activitydesc,
      activitydate_gmt: time,
      ...more,
    });
  // Vouchers are nested in the trip's own row as a list, and file paths without a document are
  // null.
  trip(5951, 'flight', 'Porto to Lisbon', 'Seat 12A, over the river side.', seed.at(-2, '17:05'), {
    filepath: document('flight_ticket.pdf'),
    itinerary_vouchers_by_itinerary_items_id: [
      {notes: 'One bag included.', file_path1: document('bag.pdf'), file_path2: null, file_path3: null},
    ],
  });
  trip(5952, 'car/bus/transfer', 'Bus to the hotel', 'Stop C, the blue one.', seed.at(-2, '18:40'));
  trip(5953, 'hotel/accommodation', 'Hotel by the bridge', 'Four nights, breakfast from six.', seed.at(-2, '19:30'), {
    filepath: document('hotel.pdf'),
  });
  trip(5954, 'activity', 'Tall ship, one hour on the river', 'Pier 2. Hold your hat.', seed.at(0, '19:00'));
  trip(5955, 'other', 'Give back the key', 'Front desk.', seed.at(2, '09:00'));

  // The answers are JSON text: a list of entries with the id of the field, its kind and the chosen
  // value.
  db.survey_response.insert({
    id: 6751,
    eventid: HARBOUR,
    appuserid: ana,
    formid: 3003,
    formnumber: 1,
    type: 'survey',
    responses: JSON.stringify([{id: 's1', key: 'radiobuttons', value: 'Both'}]),
    createdon: seed.ago(500),
  });
  // The rating inside the JSON is the text "5", not a number.
  db.sessionratings.insert({
    eventid: HARBOUR,
    appuserid: 9211,
    sessionid: 2004,
    sessionratingformid: 3005,
    response: '[{"id":"q1","key":"rating","value":"5"}]',
  });
  db.reported_contents.insert({
    idreported: 6401,
    eventid: HARBOUR,
    reported_by: sara,
    type: 'social_post',
    typeid: 4030,
  });

  db.rooms.insert({id: 7301, eventid: HARBOUR, name: 'Boat shed', users: [sam, 9211]});
  db.rooms.insert({id: 7302, eventid: HARBOUR, name: 'Pilot house', users: [9216]});
  // These two read what other seeds have inserted, people and the lead form, but need none of the
  // rows above.
  seedNotifications(seed);
  seedBooth(seed);
}
