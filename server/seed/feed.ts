/*
 * Fills the forum's feed: posts, pulses, likes, comments, poll votes and two picture galleries.
 * Written-out rows give text, author and age, special adds pictures and poll options, and seedFeed
 * then scatters random reactions over them. Random people come from the attendees in appuser, so
 * those have to be inserted first. One dice stream supplies the random choices, also within
 * seedGalleries, so an added draw or a changed order of steps shifts what comes later.
 */
import {dice, pick} from '../dice';
import {type Row} from '../tables/schema';
import {MINUTE, timeOf} from '../times';
import {HARBOUR, image, people, rows, type Seed} from './Seed';

type Post = Partial<Row<'socialfeed'>>;
const {ana, sam, erin, sara, otto} = people;

const picture = (name: string) => `morvella/${HARBOUR}/social/${name}.png`;
const video = (name: string) => `morvella/${HARBOUR}/social/${name}.mp4`;

/** Id, author, the minutes since it was written, and text. Later posts first. */
const posts = rows(`
4001 | ana | 35 | First knot of the day with <&#;9152;#&> #rope #harbour
4002 | adam | 1300 | Welcome to the forum! Coffee is at gate 2, the programme is in your pocket, and the boat in the shed needs three hundred nails. One of them is yours.
4003 | sam | 60 | What shall we name the forum boat?
4004 | ana | 1500 | Which tide do you like best?
4005 | otto | 95 | The soup is ready when the flag goes up. Bring your own cup, I have run out of spoons twice. #lunch
4006 | adam | 1250 | House rule number one: the yellow line is the edge. Please.
4007 | sam | 140 | Ten minutes in the boat shed, ten pictures. #boatbuilding
4008 | ana | 200 | This is what the tide looks like when you sit still. #tide
4009 | adam | 700 | The old dock in today’s paper.
4010 | erin | 230 | We splice while you wait. Booth A12, follow the smell of tar. #rope
4011 | sara | 260 | Last night the tide made tea for 4,000 people. #tide #energy
`);
/**
 * Kept apart from the posts because they are inserted later, after the loop that scatters
 * reactions, and with the type 'pulse'. That loop therefore gives them no random comments.
 */
const pulses = rows(`
4051 | adam | 400 | Doors are open.
4052 | adam | 180 | The mast goes up at noon.
4053 | sam | 300 | Coffee, then planks.
4054 | sam | 120 | Steam!
4055 | erin | 90 | New colours on the wall.
4056 | ana | 240 | Low water, long shadows.
`);

/** What else is to be seen of them, and for whom they speak. */
const special: Record<number, Post> = {
  4001: {type: 'both', attachement1: picture('knot')},
  4002: {onbehalf: 'host', pinorder: 1, attachement1: picture('welcome')},
  4003: {option1: 'Canvas', option2: 'Second Wind', option3: 'Old Friend', option4: 'Wet Foot'},
  4004: {option1: 'High', option2: 'Low', option3: 'The minute between'},
  4005: {attachement1: picture('soup')},
  4006: {onbehalf: 'host', pinorder: 2},
  4007: Object.fromEntries(
    Array.from({length: 10}, (_value, index) => [`attachement${index + 1}`, picture(`shed${index + 1}`)]),
  ),
  4008: {attachement1: video('tide')},
  4009: {
    source: 'web',
    linkurl: 'https://harbour.test/paper',
    title: 'Three days of wood and water',
    attachement1: picture('paper'),
  },
  4010: {onbehalf: 'exhibitor', idbehalf: 1301, attachement1: picture('splice')},
  4011: {onbehalf: 'sponsor', idbehalf: 1401, attachement1: picture('turbine')},
  4051: {onbehalf: 'host', attachement1: picture('doors')},
  4052: {onbehalf: 'host', attachement1: picture('mast')},
  4053: {attachement1: picture('coffee')},
  4054: {attachement1: video('steam')},
  4055: {onbehalf: 'exhibitor', idbehalf: 1301, attachement1: picture('colours')},
  4056: {attachement1: picture('lowwater')},
};

const texts = [
  'The gull on pole nine has its own badge now.',
  'I came for the talks and stayed for the shavings. #wood',
  'Does anybody have a spare pair of dry socks? Size 43. Asking for myself.',
  'Forty knots learned, thirty-nine forgotten. The bowline stays. #rope',
  'Sunrise from the ferry, before anybody said a word. #harbour',
  'Found the quiet corner: behind the rope walk, two chairs and a view.',
  'My daughter’s cork boat has crossed the pond. We have a captain.',
  'If you see a green hull, that is the bookshop. Go in. #books',
  'The choir rehearses under the bridge at six. Come as you are. #shanty',
  'Tar smells better the longer you stand beside it. Is that normal?',
  'Somebody fixed my bike while I was in a session. Thank you, whoever you are!',
  'Larch or spruce? I have changed my mind four times since breakfast. #wood',
  'Lisbon light is a construction material.',
  'I have just driven in nail 17. #boatbuilding',
  'Three people at my table, three countries, one opinion about the soup. #lunch',
];

const remarks = [
  'Lovely!',
  'See you there.',
  'I want one too.',
  'Where is that?',
  'Best corner of the dock.',
  'Count me in.',
  'The gull agrees.',
  'Thank you for this.',
];
/**
 * '-' fills three of the seven entries, so it is picked more often than any single emoji.
 */
const icons = ['-', '-', '-', '❤️', '👏', '😂', '🔥'];

export function seedFeed(seed: Seed): void {
  const {db} = seed;
  const roll = dice(4001);
  // Random authors, likers and voters are active people of this event with isnetworking set. An
  // empty list would turn the modulo further down into NaN and leave posts without an author.
  const crowd = db.appuser
    .filter(person => person.eventid === HARBOUR && person.isnetworking === 1 && person.isactive === 1)
    .map(person => person.appuserid);
  const someone = () => pick(crowd, roll());

  // Later spreads win: first the defaults, then special[id], then more. Poll 4003 thus gets its
  // options from special and its validtill from more, while an id that special lacks adds nothing.
  // The default pinorder lies far above the 1 and 2 of the pinned posts.
  const add = (id: number, by: number, minutes: number, description: string, more: Post = {}) => {
    const createdon = seed.ago(minutes);
    db.socialfeed.insert({
      socialfeedid: id,
      eventid: HARBOUR,
      type: 'social',
      description,
      postedbyid: by,
      onbehalf: 'none',
      pinorder: 100_000,
      source: 'morvella',
      feeddate: createdon,
      createdon,
      ...special[id],
      ...more,
    });
  };
  // One person can like a post once. A repeated pair returns before an icon is drawn, so asking
  // for eight likes may give fewer rows.
  const like = (socialfeedid: number, likedbyid: number, minutes: number) => {
    if (db.socialfeedlikes.find(row => row.socialfeedid === socialfeedid && row.likedbyid === likedbyid)) return;
    db.socialfeedlikes.insert({
      eventid: HARBOUR,
      socialfeedid,
      likedbyid,
      icon: pick(icons, roll()),
      createdon: seed.ago(minutes),
    });
  };
  // Returns the inserted row, so that a caller can pass its socialfeedcommentid as the parentid of
  // a reply; null marks a comment on the post itself.
  const comment = (
    socialfeedid: number,
    commentbyid: number,
    minutes: number,
    comments: string,
    parentid: number | null = null,
  ) =>
    db.socialfeedcomments.insert({
      eventid: HARBOUR,
      socialfeedid,
      commentbyid,
      comments,
      parentid,
      createdon: seed.ago(minutes),
    });

  db.socialfeedcomments.insert({
    socialfeedcommentid: 4200,
    eventid: HARBOUR,
    socialfeedid: 4005,
    commentbyid: sara,
    comments: 'I brought six spoons.',
    createdon: seed.ago(80),
  });
  // One poll stays open until 18:00 on day 1, the other closed an hour ago, so both states exist.
  // The limits need the seed and so cannot stand in special.
  const ends: Record<string, Post> = {4003: {validtill: seed.at(1, '18:00')}, 4004: {validtill: seed.ago(60)}};
  for (const [id, by, minutes, text] of posts) add(Number(id), people[by], Number(minutes), text, ends[id]);
  const first = comment(4001, sam, 30, 'Lovely knot!');
  comment(4001, ana, 25, 'I had a good teacher.', first.socialfeedcommentid);
  comment(4001, otto, 20, 'Does it hold soup?', first.socialfeedcommentid);
  db.commentlikes.insert({
    eventid: HARBOUR,
    likedbyid: ana,
    icon: '❤️',
    socialfeed_commentid: first.socialfeedcommentid,
  });

  // Every third text from the second on gets a picture: indexes 1, 4, 7, 10 and 13, hence wall1,
  // wall4 and so on.
  texts.forEach((text, index) => {
    const more: Post = index % 3 === 1 ? {attachement1: picture(`wall${index}`)} : {};
    // The fifteen texts take the ids 4021 to 4035; a longer list must stay below 4051, where the
    // pulses begin. Authors move five places through the crowd each time, and the posts lie 75
    // minutes apart, from 320 to 1370 minutes ago.
    add(4021 + index, crowd[(index * 5 + 9) % crowd.length], 320 + index * 75, text, more);
  });
  for (const {socialfeedid, createdon} of db.socialfeed.all()) {
    // Nothing is answered before it is there.
    const age = (seed.options.now - timeOf(createdon)) / MINUTE;
    // The limit is the smaller of the wish and the post's age: for 4001, written 35 minutes ago,
    // within(300) gives 0 to 34.
    const within = (minutes: number) => Math.floor(roll() * Math.min(minutes, age));
    const hearts = Math.floor(roll() * 9);
    for (let count = 0; count < hearts; count++) like(socialfeedid, someone(), within(300));
    const answers = Math.floor(roll() * 3);
    for (let count = 0; count < answers; count++) comment(socialfeedid, someone(), within(200), pick(remarks, roll()));
  }
  for (const [id, by, minutes, text] of pulses) add(Number(id), people[by], Number(minutes), text, {type: 'pulse'});

  // choice is stored as the option's text and not as its number, so the lists below repeat the
  // spelling used in special.
  const vote = (socialfeedidfk: number, appuserid: number, choice: string) =>
    db.socialfeedpollresult.insert({eventid: HARBOUR, socialfeedidfk, appuserid, choice});
  // The voters are places 12 to 29 of the crowd, one vote each. Their fractions are computed, 0,
  // 0.37, 0.74, 0.11 and so on, and not rolled, so voting leaves the dice stream alone. 'Second
  // Wind' stands twice and is picked more often.
  crowd
    .slice(12, 30)
    .forEach((person, index) =>
      vote(4003, person, pick(['Canvas', 'Second Wind', 'Second Wind', 'Old Friend', 'Wet Foot'], (index * 0.37) % 1)),
    );
  crowd
    .slice(5, 20)
    .forEach((person, index) =>
      vote(4004, person, pick(['High', 'Low', 'The minute between', 'The minute between'], (index * 0.41) % 1)),
    );

  seedGalleries(seed, someone);
  // A pulse gets at most id % 7 likes: five for 4051, six for 4052, none for 4053. Each like is
  // dated within the pulse's own age.
  for (const [number, , minutes] of pulses) {
    const id = Number(number);
    for (let count = 0; count < id % 7; count++) like(id, someone(), Math.floor(Number(minutes) * roll()));
  }
  comment(4053, ana, 200, 'Keep a cup for me!');
  comment(4053, erin, 190, 'The planks can wait.');
  comment(4056, sam, 60, 'You got up early.');
}

const captions = [
  'Low tide',
  'A very small crab',
  'Rust, with feelings',
  'The last nail',
  'One drop',
  'Lichen on the bollard',
  'Key to nowhere',
  'Footprint of a gull',
  'Thread and needle',
  'Salt',
  'Somebody’s initials',
  'The hole in the net',
];
const morning = [
  'Five o’clock',
  'First ferry',
  'Ropes asleep',
  'Pilot’s coffee',
  'Fog over gate 2',
  'Nobody yet',
  'The baker’s bike',
  'Lights out',
];

function seedGalleries(seed: Seed, someone: () => number): void {
  const {db} = seed;
  const add = (
    id: number,
    apptabid: number,
    appuserid: number,
    caption: string,
    displayorder: number,
    createon: string,
  ) => {
    const imagepath = image(`galleryimages/g${id}`);
    db.gallery.insert({
      id,
      eventid: HARBOUR,
      apptabid,
      appuserid,
      imagepath,
      thumbpath: imagepath,
      caption,
      displayorder,
      createon,
      createdon: createon,
    });
    // The Set drops people drawn twice, so (id * 7) % 11 is an upper limit: picture 4901 has at
    // most 34307 % 11 = 9 likes.
    const likers = new Set(Array.from({length: (id * 7) % 11}, someone));
    for (const likedby of likers)
      db.gallerylikes.insert({eventid: HARBOUR, galleryid: id, likedby, icon: id % 3 === 0 ? '🔥' : '-'});
  };
  // As 5 and 12 share no factor, the twelve pictures get each place from 1 to 12 once, in the
  // order 1, 6, 11, 4 and so on. Another number of captions needs another modulus.
  captions.forEach((caption, index) =>
    add(4901 + index, 209, index === 0 ? ana : someone(), caption, ((index * 5) % 12) + 1, seed.ago(80 + index * 40)),
  );
  // Gives times from 05:10 to 07:45, with a new hour after every three pictures. The minutes grow
  // by 5 per index without wrapping, so an eleventh caption would ask for minute 60.
  morning.forEach((caption, index) =>
    add(
      4921 + index,
      220,
      index === 3 ? sam : someone(),
      caption,
      index + 1,
      seed.at(-1, `0${5 + Math.floor(index / 3)}:${10 + index * 5}`),
    ),
  );
  // Picture 4901 is ana's, added 80 minutes ago. This row is kept because her reply needs its
  // commentid.
  const comment = db.comments.insert({
    eventid: HARBOUR,
    galleryid: 4901,
    commentbyid: sam,
    comment: 'I can hear it.',
    createdon: seed.ago(40),
  });
  db.comments.insert({
    eventid: HARBOUR,
    galleryid: 4901,
    commentbyid: ana,
    comment: 'It was louder than it looks.',
    parentid: comment.commentid,
    createdon: seed.ago(35),
  });
}
