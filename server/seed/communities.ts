import {dice, pick} from '../dice';
import {type Row} from '../tables/schema';
import {HARBOUR, image, type Seed} from './Seed';

const [ana, sam, erin, sara, adam, otto] = [9151, 9152, 9153, 9155, 9156, 9161];

type Community = Partial<Row<'communitycategory'>>;

const icebreakers = JSON.stringify([
  {text: 'Which smell is a harbour to you?', color: '#0B6E8A'},
  {text: 'What did you build first?', color: '#C9672E'},
  {text: 'Which boat would you never sell?', color: '#4B8B5A'},
]);

const communities: [id: number, name: string, description: string, type: string, more?: Community][] = [
  [401, 'Rope talk', 'Knots, splices and rigging.', 'post'],
  [402, 'Say hello', 'One question, one answer, many new faces.', 'ice', {questionaire: icebreakers}],
  [403, 'Meet on the quay', 'Small plans for small groups.', 'meetup', {enableuserposting: 0}],
  [404, 'Hands wanted', 'Jobs with salt water in them.', 'job', {enableuserposting: 0}],
  [405, 'Night ferry', 'For everybody who sleeps on the south bank.', 'group'],
  [406, 'Pilot house', 'The pilots and those who row with them.', 'post', {isprivate: 1}],
  [407, 'River data', 'Numbers that are not public yet.', 'post', {isprivate: 1}],
  [408, 'Bridge radio', 'Short words for the crews on the water.', 'group', {isprivate: 1}],
];

interface Post {
  id: number;
  community: number;
  by: number;
  minutes: number;
  title: string;
  text: string;
  extra?: Partial<Row<'communitypost_extra'>>;
  more?: Partial<Row<'communitypost'>>;
}

function posts(seed: Seed): Post[] {
  const meet = (etype: string, text1: string, time: string) => ({category: 'meetup', etype, text1, text2: time});
  const job = (etype: string, text1: string, text2: string, exhibitoridfk: number | null = null) => ({
    category: 'job',
    etype,
    text1,
    text2,
    exhibitoridfk,
  });
  const ice = (text1: string, text2: string) => ({category: 'ice', etype: 'answer', text1, text2});
  return [
    {
      id: 4411,
      community: 401,
      by: adam,
      minutes: 1400,
      title: 'Read me first',
      text: 'Post your knots, name your sources, and never cut somebody else’s rope.',
      more: {pinorder: 1},
    },
    {
      id: 4412,
      community: 401,
      by: ana,
      minutes: 300,
      title: 'Splice in braided rope?',
      text: 'My new dock line is braided and my old splice is not. Who has done this with cold hands? #splice',
      more: {image: `morvella/${HARBOUR}/social/braid.png`},
    },
    {
      id: 4413,
      community: 401,
      by: erin,
      minutes: 500,
      title: 'How we test',
      text: 'We hang a small car on it. Then we hang the car’s owner on it. (Not really. But nearly.) #rope',
      more: {editedon: seed.ago(420)},
    },
    {
      id: 4421,
      community: 402,
      by: sam,
      minutes: 700,
      title: 'Sam. I build boats from old wood and new ideas.',
      text: 'Diesel, oranges and rain.',
      extra: ice('Which smell is a harbour to you?', '#0B6E8A'),
    },
    {
      id: 4422,
      community: 402,
      by: otto,
      minutes: 650,
      title: 'Otto here. I plan quays, and then I walk along them for years.',
      text: 'A raft. It is still down there.',
      extra: ice('What did you build first?', '#C9672E'),
    },
    {
      id: 4423,
      community: 402,
      by: sara,
      minutes: 610,
      title: 'I am Sara and I talk to turbines for a living.',
      text: 'The one that leaks. We understand each other.',
      extra: ice('Which boat would you never sell?', '#4B8B5A'),
    },
    {
      id: 4431,
      community: 403,
      by: sam,
      minutes: 380,
      title: 'Swim before breakfast',
      text: 'Ten minutes in, one hour of talking about it.',
      extra: meet('in-person', 'Ferry steps', seed.at(1, '07:00')),
    },
    {
      id: 4432,
      community: 403,
      by: sara,
      minutes: 360,
      title: 'Tide data, live from the turbine',
      text: 'Join from your deck chair.',
      extra: meet('virtual', 'https://bluecrane.test/live', seed.at(1, '15:00')),
    },
    {
      id: 4401,
      community: 404,
      by: erin,
      minutes: 800,
      title: 'Rigger wanted',
      text: 'Two days a week, good shoes provided. #jobs',
      extra: job('lead', 'Lisbon', 'PT', 1301),
    },
    {
      id: 4441,
      community: 404,
      by: sara,
      minutes: 780,
      title: 'Turbine technician',
      text: 'You like heights, depths and punctual tides.',
      more: {linkurl: 'https://bluecrane.test/jobs'},
      extra: {...job('ext', 'Lisbon', 'FT'), sponsorid: 1401},
    },
    {
      id: 4461,
      community: 406,
      by: adam,
      minutes: 900,
      title: 'Rota for the dawn boat',
      text: 'Names in the comments, please.',
    },
    {
      id: 4471,
      community: 407,
      by: ana,
      minutes: 450,
      title: 'Salinity, last thirty days',
      text: 'The bump on day twelve is real. I was standing in it. #data',
    },
    {
      id: 4472,
      community: 407,
      by: sara,
      minutes: 400,
      title: 'Draft of the tide report',
      text: 'Please do not pass it on before Friday.',
    },
    {
      id: 4414,
      community: 401,
      by: 9212,
      minutes: 250,
      title: 'Old rope, new life',
      text: 'Fenders, mats, a lead for the dog, and one hammock that held for almost a minute. #rope',
    },
    {
      id: 4415,
      community: 401,
      by: 9214,
      minutes: 160,
      title: 'The knot that saved my hat',
      text: 'Chin strap, double bow. Laugh if you like; you have lost yours.',
    },
    {
      id: 4424,
      community: 402,
      by: 9215,
      minutes: 560,
      title: 'Yuki, first time at the forum. I draw charts that people can read.',
      text: 'Bread from the bakery behind gate 2.',
      extra: ice('Which smell is a harbour to you?', '#0B6E8A'),
    },
    {
      id: 4433,
      community: 403,
      by: 9216,
      minutes: 320,
      title: 'Sketching the cranes',
      text: 'Bring a pencil. I bring bad coffee.',
      extra: meet('in-person', 'Crane 4', seed.at(0, '18:30')),
    },
    {
      id: 4442,
      community: 404,
      by: 9217,
      minutes: 300,
      title: 'Summer crew for a tall ship',
      text: 'Six weeks, eleven ports, one shower.',
      more: {linkurl: 'https://tallship.test/crew'},
      extra: job('ext', 'Cork', 'FT'),
    },
  ];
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
      updatedon: seed.ago(100 + (communitycategoryid % 7) * 40),
      ...more,
    });
  }
  const member = (communitycategoryidfk: number, useridfk: number, status = 'accepted') =>
    db.communitymember.insert({eventid: HARBOUR, communitycategoryidfk, useridfk, status});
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

  for (const {id, community, by, minutes, title, text, extra, more} of posts(seed)) {
    const createdon = seed.ago(minutes);
    db.communitypost.insert({
      communitypostid: id,
      eventid: HARBOUR,
      communitycategoryidfk: community,
      postedby: by,
      title,
      description: text,
      pinorder: 100_000,
      createdon,
      ...more,
      updatedon: more?.editedon ?? createdon,
    });
    if (extra) db.communitypost_extra.insert({eventid: HARBOUR, communitypostidfk: id, ...extra});
    const likers = new Set(
      Array.from({length: (id * 3) % 7}, () => pick([ana, sam, erin, otto, 9211, 9212, 9213, 9214, 9219], roll())),
    );
    const isOpen = community < 406;
    if (isOpen)
      for (const likedby of likers)
        db.communitypostlike.insert({
          eventid: HARBOUR,
          communitypostidfk: id,
          likedby,
          icon: '-',
          createdon: seed.ago(Math.floor(minutes / 2)),
        });
  }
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
      unixtimestamp: Date.parse(`${createdon.replace(' ', 'T')}Z`) / 1000,
    });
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

  const message = (communitycategoryidfk: number, commentedby: number, minutes: number, comments: string) => {
    const createdon = seed.ago(minutes);
    db.communitypostcomment.insert({
      eventid: HARBOUR,
      communitycategoryidfk,
      commentedby,
      comments,
      mediatype: 'text',
      unixtimestamp: Date.parse(`${createdon.replace(' ', 'T')}Z`) / 1000,
      createdon,
    });
  };
  const speakers = [ana, sam, otto, 9211, 9212, 9213];
  for (let index = 0; index < 45; index++) {
    const speaker = speakers[(index * 5) % speakers.length] ?? ana;
    message(405, speaker, 600 - index * 12, chatter[index % chatter.length] ?? '');
  }
  message(408, sam, 95, 'Pilot boat one, leaving gate 2.');
  message(408, otto, 92, 'Seen you. The quay is free until noon.');
}
