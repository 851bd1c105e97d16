/*
 * Lets two people use the social feed at the same time, so that what one does is checked on the
 * other's phone. Both phones are signed in and brought to the feed before each test and closed
 * together. A phone sees the other's news when it loads the feed or the post again, which is why
 * reload() stands before most checks across phones.
 */
import {type Phone} from './support/openPhone';
import {closeTwo, openTwo} from './support/openTwo';

let ana: Phone;
let sam: Phone;

beforeEach(async () => {
  [ana, sam] = await openTwo('ana', 'sam');
  for (const phone of [ana, sam]) {
    await phone.openMenu('social');
    await phone.see('kCreateNewPost');
  }
});
afterEach(() => closeTwo(ana, sam));

/**
 * The path is relative, so the tests have to run from the project's root.
 */
const picture = (name: string) => `src/assets/images/gamification/${name}.webp`;
const shown = (phone: Phone, text: string) => phone.page.getByText(text, {exact: true}).filter({visible: true});

async function attach(phone: Phone, name: string): Promise<void> {
  await phone.tap('kGallery');
  // The wait for the chooser starts along with the tap, as the chooser may open at once.
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap('kChooseFromGalleryText')]);
  await chooser.setFiles(picture(name));
}

/** Opening the feed by the menu loads it anew. */
const reload = (phone: Phone) => phone.openMenu('social');

const share = (phone: Phone, text: string) => shown(phone, text).first();

it('goes out once with its pictures, though pictures and answers get lost, also after the app has ended', async () => {
  const text = 'Two badges from the quay';
  await ana.tap('kCreateNewPost');
  await ana.field('kWriteAndPostText').fill(text);
  await attach(ana, 'quest');
  await attach(ana, 'trophy');
  // The pictures fail to upload, so the post isn't sent and text and pictures must wait in the
  // form.
  await ana.fault({method: 'POST', match: '/social/', status: 500});
  await ana.tap('kPostText');
  await ana.see('kUploadFailed');
  await ana.tap('kCreateNewPost');
  expect(await ana.field('kWriteAndPostText').inputValue()).toBe(text);

  // After this nothing is left in memory, so the draft that comes back has to come from storage.
  await ana.kill();
  await ana.start();
  await ana.openMenu('social');
  await ana.tap('kCreateNewPost');
  expect(await ana.field('kWriteAndPostText').inputValue()).toBe(text);
  // Each attached picture brings a Delete button, so two of them mean that both pictures were
  // kept.
  expect(await ana.page.getByRole('button', {name: 'Delete', exact: true}).count()).toBe(2);
  // This time the post arrives and its answer is lost, which the app can't tell at first from a
  // failure.
  await ana.fault({match: 'POST /api/morvella/_table/socialfeed', cut: true});
  await ana.tap('kPostText');
  await ana.see('kSomethingWentWrongMsg');

  // The feed shows that it has arrived, so nobody has to send it again.
  await ana.miss(ana.field('kWriteAndPostText'));
  await ana.tap(share(ana, text));
  await ana.field('kJustWriteAComment').pressSequentially('One is for @Sam');
  await ana.tap(ana.page.getByRole('button', {name: 'Sam Okoye'}).filter({visible: true}).last());
  await ana.tap(ana.button('kSubmitText'));
  await ana.see(share(ana, 'One is for @Sam Okoye'));

  await reload(sam);
  await sam.see(share(sam, text));
  // Sam sees a single copy, so the attempts before have not sent it twice.
  expect(await shown(sam, text).count()).toBe(1);
  await sam.see(share(sam, 'One is for @Sam Okoye'));

  // She takes it away while he answers.
  await sam.tap(share(sam, text));
  await sam.field('kJustWriteAComment').fill('And the other?');
  await ana.tap(ana.page.getByRole('button', {name: 'More', exact: true}).filter({visible: true}).first());
  await ana.tap('kDeletePost');
  await ana.tap('kDeleteText');
  await ana.see('kDeletedSuccess');
  // His page still shows the post, so the refusal comes only when he sends, and his words must
  // stay in the field.
  await sam.tap(sam.button('kSubmitText'));
  await sam.see('kPostDeletedByAdminMsg');
  expect(await sam.field('kJustWriteAComment').inputValue()).toBe('And the other?');

  await ana.tap('kCreateNewPost');
  // Once the post has arrived its draft is gone, and a new one starts without the old words.
  expect(await ana.field('kWriteAndPostText').inputValue()).toBe('');
});

it('shows likes, answers, changes and its end wherever it stands', async () => {
  await ana.tap('kCreateNewPost');
  await ana.field('kWriteAndPostText').fill('Who has seen my cap?');
  await ana.tap('kPostText');
  await ana.see(share(ana, 'Who has seen my cap?'));

  await reload(sam);
  await sam.tap(share(sam, 'Who has seen my cap?'));
  const like = sam.page.getByRole('button', {name: 'Reaction', exact: true}).filter({visible: true}).first();
  // The first click opens the choice of reactions, from which the next line takes one.
  await like.click();
  await sam.tap(sam.page.getByRole('button', {name: '🔥', exact: true}));
  await sam.field('kJustWriteAComment').fill('The gull has it');
  await sam.tap(sam.button('kSubmitText'));
  await sam.see(share(sam, 'The gull has it'));
  await sam.back();
  // Back in the feed the answer shows as well, without loading it anew.
  await sam.see(share(sam, 'The gull has it'));

  // Her phone holds the post as it was before.
  await ana.tap(ana.button('kEventMenu'));
  await ana.tap(ana.page.getByRole('button').filter({hasText: 'Alerts'}));
  // She comes by the alert and not by the feed, so the page has to fetch the answer and the
  // reaction itself.
  await ana.tap(ana.page.getByText(/The gull has it/).filter({visible: true}));
  await ana.see(share(ana, 'The gull has it'));
  // The button's name carries the count, here Sam's one reaction.
  await ana.see(ana.page.getByRole('button', {name: 'Reaction: 1', exact: true}).last());
  await ana.tap(ana.page.getByRole('button', {name: 'More', exact: true}).filter({visible: true}).first());
  await ana.tap('kEdit');
  await ana.field('kWriteAndPostText').fill('Found my cap!');
  await ana.tap('kUpdate');
  await ana.see(share(ana, 'Found my cap!'));

  await reload(sam);
  await sam.tap(share(sam, 'Found my cap!'));
  await sam.tap(sam.page.getByRole('button', {name: 'More', exact: true}).filter({visible: true}).first());
  await sam.tap('kReportPost');
  await sam.tap('kReportText');
  await sam.see('kReportedSuccess');
  // A reported post disappears for the one who reported it, while its author can still open it
  // below.
  await sam.miss(share(sam, 'Found my cap!'));

  await ana.tap(share(ana, 'Found my cap!'));
  await ana.tap(ana.page.getByRole('button', {name: 'More', exact: true}).filter({visible: true}).first());
  await ana.tap('kDeletePost');
  await ana.tap('kDeleteText');
  await ana.see('kDeletedSuccess');
  await ana.miss(share(ana, 'Found my cap!'));
});
