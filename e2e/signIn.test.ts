import {english} from '@/core/language/english';

import {openPhone, type Phone, type TextKey} from './support/openPhone';

const link = (email: string, passcode: string) =>
  `harbour://demo/open/2417/autologin?email=${encodeURIComponent(email)}&passcode=${passcode}`;

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await phone.start();
  await phone.see('kSearchText');
});
afterEach(() => phone.close());

const field = () => phone.page.getByRole('textbox');
const button = (key: TextKey) => phone.page.getByRole('button', {name: english.dynamic[key], exact: true}).last();

it('says why a sign-in is refused and lets the user go on', async () => {
  await phone.tell('link', link('ana@demo.test', '000000'));
  await phone.see('kLoginFromDeeplink');
  await phone.page.getByRole('checkbox').click();

  const refusals: [address: string, reason: TextKey][] = [
    ['ana@demo.test', 'kInvalidPasscode'],
    ['hello', 'kInvalidEmail'],
    ['nobody@demo.test', 'kEmailNotRegistered'],
    ['will@demo.test', 'kWaitListMode'],
    ['dina@demo.test', 'kInActiveUserMsg'],
  ];
  for (const [address, reason] of refusals) {
    await field().fill(address);
    await phone.tap(button('kLoginText'));
    await phone.see(reason);
    await phone.tap('kTryAgain');
    await phone.text(reason).waitFor({state: 'detached'});
  }

  await phone.fault({match: 'magicemail', status: 500});
  await phone.tap(button('kLoginText'));
  await phone.see('kSomethingWentWrongMsg');
  await phone.tap('kTryAgain');

  // Another address than the link's gets a passcode of its own.
  await field().fill('nora@demo.test');
  await phone.tap(button('kLoginText'));
  await phone.see('kEnterCodeToLogin');
});

it('asks for the terms before the first request', async () => {
  await phone.tell('link', 'harbour://demo/open/2419/autologin?email=ana%40demo.test&passcode=1');
  await phone.see('kLoginFromDeeplink');
  await phone.tap(button('kLoginText'));
  await phone.tap('kConfirm');
  await phone.see('kEventNotStarted');
});

it('signs in with a mailed passcode, also after a second thought about the address', async () => {
  await phone.tell('link', link('nora@demo.test', ''));
  await phone.see('kLoginFromDeeplink');
  await phone.page.getByRole('checkbox').click();
  await field().fill('sam@demo.test');
  await phone.tap(button('kLoginText'));
  await phone.see('kEnterCodeToLogin');

  await phone.page.goBack();
  await phone.see('kLoginFromDeeplink');
  expect(await field().inputValue()).toBe('sam@demo.test');
  await field().fill('ana@demo.test');
  await phone.tap(button('kLoginText'));
  await phone.see('kEnterCodeToLogin');

  await field().fill('1');
  await field().press('Enter');
  await phone.see('kInvalidPasscode');
  await field().fill(await phone.passcode('ana@demo.test'));
  await field().press('Enter');
  await phone.see(phone.page.getByLabel(english.dynamic.kEventMenu));
});
