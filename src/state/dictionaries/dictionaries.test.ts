/*
 * Checks how rows of the back end become records, and how an event's look and language come and
 * go. The row tests only compare results. The look tests read objects that the whole app shares,
 * such as `EVENT_CONSTANTS` and the colour tables, along with stored files, so the second one
 * starts from what the first has left behind.
 */
import {Dimensions} from 'react-native';

import {APP_CONFIGS, EVENT_CONSTANTS, OVERVIEW_EVENT_MENU} from '@/core/constants/appConstants';
import {getAppLanguage, LanguageText} from '@/core/language/LanguageText';
import {DarkColors, LightColors, SKColors} from '@/core/theme/SKColors';
import {files} from '@/platform/files';
import {preparePlatform} from '@/platform/prepare';
import {appuserDictionary} from './appuserDictionary';
import {eventBasedAppSetup} from './eventBasedAppSetup';
import {eventDictionary} from './eventDictionary';

/**
 * The same switches that `decodeSettings` fills in when an event has no `user_feature`; both must
 * change together.
 */
const kFeatures = {notes: true, bookmarks: true, notifications: true};

describe('an event row', () => {
  // The settings come as a list of which `eventDictionary` reads the first entry, hence the array
  // around them.
  const settingsOf = (settings: object) => eventDictionary({eventid: 1, eventsettings_by_eventid: [settings]}).settings;

  // `toMatchObject` ignores members that a case doesn't name, so each case lists only the settings
  // it is about.
  test.each<[string, object, object]>([
    ['without settings texts', {}, {overview_settings: {}, custom_settings: {user_feature: kFeatures}}],
    [
      'with texts that are cut or empty lists',
      {meetingsettings: '{"a', custom_settings: '[]'},
      {meetingsettings: {}, custom_settings: {user_feature: kFeatures}},
    ],
    [
      'with features of its own',
      {custom_settings: '{"user_feature":{"notes":false}}', cachedon: 'x'},
      {custom_settings: {user_feature: {notes: false}}, cachedon: 'x'},
    ],
    [
      'with promotion pictures',
      {profileshare: '{"attendee":{"preview1":"a.png"}}'},
      {profileshare: {attendee: {preview1: 'a.png'}}},
    ],
    [
      'with numbers as texts',
      {overview_settings: '{"quicklink":{"hide_icon":"0","grid_size":"2"},"layout":["news"]}'},
      {overview_settings: {quicklink: {hide_icon: 0, grid_size: 2}, layout: ['news']}},
    ],
    ['without promotion pictures', {profileshare: ''}, {profileshare: ''}],
  ])('%s', (_case, settings, expected) => expect(settingsOf(settings)).toMatchObject(expected));

  // All limits are exclusive: 2500 is not above 2500 and so takes image 4, while 2501 takes image
  // 2. The last three rows each sit exactly on a limit.
  test.each([
    [2501, 2],
    [2500, 4],
    [2300, 1],
    [2200, 3],
  ])('on a screen of %i pixels takes splash image %i', (height, number) => {
    // `PixelRatio.get()` reads its scale from `Dimensions` too, so a scale of 1 makes the height
    // count as pixels.
    jest.spyOn(Dimensions, 'get').mockReturnValue({width: 1, height, scale: 1, fontScale: 1});
    // Each file is named after the number of its column, so the name in the result tells which
    // column was read.
    const images = Object.fromEntries([1, 2, 3, 4].map(n => [`androidsplashscreen${n}`, `${n}.png`]));
    const event = eventDictionary({eventid: 1, ...images});
    expect(event.splashimg).toBe(`${number}.png`);
    expect(event.imgpaths.splash).toContain(APP_CONFIGS.mainPath);
    expect(event.imgpaths.cover).toBeUndefined();
  });
});

// An answered form outranks the row's own columns. In the second case the form names a company but
// no designation, so 'Sent' gives way to undefined. An empty decoded form counts as a form too,
// and the text in `responses` is then not read.
test.each<[string, object, object]>([
  ['keeps what the row says of the job', {jobtitle: 'Sent'}, {jobtitle: 'Sent'}],
  [
    'takes job and company from the answered form',
    {jobtitle: 'Sent', responses: '[{"name":"company","value":"ACME"}]'},
    {jobtitle: undefined, institution: 'ACME', form_responses: [{name: 'company', value: 'ACME'}]},
  ],
  [
    'prefers the decoded form',
    {form_responses: [], responses: '[{"name":"company"}]'},
    {form_responses: [], jobtitle: undefined, institution: undefined},
  ],
  ['does without a form that cannot be read', {jobtitle: 'Sent', responses: '[{'}, {jobtitle: 'Sent'}],
])('a user row %s', (_case, row, expected) => {
  // Strict: a member that the row lacks must not be there at all, or merging would wipe the session.
  expect(appuserDictionary({appuserid: 1, unknown: 2, ...row})).toStrictEqual({appuserid: 1, ...expected});
});

describe('the look of an event', () => {
  // 'red' is no hex colour, so the dark theme ends up with '16, 94, 251', the same value that a
  // reset gives.
  const event = {...eventDictionary({eventid: 5, themecolor: '#ff0000', darkthemecolor: 'red'})};
  const inside = (name: string) => APP_CONFIGS.mainPath + name;
  beforeAll(preparePlatform);

  test('comes with the texts of the language, also with those stored earlier', async () => {
    // Deliberately not awaited yet: with `content` given, no file is read, and look and texts must
    // be in force as soon as the call returns.
    const first = eventBasedAppSetup({eventInfo: event, language: 'de', content: {kOverviewText: 'Übersicht'}});
    expect([EVENT_CONSTANTS.eventid, getAppLanguage(), OVERVIEW_EVENT_MENU.name]).toEqual([5, 'de', 'Übersicht']);
    expect([LightColors[SKColors.theme], DarkColors[SKColors.theme]]).toEqual(['255, 0, 0', '16, 94, 251']);
    await first;

    // Without `content` the texts come from this file, so the next call has to be awaited before
    // the name is checked.
    await files.writeText(inside('fr.json'), '{"kOverviewText":"Aperçu"}');
    await eventBasedAppSetup({eventInfo: event, language: 'fr'});
    expect(OVERVIEW_EVENT_MENU.name).toBe('Aperçu');
  });

  test('goes when the event is left, also while stored texts are still being read', async () => {
    // One file of each sort: the reset deletes by ending, which covers jpg and json but not ttf.
    // The json is also the translation that the `late` call sets out to read.
    for (const name of ['1.jpg', 'fr.json', 'badge.ttf']) await files.writeText(inside(name), '{}');
    const late = eventBasedAppSetup({eventInfo: event, language: 'fr'});
    // Starts while `late` waits for its file. It raises the count of language switches, so `late`
    // finds its own number outdated and leaves the language alone.
    const reset = eventBasedAppSetup({reset: true, language: 'en'});
    expect([EVENT_CONSTANTS.eventid, LightColors[SKColors.theme]]).toEqual([0, '16, 94, 251']);
    // Only when both have ended is it certain that the late texts changed nothing and that the
    // deletion is through.
    await Promise.all([late, reset]);

    expect([getAppLanguage(), OVERVIEW_EVENT_MENU.name]).toEqual(['en', LanguageText.dynamic.kOverviewText]);
    const left = (await files.list(APP_CONFIGS.mainPath)).map(path => path.split('/').pop());
    expect(left).toContain('badge.ttf');
    expect(left).not.toContain('1.jpg');
    expect(left).not.toContain('fr.json');
  });
});
