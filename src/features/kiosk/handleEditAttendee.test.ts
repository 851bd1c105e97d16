/*
 * Plays the staff member who corrects a badge: the popup is replaced, its options are caught, and
 * calling their onPress stands for pressing the button. The tests then look at the kiosk's own
 * copy of the attendee and at the requests that go out. The last test needs the checkout form and
 * attendee 1 left by the ones before it.
 */
import {pause} from '@/core/common/pause';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type KioskAttendeeRecord} from '@/core/records/kioskRecords';
import {preparePlatform} from '@/platform/prepare';
import {setEventForm, updateBadgeTemplates} from '@/state/appOther/appOtherSlice';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {type MultiInputOptions} from './components/AppMultiInputPopup';
import {handleEditAttendee} from './handleEditAttendee';
import {findKioskUserById, recordOf, storeKioskUsers} from './kioskUsers';

let asked: MultiInputOptions;
jest.mock('./showMultiInputPopup', () => ({
  showMultiInputPopup: (options: MultiInputOptions) => {
    asked = options;
  },
}));

beforeAll(async () => {
  EVENT_CONSTANTS.eventid = 7;
  await preparePlatform();
  fakeBackEnd(() => ({resource: []}));
});

const company = {
  id: 'q1',
  name: 'company',
  key: 'textinput',
  label: 'Company',
  isactive: 1,
} as unknown as FormFieldRecord;
const layer = (name: string) => JSON.stringify([{id: 1, name, x: 0, y: 0, htmlType: 'div', style: {}}]);

// The design decides what is asked. A company layer leaves the name alone, while a full name layer
// asks for both parts, which are trimmed and joined to 'Anna Lind'.
it.each([
  ['#company_name', {company: 'Tidewell'}, 'Ana Ferreira'],
  ['#full_name', {firstname: ' Anna', lastname: 'Lind '}, 'Anna Lind'],
])('changes with the layer %s only what was asked for', async (name, answers: Record<string, string>, username) => {
  store.dispatch(updateBadgeTemplates([{template: layer(name), badge_size: '10#7', measurement: 'cm'}]));
  // Form id 3 ties this form to the attendee stored below; without a match there would be no
  // company question.
  store.dispatch(setEventForm({checkout: [{formid: 3, formjson: JSON.stringify([company])}]}));
  storeKioskUsers([{appuserid: 1, username: 'Ana Ferreira', formid: 3} as KioskAttendeeRecord]);
  await handleEditAttendee({userid: 1, onGenerateHTML: () => undefined});
  expect(asked.fields.map(({id}) => id)).toEqual(Object.keys(answers));
  asked.onPress(asked.fields.map(field => ({...field, value: answers[field.id ?? '']})));
  const changed = findKioskUserById(1)!;
  // The row holds the name twice, in its column and in the record read back from it, and both must
  // change together.
  expect([changed.username, recordOf(changed).username]).toEqual([username, username]);
});

it('corrects the company in a profile without touching what else it says by now', async () => {
  const biography = {id: 'q2', name: 'biography', value: 'Measures tides.'};
  const groups = [
    {text: 'Tidewell', value: 'o1'},
    {text: 'Tarline', value: 'o2'},
  ];
  // The profile keeps an option's value, not its text, so 'Tarline' has to be sent as 'o2'.
  const stored = {id: 'q9', name: 'company', key: 'dropdown', value: 'o1', options: groups};
  const profile = {appuserid: 1, responses: JSON.stringify([biography, stored])};
  const sent = fakeBackEnd(({path}) => ({resource: path.endsWith('/appuser') ? [profile] : []}));
  NetworkAPI.userAccess.isConnected = true;
  store.dispatch(updateBadgeTemplates([{template: layer('#company_name'), badge_size: '10#7', measurement: 'cm'}]));
  await handleEditAttendee({userid: 1, onGenerateHTML: () => undefined});
  // Emptied in place, because the fake back end goes on adding to this same array.
  sent.length = 0;
  // Unchanged fields are filtered out, so not even the profile is read.
  asked.onPress(asked.fields);
  expect(sent).toEqual([]);
  asked.onPress(asked.fields.map(field => ({...field, value: 'Tarline'})));
  // Pressing the button does not wait for the sending, so the test has to.
  await pause(50);
  // The first request reads the profile and the second writes it, with the biography taken over
  // from what was just read.
  const [{responses}] = sent[1].body.resource as {responses: string}[];
  expect(JSON.parse(responses)).toEqual([biography, {...stored, value: 'o2'}]);
  expect(sent[1].body.resource).toEqual([{appuserid: 1, eventid: 7, responses}]);

  // Nobody knows what would be wiped.
  const unsent = fakeBackEnd(() => new Refusal(500, {error: {code: 500}}));
  asked.onPress(asked.fields.map(field => ({...field, value: 'Keel'})));
  await pause(50);
  // The profile could not be read, so no write follows.
  expect(unsent.map(({method}) => method)).toEqual(['GET']);
});
