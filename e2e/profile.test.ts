import {openPhone, type Phone} from './support/openPhone';
import {PASSCODE} from './support/startServer';

let phone: Phone;
afterEach(() => phone.close());

const input = (label: string) => phone.page.getByRole('textbox', {name: label, exact: true});
const step = (current: number, total: number) => phone.page.getByText(`Step ${current} of ${total}`, {exact: true});

it('asks for a missing answer at the first sign-in, keeps what was typed, and lets the user get on', async () => {
  phone = await openPhone();
  await phone.start(`2418/autologin?email=erin%40demo.test&passcode=${PASSCODE}`);
  // The event's own language is French; the app then speaks the phone's.
  phone.speak('fr');
  await phone.tap('kLoginWithEmail');
  await phone.page.getByRole('checkbox').click();
  await phone.tap(phone.button('kLoginText'));
  phone.speak('en');
  await phone.see(step(1, 3));
  expect(await phone.button('kGoBack').count()).toBe(0);
  await phone.tap('kContinueText');
  await phone.see(step(2, 3));
  await phone.tap('kContinueText');
  await phone.see(step(3, 3));
  await input('Job title').fill('Head of sales');
  await phone.tap('kSaveText');
  await phone.see(phone.page.getByText('(Company) This field is required!', {exact: true}));

  await phone.kill();
  await phone.start();
  await phone.see(step(1, 3));
  await phone.tap('kContinueText');
  await phone.see(step(2, 3));
  await phone.tap('kContinueText');
  await phone.see(step(3, 3));
  expect(await input('Job title').inputValue()).toBe('Head of sales');
  await input('Company').fill('Tarline Ropes');
  await phone.tap('kSaveText');
  await phone.see('kProfileUpdated');
  await phone.see(phone.page.getByText('Harbour Partner Day', {exact: true}));
});
