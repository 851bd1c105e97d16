import {isIncomplete, type PushForm, recordOf} from './usePushForm';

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

it.each([
  [{sendmethod: 'scheduled'}, {sendmethod: 'scheduled', scheduledate: '2027-01-02 10:00'}],
  [{redirecttype: 'external'}, {redirecttype: 'external', link: 'https://harbour.test'}],
  [{redirecttype: 'internal'}, {redirecttype: 'internal', content: {kind: 'news', value: 3201, text: 'Ferry'}}],
] as [Partial<PushForm>, Partial<PushForm>][])('waits for what %j needs', (without, complete) => {
  expect(isIncomplete(form(without))).toBe(true);
  expect(isIncomplete(form(complete))).toBe(false);
});
