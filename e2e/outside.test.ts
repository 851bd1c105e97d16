/*
 * Checks how the app takes what comes from outside: pushes that lead to an external page,
 * malformed links, and sign-in links of another event. The tests open the phone themselves, since
 * one of them needs an Arabic browser, and the shared hook closes it. `pushTo` builds the payload,
 * `phone.tell` hands it to the app, and `opened` catches the page that results.
 */
import {links, pushes} from '../server/demoPage/surroundings.json';
import {openPhone, type Phone, signInLink} from './support/openPhone';

let phone: Phone;

afterEach(() => phone.close());

const page = (name: string) => `${phone.base}/pages/${name}`;
const pushTo = (address: string) => ({
  type: 'outreach',
  postedbyusername: '',
  redirectto: 'external',
  redirectvalue: address,
});

/** The address of the next page that opens beside the app. */
const opened = async () => (await phone.context.waitForEvent('page')).url();

it('opens a push that was tapped before the event stands, and from then on each at once', async () => {
  phone = await openPhone();
  await phone.signIn('ana');
  await phone.start();
  // Not awaited here: the listener must stand before the push is told, and awaiting it now would
  // wait for a page that nothing has opened yet.
  const first = opened();
  await phone.tell('push', pushTo(page('terms')));
  expect(await first).toBe(page('terms'));
  await phone.see(phone.button('kEventMenu'));

  const second = opened();
  await phone.tell('push', pushTo(page('privacy')));
  expect(await second).toBe(page('privacy'));
});

it('survives every push and link, broken ones too', async () => {
  phone = await openPhone();
  await phone.signIn('ana');
  const errors: Error[] = [];
  // Uncaught errors in the page don't fail a Playwright test by themselves, so they are gathered
  // from before the first push and compared at the end.
  phone.page.on('pageerror', error => errors.push(error));
  for (const {payload} of pushes) await phone.tell('push', payload);
  for (const {address} of links.slice(0, 3)) await phone.tell('link', address);
  // `%E0%A4%A` ends in half an escape, on which `decodeURIComponent` throws. The others lack a
  // path or have parts that name nothing known here.
  for (const address of ['', 'harbour://', 'harbour://demo/open/2417/session?id=%E0%A4%A', 'harbour://a/b/c/d?e=f']) {
    await phone.tell('link', address);
  }
  await phone.tell('push', null);
  // Leaves a second for errors thrown late, before the restart replaces the page's state.
  await phone.rest(1000);
  await phone.start();
  await phone.see(phone.button('kEventMenu'));
  expect(errors).toEqual([]);
});

it('asks before a link to the sign-in of another event takes the user out of this one', async () => {
  phone = await openPhone();
  await phone.signIn('ana');
  await phone.tell('link', signInLink('ana', 2418));
  await phone.tap('kNoText');
  await phone.miss('kSwitchEventConfirm');
  await phone.see(phone.button('kEventMenu'));
  // The same link once more: having said no must not keep the app from asking again.
  await phone.tell('link', signInLink('ana', 2418));
  await phone.tap('kYesText');
  // The sign-in of event 2418 is in French and what follows it in English, so the words looked up
  // for the keys have to change with it.
  phone.speak('fr');
  await phone.see('kLoginFromDeeplink');
  await phone.tap('kLoginWithEmail');
  await phone.page.getByRole('checkbox').click();
  await phone.tap(phone.button('kLoginText'));
  phone.speak('en');
  await phone.see(phone.page.getByText('Harbour Partner Day', {exact: true}));
});

it('turns the layout of an Arabic event after the sign-in to the next one, not before', async () => {
  phone = await openPhone({context: {locale: 'ar'}});
  await phone.signIn('ana', 'ar');
  await phone.tell('link', signInLink('ana', 2418));
  await phone.tap('kYesText');
  phone.speak('fr');
  await phone.see('kLoginFromDeeplink');
  await phone.tap(phone.button('kClose'));
  phone.speak('en');
  await phone.tap('kSearchText');
  expect(await phone.page.evaluate(() => document.documentElement.dir)).toBe('ltr');
});
