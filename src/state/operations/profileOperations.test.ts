/*
 * Runs the save operations for users, exhibitors, sponsors, speakers and leads against a fake back
 * end and checks which requests go out, in what order and with which bodies. `fakeBackEnd` takes a
 * function that answers each request and returns the list in which the requests gather. Before
 * each test the shared store is signed out and in again as user 2, and a small picture file is
 * written for the uploads. The expected bodies hold event id 0, also where the operation under
 * test does not add it itself.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {files} from '@/platform/files';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {logGamification} from '@/state/gamification/logGamification';
import * as companies from '@/state/operations/companyOperations';
import * as leads from '@/state/operations/leadOperations';
import * as profiles from '@/state/operations/profileOperations';
import * as speakers from '@/state/operations/speakerOperations';
import {store} from '@/state/store';
import {fakeBackEnd, refusal, withUploads} from '@/state/testing/fakeBackEnd';

// Jest hoists this above the imports, so the operations get the empty function instead of the real
// one.
jest.mock('@/state/gamification/logGamification', () => ({logGamification: jest.fn()}));

const ME = 2;
const event = {eventid: 0};
const picture = `${files.cachesPath}/me.png`;
const stored = 'morvella/0/images/old.png';

// Signing out first drops what an earlier test left in the store. The new user has no interests
// listed, so the former interests count as an empty list in the tests below.
beforeEach(async () => {
  jest.mocked(logGamification).mockClear();
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  store.dispatch(updateCurrentUserInfo({appuserid: ME, username: 'Ana', session_token: 't'}));
  await files.writeText(picture, 'content');
});

const user = {appuserid: ME};
const field = (id: string, value?: FormFieldRecord['value'], name?: string): FormFieldRecord => ({id, value, name});
const answers = [field('company', 'Tidewell')];
/**
 * `JSON.stringify` leaves out the undefined `name`, so this is
 * `[{"id":"company","value":"Tidewell"}]`, the text that the `responses` column should get.
 */
const responses = JSON.stringify(answers);

// An empty string means a removed picture and becomes null, while an undefined value means
// untouched and yields no column. With a last name alone, `username` is just 'Vale', without a
// leading space. An empty form writes no `responses`, and an empty interest list equals the former
// one, so no request for interests is sent.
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
  // Comparing the whole list also proves that a single request was sent.
  expect(sent.map(request => request.body)).toEqual([body]);
});

it('saves the chosen interests before the profile', async () => {
  const sent = fakeBackEnd(() => user);
  await profiles.updateUserProfile([field('interest', [351, 354])], [], true);
  const chosen = [351, 354].map(interestid => ({...event, appuserid: ME, interestid}));
  // The order matters: the interests have to be accepted before the profile row is written.
  expect(sent.map(({path}) => path)).toEqual(['morvella/_table/userinterests', 'morvella/_table/appuser/2']);
  expect(sent[0].body).toMatchObject({resource: chosen, unused: 1});
});

it('does not pass off a profile as saved whose interests were refused', async () => {
  const sent = fakeBackEnd(({path}) => (path.endsWith('userinterests') ? refusal : user));
  expect(await profiles.updateUserProfile([field('interest', [351])], [], true)).toBeUndefined();
  // The one request is the refused write of interests; the profile row must not be patched after
  // it.
  expect(sent).toHaveLength(1);
});

// A column with an empty path would take the stored picture away.
it('keeps the stored picture when a new one could not be sent, and tells which', async () => {
  // Uploads are refused but table writes succeed, so the remaining fields can still be saved.
  const sent = fakeBackEnd(({path}) => (path.startsWith('files/') ? refusal : user));
  const failed: string[] = [];
  const note = (id: string) => void failed.push(id);
  // One list serves three forms. Each picks out the picture ids it knows, so each reports one
  // failure: the user's form 'photo', the exhibitor's 'logo' and the speaker's 'profileimage'.
  const fixed = [field('photo', picture), field('logo', picture), field('profileimage', picture), field('name', 'N')];
  await profiles.updateUserProfile(answers, fixed, false, note);
  await companies.updateExhibitorProfile(answers, fixed, 5, note);
  await speakers.updateSpeakerProfile(fixed.slice(2), 5, note);
  expect(failed).toEqual(['photo', 'logo', 'profileimage']);
  const writes = sent.filter(({method}) => method === 'PATCH').map(({body}) => body);
  // No picture column may appear here, not even as null, since null is what a removed picture
  // writes.
  expect(writes).toEqual([
    {isnetworking: 0, responses, ...event},
    {name: 'N', responses, ...event},
    {speakerid: 5, name: 'N', ...event},
  ]);
  // The list keeps growing with later requests, so its length now marks where those of the next
  // call begin. That call should stop after the failed upload, without a PATCH that would change
  // the stored picture.
  const before = sent.length;
  expect(await profiles.uploadProfileMedia(picture, 'image/png', 'image')).toBeUndefined();
  expect(sent.slice(before).map(({method}) => method)).toEqual(['POST']);
});

it('sends a sponsor’s pictures where the back end looks for them', async () => {
  const sent = fakeBackEnd(withUploads({}));
  await companies.updateSponsorProfile([], [field('logo', picture), field('cover', picture)], 5);
  // The logo goes to the folder of the users and without a prefix, unlike the cover, which goes to
  // the sponsors' folder with `banner__`. The generated part of the name differs each time, hence
  // the pattern.
  expect(sent[0].path).toMatch(/^files\/morvella\/0\/images\/appusers\/\w{32}UA2\.png$/);
  expect(sent[1].path).toMatch(/^files\/morvella\/0\/images\/sponsors\/banner__\w{32}UA2\.png$/);
});

// Both codes come with success 1, so the code alone decides which text the user sees.
it.each([
  ['dropped', 'kVcardShared'],
  ['updated', 'kVcardAlreadyDropped'],
] as const)('tells of a card that was %s', async (code, key) => {
  const toast = jest.spyOn(SKToastMsg, 'showToast').mockImplementation();
  fakeBackEnd(() => ({success: 1, code}));
  await leads.dropExhibitorVCard({...event, type: 'exhibitor', exhibitorid: 5, scanneduserid: ME, note: ''});
  expect(toast.mock.lastCall).toEqual([{title: LanguageText.dynamic[key], type: 'success'}]);
});

// The calls are wrapped in functions so that they run after the sign-out in the test body. The
// expected value differs because `updateAttendeeProfileInfo` answers with a boolean and the others
// with a record or nothing.
it.each([
  ['no user', () => profiles.updateUserProfileInfo({show_qr: 1}), undefined],
  ['no attendee', () => profiles.updateAttendeeProfileInfo({appuserid: 0}), false],
  ['no speaker', () => speakers.updateSpeakerProfile([], 0), undefined],
  ['no exhibitor', () => companies.updateExhibitorProfile([], [], 0), undefined],
])('asks nothing without an id: %s', async (_case, run, expected) => {
  // This takes away the user id that `beforeEach` has set, which `updateUserProfileInfo` checks
  // before it sends anything.
  store.dispatch({type: 'exitFromEvent/fulfilled'});
  const sent = fakeBackEnd();
  expect(await run()).toEqual(expected);
  expect(sent).toEqual([]);
});
