/*
 * Walks through the ways into an event: a link, a mailed passcode, a phone number and the page of
 * another system, with the refusals on each way. Every test begins on the start screen, not signed
 * in. Texts are looked up by key in the language that was last given to speak(), so the tests call
 * it wherever the app changes language.
 */
import {openPhone, type Phone, signInLink, type TextKey} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone({server: {passcode: undefined}});
  await phone.start();
  await phone.see('kSearchText');
});
afterEach(() => phone.close());

it('says why a sign-in is refused and lets the user go on', async () => {
  await phone.tell('link', signInLink('ana', 2417, '000000'));
  await phone.see('kLoginFromDeeplink');
  // With the terms ticked, signing in goes ahead at once; the next test leaves them out and is
  // asked to confirm.
  await phone.page.getByRole('checkbox').click();

  // Ana's address is the link's own, so it is tried with the link's passcode and refused for that.
  // The others fail because of the address or the state of its user.
  const refusals: [address: string, reason: TextKey][] = [
    ['ana@demo.test', 'kInvalidPasscode'],
    ['hello', 'kInvalidEmail'],
    ['nobody@demo.test', 'kEmailNotRegistered'],
    ['will@demo.test', 'kWaitListMode'],
    ['dina@demo.test', 'kInActiveUserMsg'],
  ];
  // A blank counts as no address and is answered without the kTryAgain step of the refusals.
  await phone.field().fill(' ');
  await phone.tap(phone.button('kLoginText'));
  await phone.see('kEnterEmailAddress');
  for (const [address, reason] of refusals) {
    await phone.field().fill(address);
    await phone.tap(phone.button('kLoginText'));
    await phone.see(reason);
    await phone.tap('kTryAgain');
    // The message has to go before the next round, or a stale one could cover the field.
    await phone.miss(reason);
  }

  // The field still holds the last address of the list, which now fails for the server's sake and
  // gets another message.
  await phone.fault({match: 'magicemail', status: 500});
  await phone.tap(phone.button('kLoginText'));
  await phone.see('kSomethingWentWrongMsg');
  await phone.tap('kTryAgain');

  // Another address than the link's gets a passcode of its own.
  await phone.field().fill('nora@demo.test');
  await phone.tap(phone.button('kLoginText'));
  await phone.see('kEnterCodeToLogin');
});

it('asks for the terms before the first request', async () => {
  await phone.tell('link', signInLink('ana', 2419));
  await phone.see('kLoginFromDeeplink');
  await phone.tap(phone.button('kLoginText'));
  await phone.tap('kConfirm');
  // This answer about the event comes after the terms were confirmed.
  await phone.see('kEventNotStarted');
});

it('signs in with a mailed passcode, also after a second thought about the address', async () => {
  await phone.tell('link', signInLink('nora', 2417, ''));
  await phone.see('kLoginFromDeeplink');
  await phone.page.getByRole('checkbox').click();
  await phone.field().fill('sam@demo.test');
  await phone.tap(phone.button('kLoginText'));
  await phone.see('kEnterCodeToLogin');

  await phone.page.goBack();
  await phone.see('kLoginFromDeeplink');
  // The typed address has to survive going back, instead of the link's returning.
  expect(await phone.field().inputValue()).toBe('sam@demo.test');
  await phone.field().fill('ana@demo.test');
  await phone.tap(phone.button('kLoginText'));
  await phone.see('kEnterCodeToLogin');

  await phone.field().fill('1');
  await phone.field().press('Enter');
  await phone.see('kInvalidPasscode');
  // The passcode is fetched after the second request and for the second address.
  await phone.field().fill(await phone.passcode('ana@demo.test'));
  await phone.field().press('Enter');
  await phone.see(phone.button('kEventMenu'));
});

async function openPartnerSignIn(): Promise<void> {
  await phone.tap('kSearchText');
  await phone.field().fill('partner');
  await phone.tap(phone.page.getByText('Journée des partenaires du port', {exact: true}));
  await phone.tap('kLoginText');
  // The partners' event speaks French, so the switch comes after the last tap on a text of the
  // start screen's language.
  phone.speak('fr');
}

it('asks before it signs another device out, and takes a phone number as well', async () => {
  await openPartnerSignIn();
  await phone.tap('kLoginWithEmail');
  await phone.page.getByRole('checkbox').click();
  await phone.field().fill('otto@demo.test');
  await phone.tap('kContinueText');
  await phone.see('kLogoutOther');
  // Cancelling must leave things as they were, so the next attempt has to ask again.
  await phone.tap('kCancel');
  await phone.miss('kLogoutOther');
  await phone.tap('kContinueText');
  await phone.see('kLogoutOther');
  await phone.tap(phone.button('kContinueText'));
  await phone.see('kEnterCodeToLogin');
  await phone.miss('kLogoutOther');

  await phone.back();
  await phone.see('kEnterRegistrationEmail');
  const number = '+1 202 555 0172';
  await phone.field().fill(number);
  await phone.tap('kContinueText');
  await phone.see('kEnterCodeToLogin');
  // The passcode is looked up by the number exactly as it was typed, spaces included.
  await phone.field().fill(await phone.passcode(number));
  await phone.field().press('Enter');
  phone.speak('en');
  await phone.see(phone.button('kEventMenu'));
});

it('signs in through the page of another system, and lets the user begin anew when that refuses', async () => {
  // A locator is resolved when it is used, so this one may be made before the frame exists and
  // serves both attempts.
  const page = phone.page.frameLocator('iframe');
  await openPartnerSignIn();
  await phone.tap('kLoginWithSSO');
  await phone.tap(page.getByText('fail'));
  // The refusal leads out of the French event, and the message comes in English.
  phone.speak('en');
  await phone.see('kSSOError');
  await phone.tap('kTryAgain');

  await phone.tap(phone.page.getByText('Journée des partenaires du port', {exact: true}));
  await phone.tap('kLoginText');
  phone.speak('fr');
  await phone.tap('kLoginWithSSO');
  await phone.tap(page.getByText('Ana Ferreira'));
  phone.speak('en');
  await phone.see(phone.button('kEventMenu'));
  await phone.tap(phone.button('kEventMenu'));
  // The name in the menu shows whose account the other system has signed in.
  await phone.see(phone.page.getByText('Ana Ferreira', {exact: true}).filter({visible: true}).first());
});
