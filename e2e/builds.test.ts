/*
 * Checks how the app starts in builds made for a group or for a single event. The build differs
 * from case to case, so each test opens its phone through `startBuild` rather than in a shared
 * `beforeEach`, and only the closing is shared.
 */
import {openPhone, type Phone, signInLink} from './support/openPhone';

let phone: Phone;

afterEach(() => phone.close());

async function startBuild(build: Record<string, string>): Promise<void> {
  phone = await openPhone({server: {build}});
  await phone.start();
}

it('lists the events of a group, and filters them while the user types', async () => {
  await startBuild({MR_GROUP_ID: '11'});
  const event = (name: string) => phone.page.getByText(name, {exact: true});
  await phone.see(event('Harbour Makers Forum'));
  await phone.see(event('Journée des partenaires du port'));
  await phone.tap('kSearchText');
  await phone.field().fill('maker');
  // Waiting for the other event to go shows that the filter has run before the tap; "maker" has to
  // fit "Makers" whatever the case.
  await phone.miss(event('Journée des partenaires du port'));
  await phone.tap(event('Harbour Makers Forum'));
  await phone.tap('kViewMoreText');
  await phone.see(phone.button('kEventMenu'));
});

it.each([
  ['the only event of its group', {MR_GROUP_ID: '12'}],
  ['the one event that it was built for', {MR_EVENT_ID: '2418'}],
])('asks for the sign-in to %s and leaves the user at it', async (_case, build) => {
  await startBuild(build);
  phone.speak('fr');
  await phone.tap('kLoginWithEmail');
  await phone.field().fill('nobody@demo.test');
  // The splash below lasts two seconds.
  await phone.rest(2500);
  await phone.back();
  expect(await phone.button('kClose').count()).toBe(0);
  await phone.tell('link', signInLink('ana', 2418, ''));
  await phone.see('kLoginFromDeeplink');
  await phone.tap('kLoginWithEmail');
  await phone.tap(phone.button('kLoginText'));
  await phone.tap('kConfirm');
  await phone.see('kEnterCodeToLogin');
  // The code is ana's, although another address was typed before: the person from the link has
  // taken its place.
  await phone.field().fill(await phone.passcode('ana@demo.test'));
  await phone.field().press('Enter');
  phone.speak('en');
  await phone.see(phone.button('kEventMenu'));
});
