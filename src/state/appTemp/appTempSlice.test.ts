/*
 * Checks how the appTemp state answers filter updates and the fetches of the assistant's
 * conversation and the public meetings, all through a real store. The filter cases dispatch
 * updateFilter directly. The others install fakeBackEnd first and then dispatch a thunk, so
 * request, parsing and reducer are tested together.
 */
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {createStore} from '@/state/store';
import {fakeBackEnd, Refusal, refusal} from '@/state/testing/fakeBackEnd';
import {type FilterGroupUpdate, updateFilter} from './appTempSlice';
import {clearAIChatLogs, fetchAIChatLogs, fetchPublicMeetings} from './appTempThunks';

const option = (key: string, selected?: boolean) => ({key, value: key, selected});
const tags = [{interestid: 1, interest: 'Art'}];
/**
 * The stored group that the filter cases start from: "a" is chosen, "b" is not.
 */
const group = {order: 1, title: 'Hall', data: [option('a', true), option('b')]};

describe('filters of a screen', () => {
  // In the second case the options c and a take the place of a and b. "a" stays chosen because it
  // is still offered, and the title stays "Hall" although the update says "New".
  test.each<[string, {value: FilterGroupUpdate[]; force?: boolean}, Partial<FilterGroupRecord>[]]>([
    ['take new tags alone', {value: [{order: 1, usetags: tags}]}, [{...group, usetags: tags}]],
    [
      'keep what is chosen and still on offer',
      {value: [{order: 1, title: 'New', data: [option('c'), option('a')]}]},
      [{...group, data: [option('c'), option('a', true)]}],
    ],
    [
      'get a new group with a title',
      {value: [{order: 2, title: 'Day', data: []}]},
      [group, {order: 2, title: 'Day', data: []}],
    ],
    ['drop a new group without options', {value: [{order: 2, title: 'Day'}]}, [group]],
    ['drop a new group without title', {value: [{order: 2, data: []}]}, [group]],
    ['are replaced on demand', {value: [{order: 2}], force: true}, [{order: 2, title: '', data: []}]],
  ])('%s', (_case, change, expected) => {
    const {store} = createStore();
    // Both dispatches need the same key: the first stores the group, the second is the change
    // under test.
    store.dispatch(updateFilter({key: 12, value: [group]}));
    store.dispatch(updateFilter({key: 12, ...change}));
    expect(store.getState().appTemp.filterList[12]).toEqual(expected);
  });
});

test('the conversation with the assistant is read without the answers that are cut', async () => {
  const {store} = createStore();
  // The second response breaks off inside its JSON, and its prompt is expected to vanish with it.
  // In the first, the sessionid "4" is expected as the number 4.
  const rows = [
    {prompt: 'Where?', response: '{"result":[{"sessionid":"4"}]}'},
    {prompt: 'When?', response: '{"res'},
  ];
  fakeBackEnd(({method}) => (method === 'DELETE' ? {success: true} : {resource: rows}));
  await store.dispatch(fetchAIChatLogs());
  expect(store.getState().appTemp.aiChatLogs).toEqual([
    {type: 'user', data: 'Where?'},
    {type: 'assistant', data: {result: [{sessionid: 4}]}},
  ]);
  await store.dispatch(clearAIChatLogs());
  expect(store.getState().appTemp.aiChatLogs).toEqual([]);
});

test.each([
  ['stay when the next look for them fails', refusal, {total: 1}],
  ['go when there are none any more', {resource: null}, undefined],
  ['go when the user may not have any', new Refusal(400, {error: {code: 400, message: 'no'}}), undefined],
])('public meetings %s', async (_case, answer, expected) => {
  const {store} = createStore();
  // The first fetch has to succeed, so that there are meetings which the second answer can keep or
  // remove.
  fakeBackEnd(() => ({resource: {total: 1}}));
  await store.dispatch(fetchPublicMeetings());
  expect(store.getState().appTemp.publicMeetings).toEqual({total: 1});
  fakeBackEnd(() => answer);
  await store.dispatch(fetchPublicMeetings());
  expect(store.getState().appTemp.publicMeetings).toEqual(expected);
});
