/*
 * Drives the app in a browser page to check that a note written offline outlives a kill of the
 * app, is stored once and can be deleted, and that the bookmark list drops a card whose bookmark
 * is taken back. The hook puts a newly opened phone, signed in as ana, into the shared `phone`
 * before each test, and the helpers read it from there. `noteAtBooth` and `openNotes` lead to the
 * same note from two sides, the exhibitor and the menu.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await phone.signIn('ana');
});
afterEach(() => phone.close());

/**
 * `hasText` matches part of a button's text, so a title is enough to find its card. Playwright
 * refuses to tap when several elements match, hence `first`.
 */
const card = (text: string) => phone.page.getByRole('button').filter({hasText: text}).filter({visible: true}).first();
const picture = (name: string) => `src/assets/images/gamification/${name}.webp`;

async function openNotes(): Promise<void> {
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.button('kNotesText'));
}

async function attach(name: string): Promise<void> {
  await phone.tap(phone.button('KAddPhotosText'));
  // The wait for the chooser has to begin before the tap, or the event could fire with nobody
  // listening.
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap('kChooseFromGalleryText')]);
  await chooser.setFiles(picture(name));
}

async function noteAtBooth(): Promise<void> {
  await phone.openMenu('exhibitor');
  await phone.tap(phone.page.getByText('All Exhibitors A to Z'));
  await phone.tap(card('Loft & Line'));
  await phone.tap(phone.button('kAddNote'));
}

it('keeps what was noted at a booth without a network over the end of the app, stores it once, and deletes it for good', async () => {
  const text = 'A green sail, as in the picture';
  await noteAtBooth();
  await phone.connect(false);
  await phone.field('kAddYouNote').fill(text);
  await attach('quest');
  await phone.see(phone.button('kDeleteText'));
  await phone.tap(phone.button('kDoneText'));
  await phone.see('kNoInternet');

  await phone.kill();
  await phone.connect(true);
  await phone.start();
  // The network was off from before the first letter until the kill, so text and picture can only
  // come from what the app itself kept.
  await noteAtBooth();
  await phone.see(phone.button('kDeleteText'));
  expect(await phone.field('kAddYouNote').inputValue()).toBe(text);
  // The note arrives, its answer does not.
  await phone.fault({match: 'POST /api/morvella/_table/appuser_notes', cut: true});
  await phone.tap(phone.button('kDoneText'));
  await phone.see('kSomethingWentWrongMsg');
  await phone.tap(phone.button('kDoneText'));
  await phone.miss(phone.field('kAddYouNote'));
  await phone.start();
  await phone.dev('row', {table: 'appuser_notes', appuserid: 9151, note: 'Written on the tablet'});
  await openNotes();
  await phone.see(card('Written on the tablet'));
  await phone.tap(card(text).filter({hasText: 'Loft & Line'}));
  // Hidden matches count too. Two is the figure for a single stored note; a second copy from the
  // repeated Done would raise it.
  expect(await phone.page.getByText(text).count()).toBe(2);
  await phone.tap(phone.button('kEdit'));
  await phone.field('kAddYouNote').fill(`${text}!`);
  // The steps below count on the 404 meeting the first save alone: the next Done has to store the
  // changed text.
  await phone.fault({match: 'PATCH /api/morvella/_table/appuser_notes', status: 404});
  await phone.tap(phone.button('kDoneText'));
  await phone.see(phone.page.getByText('No Note Found'));
  await phone.tap(phone.button('kDoneText'));
  await phone.tap(card(`${text}!`));
  await phone.tap(phone.button('kDeleteText'));
  await phone.tap('kYesText');
  await phone.see('kNoteDeleted');
  // As `card` matches part of the text, this covers the note with and without the exclamation
  // mark.
  await phone.miss(card(text));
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
