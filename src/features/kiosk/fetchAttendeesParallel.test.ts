/*
 * Runs the attendee sync against a fake back end that serves slices of a list held in memory, then
 * looks at the rows on the device, the sync mark and the requests sent. The tests share one
 * database and the sync's module state, and only the mark is set back before each. Rows, the page
 * size for changes and the time of the last full read therefore carry over, so the order of the
 * tests counts.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {findRows} from '@/core/storage/liveRows';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {preparePlatform} from '@/platform/prepare';
import {updateKioskSyncTimestamp} from '@/state/appOther/appOtherSlice';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal, type SentRequest} from '@/state/testing/fakeBackEnd';
import {fetchAttendeesParallel, fetchUpdatedAttendees} from './fetchAttendeesParallel';
import {findKioskUserById} from './kioskUsers';

// Failed pages are tried again after growing waits; without this the failing test would really
// wait 500 and 1000 ms.
jest.mock('@/core/common/pause', () => ({pause: async () => undefined}));

const person = (appuserid: number) => ({appuserid, username: `P${appuserid}`, email: null});
const people = (count: number, first = 1) => Array.from({length: count}, (_, index) => person(first + index));
const stored = () => findRows(KioskUserModel, {without: ['metadata']}).length;
const mark = () => store.getState().appOther.lastKioskSynced;

/** The part of a list that a request asks for. */
const page = (all: object[], {query}: SentRequest) => {
  // Query values are text here. Offset 2000 and limit 1000 of 2500 people give 500 rows, while the
  // count stays 2500.
  const start = Number(query.offset);
  return {resource: all.slice(start, start + Number(query.limit)), meta: {count: all.length}};
};

beforeAll(async () => {
  EVENT_CONSTANTS.eventid = 7;
  await preparePlatform();
});
beforeEach(() => store.dispatch(updateKioskSyncTimestamp('')));

it('brings everybody, forgets who is gone, and asks for changes from before its start on', async () => {
  fakeBackEnd(request => page(people(2500), request));
  // The mark lies 60 s before the sync's start, so it must sort below a time 59 s ago. Text in
  // this form sorts as time does.
  const began = new Date(Date.now() - 59_000).toISOString().slice(0, 19).replace('T', ' ');
  const percentages: number[] = [];
  const result = await fetchAttendeesParallel(({pages, pagesDone}) =>
    percentages.push(Math.round((100 * pagesDone) / pages)),
  );
  expect(result?.isComplete).toBe(true);
  expect([stored(), percentages]).toEqual([2500, [33, 67, 100]]);
  expect(mark()! < began).toBe(true);

  // A complete second read drops the 1300 with ids 1201 to 2500.
  fakeBackEnd(request => page(people(1200), request));
  await fetchAttendeesParallel(() => undefined);
  expect(stored()).toBe(1200);
});

it('keeps what came and says that somebody is missing', async () => {
  fakeBackEnd(request => page(people(3), request));
  await fetchAttendeesParallel(() => undefined);
  store.dispatch(updateKioskSyncTimestamp('before'));
  const failing = (request: SentRequest) =>
    request.query.offset === '1000' ? new Refusal(500, {error: {code: 500}}) : page(people(2500, 10), request);
  const sent = fakeBackEnd(failing);
  expect(await fetchAttendeesParallel(() => undefined)).toMatchObject({isComplete: false});
  // One request for each attempt. A read with a lost page is not whole, so it is not started over,
  // which would make six.
  expect(sent.filter(({query}) => query.offset === '1000')).toHaveLength(3);
  // Ids 10 to 1009 and 2010 to 2509 came, and the first three stay since nobody is removed after
  // an incomplete read: 1000 + 500 + 3.
  expect([stored(), mark()]).toEqual([1503, 'before']);
});

it('reads again when somebody was removed while it read', async () => {
  let all = people(2500);
  let requests = 0;
  fakeBackEnd(request => {
    // The second page then begins with the 1002nd of those who were there.
    if (++requests === 2) all = all.slice(1);
    // Id 1001 slips onto the page already read, so the first pass ends with 2499 of 2500 ids. The
    // second pass counts 2499 and is complete, and id 1 is removed.
    return page(all, request);
  });
  expect(await fetchAttendeesParallel(() => undefined)).toMatchObject({isComplete: true});
  expect(stored()).toBe(2499);
});

it('reads all changes, and none twice at the same time', async () => {
  fakeBackEnd(request => page(people(1), request));
  await fetchAttendeesParallel(() => undefined);
  store.dispatch(updateKioskSyncTimestamp('2020-01-01 00:00:00'));
  const sent = fakeBackEnd(request => page(people(1100), request));
  await Promise.all([fetchUpdatedAttendees(), fetchUpdatedAttendees()]);
  // The page of 100 is shorter than the limit and ends the reading. Two separate runs would show
  // each offset twice.
  expect(sent.map(({query}) => query.offset)).toEqual(['0', '500', '1000']);
  expect(sent[0].query.filter).toContain('(updatedon > 2020-01-01 00:00:00)');
  expect([stored(), mark()! > '2020-01-01 00:00:00']).toEqual([1100, true]);
});

it('asks for the same changes again after a failure', async () => {
  store.dispatch(updateKioskSyncTimestamp('2020-01-01 00:00:00'));
  fakeBackEnd(request => (request.query.offset === '500' ? new Refusal(500, {}) : page(people(900), request)));
  expect(await fetchUpdatedAttendees()).toBe(false);
  expect(mark()).toBe('2020-01-01 00:00:00');
});

it('asks for less at once through a network that never brings all of it', async () => {
  store.dispatch(updateKioskSyncTimestamp('2020-01-01 00:00:00'));
  fakeBackEnd(request => (Number(request.query.limit) > 100 ? new Refusal(500, {}) : page(people(250, 5000), request)));
  // A refused page of 500 lowers the next limit to 100, so one of these two calls gets through,
  // whichever size the first begins with.
  await fetchUpdatedAttendees();
  await fetchUpdatedAttendees();
  expect(findKioskUserById(5249)).toBeDefined();
  expect(mark()! > '2020-01-01 00:00:00').toBe(true);
});

it('tries again by itself to bring everybody, but not at every turn', async () => {
  const sent = fakeBackEnd(request => page(people(3), request));
  await fetchUpdatedAttendees();
  // The full reads of the tests above are less than ten minutes old, so no new one starts yet.
  expect(sent).toEqual([]);
  const inTime = Date.now() + 11 * 60_000;
  jest.spyOn(Date, 'now').mockReturnValue(inTime);
  await fetchUpdatedAttendees();
  expect([stored(), Boolean(mark())]).toEqual([3, true]);
});
