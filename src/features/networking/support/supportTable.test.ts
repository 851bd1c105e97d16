/*
 * Runs the shared message store against the support table, with a back end that keeps its rows in
 * memory. A test puts organisers' messages there with `save`, writes the user's own with `send`,
 * and compares what `poll` and `goBack` leave on the device. `refusals` and `losesAnswers` make
 * requests fail before or after the back end has acted. Both, like `saved` and the device's
 * database, are set anew before each test.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {openRealmInstance} from '@/core/storage/database';
import {findRows} from '@/core/storage/liveRows';
import {SuppportChatModel} from '@/core/storage/schemas/SuppportChatModel';
import {preparePlatform} from '@/platform/prepare';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {fetchNewMessages, fetchOlder, knownUntil, sendMessage, storeMessage} from '../messageStore';
import {supportTable} from './supportTable';

import '@/state/store';

jest.mock('@/state/native/MRVCustomModule', () => ({MRVCustomModule: {playLikeSound: jest.fn()}}));

const ANA = 'ana@demo.test';

type Saved = {id: number; message: string};

let saved: Saved[];
/** Which of the next requests the back end refuses. */
let refusals: boolean[];
let losesAnswers: boolean;

/**
 * Ids count up from 1 in the order of saving, whatever `more` holds. Without `more` the message
 * comes from an organiser.
 */
function save(message: string, more: object = {}): Saved {
  const sent = {eventid: 0, useremail: ANA, chattype: 'text', isadminsent: 1, isread: 0, unixtimestamp: 0};
  const row = {...sent, senton: '2030-05-13 08:00:00', ...more, id: saved.length + 1, message};
  saved.push(row);
  return row;
}

beforeAll(preparePlatform);
beforeEach(() => {
  openRealmInstance().deleteAll();
  NetworkAPI.userAccess.userIsAdmin = false;
  saved = [];
  refusals = [];
  losesAnswers = false;
  fakeBackEnd(({method, query, body}) => {
    // The queue is used up one request at a time; once it is empty, requests succeed.
    if (refusals.shift()) return new Refusal(500, {});
    if (method === 'POST') {
      const [row] = body.resource as Saved[];
      // The row is saved before the answer can get lost, so the back end has a message that the
      // device still counts as unsent.
      const taken = save(row.message, row);
      return losesAnswers ? new Refusal(500, {}) : {resource: [taken]};
    }
    const [, sign, cursor] = /\(id ?([<>]) ?(\d+)\)/.exec(query.filter) ?? [];
    const isAsked = ({id}: Saved) => !sign || (sign === '<' ? id < Number(cursor) : id > Number(cursor));
    // A page holds the 30 newest of the rows asked for, newest first. After 40 saves, a request
    // without a cursor gets ids 40 down to 11.
    return {resource: saved.filter(isAsked).reverse().slice(0, 30)};
  });
});

function send(message: string): Promise<void> {
  const row = SuppportChatModel.generate({useremail: ANA, message});
  storeMessage(supportTable, row);
  return sendMessage(supportTable, row.localchatid);
}
const poll = () => fetchNewMessages(supportTable, ANA, knownUntil(supportTable, ANA));
const goBack = () => fetchOlder(supportTable, ANA);
/**
 * Unsent messages end in '…', so one string shows both the text and its state.
 */
const shown = () =>
  findRows(SuppportChatModel, {order: ['id']}).map(({message, issent}) => `${message}${issent ? '' : '…'}`);

it.each([
  ['the first answer', []],
  ['a later answer', ['Welcome']],
])('gets %s, though the user wrote again before the next poll', async (_case, before) => {
  for (const text of before) save(text);
  await send('Where is berth nine?');
  await poll();
  // In the first case the question has id 1, this answer 2 and 'Hello?' 3. The device holds 3
  // before it has seen 2, so the highest id held can't serve as the mark for what is new.
  save('Behind the crane');
  await send('Hello?');
  await poll();
  await poll();
  expect(shown()).toEqual([...before, 'Where is berth nine?', 'Behind the crane', 'Hello?']);
});

it('keeps one copy of a message whose answer got lost', async () => {
  losesAnswers = true;
  await send('Hi');
  expect(shown()).toEqual(['Hi…']);
  // The poll has to join the saved row to the one still waiting here, not add a second.
  await poll();
  expect(shown()).toEqual(['Hi']);
});

it('leaves no gap and forgets no older messages when a page fails', async () => {
  for (let number = 1; number <= 40; number++) save(`old ${number}`);
  await poll();
  expect(shown()).toHaveLength(30);
  for (let number = 1; number <= 40; number++) save(`new ${number}`);

  // The first page of news arrives and the second is refused. Storing the first alone would leave
  // a gap, so the count stays at 30 until a whole poll brings all 40.
  refusals = [false, true];
  expect(await poll()).toBeUndefined();
  expect(shown()).toHaveLength(30);
  expect(await poll()).toEqual({isCut: false});
  expect(shown()).toHaveLength(70);

  // A refusal gives undefined and can be tried again. The next try brings the ten oldest, less
  // than a page, and null says that nothing is left.
  refusals = [true];
  expect(await goBack()).toBeUndefined();
  expect(await goBack()).toBeNull();
  expect(shown()).toEqual(saved.map(({message}) => message));
});

it('goes back to the first message after an absence too long to catch up with at once', async () => {
  save('first');
  await poll();
  for (let number = 1; number <= 400; number++) save(`new ${number}`);
  await poll();
  // Catching up ends at 300 messages. 'first' is gone for now, as it would stand before a gap; the
  // 101 missing ones come back page by page.
  expect(shown()).toHaveLength(300);
  while (await goBack());
  expect(shown()).toEqual(saved.map(({message}) => message));
});
