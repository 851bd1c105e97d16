/*
 * Tests the badge desk hook in a rendered component, with a printer and a back end whose answers
 * the tests can hold back. Each test starts steps that overlap, releases the answers in a chosen
 * order and looks at which badges were made, printed and booked. The attendees are stored once for
 * all tests; the desk, the recorded requests and the waiting prints are new for each.
 */
import {act} from 'react';
import {createRoot, type Root} from 'react-dom/client';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {type KioskAttendeeRecord} from '@/core/records/kioskRecords';
import {preparePlatform} from '@/platform/prepare';
import {updateKioskSettings} from '@/state/appOther/appOtherSlice';
import {store} from '@/state/store';
import {fakeBackEnd, type SentRequest} from '@/state/testing/fakeBackEnd';
import {KioskPrintState} from './KioskPrintState';
import {findKioskUserById, storeKioskUsers} from './kioskUsers';
import {useBadgeDesk} from './useBadgeDesk';

const ANA = 1;
const BEN = 2;

/** Answers that the test gives when it likes. */
function later<Value>() {
  // Each call of next() adds one resolver, so waiting[0] answers the first call and the length
  // tells how many were made.
  const waiting: ((value: Value) => void)[] = [];
  return {waiting, next: () => new Promise<Value>(resolve => waiting.push(resolve))};
}

/**
 * Replaced at each render: read it again after a step, since a kept copy shows the old state.
 */
let desk: ReturnType<typeof useBadgeDesk>;
let root: Root;
let sent: SentRequest[];
let prints: ReturnType<typeof later<string>>;
const made: number[] = [];

function Desk() {
  desk = useBadgeDesk({
    isAutomatic: false,
    printer: {printerOnline: true, lookAtPrinter: () => undefined, print: () => prints.next()},
    makeBadge: async ({appuserid}) => {
      made.push(appuserid);
      return {pageWidth: 1, pageHeight: 1, zebraPageWidth: 1, zebraPageHeight: 1};
    },
  });
  return null;
}

/**
 * Doesn't wait for what run returns. A print stays open until the test answers it, so waiting here
 * would never end.
 */
const step = (run: () => unknown) => act(async () => void run());
const choose = (appuserid: number) => step(() => desk.prepareBadge(findKioskUserById(appuserid)!));
const print = () => step(() => desk.badge && desk.printBadge(desk.badge));
/**
 * Gives the first entry of a request's resource list, or the whole body when there is no such
 * list.
 */
const booked = (path: string) =>
  sent
    .filter(({method, path: asked}) => method === 'POST' && asked.endsWith(path))
    .flatMap(({body}) => (body.resource as object[])?.[0] ?? body);

beforeAll(async () => {
  EVENT_CONSTANTS.eventid = 7;
  await preparePlatform();
  const person = {email: '', userqrstring: 'ANA'};
  storeKioskUsers([
    {...person, appuserid: ANA, username: 'Ana'},
    {...person, appuserid: BEN, username: 'Ben', userqrstring: 'BEN'},
  ] as KioskAttendeeRecord[]);
});
beforeEach(() => {
  // React's act() expects this flag and warns without it.
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  made.length = 0;
  prints = later<string>();
  sent = fakeBackEnd(({path}) => ({success: 1, resource: path.endsWith('/appuser') ? [{}] : []}));
  // With check-in allowed, a printed badge books two things: the check-in and the print history.
  store.dispatch(updateKioskSettings({allow_checkin: 1}));
  root = createRoot(document.createElement('div'));
  act(() => root.render(<Desk />));
});
// Unmounting runs the desk's cleanup, which outdates the running preparation and clears its timer,
// so nothing late reaches the next test.
afterEach(() => act(() => root.unmount()));

it('books a badge that was cancelled too late to the one whose it is, and leaves the next person alone', async () => {
  await choose(ANA);
  await print();
  await step(() => desk.resetToScanning());
  await choose(BEN);
  // Both badges have the same files: the printer must have read the first one's.
  expect(made).toEqual([ANA]);
  // Frees the files for Ben's badge. Ana's preparation was number 1 and Ben's is 3 after the
  // reset, yet her print is still booked to her.
  await step(() => prints.waiting[0]('YES'));
  expect(made).toEqual([ANA, BEN]);
  expect(booked('updateusercheckinDates')).toMatchObject([{appuserid: ANA}]);
  expect(booked('badgeprinthistory')).toMatchObject([{appuserid: ANA}]);
  expect([desk.printState, desk.badge?.appuserid]).toEqual([KioskPrintState.Preview, BEN]);
});

it('prints once for two presses, and books nothing that was not printed', async () => {
  await choose(ANA);
  // Both presses fall into one step, before a new render: the second is stopped by a ref that the
  // first sets at once.
  await step(() => {
    void desk.printBadge(desk.badge!);
    void desk.printBadge(desk.badge!);
  });
  expect(prints.waiting).toHaveLength(1);
  // Any answer but "YES" counts as a failure; its text is shown and the desk goes back to
  // scanning.
  await step(() => prints.waiting[0]('No labels left'));
  expect(desk.printState).toBe(KioskPrintState.Scanning);
  expect([...booked('updateusercheckinDates'), ...booked('badgeprinthistory')]).toEqual([]);
});

it('takes no code while somebody’s badge is shown, and the newest one before', async () => {
  // The first code disarms the scanner at once, so Ben's is dropped although the desk hasn't
  // rendered again.
  await step(() => {
    desk.handleScannedCode('ANA');
    desk.handleScannedCode('BEN');
  });
  expect([made, desk.badge?.appuserid]).toEqual([[ANA], ANA]);
  await step(() => desk.handleScannedCode('BEN'));
  expect(desk.badge?.appuserid).toBe(ANA);
  await step(() => desk.resetToScanning());
  // Choosing by name isn't blocked like a scan: the second call takes the newer number and the
  // first one stops.
  await step(() => {
    void desk.prepareBadge(findKioskUserById(ANA)!);
    void desk.prepareBadge(findKioskUserById(BEN)!);
  });
  expect(desk.badge?.appuserid).toBe(BEN);
});

it('prints nothing for the next person in the place of a badge that was replaced', async () => {
  await choose(ANA);
  const anas = desk.badge!;
  await choose(BEN);
  // Ana's badge has number 1 and the desk is at 2, so the press is ignored.
  await step(() => desk.printBadge(anas));
  expect(prints.waiting).toHaveLength(0);
});

it('lets nobody with a code overtake somebody who was found by name', async () => {
  // Holds back the answer about earlier prints, which keeps Ana's badge in preparation while Ben's
  // code is scanned.
  const log = later<object>();
  fakeBackEnd(({path}) => (path.endsWith('/appuser') ? {resource: [{}]} : log.next()));
  await choose(ANA);
  await step(() => desk.handleScannedCode('BEN'));
  await step(() => log.waiting[0]({resource: []}));
  expect(desk.badge?.appuserid).toBe(ANA);
});

it('makes no badge for somebody whose code comes after the next person', async () => {
  const codes = later<string>();
  // The lookup takes its number before the code is there, so Ben's later number outdates it.
  await step(() => desk.lookUpCode(codes.next()));
  await choose(BEN);
  await step(() => codes.waiting[0]('ANA'));
  expect([made, desk.badge?.appuserid]).toEqual([[BEN], BEN]);
});
