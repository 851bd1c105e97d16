import {openPhone, type Phone} from './support/openPhone';

let adam: Phone;

beforeEach(async () => {
  adam = await openPhone();
  await adam.signIn('adam');
});
afterEach(() => adam.close());

const shown = (text: string | RegExp) => adam.page.getByText(text).filter({visible: true}).first();

it('sends a push to two people alone, who open what it is about, and shows how it was delivered', async () => {
  await adam.tap(adam.button('kEventMenu'));
  await adam.tap(adam.button('kManageText'));
  await adam.tap('kPushNotifications');
  await adam.see(shown('Launch at five'));
  await adam.tap(adam.button('kNewPushNotification'));
  await adam.field('kNotificationTitlePlaceholder').fill('Bring your gloves');
  await adam.field('kNotificationDescriptionPlaceholder').fill('The rope is tarred.');
  await adam.tap('kSpecificUsers');
  // Nobody is chosen yet.
  await adam.tap('kSaveText');
  await adam.tap(adam.button('kSpecificUsersPlaceholder'));
  for (const name of ['Ana Ferreira', 'Sam Okoye']) {
    await adam.field('kSearchByName').fill(name);
    await adam.tap(adam.page.getByRole('checkbox', {name}));
  }
  await adam.tap(adam.button('kDoneText'));
  await adam.see(adam.page.getByRole('button', {name: /2 selected user/}));
  await adam.button('kSaveText').dblclick();
  await adam.see(shown('Sent to 2 people.'));
  await adam.see(shown('Bring your gloves'));
  expect(await adam.page.getByText('Bring your gloves').count()).toBe(1);
  await adam.tap(adam.button('KMoreText').first());
  await adam.tap('kViewText');
  await adam.see('kDeliveryStatistic');

  const ana = await adam.openAnother();
  await ana.signIn('ana');
  await ana.tap(ana.button('kEventMenu'));
  await ana.tap(ana.page.getByRole('button').filter({hasText: 'Alerts'}));
  await ana.see(ana.page.getByText('Bring your gloves').filter({visible: true}).first());
  await ana.close();
});
