/*
 * Checks what outlives a new start of the app: the event, its language and the colours. The tests
 * need differently set up phones, so they open their own, and only the closing is shared.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

afterEach(() => phone.close());

it('starts in the event again without a network, and brings it up to date when the network is back', async () => {
  phone = await openPhone();
  await phone.signIn('ana');

  await phone.connect(false);
  await phone.start();
  await phone.see('kNoInternet');
  await phone.tap(phone.button('kEventMenu'));
  // In the menu, which lies over the dashboard.
  const name = phone.page.getByText('Ana Ferreira').last();
  await phone.see(name);

  // The wait begins before the network returns, because a response that came earlier would be
  // missed.
  const update = phone.page.waitForResponse(/get_common\/mycontent/);
  await phone.connect(true);
  expect((await update).ok()).toBe(true);
  await phone.miss('kNoInternet');
  await phone.see(name);
});

it.each([
  ['fr-FR', 'fr', 'ltr'],
  ['ar', 'ar', 'rtl'],
] as const)(
  'speaks the language of a phone in %s within the event, and after a restart',
  async (locale, code, direction) => {
    phone = await openPhone({context: {locale}});
    await phone.findEvent();
    await phone.tap('kViewMoreText');
    phone.speak(code);
    // The first round checks the event just entered, the second the same things after a restart.
    for (const start of [() => phone.see(phone.button('kEventMenu')), () => phone.start()]) {
      await start();
      await phone.tap(phone.button('kEventMenu'));
      await phone.see('kOverviewText');
      expect(await phone.page.evaluate(() => document.documentElement.dir)).toBe(direction);
    }
  },
);

it('follows the phone into the dark, at once and after a restart', async () => {
  phone = await openPhone({server: {build: {MR_EVENT_ID: '2417'}}});
  await phone.start();
  const name = phone.page.getByRole('heading', {name: 'Harbour Makers Forum'}).first();
  const seeText = async (colour: 'light' | 'dark') => {
    await phone.see(name);
    // The first number of the computed colour is its red part: rgb(20, 30, 40) gives 20, which is
    // dark, and rgb(255, 255, 255) gives 255, which is light. The check repeats until it holds.
    await phone.page.waitForFunction(
      ({node, isLight}) => node && Number(/\d+/.exec(getComputedStyle(node).color)) > 200 === isLight,
      {node: await name.elementHandle(), isLight: colour === 'light'},
    );
  };
  // This is the colour of the text, so dark text belongs to the light appearance.
  await seeText('dark');
  await phone.page.emulateMedia({colorScheme: 'dark'});
  await seeText('light');
  await phone.start();
  await seeText('light');
});
