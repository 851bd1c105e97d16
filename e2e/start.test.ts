/*
 * Follows the app through its first moments: into a fixed event, past a failed or empty search,
 * out of an event that won't load, and back to a saved dashboard. Each test opens its own phone,
 * as some need special server settings, and sets up failures before the step that meets them.
 */
import {english} from '@/core/language/english';
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

afterEach(() => phone.close());

it('starts in the event that the app was built for, also when the network fails at first', async () => {
  phone = await openPhone({server: {build: {MR_EVENT_ID: '2417'}}});
  await phone.fault({match: 'get_common/search', status: 500});
  await phone.start();
  await phone.see('kSomethingWentWrongMsg');
  await phone.tap('kTryAgain');
  await phone.see(phone.button('kEventMenu'));
});

it('goes on by itself as soon as its event is published', async () => {
  phone = await openPhone({server: {build: {MR_EVENT_ID: '2417'}}});
  const search = '**/get_common/search*';
  // Only this page gets the empty list; the server has the event all along, so removing the route
  // publishes it.
  await phone.page.route(search, route => route.fulfill({json: {resource: []}}));
  await phone.start();
  const notFound = phone.page.getByText(english.onboardingNoEvent);
  await phone.see(notFound);
  await phone.page.unroute(search);
  await phone.see(phone.button('kEventMenu'));
  expect(await notFound.isVisible()).toBe(false);
});

it('offers a way out of an event that does not load', async () => {
  phone = await openPhone();
  await phone.findEvent();
  // With 50 failures in store, the app's own repeated attempts fail too.
  await phone.fault({match: 'mycontent', status: 500, times: 50});
  await phone.tap('kViewMoreText');
  await phone.tap('kGoBack');
  await phone.see('kSearchText');
});

it('shows no picture of the dashboard as missing that it had at hand', async () => {
  phone = await openPhone();
  await phone.signIn('ana');
  await phone.start();
  await phone.see(phone.button('kEventMenu'));
  // A picture that has come has no ground any more.
  await phone.page.waitForFunction(() => {
    const pictures = [...document.images].filter(({src}) => src.includes('/store/'));
    // `every` is true for an empty list, so at least 11 pictures must be there first.
    return pictures.length > 10 && pictures.every(({style}) => !style.backgroundColor);
  });
});
