/*
 * Checks what an organiser's form becomes before it goes to the back end: who is addressed, which
 * gaps hold it back, and that a lost answer doesn't lead to a second push. The last test runs
 * `newPush` through `createOnce` against a fake back end.
 */
import {createOnce} from '@/state/appDrafts/createOnce';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {openSender} from '@/state/testing/openSender';
import {isIncomplete, newPush, type PushForm, recordOf} from './usePushForm';

const form = (values: Partial<PushForm>): PushForm => ({
  notificationtype: 'push',
  title: 'Tide',
  description: 'The lock opens at five.',
  redirecttype: 'none',
  sendmethod: 'now',
  scheduledate: '',
  target: 'group',
  people: [],
  link: '',
  ...values,
});

// People chosen one by one are joined to "7,3" with the group "specific"; without people the
// group's id counts, and without a group it is "all".
it('never sends a message for a few to everybody', () => {
  expect(isIncomplete(form({target: 'specificuser'}))).toBe(true);
  expect(isIncomplete(form({target: 'specificuser', people: [7]}))).toBe(false);
  expect(recordOf(form({target: 'specificuser', people: [7, 3]}))).toMatchObject({
    targetgroup: 'specific',
    specificusers: '7,3',
  });
  expect(recordOf(form({}))).toMatchObject({targetgroup: 'all', specificusers: undefined});
  expect(recordOf(form({group: {id: 301, groupname: 'Delegates'}}))).toMatchObject({targetgroup: 301});
});

// Each pair differs only in the field that its choice makes necessary: a date, a link or some
// content.
it.each([
  [{sendmethod: 'scheduled'}, {sendmethod: 'scheduled', scheduledate: '2027-01-02 10:00'}],
  [{redirecttype: 'external'}, {redirecttype: 'external', link: 'https://harbour.test'}],
  [
    {redirecttype: 'internal'},
    {redirecttype: 'internal', content: {redirectto: 'news', redirectvalue: 3201, displaytext: 'Ferry'}},
  ],
] as [Partial<PushForm>, Partial<PushForm>][])('waits for what %j needs', (without, complete) => {
  expect(isIncomplete(form(without))).toBe(true);
  expect(isIncomplete(form(complete))).toBe(false);
});

it('sends nothing to everybody a second time when only the answer was lost', async () => {
  const send = openSender((push: PushForm, former) => createOnce(newPush, push, former));
  // Keyboards leave a blank behind a word that they suggest, and the back end takes it off.
  const push = form({title: 'Tide '});
  const lost = () => Promise.reject(new TypeError('Failed to fetch'));
  fakeBackEnd(lost);
  expect([await send(push), await send(push)]).toEqual([undefined, undefined]);

  // A second ahead, because the cut drops the milliseconds: at 10:00:05.700 the push is listed as
  // 10:00:06, so rounding can't put it before the attempt.
  const createdon = new Date(Date.now() + 1000).toISOString().slice(0, 19).replace('T', ' ');
  const listed = {title: 'Tide', notificationtext: 'The lock opens at five.', createdon};
  const sent = fakeBackEnd(({path}) =>
    path.startsWith('send_admin_push') ? {code: 'success'} : {response: [listed], responseschedule: []},
  );
  expect(await send(push)).toBeTruthy();
  expect(sent).toHaveLength(1);
  // The earlier push is accounted for by now, so the same text counts as a new one and really goes
  // out.
  expect(await send(push)).toBe(true);
  expect(sent.at(-1)?.path).toMatch('send_admin_push');
});
