/*
 * Runs the operations for meetings, meeting settings and surveys against a fake back end. The
 * function handed to `fakeBackEnd` decides the reply to a request, and the list that it gives back
 * collects what was sent, so a test can check both the result and the traffic behind it. Before
 * each test the event is left and user 2 is signed in. The game's logging is mocked throughout,
 * which lets the survey tests decide when the points count as shown.
 */
import {Hud} from '@/core/ui/Hud';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {timeZone} from '@/platform/locale';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {logGamification} from '@/state/gamification/logGamification';
import * as meetings from '@/state/operations/meetingOperations';
import * as surveys from '@/state/operations/surveyOperations';
import {required} from '@/state/requests';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal, refusal} from '@/state/testing/fakeBackEnd';

jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));

const ME = 2;

beforeEach(() => {
  jest.mocked(logGamification).mockClear();
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, username: 'Ana', session_token: 't'}));
});

// Each row is a name, a reply and the exact result. A text means refused, even the empty one; a
// number means booked, even 0, so callers must look at the type and not at truthiness. The id '3'
// is expected as the number 3, though `setMyMeeting` itself converts nothing.
it.each([
  ['a reason', new Refusal(400, {error: {code: 400, message: 'no_capacity'}}), 'no_capacity'],
  ['no reason', new Refusal(500, 'down'), ''],
  ['no id', {resource: []}, 0],
  ['an id', {resource: [{id: '3'}]}, 3],
])('tells a refused meeting from a booked one: %s', async (_case, reply, result) => {
  const sent = fakeBackEnd(() => reply);
  expect(await meetings.setMyMeeting({id: 3, status: 'accepted'}, {room: 4})).toBe(result);
  // An array in `toMatchObject` must have the same length, so this also proves that exactly one
  // request went out.
  expect(sent).toMatchObject([
    {path: 'post_common/schedule_meeting', body: {data: {id: 3, status: 'accepted'}, other: {room: 4}}},
  ]);
});

describe('The settings for meetings', () => {
  const defaults = {default_duration: 15, default_breaktime: 5, autoconfirm: true};
  // What a user without a row gets: the event's defaults under the names of the columns, with the
  // id 0 that makes the next save create a row.
  const unsaved = {id: 0, duration: 15, breaktime: 5, autoconfirm: true, schedule: [], timezone: timeZone()};
  const window = {day: 2, from: 540, till: 720};

  /** A back end with the user's row, if there is one, and the requests that it got. */
  function backEnd(saved?: object) {
    // The handler reads this object at every request, so a test can change the back end's
    // behaviour halfway.
    const state = {row: saved, isDown: false, losesAnswers: false};
    const sent = fakeBackEnd(({method}) => {
      if (state.isDown) return refusal;
      // The row is stored before the answer can get lost, so a refused POST still leaves row 7 for
      // a later GET to find.
      if (method === 'POST') state.row = {id: 7};
      if (method === 'POST' && state.losesAnswers) return refusal;
      return {resource: state.row ? [state.row] : []};
    });
    const writes = () => sent.filter(({method}) => method !== 'GET').map(({method, path}) => `${method} ${path}`);
    return {state, sent, writes};
  }

  it('come from the user’s row, with the zone of the device', async () => {
    backEnd({id: 9, duration: 30, schedule: JSON.stringify([window]), timezone: 'Asia/Tokyo'});
    // The stored zone gives way to the device's, and the schedule is parsed from its text. No
    // breaktime appears: the defaults don't fill gaps in a row that exists.
    expect(await meetings.fetchMeetingSettings(defaults)).toEqual({
      id: 9,
      duration: 30,
      schedule: [window],
      timezone: timeZone(),
    });
  });

  it('make one row, whatever is saved while it is being made', async () => {
    const {sent, writes} = backEnd();
    const settings = required(await meetings.fetchMeetingSettings(defaults));
    expect(settings).toEqual(unsaved);
    // All three start with id 0 and without waiting. The first sets the shared creation promise
    // before it yields; the other two wait for it and then change row 7. Hence one POST and two
    // PATCHes.
    const saves = [1, 2, 3].map(day => meetings.updateMeetingSettings({...settings, schedule: [{...window, day}]}));
    expect(await Promise.all(saves)).toEqual([7, 7, 7]);
    const [table, change] = ['POST morvella/_table/meeting_settings', 'PATCH morvella/_table/meeting_settings/7'];
    expect(writes()).toEqual([table, change, change]);
    // The last save wins: day 3 is what the final request carries, with the schedule as a text.
    expect(sent.at(-1)?.body).toMatchObject({id: 7, duration: 15, schedule: '[{"day":3,"from":540,"till":720}]'});
  });

  it('make one row also when its answer gets lost', async () => {
    const {state, writes} = backEnd();
    state.losesAnswers = true;
    const settings = required(await meetings.fetchMeetingSettings(defaults));
    // The first round loses its answer and finds id 7 by reading the table again. The second still
    // passes id 0, but gets 7 from the remembered creation and so sends a PATCH.
    for (const duration of [15, 30]) expect(await meetings.updateMeetingSettings({...settings, duration})).toBe(7);
    expect(writes()).toEqual(['POST morvella/_table/meeting_settings', 'PATCH morvella/_table/meeting_settings/7']);
  });

  it('are not taken for the defaults when no answer came', async () => {
    // A row exists but can't be read. Defaults with the id 0 here would make the next save add a
    // second row.
    backEnd({id: 9}).state.isDown = true;
    expect(await meetings.fetchMeetingSettings(defaults)).toBeUndefined();
  });
});

describe('A survey', () => {
  // These spies still call the real methods, while the toast is replaced altogether. Their calls
  // add up over the tests, so each test clears those that it counts.
  const hud = {show: jest.spyOn(Hud, 'showHud'), hide: jest.spyOn(Hud, 'hideHud')};
  const toast = jest.spyOn(SKToastMsg, 'showToast').mockImplementation();

  it('stays busy until the points of a quiz have been shown', async () => {
    fakeBackEnd();
    let done: (() => void) | undefined;
    // The fifth argument is the callback that reports the points as shown. It is kept here, so the
    // survey stays unfinished until the test calls it.
    jest.mocked(logGamification).mockImplementationOnce((...args) => void (done = args[4]));
    hud.hide.mockClear();
    const sending = surveys.submitSurvey('[]', 6, 1, 'trivia', false);
    // Each timeout gives the pending promises a turn, until the operation has got as far as
    // logging.
    while (!done) await new Promise(resolve => setTimeout(resolve));
    expect(hud.hide).not.toHaveBeenCalled();
    done();
    expect(await sending).toBe(true);
    expect(hud.hide).toHaveBeenCalledTimes(1);
    expect(jest.mocked(logGamification).mock.lastCall?.slice(0, 2)).toEqual(['trivia', 6]);
  });

  it('counts when the back end has it though its answer got lost', async () => {
    // Every write fails, while a read finds the answers '[1]'. Sending '[1]' therefore counts as
    // stored, and '[2]' doesn't.
    fakeBackEnd(({method}) => (method === 'GET' ? {resource: [{responses: '[1]'}]} : new Refusal(500, 'cut')));
    expect(await surveys.submitSurvey('[1]', 6, 1, 'survey', false)).toBe(true);
    expect(logGamification).toHaveBeenCalledWith('survey');
    expect(await surveys.submitSurvey('[2]', 6, 1, 'survey', false)).toBe(false);
  });

  it.each([
    ['the back end’s reason', new Refusal(400, {error: {message: 'Closed'}}), [{title: 'Closed', type: 'error'}]],
    ['what is missing without one', new Refusal(500, 'down'), [expect.objectContaining({type: 'error'})]],
  ])('that is refused shows %s', async (_case, reply, shown) => {
    fakeBackEnd(() => reply);
    toast.mockClear();
    hud.hide.mockClear();
    expect(await surveys.submitSurvey('[]', 6, 1, 'trivia', false)).toBe(false);
    expect(toast.mock.lastCall).toEqual(shown);
    expect(hud.hide).toHaveBeenCalled();
  });
});
