/*
 * Checks the appSettings slice through a real store. Each case dispatches its actions in order and
 * then compares only the fields it names, so the other settings may hold anything.
 */
import {createStore} from '@/state/store';
import * as slice from './appSettingsSlice';

type Settings = Partial<slice.AppSettingsState>;

/**
 * Repeats the slice's initial hints by value; a default changed there has to be changed here too.
 */
const guide = {
  exhibitorBrowse: 0,
  gamificationInfo: 0,
  ads: [],
  overviewEventCounter: true,
  communitySuggestion: true,
  reactionsPop: false,
};
/**
 * The time is a mere label that tells the first check-in of a person from the second.
 */
const checkin = (appuserid: number, checkintime = '') =>
  slice.updateKioskCheckinUserQueue({appuserid, checkintime, eventid: 1});

// The hint cases rest on how the reducer tests its payload: an exhibitorBrowse of 0 is falsy and
// falls through to reactionsPop, while an empty `ads` array is truthy and ends the chain, so
// overviewEventCounter stays true.
test.each<[string, {type: string}[], Settings]>([
  [
    'a hint without a count gives way to the next one',
    [slice.updateUserInteractionGuide({exhibitorBrowse: 0, reactionsPop: true})],
    {userInteractionGuide: {...guide, reactionsPop: true}},
  ],
  [
    'an empty list of ads counts as the shown hint',
    [slice.updateUserInteractionGuide({ads: [], overviewEventCounter: false})],
    {userInteractionGuide: guide},
  ],
  [
    'hints without a value are over',
    [slice.updateUserInteractionGuide({communitySuggestion: undefined})],
    {userInteractionGuide: {...guide, communitySuggestion: false}},
  ],
  [
    'an event that says nothing leaves appearance, language and identity alone',
    [
      slice.updateAppAppearance('dark'),
      slice.setQnaEmail('ada@x.org'),
      slice.updateCurrentLanguage('de'),
      slice.updateSettingsInitInfo({appearance: undefined, email: null, currentLanguage: undefined, version: '2'}),
      slice.updateSettingsInitInfo({appearance: 'auto'}),
    ],
    {appAppearance: 'dark', qnaEmail: 'ada@x.org', currentLanguage: 'de', version: '2'},
  ],
  [
    'an event can fix the appearance',
    [slice.updateSettingsInitInfo({appearance: 'dark', email: 'ada@x.org'})],
    {appAppearance: 'dark', qnaEmail: 'ada@x.org'},
  ],
  [
    'the first check-in of a person counts',
    [checkin(1, 'first'), checkin(1, 'second'), checkin(2)],
    {
      kioskCheckinUserQueue: [
        {appuserid: 1, checkintime: 'first', eventid: 1},
        {appuserid: 2, checkintime: '', eventid: 1},
      ],
    },
  ],
  ['the queue is emptied', [checkin(1), slice.updateKioskCheckinUserQueue()], {kioskCheckinUserQueue: []}],
  [
    'reminders come and go',
    [slice.updateReminderList({add: {1: 'a', 2: 'b'}}), slice.updateReminderList({add: {3: 'c'}, remove: [1]})],
    {savedReminders: {2: 'b', 3: 'c'}},
  ],
  [
    'an unknown schedule view is the calendar',
    [slice.setScheduleView(0), slice.setScheduleView(2)],
    {scheduleview: 'calendar'},
  ],
])('%s', (_case, actions, expected) => {
  // Has to come before createStore, so that the new store cannot pick up anything an earlier case
  // left in localStorage.
  localStorage.clear();
  const {store} = createStore();
  actions.forEach(action => store.dispatch(action));
  const settings = store.getState().appSettings;
  Object.entries(expected).forEach(([field, value]) => expect(settings[field as keyof Settings]).toEqual(value));
});
