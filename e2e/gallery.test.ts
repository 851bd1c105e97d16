/*
 * Plays two users against each other, each on an own phone, to check that what one posts reaches
 * the other: photos in a contest, then stories and their comments. Faults are set on one phone
 * just before the step they should hit, and the step is then repeated to show that nothing is
 * doubled or lost. Full-screen layers such as comments and celebrations have to be closed, and
 * awaited as gone, before what lies below can be used.
 */
import {english} from '@/core/language/english';
import {type Phone} from './support/openPhone';
import {closeTwo, openTwo} from './support/openTwo';

let ana: Phone;
let sam: Phone;

beforeEach(async () => {
  [ana, sam] = await openTwo('ana', 'sam');
});
afterEach(() => closeTwo(ana, sam));

/**
 * Serves both as the menu entry to open and as the tab that the notification names.
 */
const CONTEST = 209;
const picture = (name: string) => `src/assets/images/gamification/${name}.webp`;
const shown = (phone: Phone, text: string | RegExp) =>
  phone.page.getByText(text, {exact: true}).filter({visible: true}).first();
const named = (phone: Phone, name: string | RegExp) =>
  phone.page.getByRole('button', {name, exact: true}).filter({visible: true});

/** The button that stands with a text: the screen holds others of that name. */
function beside(phone: Phone, words: string, name: string) {
  const button = phone.page.getByRole('button', {name, exact: true});
  const text = phone.page.getByText(words, {exact: true});
  // In document order an outer element comes before those inside it, so the last `div` holding
  // both the text and the button is the closest one around them rather than the whole screen.
  return phone.page
    .locator('div')
    .filter({has: text})
    .filter({has: button})
    .last()
    .getByRole('button', {name, exact: true});
}

async function pick(phone: Phone, name: string): Promise<void> {
  // The chooser is awaited along with the tap, since its event could pass before a later listener
  // exists.
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap('kChooseFromGalleryText')]);
  await chooser.setFiles(picture(name));
}

/** A completed challenge is celebrated over whatever shows. */
async function celebrate(phone: Phone): Promise<void> {
  await phone.see('kCongratulations');
  await phone.tap(phone.button('kClose'));
  await phone.miss('kCongratulations');
}

it('takes a photo into the contest once, whatever breaks off, lets others vote and tells who won', async () => {
  await ana.openMenu(CONTEST);
  await ana.tap('kGalleryContest');
  await ana.see('kGalleryContestRules');
  await ana.tap('kSubmitYourPhoto');
  await ana.see('kAddGallery');
  // Without a photo nothing may be sent; the app asks for one instead.
  await ana.tap(ana.button('kDoneText'));
  await ana.see('kAdImageToSave');
  await ana.tap(ana.button('KAddPhotosText'));
  await pick(ana, 'trophy');
  await ana.see(ana.button('kDeleteText'));
  await ana.field().fill('A cup for an aunt');
  // Neither the photo nor, the second time, the answer arrives.
  await ana.fault({method: 'POST', match: '/galleryimages/', status: 500});
  await ana.tap(ana.button('kDoneText'));
  await ana.see('kUploadFailed');
  // The next one says the same.
  await ana.miss('kUploadFailed');
  await ana.fault({match: 'POST /api/morvella/_table/gallery', cut: true});
  await ana.tap(ana.button('kDoneText'));
  await ana.see('kUploadFailed');
  await ana.field().fill('A cup for an ant');
  await ana.tap(ana.button('kDoneText'));
  await celebrate(ana);
  await ana.see('kPhotoUploadedSuccessfully');
  await ana.tap('kBackToGallery');
  await ana.see(named(ana, 'A cup for an ant'));
  // The pattern fits both titles, "A cup for an aunt" from the attempt whose answer was lost and
  // "A cup for an ant" from the last one. A count of 1 therefore means that the retry added no
  // second photo.
  expect(await named(ana, /^A cup for an/).count()).toBe(1);

  await sam.openMenu(CONTEST);
  await sam.tap(named(sam, 'A cup for an ant'));
  await sam.tap(beside(sam, 'A cup for an ant', 'Reaction'));
  await sam.tap(named(sam, '🔥'));
  await sam.tap(beside(sam, 'A cup for an ant', 'Comment'));
  await sam.field().fill('They will need a ladder');
  await sam.fault({match: 'POST /api/morvella/_table/comments', cut: true});
  await sam.tap(sam.button('kSubmitText'));
  // While the button is busy the first attempt is still running; tapping again is meaningful only
  // after it has ended.
  await sam.miss(sam.button('kSubmitText').and(sam.page.locator('[aria-busy=true]')));
  await sam.tap(sam.button('kSubmitText'));
  await sam.see(shown(sam, 'They will need a ladder'));

  // A notification opens the photo a second time.
  await sam.page.keyboard.press('Escape');
  await sam.tap(sam.button('kClose'));
  await sam.tap(named(sam, 'Low tide'));
  await sam.see(beside(sam, 'Low tide', '2 Comments'));
  await sam.tell('push', {type: 'gallerycomment', parentassociatedid: 4901, apptabid: CONTEST});
  await sam.see(shown(sam, '1'));
  // The photo is now open twice, and `last` picks the button of the upper page.
  await sam.tap(named(sam, 'Comment').last());
  await sam.field().fill('Still my favourite');
  await sam.tap(sam.button('kSubmitText'));
  await sam.see(shown(sam, 'Still my favourite'));
  await sam.page.keyboard.press('Escape');
  await sam.tap(sam.button('kClose'));
  // The upper page is closed, so this reads the one opened earlier: its 2 comments plus the one
  // written above it make 3.
  await sam.see(beside(sam, 'Low tide', '3 Comments'));

  await ana.openMenu(CONTEST);
  await ana.see(named(ana, 'A cup for an ant').getByText('1', {exact: true}));
  await ana.tap(named(ana, 'A cup for an ant'));
  // Sam sent his comment twice because the first answer broke off, yet it counts once.
  await ana.see(beside(ana, 'A cup for an ant', '1 Comment'));
  await ana.tap(ana.button('kClose'));
  // The ids are listed in order of rank: 4901 comes first, and Low tide is then marked as 1st.
  await ana.dev('row', {table: 'gamification_challenge', id: 6009, result: '4901,4902,4903'});
  await ana.openMenu(CONTEST);
  await ana.see('kGalleryContestWinnerAnnounced');
  await ana.see(named(ana, 'Low tide').getByText('1st'));
});

it('plays a story once, though the app ended and an answer got lost, and keeps what is said about it in the feed too', async () => {
  await ana.tap('kAddToPulse');
  await pick(ana, 'quest');
  await ana.field().fill('Whoever finds the badge may keep it');
  await ana.tap('kPulseShareOnSocial');
  await ana.fault({method: 'POST', match: '/social/', status: 500});
  await ana.tap('kShare');
  await ana.see('kUploadFailed');

  await ana.kill();
  await ana.start();
  await ana.tap('kAddToPulse');
  await ana.see('kPulseShareOnSocial');
  // The draft outlives the end of the app. The photo isn't picked again either, so it has to come
  // back with the text.
  expect(await ana.field().inputValue()).toBe('Whoever finds the badge may keep it');
  await ana.fault({match: 'POST /api/morvella/_table/socialfeed', cut: true});
  await ana.tap('kShare');
  await ana.see('kSomethingWentWrongMsg');
  // The earlier attempt may have been stored although its answer was lost; the count at the end of
  // this test shows that sharing again adds no second story.
  await ana.tap('kShare');
  await ana.see('kPostCreated');
  await ana.see('kAddToPulse');

  // Away from the user a story waits, so that no slow machine lets it pass.
  await sam.tell('background');
  await sam.openMenu('schedule');
  await sam.openMenu('kOverviewText');
  // `beside` looks for words as they appear on screen, whereas `tap` accepts a key, so the label
  // is taken from the language table.
  await sam.tap(beside(sam, english.dynamic.kAddToPulse, 'Ana Ferreira'));
  await sam.see(shown(sam, 'Low water, long shadows.'));
  // A touch on the story itself moves on to the next one, so the order of the three texts is
  // checked as well.
  await sam.page.touchscreen.tap(300, 300);
  await sam.see(shown(sam, /^First knot of the day with @Sam Okoye/));
  await sam.page.touchscreen.tap(300, 300);
  await sam.see(shown(sam, 'Whoever finds the badge may keep it'));
  await sam.tap('kJustWriteAComment');
  await sam.field().fill('It was under the gull');
  await sam.tap(sam.button('kSubmitText'));
  await sam.see(shown(sam, 'It was under the gull'));
  await sam.page.keyboard.press('Escape');
  await sam.miss(shown(sam, 'It was under the gull'));
  // Whoever only reads them gets no keyboard over them.
  await sam.tap(named(sam, 'Comment'));
  await sam.see(shown(sam, 'It was under the gull'));
  expect(await sam.page.locator('textarea:focus').count()).toBe(0);
  await sam.page.keyboard.press('Escape');
  await sam.miss(shown(sam, 'It was under the gull'));
  await sam.tap(named(sam, 'Reaction'));
  await sam.see(named(sam, 'Reaction: 1'));

  await ana.openMenu('social');
  // A comment written under the story has to appear with the same post in the feed.
  await ana.see(shown(ana, 'It was under the gull'));
  const stories = ana.page.getByText('Whoever finds the badge may keep it').filter({visible: true});
  expect(await stories.count()).toBe(1);
});
