/*
 * Fills the event with communities, their members, posts, likes, comments and group messages.
 * Tables at the top hold the texts; seedCommunities turns them into rows, and special and extras
 * add, by post id, what single posts need beyond the common columns. The order matters: posts go
 * in before the comments on them, because a comment looks up its post to move updatedon forward,
 * and the last loop reads posts and comments to date each community. Community 405 is also the
 * group that addMessages writes to later.
 */
import {dice, pick} from '../dice';
import {type Row} from '../tables/schema';
import {MINUTE, timeOf} from '../times';
import {HARBOUR, image, people, rows, type Seed} from './Seed';

const {ana, sam, erin, sara, adam, otto} = people;

/**
 * Columns that replace the defaults in seedCommunities. They are spread last there, so
 * {enableuserposting: 0} wins over the 1 written before it.
 */
type Community = Partial<Row<'communitycategory'>>;

/**
 * The order counts: extras takes the three apart by position and copies text and colour into the
 * answers. Community 402 stores the same list as JSON, so an edit here reaches both.
 */
const icebreakers = [
  {text: 'Which smell is a harbour to you?', color: '#0B6E8A'},
  {text: 'What did you build first?', color: '#C9672E'},
  {text: 'Which boat would you never sell?', color: '#4B8B5A'},
];

/**
 * The private ones have the ids from 406 up. The loop over the posts tests for that range, not for
 * isprivate, when it leaves out likes.
 */
const communities: [id: number, name: string, description: string, type: string, more?: Community][] = [
  [401, 'Rope talk', 'Knots, splices and rigging.', 'post'],
  [402, 'Say hello', 'One question, one answer, many new faces.', 'ice', {questionaire: JSON.stringify(icebreakers)}],
  [403, 'Meet on the quay', 'Small plans for small groups.', 'meetup', {enableuserposting: 0}],
  [404, 'Hands wanted', 'Jobs with salt water in them.', 'job', {enableuserposting: 0}],
  [405, 'Night ferry', 'For everybody who sleeps on the south bank.', 'group'],
  [406, 'Pilot house', 'The pilots and those who row with them.', 'post', {isprivate: 1}],
  [407, 'River data', 'Numbers that are not public yet.', 'post', {isprivate: 1}],
  [408, 'Bridge radio', 'Short words for the crews on the water.', 'group', {isprivate: 1}],
];

/** Id, community, author, the minutes since it was written, title and text. */
const posts = rows(`
4411 | 401 | adam | 1400 | Read me first | Post your knots, name your sources, and never cut somebody else’s rope.
4412 | 401 | ana | 300 | Splice in braided rope? | My new dock line is braided and my old splice is not. Who has done this with cold hands? #splice
4413 | 401 | erin | 500 | How we test | We hang a small car on it. Then we hang the car’s owner on it. (Not really. But nearly.) #rope
4421 | 402 | sam | 700 | Sam. I build boats from old wood and new ideas. | Diesel, oranges and rain.
4422 | 402 | otto | 650 | Otto here. I plan quays, and then I walk along them for years. | A raft. It is still down there.
4423 | 402 | sara | 610 | I am Sara and I talk to turbines for a living. | The one that leaks. We understand each other.
4431 | 403 | sam | 380 | Swim before breakfast | Ten minutes in, one hour of talking about it.
4432 | 403 | sara | 360 | Tide data, live from the turbine | Join from your deck chair.
4401 | 404 | erin | 800 | Rigger wanted | Two days a week, good shoes provided. #jobs
4441 | 404 | sara | 780 | Turbine technician | You like heights, depths and punctual tides.
4461 | 406 | adam | 900 | Rota for the dawn boat | Names in the comments, please.
4471 | 407 | ana | 450 | Salinity, last thirty days | The bump on day twelve is real. I was standing in it. #data
4472 | 407 | sara | 400 | Draft of the tide report | Please do not pass it on before Friday.
4414 | 401 | 9212 | 250 | Old rope, new life | Fenders, mats, a lead for the dog, and one hammock that held for almost a minute. #rope
4415 | 401 | 9214 | 160 | The knot that saved my hat | Chin strap, double bow. Laugh if you like; you have lost yours.
4424 | 402 | 9215 | 560 | Yuki, first time at the forum. I draw charts that people can read. | Bread from the bakery behind gate 2.
4433 | 403 | 9216 | 320 | Sketching the cranes | Bring a pencil. I bring bad coffee.
4442 | 404 | 9217 | 300 | Summer crew for a tall ship | Six weeks, eleven ports, one shower.
`);

/** What some posts have beyond that. */
const special = (seed: Seed): Record<number, Partial<Row<'communitypost'>>> => ({
  4411: {pinorder: 1},
  4412: {image: `morvella/${HARBOUR}/social/braid.png`},
  4413: {editedon: seed.ago(420)},
  4441: {linkurl: 'https://bluecrane.test/jobs'},
  4442: {linkurl: 'https://tallship.test/crew'},
});

/** What answers to an icebreaker, meetups and jobs say besides. */
function extras(seed: Seed): Record<number, Partial<Row<'communitypost_extra'>>> {
  const ice = ({text, color}: (typeof icebreakers)[number]) => ({
    category: 'ice',
    etype: 'answer',
    text1: text,
    text2: color,
  });
  const [smell, first, never] = icebreakers;
  // The place is a spot on the quay for a meetup in person and a link for a virtual one; both
  // share text1.
  const meet = (etype: string, place: string, time: string) => ({category: 'meetup', etype, text1: place, text2: time});
  // The company behind a job is added outside by a spread: 4401 names an exhibitor, 4441 a
  // sponsor, and 4442 neither.
  const job = (etype: string, place: string, hours: string) => ({category: 'job', etype, text1: place, text2: hours});
  return {
    4421: ice(smell),
    4422: ice(first),
    4423: ice(never),
    4424: ice(smell),
    4431: meet('in-person', 'Ferry steps', seed.at(1, '07:00')),
    4432: meet('virtual', 'https://bluecrane.test/live', seed.at(1, '15:00')),
    4433: meet('in-person', 'Crane 4', seed.at(0, '18:30')),
    4401: {...job('lead', 'Lisbon', 'PT'), exhibitoridfk: 1301},
    4441: {...job('ext', 'Lisbon', 'FT'), sponsorid: 1401},
    4442: job('ext', 'Cork', 'FT'),
  };
}

const chatter = [
  'Who is on the quay?',
  'Me. Windy.',
  'The ferry is five minutes late.',
  'Then I can finish my soup.',
  'Save me a seat by the window.',
  'Taken. By a dog.',
  'Does anybody have a torch?',
  'Two. Look for the blinking one.',
  'Last call in ten minutes.',
  'Running.',
  'We can see you. Faster!',
  'Made it.',
  'Good night, north bank.',
  'Is the gate still open?',
  'It never closes. It only looks like it.',
];

export function seedCommunities(seed: Seed): void {
  const {db} = seed;
  const roll = dice(401);
  for (const [communitycategoryid, categoryname, description, type, more] of communities) {
    db.communitycategory.insert({
      communitycategoryid,
      eventid: HARBOUR,
      categoryname,
      description,
      type,
      categoryicon: image(`communities/c${communitycategoryid}`),
      enableuserposting: 1,
      enableusercomment: 1,
      visibility: 'all',
      createdon: seed.at(-20, '10:00'),
      ...more,
    });
  }
  // The status defaults to accepted, so only a pending request has to name one.
  const member = (communitycategoryidfk: number, useridfk: number, status = 'accepted') =>
    db.communitymember.insert({eventid: HARBOUR, communitycategoryidfk, useridfk, status});
  // Ana meets the three private communities in three states: requested in 406, accepted in 407,
  // and without any member row in 408.
  member(406, ana, 'requested');
  for (const person of [adam, sam, 9211, 9213]) member(406, person);
  for (const person of [ana, sara, adam, 9218]) member(407, person);
  for (const person of [adam, sam, otto]) member(408, person);
  db.communityfollower.insert({
    followid: 4751,
    eventid: HARBOUR,
    useridfk: ana,
    communitycategoryid: 401,
    type: 'community',
  });

  const crowd = [ana, sam, erin, otto, 9211, 9212, 9213, 9214, 9219];
  // Cells arrive as text, so ids and ages are converted first. An author is looked up by name in
  // people; '9212' is no name there and falls through to Number, giving 9212. A misspelt name
  // would become NaN.
  for (const [number, community, author, age, title, description] of posts) {
    const [id, minutes] = [Number(number), Number(age)];
    const createdon = seed.ago(minutes);
    // Undefined for most posts, which spreads to nothing. Post 4413 was written 500 minutes ago
    // and has an editedon of 420 minutes ago, so its updatedon starts at 420; the others start at
    // their createdon.
    const more = special(seed)[id];
    db.communitypost.insert({
      communitypostid: id,
      eventid: HARBOUR,
      communitycategoryidfk: Number(community),
      postedby: people[author] ?? Number(author),
      title,
      description,
      pinorder: 100_000,
      createdon,
      ...more,
      updatedon: more?.editedon ?? createdon,
    });
    const extra = extras(seed)[id];
    if (extra) db.communitypost_extra.insert({eventid: HARBOUR, communitypostidfk: id, ...extra});
    // The id decides how many draws there are: 4412 * 3 % 7 makes 6, while 4424 and 4431 come to 0
    // and stay without likes. The set drops a person drawn twice, so the result is an upper limit.
    const likers = new Set(Array.from({length: (id * 3) % 7}, () => pick(crowd, roll())));
    // This comes after the draws, so posts in private communities use up their rolls although they
    // store no likes.
    if (Number(community) >= 406) continue;
    // A like is dated halfway between the post and now: 4414 is 250 minutes old and was liked 125
    // minutes ago.
    for (const likedby of likers) {
      db.communitypostlike.insert({
        eventid: HARBOUR,
        communitypostidfk: id,
        likedby,
        icon: '-',
        createdon: seed.ago(Math.floor(minutes / 2)),
      });
    }
  }
  // Returns the id of the new row, so that a reply can pass it as parentid; without one the
  // comment stands at the top level.
  const comment = (postid: number, by: number, minutes: number, comments: string, parentid: number | null = null) => {
    const createdon = seed.ago(minutes);
    const row = db.communitypostcomment.insert({
      eventid: HARBOUR,
      communitypostidfk: postid,
      commentedby: by,
      comments,
      mediatype: 'text',
      parentid,
      createdon,
      unixtimestamp: timeOf(createdon) / 1000,
    });
    // Moves the post forward in time, never back. Post 4412 was written 300 minutes ago, and its
    // comments at 280, 270 and 265 leave updatedon at 265. The values are compared as they are,
    // without timeOf, so their format has to sort by time.
    const post = db.communitypost.get(postid);
    if (post && post.updatedon < createdon) Object.assign(post, {updatedon: createdon});
    return row.communitypostcommentid;
  };
  const question = comment(4412, sam, 280, 'Milk the cover back by an arm’s length. Then a bit more.');
  comment(4412, ana, 270, 'An arm of mine or of yours?', question);
  comment(4412, erin, 265, 'Come to A12, we have three arms between us.', question);
  comment(4401, ana, 700, 'Is it paid?');
  comment(4401, erin, 690, 'In money, yes. The rope is extra.');
  comment(4431, otto, 350, 'Is the water warm?');
  comment(4431, sam, 340, 'It is wet. Bring a hat for afterwards.');
  comment(4433, 9214, 200, 'I only draw boats. May I come?');
  comment(4422, erin, 600, 'Mine sank too. We should start a club.');
  comment(4471, sara, 430, 'Same bump on our side.');
  db.commentlikes.insert({eventid: HARBOUR, likedbyid: ana, icon: '👍', communitypost_commentid: question});

  // A group message shares the table with comments on posts, but carries a community id in place
  // of a post id.
  const message = (communitycategoryidfk: number, commentedby: number, minutes: number, comments: string) => {
    const createdon = seed.ago(minutes);
    db.communitypostcomment.insert({
      eventid: HARBOUR,
      communitycategoryidfk,
      commentedby,
      comments,
      mediatype: 'text',
      unixtimestamp: timeOf(createdon) / 1000,
      createdon,
    });
  };
  const speakers = [ana, sam, otto, 9211, 9212, 9213];
  // Minutes from the ferry's time to now. The loop counts down from there: the first message lies
  // 45 minutes before the ferry and the last one a minute before it.
  const lastFerry = (seed.options.now - timeOf(seed.at(-1, '22:40'))) / MINUTE;
  for (let index = 0; index < 45; index++) {
    // Steps of five through six speakers run backwards and reach everybody: ana, 9213, 9212, 9211,
    // otto, sam. Five and six share no factor; a step of two or three would leave some silent.
    const speaker = speakers[(index * 5) % speakers.length] ?? ana;
    // The 15 lines go round three times. Fifteen is no multiple of six, so the second round has
    // other voices: the first line is said by ana, then by 9211.
    message(405, speaker, lastFerry + 45 - index, chatter[index % chatter.length] ?? '');
  }
  message(408, sam, 95, 'Pilot boat one, leaving gate 2.');
  message(408, otto, 92, 'Seen you. The quay is free until noon.');

  // The list tells when somebody wrote there last.
  const written = [...db.communitypost.all(), ...db.communitypostcomment.all()];
  // Has to run after all inserts above. Comments on posts carry no community id and count only
  // through the updatedon of their post: 4433 is 320 minutes old, but a comment moved it to 200,
  // and that dates community 403. With nothing written, createdon remains.
  for (const community of db.communitycategory.all()) {
    const here = written.filter(({communitycategoryidfk: id}) => id === community.communitycategoryid);
    community.updatedon = here.reduce(
      (latest, {updatedon}) => (updatedon > latest ? updatedon : latest),
      community.createdon,
    );
  }
}
