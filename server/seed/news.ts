import {document, HARBOUR, image, type Seed, WINTER_CAMP} from './Seed';

export function seedNews(seed: Seed): void {
  const {db, options} = seed;
  const news = (
    newsid: number,
    createdon: string,
    newstitle: string,
    newscontent: string,
    newsimage: string,
    featured = 0,
  ) =>
    db.news.insert({newsid, eventid: HARBOUR, apptabid: 213, newstitle, newscontent, newsimage, featured, createdon});
  news(
    3201,
    seed.at(0, '07:30'),
    'The last ferry leaves later tonight',
    'Good news for everybody who stays for the choir: the last ferry to the south bank leaves at <b>22:40</b>, from pier 4. Show your badge and cross for free.',
    image('news/ferry'),
    1,
  );
  news(
    3202,
    seed.at(0, '06:45'),
    'A boat grows in the shed',
    'Since yesterday noon the ribs are standing. If you pass the boat shed, drive in one copper nail: we want three hundred hands in this hull before it meets the water tomorrow at five.',
    image('news/boat'),
  );
  news(
    3203,
    seed.at(-1, '18:10'),
    'Found: one left boot',
    'Size 43, green, with a note inside that says “the other one is on the boat”. It waits at the front desk, and so do we.',
    image('news/boot'),
  );
  news(
    3204,
    seed.at(-1, '12:00'),
    'The photo contest is open',
    'Point your camera at the smallest thing in the harbour. The picture with the most hearts hangs in the pilot house for a year.',
    image('news/contest'),
  );
  news(
    3205,
    seed.at(-2, '16:00'),
    'What to bring',
    'Flat shoes, a cup, and a jacket for the evening. Leave at home: the drone. The gulls have asked us twice.',
    image('news/bag'),
  );

  interface Guide {
    id: number;
    title: string;
    content: string;
    category: string;
    type?: string;
    icon?: string;
    order: [category: number, entry: number];
    files?: string[];
    eventid?: number;
  }
  const guide: Guide[] = [
    {
      id: 7201,
      title: 'Getting here',
      content: '<p>Tram 15 stops at the old dock. From the ferry, follow the blue line.</p>',
      category: 'Travel',
      icon: 'train-tram',
      order: [1, 1],
    },
    {
      id: 7202,
      title: 'The harbour by bike',
      content:
        '<p>There are two hundred free stands behind gate 2, under the roof of the old rope walk. Take the river path rather than the road: it is flat, it has trees, and it passes the best bakery of the west side.</p><p>Pumps, patches and a friendly mechanic are at stand 7 from eight to ten every morning. Leave the stands in front of the pilot house free, please: they belong to the pilots, who come home tired and by bike.</p>',
      category: 'Travel',
      icon: 'bicycle',
      order: [1, 2],
    },
    {
      id: 7203,
      title: 'Timetable of the ferries',
      content: 'https://ferries.test/timetable',
      category: 'Travel',
      type: 'weblink',
      icon: 'ferry',
      order: [1, 3],
    },
    {
      id: 7204,
      title: 'Wi-Fi',
      content: '<p>Network “Harbour guests”, password “tide-and-tar”.</p>',
      category: 'On the dock',
      icon: 'wifi',
      order: [2, 1],
    },
    {
      id: 7205,
      title: 'Lost something?',
      content: '<p>Ask at the front desk, or see <a href="https://harbour.test/found">what was found</a>.</p>',
      category: 'On the dock',
      icon: 'umbrella',
      order: [2, 2],
    },
    {
      id: 7206,
      title: 'Safety on the quay',
      content: '',
      // The number to call.
      category: '112',
      type: 'pdf',
      icon: 'life-ring',
      order: [3, 1],
      files: [document('safety.pdf'), document('first-aid.pdf')],
    },
    {
      id: 7211,
      title: 'What to bring',
      content: '<p>Wool, gloves without fingers, and a mug. Tools and tar are here.</p>',
      category: 'Before you come',
      icon: 'mitten',
      order: [1, 1],
      eventid: WINTER_CAMP,
    },
    {
      id: 7212,
      title: 'Where we sleep',
      content: '<p>In the sail loft above the shed: twenty bunks and one very good stove.</p>',
      category: 'Before you come',
      icon: 'bed',
      order: [1, 2],
      eventid: WINTER_CAMP,
    },
  ];
  for (const {icon, order, files = [], type = 'richtext', ...columns} of guide) {
    db.doc_faqs.insert({
      eventid: HARBOUR,
      ...columns,
      type,
      image: icon ? JSON.stringify({title: icon}) : '',
      displaycategoryorder: order[0],
      displayorder: order[1],
      file1: files[0] ?? null,
      file2: files[1] ?? null,
    });
  }

  const ad = (advtid: number, screen: string, more: object) =>
    db.ads.insert({advtid, eventid: HARBOUR, screen, bannerimg: image(`ads/ad${advtid}`), ...more});
  ad(7603, 'sidemenu', {internalscreen: 'speaker', relatedid: 1202});
  ad(7604, 'overviewinline', {showalways: 1, internalscreen: 'schedule', relatedid: 2010});
  ad(7606, 'overviewinline', {externallink: 'https://saltwind.test/coffee'});
  if (!options.surprises) return;
  ad(7601, 'home', {internalscreen: 'exhibitor', relatedid: 1301});
  ad(7602, 'splash', {internalscreen: 'sponsor', relatedid: 1401});
  ad(7605, 'home', {assigned_groups: '302', internalscreen: 'schedule', relatedid: 2012});
}
