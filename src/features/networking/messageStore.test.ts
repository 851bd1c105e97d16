/*
 * Runs the message store against the device's database and a back end made of an array, to see
 * that messages are neither lost nor doubled. `save` puts rows into the array, `table` answers
 * from it as the chat's real table would, and `write`, `poll` and `shown` act for the device. Each
 * test starts with both sides empty. `isOffline` makes reading and sending fail, and some tests
 * replace single functions of `table` to lose an answer or to change the order of events.
 */
import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {openRealmInstance} from '@/core/storage/database';
import {findRows} from '@/core/storage/liveRows';
import {ChatModel} from '@/core/storage/schemas/ChatModel';
import {preparePlatform} from '@/platform/prepare';
import {
  deleteMessage,
  fetchNewMessages,
  fetchOlder,
  knownUntil,
  mergeMessages,
  sendMessage,
  storeMessage,
} from './messageStore';
import {chatTable} from './useChatInfo';

import '@/state/store';

// `sendMessage` can reach this module and the next one once a message is saved; the mocks keep the
// game and the native sound out.
jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));
jest.mock('@/state/native/MRVCustomModule', () => ({MRVCustomModule: {playLikeSound: jest.fn()}}));

const [ME, BEN, THREAD] = [1, 2, 7];

type Saved = {chatid: number; sendon: string; updatedon: string; message: string; deletedby: number | null};

/** A back end that keeps messages and answers when the test lets it. */
let saved: Saved[];
let isOffline: boolean;
const secondsAfter = (seconds: number) =>
  Common.toMySqlDateTime(dayjs.utc('2030-05-13 08:00:00').add(seconds, 'second'));

/**
 * Ids follow the order of saving, so tests should save in the order of time.
 */
function save(message: string, seconds: number, more: object = {}): Saved {
  // Later spreads win: `more` can set sender or local id, but not the id, the times or the text.
  const row = {
    ...{chatthreadid: THREAD, eventid: 0, chattype: 'text', senderid: BEN, receiverid: ME, isread: 0, deletedby: null},
    ...more,
    ...{chatid: saved.length + 1, sendon: secondsAfter(seconds), updatedon: secondsAfter(seconds), message},
  };
  saved.push(row);
  return row;
}

const table: typeof chatTable = {
  ...chatTable,
  async fetch(_thread, cursor, older) {
    if (isOffline) return undefined;
    // Older pages stop before the cursor. News includes the cursor's own second, and old rows that
    // were changed since. The times compare as text because their format sorts by time.
    const isAsked = ({sendon, updatedon}: Saved) =>
      !cursor || (older ? sendon < cursor : sendon >= cursor || updatedon >= cursor);
    // The newest come first, 30 to a page. `filter` has made a new array, so `reverse` leaves
    // `saved` as it is.
    return saved.filter(isAsked).reverse().slice(0, 30);
  },
  fetchChanged: async (_thread, since) => saved.filter(row => row.sendon < since && row.updatedon >= since),
  // Each sent message gets the time 08:08:20 and an empty text here, so an expected 'Hi' can come
  // just from the device's own row.
  create: message => Promise.resolve(isOffline ? undefined : save('', 500, message)),
  async remove(chatid) {
    const row = saved.find(each => each.chatid === chatid);
    if (row) row.deletedby = ME;
    return !isOffline && !!row;
  },
};

const stored = () => findRows(ChatModel, {order: ['chatid']});
/**
 * Deleted rows stay in the database and are left out here; '…' marks a message not confirmed as
 * sent.
 */
const shown = () =>
  stored().flatMap(({deletedby, message, issent}) => (deletedby ? [] : `${message}${issent ? '' : '…'}`));

/**
 * Stores without sending, and returns the local id by which the message is found later, even after
 * it got another id.
 */
function write(message: string): number {
  const row = ChatModel.generate({chatthreadid: THREAD, receiverid: BEN, message});
  expect(storeMessage(table, row)).toBe(true);
  return row.localchatid;
}

/** The back end has taken the message, but its answer got lost. */
async function sendWithoutAnswer(localId: number): Promise<void> {
  // Without an id in the answer, `sendMessage` leaves the row unsent; a later poll can still match
  // it by its local id.
  await sendMessage({...table, create: message => table.create(message).then(() => undefined)}, localId);
}

beforeAll(preparePlatform);
beforeEach(() => {
  openRealmInstance().deleteAll();
  NetworkAPI.userAccess.userId = ME;
  saved = [];
  isOffline = false;
});

/**
 * The starting point is worked out anew at each call, so a poll after a failed one asks again from
 * the same place.
 */
const poll = () => fetchNewMessages(table, THREAD, knownUntil(table, THREAD));

it.each<[string, (localId: number) => Promise<unknown>, string[]]>([
  ['answered', id => sendMessage(table, id), ['Hi']],
  ['answered, then polled', id => sendMessage(table, id).then(poll), ['Hi']],
  [
    'polled before the answer',
    id =>
      sendMessage(
        {
          ...table,
          // The poll confirms the waiting row first, so the answer finds none waiting and changes
          // nothing.
          create: async row => {
            const reply = await table.create(row);
            await poll();
            return reply;
          },
        },
        id,
      ),
    ['Hi'],
  ],
  ['never answered', sendWithoutAnswer, ['Hi…']],
  ['never answered, then polled', id => sendWithoutAnswer(id).then(poll), ['Hi']],
  ['polled twice at once', id => sendWithoutAnswer(id).then(() => Promise.all([poll(), poll()])), ['Hi']],
  [
    'deleted on its way',
    async id => {
      // Not awaited, so that the deletion meets a row still unsent. It is marked on the device
      // alone, and the confirmation then has the back end remove its copy.
      const sending = sendMessage(table, id);
      await deleteMessage(table, id, id);
      await sending;
    },
    [],
  ],
  ['deleted after its id changed', id => sendMessage(table, id).then(() => deleteMessage(table, id, id)), []],
])('keeps one copy of a message that was %s', async (_case, act, expected) => {
  await act(write('Hi'));
  // `confirm` doesn't wait for `takeBack`, so this lets the pending work go on before the checks.
  await Promise.resolve();
  expect(shown()).toEqual(expected);
  // The other side sees the same.
  const arrived = saved.filter(({deletedby}) => !deletedby).length;
  expect(arrived).toBe(expected.length);
});

it('keeps an unsent message that looks like somebody else’s, and never sends it again', async () => {
  isOffline = true;
  const localId = write('Mine');
  await sendMessage(table, localId);
  isOffline = false;
  // It bears the same local id but comes from BEN. Local ids count just for the user's own
  // messages, so the waiting one stays.
  save('Not yours', 5, {localchatid: localId});
  await poll();
  expect(shown()).toEqual(['Not yours', 'Mine…']);
});

it('misses nothing after a long absence, a lost page and a message written before the others came', async () => {
  for (let number = 1; number <= 5; number++) save(`old ${number}`, number);
  await poll();
  // Several share each second, also over the end of a page.
  for (let number = 1; number <= 80; number++) save(`new ${number}`, 100 + Math.floor(number / 3));
  // Its time, 500 seconds in, is later than all the new ones. If it counted as known, the next
  // poll would ask from there and miss the 80.
  await sendMessage(table, write('Hello again'));

  let pages = 0;
  // Lets the first page through and loses the second. Nothing of the first may be stored, or the
  // gap behind it would go unnoticed: 5 old ones and the user's own make 6.
  const breaksOff: typeof table.fetch = (...asked) =>
    ++pages > 1 ? Promise.resolve(undefined) : table.fetch(...asked);
  expect(await fetchNewMessages({...table, fetch: breaksOff}, THREAD, knownUntil(table, THREAD))).toBeUndefined();
  expect(shown()).toHaveLength(6);
  expect(await poll()).toEqual({isCut: false});
  expect(shown()).toHaveLength(86);
});

it('learns what was said before the first message that the device sent', async () => {
  save('Welcome', 0);
  // The device now has just a message of its own, so `knownUntil` gives nothing and the poll asks
  // without a time.
  await sendMessage(table, write('Hi'));
  await poll();
  expect(shown()).toEqual(['Welcome', 'Hi']);
});

it('goes back to the first message after an absence too long to catch up with at once', async () => {
  save('first', 0);
  await poll();
  for (let number = 1; number <= 400; number++) save(`new ${number}`, 10 + Math.floor(number / 4));
  // Too much came at once, so the device drops what lies before the fetched messages, 'first'
  // included, rather than keep a hidden gap.
  expect(await poll()).toEqual({isCut: true});
  expect(shown().length).toBeLessThan(320);
  let cursor = await fetchOlder(table, THREAD);
  while (cursor) cursor = await fetchOlder(table, THREAD, cursor);
  // Null means that the beginning was reached; undefined, which also ends the loop, would mean a
  // failed page.
  expect(cursor).toBeNull();
  expect(shown()).toEqual(saved.map(({message}) => message));
});

it.each([1, 40])('learns of old messages that were deleted before %i new ones came, and leaves no gap', async count => {
  for (let number = 1; number <= 70; number++) save(`old ${number}`, number);
  await poll();
  // The device has only the second of them.
  for (const place of [5, 60]) Object.assign(saved[place], {deletedby: BEN, updatedon: secondsAfter(80)});
  // One new message leaves room on the page for both changed rows; 40 fill it, and the deletions
  // have to come through `fetchChanged`.
  for (let number = 1; number <= count; number++) save(`new ${number}`, 100 + number);
  await poll();
  // Without a cursor each call goes on from the oldest stored message. Had the poll stored the
  // deleted 'old 6', paging would start there and skip 'old 7' to 'old 40'.
  while (await fetchOlder(table, THREAD));
  expect(shown()).toEqual(saved.flatMap(({deletedby, message}) => (deletedby ? [] : message)));
});

it('hides what the other side deletes', async () => {
  const row = save('Wrong window', 5);
  await poll();
  // The id is already stored, so the merge just takes over `deletedby`.
  mergeMessages(table, [{...row, deletedby: BEN}]);
  expect(shown()).toEqual([]);
});
