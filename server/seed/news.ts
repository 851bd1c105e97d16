/*
 * Fills the news, the guide pages and the ads. News and guide are kept as small text tables, and
 * their numeric cells are converted on the way into the database. What does not fit the guide's
 * columns sits in a second map under the same id and is laid over the row at the end. Three ads
 * always go in, and three more depend on an option.
 */
import {type Row} from '../tables/schema';
import {document, HARBOUR, image, rows, type Seed, WINTER_CAMP} from './Seed';

/** Id, day and time, picture, title and text. */
const news = rows(`
3201 | 0 | 07:30 | ferry | The last ferry leaves later tonight | Good news for everybody who stays for the choir: the last ferry to the south bank leaves at <b>22:40</b>, from pier 4. Show your badge and cross for free.
3202 | 0 | 06:45 | boat | A boat grows in the shed | Since yesterday noon the ribs are standing. If you pass the boat shed, drive in one copper nail: we want three hundred hands in this hull before it meets the water tomorrow at five.
3203 | -1 | 18:10 | boot | Found: one left boot | Size 43, green, with a note inside that says “the other one is on the boat”. It waits at the front desk, and so do we.
3204 | -1 | 12:00 | contest | The photo contest is open | Point your camera at the smallest thing in the harbour. The picture with the most hearts hangs in the pilot house for a year.
3205 | -2 | 16:00 | bag | What to bring | Flat shoes, a cup, and a jacket for the evening. Leave at home: the drone. The gulls have asked us twice.
`);

/** Id, the place of its category and its own place there, category, symbol, title and text. */
const guide = rows(`
7201 | 1 | 1 | Travel | train-tram | Getting here | <p>Tram 15 stops at the old dock. From the ferry, follow the blue line.</p>
7202 | 1 | 2 | Travel | bicycle | The harbour by bike |
7203 | 1 | 3 | Travel | ferry | Timetable of the ferries | https://ferries.test/timetable
7204 | 2 | 1 | On the dock | wifi | Wi-Fi | <p>Network “Harbour guests”, password “tide-and-tar”.</p>
7205 | 2 | 2 | On the dock | umbrella | Lost something? | <p>Ask at the front desk, or see <a href="https://harbour.test/found">what was found</a>.</p>
7206 | 3 | 1 | 112 | life-ring | Safety on the quay |
7211 | 1 | 1 | Before you come | mitten | What to bring | <p>Wool, gloves without fingers, and a mug. Tools and tar are here.</p>
7212 | 1 | 2 | Before you come | bed | Where we sleep | <p>In the sail loft above the shed: twenty bunks and one very good stove.</p>
`);

/** What some have beyond that. */
const special: Record<number, Partial<Row<'doc_faqs'>>> = {
  7202: {
    content:
      '<p>There are two hundred free stands behind gate 2, under the roof of the old rope walk. Take the river path rather than the road: it is flat, it has trees, and it passes the best bakery of the west side.</p><p>Pumps, patches and a friendly mechanic are at stand 7 from eight to ten every morning. Leave the stands in front of the pilot house free, please: they belong to the pilots, who come home tired and by bike.</p>',
  },
  7203: {type: 'weblink'},
  // Its category is the number to call.
  7206: {type: 'pdf', file1: document('safety.pdf'), file2: document('first-aid.pdf')},
  7211: {eventid: WINTER_CAMP},
  7212: {eventid: WINTER_CAMP},
};

export function seedNews(seed: Seed): void {
  const {db, options} = seed;
  for (const [newsid, day, time, picture, newstitle, newscontent] of news) {
    // The picture name does double duty: it finds the image, and the one called ferry marks its
    // story as featured, so 3201 gets 1 and the others 0. The ids are used in personal.ts too: a
    // bookmark points at 3201, and pushes lead to 3202 and 3203.
    db.news.insert({
      newsid: Number(newsid),
      eventid: HARBOUR,
      apptabid: 213,
      newstitle,
      newscontent,
      newsimage: image(`news/${picture}`),
      featured: Number(picture === 'ferry'),
      createdon: seed.at(Number(day), time),
    });
  }
  for (const [id, displaycategoryorder, displayorder, category, icon, title, content] of guide) {
    // Special is spread last, so its fields beat both the table and the defaults. 7202 gets its
    // long text in place of an empty cell, 7203 turns from richtext into a weblink, and 7211 and
    // 7212 move to another event, which is why their category order starts at 1 again. For an id
    // without an entry, spreading undefined adds nothing.
    db.doc_faqs.insert({
      id: Number(id),
      eventid: HARBOUR,
      type: 'richtext',
      title,
      content,
      category,
      image: JSON.stringify({title: icon}),
      displaycategoryorder: Number(displaycategoryorder),
      displayorder: Number(displayorder),
      ...special[Number(id)],
    });
  }

  // The id also names the banner, so a new ad needs a picture called after it: 7603 uses
  // ads/ad7603.
  const ad = (advtid: number, screen: string, more: object) =>
    db.ads.insert({advtid, eventid: HARBOUR, screen, bannerimg: image(`ads/ad${advtid}`), ...more});
  ad(7603, 'sidemenu', {internalscreen: 'speaker', relatedid: 1202});
  ad(7604, 'overviewinline', {showalways: 1, internalscreen: 'schedule', relatedid: 2010});
  ad(7606, 'overviewinline', {externallink: 'https://saltwind.test/coffee'});
  // Ads above this line go in regardless, those below only when the option is on, so the place of
  // a call decides which group it belongs to.
  if (!options.surprises) return;
  ad(7601, 'home', {internalscreen: 'exhibitor', relatedid: 1301});
  ad(7602, 'splash', {internalscreen: 'sponsor', relatedid: 1401});
  // The group 302 is the category of the workshop guests in people.ts.
  ad(7605, 'home', {assigned_groups: '302', internalscreen: 'schedule', relatedid: 2012});
}
