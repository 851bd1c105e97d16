/*
 * Plays a user who presses back, on a phone opened anew for each test. The first test opens layers
 * one after another and checks that a press closes only what lies on top; the second checks that
 * leaving takes two presses in quick succession, with the page's clock under the test's control.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

const event = () => phone.page.getByText('Harbour Makers Forum', {exact: true}).last();

it('closes what lies on top, one thing at a press', async () => {
  await phone.start();
  await phone.tap('kSearchText');
  await phone.field().fill('makers');
  await phone.tap(event());
  await phone.see('kViewMoreText');
  await phone.back();
  await phone.miss('kViewMoreText');
  await phone.tap(event());
  await phone.tap('kViewMoreText');
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap('kHeyThere');
  await phone.field().fill('ana@demo.test');
  await phone.tap('kContinueText');
  await phone.see('kConfirm');
  await phone.back();
  await phone.miss('kConfirm');
  await phone.page.getByRole('checkbox').click();
  await phone.tap('kContinueText');
  await phone.see('kEnterCodeToLogin');
  await phone.back();
  await phone.see('kEnterRegistrationEmail');
  await phone.back();
  const greeting = await phone.text('kHeyThere').elementHandle();
  await phone.back();
  // Waits until the greeting has moved out past the left edge. The node must stay in the document
  // for this: a removed one reports 0 as its right edge, which is not below 0.
  await phone.page.waitForFunction(node => Number(node?.getBoundingClientRect().right) < 0, greeting);
  expect(await phone.text('kPressAgainToExit').isVisible()).toBe(false);
});

it('leaves the app at the second press within a second', async () => {
  const {clock} = phone.page;
  // Installed before the app starts, so that its timers run by this clock.
  await clock.install();
  await phone.start();
  await phone.see('kSearchText');
  await phone.back();
  await phone.see('kPressAgainToExit');
  await clock.fastForward(1100);
  // From here on no second passes, however slow the machine is.
  await clock.pauseAt(Date.now() + 60_000);
  // More than a second has gone since the last press, so this one counts as a first again and the
  // app stays.
  await phone.back();
  expect(await phone.text('kSearchText').isVisible()).toBe(true);
  await phone.back();
  await clock.resume();
  // All that is left is the app's icon, as it were.
  await phone.miss(phone.button('kSearchText'));
  await phone.tap(phone.page.getByRole('button'));
  await phone.see('kSearchText');
});
