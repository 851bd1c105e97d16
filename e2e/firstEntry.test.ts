/*
 * Follows a guest who has never signed in, from the first start through the event search to an
 * event's menu, or to the notice that the event is over. `phone` is opened before each test, but
 * the tests start the app themselves so that the start can be timed.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

const event = (name = 'Harbour Makers Forum') => phone.page.getByText(name, {exact: true}).last();

/** How long something takes, in milliseconds. */
async function timeOf(run: () => Promise<void>): Promise<number> {
  const start = Date.now();
  await run();
  return Date.now() - start;
}

it('takes a newcomer from the first start to the menu of an event and to its sign-in', async () => {
  const splash = await timeOf(async () => {
    await phone.start();
    await phone.see('kSearchText');
  });
  // A lower bound: the splash has to stay for over two seconds, however fast the app is ready.
  expect(splash).toBeGreaterThan(2000);

  await phone.tap('kSearchText');
  await phone.field().fill('no such event');
  await phone.see(phone.page.getByText('Please try again searching with another keyword.'));
  await phone.tell('network', false);
  // The query is typed offline and never typed again, so finding the event takes a new search once
  // the network returns. The spaces around the word must not spoil the match.
  await phone.field().fill(' makers ');
  await phone.see('kNoInternetMsg');
  await phone.tell('network', true);
  await phone.tap(event());
  await phone.tap('kClose');
  // The preview has to be gone before the event behind it can be tapped again.
  await phone.miss(phone.button('kClose'));
  await phone.tap(event());
  const entry = await timeOf(async () => {
    await phone.tap('kViewMoreText');
    await phone.see(phone.button('kEventMenu'));
  });
  expect(entry).toBeGreaterThan(2000);

  await phone.tap(phone.button('kEventMenu'));
  await phone.tap('kHeyThere');
  await phone.see('kEnterRegistrationEmail');
  await phone.tap(phone.button('kClose'));
  await phone.see('kTapToLogin');
});

it('says that an event is over, and leaves the user with the finder', async () => {
  await phone.start();
  await phone.tap('kSearchText');
  await phone.field().fill('last year');
  await phone.tap(event('Harbour Makers Forum, last year'));
  await phone.tap('kViewMoreText');
  await phone.see('kValidityExpireTitle');
  // The notice must still stand after this pause, since `kOk` is tapped only then.
  await phone.rest(2500);
  await phone.tap('kOk');
  await phone.tap('kSearchText');
  await phone.see(phone.field());
});
