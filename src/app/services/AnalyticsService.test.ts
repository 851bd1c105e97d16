/*
 * Runs the usage-row upload against a fake back end that leaves its reply open. Rows enter through
 * `logEvent`, `uploads` notes what was sent, and a test calls `answer` when the reply shall come,
 * so it can look at the table before and after that moment.
 */
import {pause} from '@/core/common/pause';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {deleteRows, findRows} from '@/core/storage/liveRows';
import {AnalyticsModel} from '@/core/storage/schemas/AnalyticsModel';
import {preparePlatform} from '@/platform/prepare';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {AnalyticsService} from './AnalyticsService';

/**
 * The service looks for exactly this type and order; the last test turns uploading off by changing
 * `taborder` to 1.
 */
const TAB = {tabid: 9, name: '', type: 'analytics', taborder: 99};

let service: AnalyticsService;
/** The screens of each upload. */
let uploads: string[][];
/**
 * Set by each upload, so it answers the latest one.
 */
let answer: (reply: unknown) => void;

const settled = () => pause(20);
const waiting = () => findRows(AnalyticsModel).map(({screen}) => screen);
function log(from: number, to: number): string[] {
  const screens = Array.from({length: to - from + 1}, (_, index) => `${from + index}`);
  screens.forEach(screen => service.logEvent({screen}));
  return screens;
}

beforeAll(preparePlatform);
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(updateEventInitInfo({tabs: [TAB]}));
  uploads = [];
  fakeBackEnd(({path, body}) => {
    if (path !== 'post_common/analytics') return {resource: []};
    uploads.push((body.resource as {screen: string}[]).map(({screen}) => screen));
    return new Promise(resolve => (answer = resolve));
  });
  service = new AnalyticsService();
});
afterEach(async () => {
  service.unhook();
  deleteRows(AnalyticsModel);
  jest.restoreAllMocks();
});

it('sends the oldest 30 rows when there are more, and none of them twice', async () => {
  const first = log(1, 30);
  await settled();
  // Exactly 30 rows start nothing: the listener looks for up to 31 and needs more than 30.
  expect(uploads).toEqual([]);
  log(31, 35);
  await settled();
  expect(uploads).toEqual([first]);
  answer({resource: [{count: 30}]});
  await settled();
  expect(waiting()).toEqual(['31', '32', '33', '34', '35']);
});

it('keeps what was refused', async () => {
  log(1, 2);
  // Two rows are too few for the listener, so the upload is started by hand.
  void service.dispatchLogs();
  await settled();
  answer(new Refusal(500, {}));
  await settled();
  expect(waiting()).toEqual(['1', '2']);
});

it('sends all that is left when the event is left', async () => {
  log(1, 40);
  await settled();
  Events.trigger(EventNames.ExitingFromEvent);
  await settled();
  // The first 30 rows are still unanswered when the event is left. The second upload skips them by
  // `slice(30)` and takes the other 10, so no row goes out twice.
  expect(uploads.map(screens => screens.length)).toEqual([30, 10]);
});

it('sends nothing from an event that does not ask for it', async () => {
  store.dispatch(updateEventInitInfo({tabs: [{...TAB, taborder: 1}]}));
  log(1, 31);
  await settled();
  expect(uploads).toEqual([]);
});
