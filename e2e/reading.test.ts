import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await phone.signIn('ana');
});
afterEach(() => phone.close());

const text = (words: string | RegExp) => phone.page.getByText(words).filter({visible: true}).last();

it('reads the news, goes on to the next item and keeps it, without a network', async () => {
  await phone.openMenu(213);
  await phone.see(text('A boat grows in the shed'));
  await phone.connect(false);
  await phone.tap(text('A boat grows in the shed'));
  await phone.see(text(/we want three hundred hands/));
  await phone.see(phone.button('kBookmarkText'));
  await phone.back();
  await phone.see(text('Found: one left boot'));
});

it('unfolds short entries of the guide one at a time, and opens others as pages', async () => {
  await phone.openMenu(216);
  await phone.tap(text('Wi-Fi'));
  await phone.see(text(/tide-and-tar/));
  await phone.tap(text('Safety on the quay'));
  await phone.see(text(/first.aid/i));
  await phone.miss(text(/tide-and-tar/));
  await phone.tap(text('Lost something?'));
  await phone.see(phone.page.frameLocator('iframe').getByRole('link', {name: 'what was found'}));
});

it('tells what happened and leads there', async () => {
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.page.getByRole('button', {name: /Alerts/}).last());
  await phone.see(text(/Sam Okoye sent a meeting request/));

  const message = text('Timetable of the night ferry');
  await phone.page.mouse.move(200, 600);
  while ((await message.count()) === 0) await phone.page.mouse.wheel(0, 400);
  await phone.tap(message);
  await phone.see('kNotificationDetailsText');
  await phone.see(phone.page.getByRole('button', {name: 'View Link'}).last());
  await phone.back();
  await phone.miss('kNotificationDetailsText');

  const post = text(/posted a new post on social/);
  while ((await post.count()) === 0) await phone.page.mouse.wheel(0, -400);
  await phone.tap(post);
  await phone.see('kDetailsText');
});
