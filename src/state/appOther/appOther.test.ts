/*
 * Runs the real store against a fake back end and checks what the event's content looks like
 * afterwards. Tests fill the store by dispatching the set-up, change and fetch actions, then read
 * the result from the state or through the selectors. The store is shared by all tests, so the
 * event is left before each one to start with empty content. Users are signed in the same way, as
 * agenda, surveys and challenges depend on who asks. Ids, orders and times in the fixtures are
 * chosen so that a wrong rule gives another list than the expected one.
 */
import {pause} from '@/core/common/pause';
import {
  type GamificationChallengeRecord,
  type ScheduleDayRecord,
  type SurveyRecord,
} from '@/core/records/contentRecords';
import {type BookmarkRecord, type UserRecord} from '@/core/records/userRecords';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {
  selAllSessions,
  selGamificationListingChallenges,
  selMandatorySurvey,
  selMaps,
  selNewsList,
  selScheduleList,
  selScheduleListBookmarked,
  selSessionById,
  selSpeakerById,
  selSpeakerList,
  selSpeakerSession,
  selSurveyByIds,
  selTabidForNewsId,
  selUserHasAdminAccessToSession,
} from '@/state/appOther/appOtherSelectors';
import {
  setEventForm,
  updateKioskSyncTimestamp,
  updateOtherInitInfo,
  updateScheduleList,
  updateSpeakerByID,
  updateSpeakerList,
} from '@/state/appOther/appOtherSlice';
import {fetchAllSpeakers, fetchNews, fetchSchedules} from '@/state/appOther/appOtherThunks';
import {updateUserInitInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';

type Rows = Record<string, unknown>[];

const speaker = (speakerid: number, firstname: string, featured = 0) => ({
  speakerid,
  firstname,
  lastname: '',
  featured,
});

/**
 * Tracks are numbered from 1 in the order given. Without arguments the day has an empty list of
 * tracks, which still differs from a tab without days.
 */
function day(...tracks: [name: string, sessions: Rows][]): ScheduleDayRecord {
  const rows = tracks.map(([trackname, sessions], index) => ({scheduletrackid: index + 1, trackname, sessions}));
  return {scheduledateid: 1, scheduledate: '2030-05-13', tracks: rows} as unknown as ScheduleDayRecord;
}

/**
 * Reads the store at each call, because a dispatch that changes something replaces the state
 * object.
 */
const state = () => store.getState();
const content = () => state().appOther;

/**
 * `personal` lies beside `user_info` in the payload and brings what belongs to the user, such as
 * bookmarks and RSVPs. The fields of `user` come last and so win over the default name and token.
 */
function signIn(user: Partial<UserRecord>, personal: object = {}) {
  store.dispatch(updateUserInitInfo({...personal, user_info: {session_token: 't', username: 'Ana', ...user}}));
}

beforeEach(() => {
  store.dispatch({type: 'exitFromEvent/fulfilled'});
});

describe('the content', () => {
  // The second payload doesn't mention speakers, so they stay. It names schedules with null, which
  // leaves an empty object, not null, so that selectors can go on looking up tabs in it.
  it('is replaced by the set-up where it names a part, and emptied where it names one without a value', () => {
    store.dispatch(updateOtherInitInfo({speakers: [speaker(1, 'Ann')], schedules: {12: []}}));
    store.dispatch(updateOtherInitInfo({surveys: [{formid: 5, formname: 'x'}], schedules: null}));
    expect(content()).toMatchObject({speakerList: [speaker(1, 'Ann')], schedules: {}, surveys: [{formid: 5}]});
  });

  // Tab 15 must survive both ways of replacing tab 12. An empty list in a change is a value too:
  // it empties the tab but keeps its key.
  it('takes in one tab at a time, from the change check and from a fetch', async () => {
    store.dispatch(updateOtherInitInfo({schedules: {12: [day()], 15: [day()]}}));
    store.dispatch(updateScheduleList({12: []}));
    expect(content().schedules).toEqual({12: [], 15: [day()]});
    const sent = fakeBackEnd(() => ({resource: [day(['A', []])]}));
    await store.dispatch(fetchSchedules({apptabid: 12}));
    expect(sent).toMatchObject([{method: 'POST', path: 'get_common/session', body: {apptabid: 12}}]);
    expect(content().schedules).toEqual({12: [day(['A', []])], 15: [day()]});
  });

  // Requests 0 and 2 ask for tab 12 and request 1 for tab 15. Request 2 is answered first, so the
  // later 'old' from request 0 must be dropped. Request 1 is also older than request 2 but must
  // still count, since only requests for the same tab compete.
  it('never goes back to what an earlier request says, whichever answer comes last', async () => {
    const answers: ((reply: object) => void)[] = [];
    fakeBackEnd(() => new Promise(resolve => answers.push(resolve)));
    const loading = [12, 15, 12].map(apptabid => store.dispatch(fetchSchedules({apptabid})));
    // Gives the thunks time to reach the fake back end. Until then `answers` lacks the resolvers
    // that the loop calls by position.
    await pause(0);
    const reply = (name: string) => ({resource: [day([name, []])]});
    for (const [place, name] of [
      [2, 'new'],
      [0, 'old'],
      [1, 'other'],
    ] as const) {
      answers[place](reply(name));
      // Waiting for each thunk before giving the next answer makes the store see the replies in
      // just this order.
      await loading[place];
    }
    expect(content().schedules).toEqual({12: [day(['new', []])], 15: [day(['other', []])]});
  });

  // Speaker 2 is replaced and speaker 4 added, while 1 and 3 stay. By 'az' capitals come before
  // small letters, so 'Zoe' precedes 'ann', and the two of the same name end up as 1, 3 though
  // they were stored as 3, 1. By 'featured' the order expected is that of the ids.
  it.each([
    ['az', [speaker(4, 'Bo'), speaker(2, 'Zoe'), speaker(1, 'ann', 3), speaker(3, 'ann', 2)]],
    ['featured', [speaker(1, 'ann', 3), speaker(2, 'Zoe'), speaker(3, 'ann', 2), speaker(4, 'Bo')]],
  ])('merges changed speakers and sorts them by %s', (speakersort, expected) => {
    store.dispatch(updateOtherInitInfo({speakers: [speaker(3, 'ann', 2), speaker(2, 'Yve'), speaker(1, 'ann', 3)]}));
    store.dispatch(updateSpeakerList({list: [speaker(2, 'Zoe'), speaker(4, 'Bo')], speakersort}));
    expect(content().speakerList).toEqual(expected);
  });

  // Speaker 9 comes by an action and speaker 8 by a fetch; neither is in the list, so neither may
  // appear. The empty reply for speaker 1 must not remove her; only the third reply changes her
  // name. The requests run one after another because the replies are handed out in the order of
  // the calls.
  it('replaces single speakers and adds none', async () => {
    store.dispatch(updateOtherInitInfo({speakers: [speaker(1, 'Ann')]}));
    store.dispatch(updateSpeakerByID(speaker(9, 'New')));
    const replies = [{resource: []}, {resource: [speaker(8, 'New')]}, {resource: [speaker(1, 'Bea')]}];
    fakeBackEnd(() => replies.shift());
    for (const id of [1, 8, 1]) await store.dispatch(fetchAllSpeakers(id));
    expect(content().speakerList).toEqual([speaker(1, 'Bea')]);
  });

  // The last check is for the same object, not an equal one: a failed fetch must leave the content
  // untouched, so that selectors depending on it don't compute again.
  it.each([
    ['a refusal', new Refusal(500, {error: {code: 500}})],
    ['an empty reply', {}],
    ['a reply without a list', {resource: null}],
  ])('stays as it was after %s', async (_case, reply) => {
    store.dispatch(updateOtherInitInfo({news: {7: [{newsid: 1, newstitle: 'x', createdon: ''}]}}));
    const before = content();
    fakeBackEnd(() => reply);
    const outcome = await store.dispatch(fetchNews({apptabid: 7}));
    expect(outcome.meta.requestStatus).toBe('rejected');
    expect(content()).toBe(before);
  });

  // The second form must not push out the first. The timestamp needs a check of its own after
  // leaving, since `toMatchObject` passes over properties it isn't told about.
  it('keeps both event forms, and loses everything when the event is left', () => {
    store.dispatch(setEventForm({checkout: []}));
    store.dispatch(setEventForm({meeting: '[]'}));
    store.dispatch(updateKioskSyncTimestamp('2030-05-13 08:00:00'));
    expect(content().eventForms).toEqual({checkout: [], meeting: '[]'});
    store.dispatch({type: 'exitFromEvent/fulfilled'});
    expect(content()).toMatchObject({eventForms: {}});
    expect(content()).not.toHaveProperty('lastKioskSynced');
  });
});

describe('sessions', () => {
  // A higher id starts earlier: session 1 at 08:00, session 3 at 06:00. Order by time is thus the
  // reverse of order by id. Ids must stay between 0 and 9 for the hour to keep two digits.
  const session = (sessionid: number, more = {}) => ({
    sessionid,
    starttime_gmt: `2030-05-13 0${9 - sessionid}:00:00`,
    ...more,
  });

  // Session 1 stands in both tracks of tab 12, to show where repeats are kept and where they are
  // dropped. Speaker 70 has sessions in both tabs, speaker 71 only session 3 in tab 15.
  beforeEach(() => {
    store.dispatch(
      updateOtherInitInfo({
        schedules: {
          12: [day(['All', [session(1), session(2, {speakerids: [70]})]], ['A', [session(1)]])],
          15: [day(['B', [session(3, {speakerids: [70, 71]}), session(4)]])],
        },
      }),
    );
  });

  // An unknown tab gives an empty list, while `false` asks for the days of both tabs. Session 3
  // exists but not in tab 12, so naming that tab finds nothing. Speaker 70 gets 3 before 2, as
  // 06:00 comes before 07:00.
  it('are found by tab, by id and by speaker', () => {
    expect(selScheduleList(state(), {id: 99})).toEqual([]);
    expect(selScheduleList(state(), {id: false})).toHaveLength(2);
    expect(selSessionById(state(), {id: 3})).toMatchObject({sessionid: 3});
    expect(selSessionById(state(), {id: 3, apptabid: 12})).toBeUndefined();
    expect(selSpeakerSession(state(), {speakerid: 70}).map(({sessionid}) => sessionid)).toEqual([3, 2]);
    expect(selSpeakerSession(state(), {})).toEqual([]);
  });

  // Tab 15 has the order 101, which is not below 99, so its sessions 3 and 4 are left out.
  it('are gathered once each from the schedule tabs of the side menu', () => {
    const tab = {name: '', type: 'schedule'};
    store.dispatch(
      updateEventInitInfo({
        tabs: [
          {...tab, tabid: 12, taborder: 1},
          {...tab, tabid: 15, taborder: 101},
        ],
      }),
    );
    expect(selAllSessions(state()).map(({sessionid}) => sessionid)).toEqual([1, 2]);
  });

  // Changing tab 12 rebuilds the index of sessions by speaker, yet speaker 71 has the same session
  // as before. The former array must be returned, so that a screen comparing by reference sees no
  // change.
  it('of a speaker stay the same list when another tab changes', () => {
    const before = selSpeakerSession(state(), {speakerid: 71});
    store.dispatch(updateScheduleList({12: []}));
    expect(selSpeakerSession(state(), {speakerid: 71})).toBe(before);
  });

  // Session 1 appears twice, once for each track that lists it. Session 3 is the user's as speaker
  // 71 and so has no bookmark id. With reservations, session 1 counts as the user's own and loses
  // its bookmark id 31, and session 4 joins in: an entry in `my_rsvps` is enough, even with
  // `isrsvp` false.
  it.each([
    [
      'one tab',
      {id: 12},
      [
        [1, 31],
        [1, 31],
      ],
    ],
    [
      'all tabs',
      {id: false as const},
      [
        [1, 31],
        [1, 31],
        [3, undefined],
      ],
    ],
    [
      'reservations too',
      {id: false as const, includeRSVP: true},
      [
        [1, undefined],
        [1, undefined],
        [3, undefined],
        [4, undefined],
      ],
    ],
  ])('make up the agenda of %s', (_case, args, expected) => {
    const bookmarks = [{bookmarkid: 31, type: 'schedule', typeid: 1}] as BookmarkRecord[];
    signIn({speakeridfk: 71}, {bookmarks, my_rsvps: {1: {isrsvp: true}, 4: {isrsvp: false}}});
    const rows = selScheduleListBookmarked(state(), {...args, type: 'schedule'});
    expect(rows.map(({session: {sessionid}, bookmarkid}) => [sessionid, bookmarkid])).toEqual(expected);
  });

  // Session 2 has speaker 70 alone. The attendee has no speaker id at all, which must not match
  // anything.
  it.each([
    ['an admin', {isadmin: true}, true],
    ['its speaker', {speakeridfk: 70}, true],
    ['another speaker', {speakeridfk: 71}, false],
    ['an attendee', {}, false],
  ])('can be moderated or not by %s', (_case, user, expected) => {
    signIn(user);
    expect(selUserHasAdminAccessToSession(state(), {id: 2})).toBe(expected);
  });
});

// News 2 stands in tabs 21 and 22 and is found in the first. Bookmarks without a type count as
// none, so that list is empty. Linked speakers keep the order asked for, and the unknown id 4
// drops out. The text '3' doesn't find speaker 3, because ids are compared without conversion.
it('finds news and speakers as lists ask for them', () => {
  const news = (newsid: number) => ({newsid, newstitle: '', createdon: ''});
  const speakers = [speaker(3, 'A'), speaker(5, 'B'), speaker(7, 'C')];
  store.dispatch(updateOtherInitInfo({speakers, news: {21: [news(1), news(2)], 22: [news(2), news(3)]}}));
  signIn(
    {},
    {
      bookmarks: [
        {bookmarkid: 1, type: 'news', typeid: 2},
        {bookmarkid: 2, type: 'speaker', typeid: 5},
      ],
    },
  );
  expect(selNewsList(state(), {id: 21, type: 'news', bookmarkOnly: true})).toEqual([news(2)]);
  expect(selNewsList(state(), {id: 21, bookmarkOnly: true})).toEqual([]);
  expect(selTabidForNewsId(state(), {id: 2})).toBe('21');
  expect(selSpeakerList(state(), {linkedIds: [7, 4, 3]})).toEqual([speakers[2], speakers[0]]);
  expect(selSpeakerList(state(), {type: 'speaker', bookmarkOnly: true})).toEqual([speakers[1]]);
  expect(selSpeakerById(state(), {id: '3' as unknown as number})).toBeUndefined();
});

it('sorts both kinds of maps together', () => {
  const location = [{name: 'Hall', displayorder: 2}];
  const interactive = [{interactivemapid: 1, mapname: 'Floor', mapfilepath: 'x', displayorder: 1}];
  store.dispatch(updateOtherInitInfo({maps: {location, interactive}}));
  expect(selMaps(state())).toEqual([...interactive, ...location]);
});

describe('surveys', () => {
  const survey = (formid: number, settingsjson?: SurveyRecord['settingsjson'], more = {}) => ({
    formid,
    formname: '',
    settingsjson,
    ...more,
  });

  // Survey 1 has no settings and is for everyone; survey 4 has empty lists and is for nobody.
  // Category '22' must not match group '2', so whole items are compared. Survey 3 holds numbers
  // instead of strings and matches none of these users. Asking by id brings in survey 5 despite
  // its session, but doesn't lift the assignment of survey 3.
  it.each([
    ['of category 2', {appuserid: 9, usercategory: '1,2'}, [1, 2]],
    ['named himself', {appuserid: 15, usercategory: ''}, [1, 2]],
    ['without either', {appuserid: 16, usercategory: '22'}, [1]],
  ])('are listed for a user %s', (_case, user, expected) => {
    const surveys = [
      survey(1),
      survey(2, {assignto: {group: ['2'], specific: ['15']}}),
      survey(3, {assignto: {group: [2, 22], specific: [15]} as never}),
      survey(4, {assignto: {group: [], specific: []}}),
      survey(5, undefined, {sessionid: 8}),
    ];
    store.dispatch(updateOtherInitInfo({surveys}));
    signIn(user);
    expect(selSurveyByIds(state()).map(({formid}) => formid)).toEqual(expected);
    expect(selSurveyByIds(state(), {ids: '5,3'}).map(({formid}) => formid)).toEqual([5]);
  });

  // Survey 3 is the last in the list, so any other that wrongly counted as due would be found
  // first. The others fail by missing dates, being taken already, having no questions or having
  // unreadable JSON. At 10:00:00 sharp the survey is over, as the end date is outside the span.
  it('become due and end with the clock', () => {
    const dates = {startdate: '2030-05-13 08:00:00', enddate: '2030-05-13 10:00:00'};
    const must = {ismandatory: 1, formjson: '[{"id":"s1","key":"rating"}]'} as const;
    const surveys = [
      survey(1, undefined, must),
      survey(2, dates, {...must, surveytaken: 1}),
      survey(4, dates, {...must, formjson: '[]'}),
      survey(5, dates, {...must, formjson: '[{'}),
      survey(3, dates, must),
    ];
    store.dispatch(updateOtherInitInfo({surveys}));
    const due = ['07:59:59', '09:00:00', '10:00:00'].map(
      time => selMandatorySurvey(state(), Date.parse(`2030-05-13T${time}Z`))?.formid,
    );
    expect(due).toEqual([undefined, 3, undefined]);
  });
});

describe('challenges', () => {
  const challenge = (id: number, more: Partial<GamificationChallengeRecord> = {}) =>
    ({id, challengetype: 'news', challengename: '', ...more}) as GamificationChallengeRecord;
  const assignto = (lists: object) => ({settings_json: {assignto: lists}});

  // The user is in category 1 and teams 3 and 4. Challenges 4 and 5 match by team, one with a
  // number and one with a string; challenge 6 matches nothing, and 'all' doesn't bring it in
  // either. Naming ids reaches challenge 3 of a session, which the list of the event leaves out.
  it.each([
    ['those of the event', undefined, undefined, [1, 4, 5]],
    ['those of a session', undefined, {sessionid: 8}, [3]],
    ['those named', undefined, {ids: [1, 3]}, [1, 3]],
    ['recurring ones', 'recurring', undefined, [2]],
    ['all', 'all', undefined, [1, 2, 4, 5]],
  ])('are listed: %s', (_case, visibility, args, expected) => {
    const gamification = [
      challenge(1),
      challenge(2, {isrecurring: 1}),
      challenge(3, {sessionid: 8}),
      challenge(4, assignto({team: [4]})),
      challenge(5, assignto({group: ['9'], team: ['4']})),
      challenge(6, assignto({group: [9], specific: [1]})),
    ];
    store.dispatch(updateOtherInitInfo({gamification}));
    signIn({appuserid: 2, usercategory: '1', gamification_teams: '3,4'});
    const settings = {custom_settings: {gamification_challenge_visibility: visibility}};
    store.dispatch(updateEventInitInfo({eventinfo: {eventid: 1, settings} as never}));
    expect(selGamificationListingChallenges(state(), args).map(({id}) => id)).toEqual(expected);
  });
});
