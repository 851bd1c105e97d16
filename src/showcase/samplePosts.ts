/*
 * Builds seven posts that between them cover pictures, reactions, comments, a poll, a link and a
 * long text. Small helpers make the repeated parts, and a post's own fields are laid over its
 * defaults. Dates are counted back from the moment of loading, so the posts keep their ages at any
 * start. The result is given out as a list of ids and as a lookup by id.
 */
import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {type SocialPostRecord} from '@/core/records/socialRecords';

const MINUTE = 60_000;
/**
 * A negative number lies ahead: the poll's ago(-600) is ten hours from now, so it is still open on
 * loading.
 */
const ago = (minutes: number) => Common.toMySqlDateTime(dayjs(Date.now() - minutes * MINUTE));

/** A picture with a sun, so that one can see how it is cut. */
function scene(place: number): string {
  const hue = (place * 61) % 360;
  const sky = `<rect width="160" height="100" fill="hsl(${hue},55%,70%)"/>`;
  // The sun moves 12 to the right with each place, from 30 to 102 at the seventh picture, which
  // tells the pictures of one post apart.
  const sun = `<circle cx="${30 + place * 12}" cy="36" r="14" fill="hsl(${hue + 40},90%,85%)"/>`;
  const sea = `<rect y="62" width="160" height="38" fill="hsl(${hue + 10},45%,35%)"/>`;
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="160" height="100">${sky}${sun}${sea}</svg>`;
  return `data:image/svg+xml,${encodeURIComponent(picture)}`;
}

/**
 * Gives numbered fields to spread into a post: scenes(2) fills attachement1 and attachement2. The
 * spelling is that of the field and has to stay.
 */
const scenes = (count: number) =>
  Object.fromEntries(Array.from({length: count}, (_none, place) => [`attachement${place + 1}`, scene(place)]));

/**
 * Reactions are numbered from 1 and their authors from 2, so the first is by attendee 2. The
 * numbers start again in each call.
 */
const likes = (...icons: string[]) =>
  icons.map((icon, place) => ({socialfeedlikeid: place + 1, likedbyid: place + 2, icon}));

const comment = (socialfeedcommentid: number, comments: string, more = {}) => ({
  socialfeedcommentid,
  commentbyid: socialfeedcommentid + 1,
  comments,
  createdon: ago(20),
  updatedon: ago(20),
  ...more,
});

function post(socialfeedid: number, description: string, more: Partial<SocialPostRecord> = {}): SocialPostRecord {
  // Both dates take this one value, so a post counts as unchanged unless it brings its own
  // updatedon, as post 2 does. Post 3 is 210 minutes old.
  const createdon = ago(socialfeedid * 70);
  const row = {socialfeedid, description, postedbyid: socialfeedid, type: 'social', createdon, updatedon: createdon};
  return {...row, ...more} as SocialPostRecord;
}

/**
 * Votes name the text of an option, so these must match the options of post 5 exactly. They give
 * two, none and one.
 */
const CHOICES = ['Canvas', 'Canvas', 'Wet Foot'];

const posts = [
  post(1, 'Thanks <&#;2;#&>! Slides at www.example.org/slides. #keynote', {
    ...scenes(1),
    pinorder: 1,
    socialfeedlikes_by_socialfeedid: likes('-', '👏', '-', '🔥'),
    socialfeedcomments_by_socialfeedid: [
      comment(1, 'Lovely! <&#;3;#&> was there too.', {
        commentlikes_by_socialfeed_commentid: [{commentlikesid: 1, likedbyid: 4, icon: '🎉'}],
      }),
      comment(2, 'And the soup?', {parentid: 1, updatedon: ago(5), mediapath: scene(4)}),
    ],
  }),
  post(2, 'Two pictures.', {...scenes(2), updatedon: ago(1)}),
  post(3, 'Three pictures.', scenes(3)),
  post(4, 'Seven pictures, of which four show.', scenes(7)),
  post(5, 'What shall we name the boat?', {
    option1: 'Canvas',
    option2: 'Second Wind',
    option3: 'Wet Foot',
    validtill: ago(-600),
    socialfeedpollresult_by_socialfeedidfk: CHOICES.map((choice, place) => ({appuserid: place + 2, choice})),
  }),
  post(6, 'The old dock in today’s paper.', {source: 'web', linkurl: 'https://www.example.org'}),
  post(7, 'The halls open at eight, and breakfast is served by the entrance. '.repeat(8)),
];

export const samplePostIds = posts.map(({socialfeedid}) => socialfeedid);
export const samplePosts = Object.fromEntries(posts.map(row => [row.socialfeedid, row]));
