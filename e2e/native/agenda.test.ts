/*
 * Checks on Android that what is planned in the app reaches the system: a session as a calendar
 * entry and a notice, an activity through the date dialog. The simulated device keeps both, and
 * the tests read them there.
 */
import {openAndroid} from './support/openAndroid';

it('reminds of a session in the calendar and by a notice that rings at its minute', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kEventMenu');
  await phone.tap({text: 'Programme'});
  // The day is found by two letters of its English name, so "Mon" becomes "Mo".
  const tomorrow = new Date(Date.now() + 24 * 60 * 60 * 1000).toLocaleDateString('en', {weekday: 'short'});
  await phone.tap({text: tomorrow.slice(0, 2)});
  await phone.tap({text: 'Coffee with the crew'});
  await phone.tap('kAddToAgenda');
  await phone.tap('kReminderSetNow');
  await phone.tap({text: /^5 min/});
  await phone.see({text: /^5 minutes before/});

  // Android denies exact alarms until the user allows them on a page of the system.
  await phone.tap('kContinueText');
  // The notice is looked for only after exact alarms are allowed.
  await phone.until('the question', ({device}) => device.ringsOnTime);
  const notice = await phone.until('the notice', ({device}) => [...device.reminders.values()][0]);
  expect(notice.content).toMatchObject({title: 'Coffee with the crew'});
  expect([...phone.device.calendar.values()]).toContainEqual(
    expect.objectContaining({title: 'Coffee with the crew', alarms: [{relativeOffset: -5}]}),
  );
});

it('notes an activity of the own, on a day from the system’s dialog', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kEventMenu');
  await phone.tap('kMyAgenda');
  await phone.tap({text: 'My Activity'});
  await phone.tap('kAddActivity');
  await phone.tap({text: /^Start date/});
  await phone.tap({text: /^End date/});
  // A digit after the colon appears only once the dialog has given a date.
  await phone.see({text: /^End date: \d/});
});
