import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type KioskAttendeeRecord} from '@/core/records/kioskRecords';
import {preparePlatform} from '@/platform/prepare';
import {setEventForm, updateBadgeTemplates} from '@/state/appOther/appOtherSlice';
import {store} from '@/state/store';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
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

it.each([
  ['#company_name', {company: 'Tidewell'}, 'Ana Ferreira'],
  ['#full_name', {firstname: ' Anna', lastname: 'Lind '}, 'Anna Lind'],
])('changes with the layer %s only what was asked for', async (name, answers: Record<string, string>, username) => {
  store.dispatch(updateBadgeTemplates([{template: layer(name), badge_size: '10#7', measurement: 'cm'}]));
  store.dispatch(setEventForm({checkout: [{formid: 3, formjson: JSON.stringify([company])}]}));
  storeKioskUsers([{appuserid: 1, username: 'Ana Ferreira', formid: 3} as KioskAttendeeRecord]);
  await handleEditAttendee({userid: 1, fetchCheckoutForms: done => done(), onGenerateHTML: () => undefined});
  expect(asked.fields.map(({id}) => id)).toEqual(Object.keys(answers));
  asked.onPress(asked.fields.map(field => ({...field, value: answers[field.id ?? '']})));
  const changed = findKioskUserById(1)!;
  expect([changed.username, recordOf(changed).username]).toEqual([username, username]);
});
