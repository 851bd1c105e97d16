/*
 * Follows a push from the organiser who writes it to a guest who opens it, and back to the
 * figures. The hook signs adam in; ana's phone is opened from his within the test and closed there
 * as well. Earlier steps feed later ones: the added reminders make the list long enough to scroll,
 * and ana's opening of the push yields the share that adam sees at the end.
 */
import {openPhone, type Phone} from './support/openPhone';

let adam: Phone;

beforeEach(async () => {
  adam = await openPhone();
  await adam.signIn('adam');
});
afterEach(() => adam.close());

const shown = (text: string | RegExp) => adam.page.getByText(text).filter({visible: true}).first();

it('sends a push to three people alone, and shows how it was delivered and who has opened it', async () => {
  // The year 2099 keeps these in the future, so they stay among the scheduled ones.
  for (let id = 1; id <= 12; id++) {
    const push = {id, eventid: 2417, batchno: `R-${id}`, title: `Reminder ${id}`, status: 'scheduled'};
    await adam.dev('row', {table: 'notification_scheduled', ...push, schedule_time: '2099-01-01 09:00'});
  }
  await adam.tap(adam.button('kEventMenu'));
  await adam.tap(adam.button('kManageText'));
  await adam.tap('kPushNotifications');
  await adam.see(shown('Launch at five'));
  await adam.tap(adam.page.getByRole('tab', {name: 'Scheduled'}));
  await adam.see(shown('Good morning, harbour'));
  await adam.wheelTo(adam.page.getByText('Reminder 12'));
  // It goes out all the same, and nobody may believe otherwise.
  await adam.fault({match: 'notification_scheduled', method: 'PATCH', status: 500});
  await adam.tap(adam.button('KMoreText'));
  await adam.tap('kCancel');
  await adam.tap(adam.button('kOk'));
  await adam.see('kSomethingWentWrongMsg');
  await adam.tap(adam.page.getByRole('tab', {name: 'Announce'}));
  await adam.field('kWriteAnnouncement').fill('Soup at six.');
  // Leaves the tab and returns to it, once with the text unsaved and once after saving; it has to
  // stand in the field both times.
  const lookElsewhere = async () => {
    await adam.tap(adam.page.getByRole('tab', {name: 'All Push'}));
    await adam.see(shown('Launch at five'));
    await adam.tap(adam.page.getByRole('tab', {name: 'Announce'}));
  };
  await lookElsewhere();
  await adam.tap(adam.button('kSaveText'));
  await adam.see('kUpdatedSuccessfully');
  await lookElsewhere();
  expect(await adam.field('kWriteAnnouncement').inputValue()).toBe('Soup at six.');
  await adam.tap(adam.page.getByRole('tab', {name: 'All Push'}));
  await adam.tap(adam.button('kNewPushNotification'));
  await adam.field('kNotificationTitlePlaceholder').fill('Bring your gloves');
  await adam.field('kNotificationDescriptionPlaceholder').fill('The rope is tarred.');
  await adam.tap('kSpecificUsers');
  // Nobody is chosen yet.
  await adam.tap('kSaveText');
  await adam.tap(adam.button('kSpecificUsersPlaceholder'));
  for (const name of ['Ana Ferreira', 'Sam Okoye', 'Otto Weiss']) {
    // Searching for the next name replaces the last one, yet the people already ticked must stay
    // chosen, which the '3 selected' below confirms.
    await adam.field('kSearchByName').fill(name);
    await adam.tap(adam.page.getByRole('checkbox', {name}));
  }
  await adam.tap(adam.button('kDoneText'));
  await adam.see(adam.page.getByRole('button', {name: /3 selected user/}));
  // A double click must not send the push twice; the count below finds a second one even if it is
  // hidden.
  await adam.button('kSaveText').dblclick();
  await adam.see(shown('Sent to 3 people.'));
  await adam.see(shown('Bring your gloves'));
  expect(await adam.page.getByText('Bring your gloves').count()).toBe(1);
  await adam.tap(adam.button('KMoreText').first());
  await adam.tap('kViewText');
  await adam.see('kDeliveryStatistic');
  // `..` goes up to the parent of the label, so that a 3 belonging to another figure isn't taken
  // for this one.
  await adam.see(adam.page.getByText('Total Sent').locator('..').getByText('3', {exact: true}));

  const ana = await adam.openAnother();
  await ana.signIn('ana');
  await ana.tap(ana.button('kEventMenu'));
  await ana.tap(ana.page.getByRole('button').filter({hasText: 'Alerts'}));
  const read = ana.page.waitForResponse(reply => reply.request().method() === 'PATCH');
  await ana.tap(ana.page.getByText('Bring your gloves').filter({visible: true}).first());
  // The app reports the opening by a PATCH. Without waiting for its answer, adam might look at the
  // figures too early.
  await read;
  await ana.see('kNotificationDetailsText');
  await ana.close();

  await adam.tap(adam.button('kGoBack'));
  // One of three recipients has opened it: 1 / 3 is 33% when rounded.
  await adam.see(shown('33%'));
});
