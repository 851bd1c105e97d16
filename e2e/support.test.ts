/*
 * Lets a guest without an account and a staff member write to each other on two phones at one demo
 * server. What one sends has to appear on the other's screen, up to the closing of the
 * conversation.
 */
import {openPhone, type Phone} from './support/openPhone';

let guest: Phone;
let adam: Phone;

beforeEach(async () => {
  guest = await openPhone();
  adam = await guest.openAnother();
  await adam.signIn('adam');
});
afterEach(async () => {
  // The guest's phone owns the server and shuts it down, so it closes last.
  await adam.close();
  await guest.close();
});

const shown = (phone: Phone, text: string | RegExp) => phone.page.getByText(text).filter({visible: true}).first();

async function write(phone: Phone, text: string): Promise<void> {
  await phone.field('kAskAQuestion').fill(text);
  await phone.tap(phone.button('kSubmitText'));
  await phone.see(shown(phone, text));
}

it('helps a guest who leaves an address, and closes the matter', async () => {
  await guest.findEvent();
  await guest.tap('kViewMoreText');
  await guest.tap(guest.button('kEventMenu'));
  await guest.tap('kHeyThere');
  await guest.tap('kContactSupport');
  await write(guest, 'My boat is too long for berth nine.');
  await guest.see('kSupportMessageEmail');
  const isSent = guest.page.waitForResponse(
    reply => reply.url().includes('_table/supportchat') && reply.request().method() === 'POST',
  );
  await write(guest, 'lost@sea.test');
  // Only now is the message sure to be on the server when the other phone opens its list.
  await isSent;

  await adam.tap(adam.button('kEventMenu'));
  await adam.tap(adam.page.getByRole('button').filter({hasText: /Support/}));
  await adam.tap(shown(adam, 'lost@sea.test'));
  await adam.see(shown(adam, 'My boat is too long for berth nine.'));
  await write(adam, 'Berth ten is yours.');
  await guest.see(shown(guest, 'Berth ten is yours.'));
  // `count` includes hidden elements and does not wait: the message must not be doubled once the
  // reply is in.
  expect(await guest.page.getByText('My boat is too long for berth nine.').count()).toBe(1);

  await adam.tap(adam.button('kSettings'));
  await adam.see('kThisEmailNotRegistered');
  await adam.tap('kMarkResolved');
  await adam.tap('kClosed');
  await adam.see(shown(adam, 'lost@sea.test'));
  await guest.see('kSupportChatResolved');
});
