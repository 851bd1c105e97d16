import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await phone.signIn('ana');
});
afterEach(() => phone.close());

const card = (text: string) => phone.page.getByRole('button').filter({hasText: text}).filter({visible: true}).first();
const picture = (name: string) => `src/assets/images/gamification/${name}.webp`;

async function openNotes(): Promise<void> {
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.button('kNotesText'));
}

async function attach(name: string): Promise<void> {
  await phone.tap(phone.button('KAddPhotosText'));
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap('kChooseFromGalleryText')]);
  await chooser.setFiles(picture(name));
}

it('keeps what was noted at a booth without a network, over the end of the app, and stores it once', async () => {
  await phone.openMenu('exhibitor');
  await phone.tap(phone.page.getByText('All Exhibitors A to Z'));
  await phone.tap(card('Loft & Line'));
  await phone.connect(false);
  await phone.tap(phone.button('kAddNote'));
  await phone.field('kAddYouNote').fill('A green sail, as in the picture');
  await attach('quest');
  await phone.see(phone.button('kDeleteText'));
  await phone.tap(phone.button('kDoneText'));
  await phone.see('kSomethingWentWrongMsg');
  await phone.tap(phone.button('kGoBack'));
  await phone.see(phone.button('kAddNote'));

  await phone.kill();
  await phone.connect(true);
  await phone.start();
  await openNotes();
  await phone.tap(card('A green sail, as in the picture'));
  await phone.see(phone.button('kDeleteText'));
  // The note arrives, its answer does not.
  await phone.fault({match: '_table/appuser_notes', cut: true});
  await phone.tap(phone.button('kDoneText'));
  await phone.see('kSomethingWentWrongMsg');
  await phone.tap(phone.button('kDoneText'));
  await phone.see('kNotesText');
  await phone.see(card('A green sail, as in the picture').filter({hasText: 'Loft & Line'}));
  expect(await phone.page.getByText('A green sail, as in the picture').count()).toBe(1);
});

it('keeps a new note of which somebody went away, until it is given up', async () => {
  await openNotes();
  await phone.tap(phone.button('kNewNote'));
  await phone.field('kAddYouNote').fill('Ask for the price of');
  await phone.tap(phone.button('kGoBack'));
  await phone.tap(card('Ask for the price of'));
  await phone.tap(phone.button('kDeleteText'));
  await phone.tap('kYesText');
  await phone.miss(card('Ask for the price of'));
  await phone.see(card('Owes me a brick.'));
});

it('gathers what was bookmarked, until the bookmark goes', async () => {
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.button('kBookmarkText'));
  await phone.tap(phone.page.getByRole('tab', {name: 'People', exact: true}));
  await phone.see(card('Erin Vale'));
  await phone.tap(phone.button('kBookmarkedText'));
  await phone.miss(card('Erin Vale'));
  await phone.tap(phone.page.getByRole('tab', {name: 'News', exact: true}));
  await phone.tap(card('The last ferry leaves later tonight'));
  await phone.see(
    phone.page
      .getByText(/from pier 4/)
      .filter({visible: true})
      .first(),
  );
});
