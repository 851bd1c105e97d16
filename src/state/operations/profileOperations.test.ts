import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {files} from '@/platform/files';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {logGamification} from '@/state/gamification/logGamification';
import * as companies from '@/state/operations/companyOperations';
import * as directories from '@/state/operations/directoryOperations';
import * as leads from '@/state/operations/leadOperations';
import * as profiles from '@/state/operations/profileOperations';
import * as speakers from '@/state/operations/speakerOperations';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {type OperationRow, refusal, testOperations, withUploads} from '@/state/testing/operationTable';

jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));

const ME = 2;
const event = {eventid: 0};
const picture = `${files.cachesPath}/me.png`;
const stored = 'morvella/0/images/old.png';

beforeEach(async () => {
  jest.mocked(logGamification).mockClear();
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, username: 'Ana', session_token: 't'}));
  await files.writeText(picture, 'content');
});

const row = {id: 7};
const rows = {resource: [row]};
const user = {appuserid: ME};
const field = (id: string, value?: FormFieldRecord['value'], name?: string): FormFieldRecord => ({id, value, name});
const answers = [field('company', 'Tidewell')];
const responses = JSON.stringify(answers);

const info = {exhibitorid: 5, name: 'Tar'};
const extra = {associatedusers: []};
const details = {data: {info, extra}};
const exhibitor = {obj: {...info, others: JSON.stringify({extra})}, res: details.data};

// Each row in three steps: the call, the request that it makes, the reply with what comes of it.
// prettier-ignore
const table: OperationRow[] = [
  ['updateUserProfile, new pictures', () => profiles.updateUserProfile(answers,
    [field('photo', picture, 'image/png'), field('cover', stored), field('firstname', 'Ana'),
      field('lastname', 'Vale')], true),
    'PATCH morvella/_table/appuser/2',
    {isnetworking: 1, profileurl: 'morvella/new.png', coverimage: stored, firstname: 'Ana', lastname: 'Vale',
      username: 'Ana Vale', responses},
    user, user, undefined],
  ['uploadProfileMedia, a new one', () => profiles.uploadProfileMedia(picture, 'video/mp4', 'video'),
    'PATCH morvella/_table/appuser/2', {videourl: 'morvella/new.png'},
    user, user, undefined],
  ['uploadProfileMedia, none any more', () => profiles.uploadProfileMedia('', '', 'audio'),
    'PATCH morvella/_table/appuser/2', {audiourl: null},
    user, user, undefined],
  ['fetchUserProfile', () => profiles.fetchUserProfile(5),
    'GET insights/_table/appuser', {filter: '((eventid=0)AND(appuserid=5))'},
    {resource: [{appuserid: 5}]}, {appuserid: 5}, undefined],
  ['fetchUserProfile of somebody elsewhere', () => profiles.fetchUserProfile(5),
    'GET insights/_table/appuser', {},
    {resource: []}, false, undefined],
  ['updateAttendeeProfileInfo', () => profiles.updateAttendeeProfileInfo({appuserid: 5, firstname: 'Bo'}),
    'PATCH morvella/_table/appuser', {resource: [{appuserid: 5, firstname: 'Bo'}]},
    rows, true, false],
  ['addUserInterest', () => profiles.addUserInterest(351),
    'POST morvella/_table/userinterests', {resource: [{...event, appuserid: ME, interestid: 351}]},
    rows, true, false],
  ['removeUserInterest', () => profiles.removeUserInterest(351),
    'DELETE morvella/_table/userinterests', {filter: '((eventid=0)AND(appuserid=2)AND(interestid=351))'},
    rows, true, false],
  ['requestDeleteAccount', () => profiles.requestDeleteAccount(),
    'POST post_common/delete_my_account', {},
    {}, true, false],
  ['exportInformations as a file', () => profiles.exportInformations('cpostlike', 'export', 9),
    'POST userqr', {service: 'exportmydata', userid: ME, endpoint: 'cpostlike', response: 'export', cpostid: 9},
    {resource: [['Name', 'Size'], ['The "Gull"', null]]}, '"Name","Size"\n"The ""Gull""",""', undefined],
  ['exportInformations by mail', () => profiles.exportInformations('notes', 'email'),
    'POST userqr', {endpoint: 'notes', response: 'email'},
    {success: 1}, '', undefined],
  ['exportInformations, not mailed', () => profiles.exportInformations('notes', 'email'),
    'POST userqr', {},
    {success: 0}, undefined, undefined],
  ['fetchMyBadges', () => profiles.fetchMyBadges(),
    'GET get_common/myBadges', {},
    rows, [row], undefined],

  ['fetchSingleExhibitor', () => companies.fetchSingleExhibitor(5, true),
    'POST morvellascript/exhibitordetails', {appuserid: ME, exhibitorid: 5, version: 4, edit: true},
    details, exhibitor, undefined],
  ['fetchSingleSponsor, with its own others', () => companies.fetchSingleSponsor(5),
    'POST morvellascript/sponsordetails', {sponsorid: 5},
    {data: {info: {others: '{}'}}}, {obj: {others: '{}'}, res: {info: {others: '{}'}}}, undefined],
  ['updateExhibitorProfile, a picture removed', () => companies.updateExhibitorProfile(answers,
    [field('logo', ''), field('cover', picture), field('name', 'Tar'), field('about', 'Rope')], 5),
    'PATCH morvella/_table/exhibitors/5',
    {profileimage: '', profilethumbimage: '', bannerimage: 'morvella/new.png', name: 'Tar', about: 'Rope', responses},
    details, exhibitor, undefined],
  ['updateSponsorProfile', () => companies.updateSponsorProfile([],
    [field('logo', picture), field('cover', stored), field('description', 'Rope')], 5),
    'PATCH morvella/_table/sponsor/5',
    {logoimgpath: 'morvella/new.png', logothumbimgpath: 'morvella/new.png', bannerimage: stored, description: 'Rope'},
    details, exhibitor, undefined],
  ['updateSpeakerProfile', () => speakers.updateSpeakerProfile(
    [field('id', 'head'), field('profileimage', picture), field('file1', ['morvella/a.pdf']), field('file2', []),
      field('position', 'Pilot'), field('position', 'Cook')], 5),
    'PATCH morvella/_table/speaker/5',
    {speakerid: 5, profileimage: 'morvella/new.png', profilethumbimage: 'morvella/new.png', file1: 'morvella/a.pdf',
      file2: '', position: 'Pilot'},
    rows, row, undefined],
  ['fetchSingleSpeaker', () => speakers.fetchSingleSpeaker(5),
    'GET get_common/speaker', {id: '5'},
    rows, row, undefined],
  ['fetchProducts', () => companies.fetchProducts({type: 'exhibitor', id: 5, hud: true}),
    'GET products/product_list', {type: 'exhibitor', id: '5'},
    rows, [row], undefined],
  ['fetchCategoryList', () => companies.fetchCategoryList(),
    'GET products/categories', {},
    rows, [row], []],

  ['fetchAppDynamicFilters', () => directories.fetchAppDynamicFilters('attendee'),
    'POST get_common/dynamic_filters', {type: 'attendee'},
    rows, [row], undefined],
  ['fetchDynamicFilteredUsers', () => directories.fetchDynamicFilteredUsers('sponsor', 'a,b'),
    'GET get_common/search', {searchText: 'a,b', type: 'sponsor'},
    {resource: [5]}, [5], undefined],
  ['fetchRecommended', () => directories.fetchRecommended('speaker'),
    'GET get_common/recommended', {type: 'speaker'},
    {resource: [5]}, [5], undefined],
];

testOperations(table);

it.each([
  [
    'no form, a removed picture and one name',
    undefined,
    [field('photo', ''), field('lastname', 'Vale')],
    {isnetworking: 0, profileurl: null, lastname: 'Vale', username: 'Vale', eventid: 0},
  ],
  [
    'an empty form, and pictures as they were',
    [],
    [field('photo'), field('cover', stored)],
    {isnetworking: 0, coverimage: stored, eventid: 0},
  ],
  [
    'no interests',
    [field('interest', [])],
    undefined,
    {isnetworking: 0, responses: '[{"id":"interest","value":[]}]', eventid: 0},
  ],
])('saves a profile with %s', async (_case, form, fixed, body) => {
  const sent = fakeBackEnd(() => user);
  await profiles.updateUserProfile(form, fixed, false);
  expect(sent.map(request => request.body)).toEqual([body]);
});

it('saves the chosen interests before the profile', async () => {
  const sent = fakeBackEnd(() => user);
  await profiles.updateUserProfile([field('interest', [351, 354])], [], true);
  const chosen = [351, 354].map(interestid => ({...event, appuserid: ME, interestid}));
  expect(sent.map(({path}) => path)).toEqual(['morvella/_table/userinterests', 'morvella/_table/appuser/2']);
  expect(sent[0].body).toMatchObject({resource: chosen, unused: 1});
});

it('does not pass off a profile as saved whose interests were refused', async () => {
  const sent = fakeBackEnd(({path}) => (path.endsWith('userinterests') ? refusal : user));
  expect(await profiles.updateUserProfile([field('interest', [351])], [], true)).toBeUndefined();
  expect(sent).toHaveLength(1);
});

// A column with an empty path would take the stored picture away.
it('keeps the stored picture when a new one could not be sent, and tells which', async () => {
  const sent = fakeBackEnd(({path}) => (path.startsWith('files/') ? refusal : user));
  const failed: string[] = [];
  const note = (id: string) => void failed.push(id);
  const fixed = [field('photo', picture), field('logo', picture), field('profileimage', picture), field('name', 'N')];
  await profiles.updateUserProfile(answers, fixed, false, note);
  await companies.updateExhibitorProfile(answers, fixed, 5, note);
  await speakers.updateSpeakerProfile(fixed.slice(2), 5, note);
  expect(failed).toEqual(['photo', 'logo', 'profileimage']);
  const writes = sent.filter(({method}) => method === 'PATCH').map(({body}) => body);
  expect(writes).toEqual([
    {isnetworking: 0, responses, ...event},
    {name: 'N', responses, ...event},
    {speakerid: 5, name: 'N', ...event},
  ]);
  const before = sent.length;
  expect(await profiles.uploadProfileMedia(picture, 'image/png', 'image')).toBeUndefined();
  expect(sent.slice(before).map(({method}) => method)).toEqual(['POST']);
});

it('sends a sponsor’s pictures where the back end looks for them', async () => {
  const sent = fakeBackEnd(withUploads({}));
  await companies.updateSponsorProfile([], [field('logo', picture), field('cover', picture)], 5);
  expect(sent[0].path).toMatch(/^files\/morvella\/0\/images\/appusers\/\w{32}UA2\.png$/);
  expect(sent[1].path).toMatch(/^files\/morvella\/0\/images\/sponsors\/banner__\w{32}UA2\.png$/);
});

it.each([
  ['dropped', 'kVcardShared'],
  ['updated', 'kVcardAlreadyDropped'],
] as const)('tells of a card that was %s', async (code, key) => {
  const toast = jest.spyOn(SKToastMsg, 'showToast').mockImplementation();
  fakeBackEnd(() => ({success: 1, code}));
  await leads.dropExhibitorVCard({...event, type: 'exhibitor', exhibitorid: 5, scanneduserid: ME, note: ''});
  expect(toast.mock.lastCall).toEqual([{title: LanguageText.dynamic[key], type: 'success'}]);
});

it.each([
  ['no user', () => profiles.updateUserProfileInfo({show_qr: 1}), undefined],
  ['no attendee', () => profiles.updateAttendeeProfileInfo({appuserid: 0}), false],
  ['no speaker', () => speakers.updateSpeakerProfile([], 0), undefined],
  ['no exhibitor', () => companies.updateExhibitorProfile([], [], 0), undefined],
])('asks nothing without an id: %s', async (_case, run, expected) => {
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  const sent = fakeBackEnd();
  expect(await run()).toEqual(expected);
  expect(sent).toEqual([]);
});
