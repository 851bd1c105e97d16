/*
 * Checks the text that resolveLayerText gives for single layers, all fed from one set of sources.
 * The table covers plain names, names that stand for data, and custom texts with a placeholder,
 * for a design of the speakers' category. The last test uses the exhibitors' category, so that the
 * same placeholder finds the company's answer.
 */
import {type DesignerElementRecord} from '@/core/records/designRecords';
import {type CardSources, resolveLayerText} from './resolveLayerText';

/**
 * The answer ['2', 'Oak'] names one option by value and one by text, and comes out as 'Larch,
 * Oak', in the order of the answer.
 */
const options = [
  {text: 'Oak', value: '1'},
  {text: 'Larch', value: '2'},
];
/**
 * The field yard exists twice, 'Larch' for the user and 'Pier 4' for the exhibitor, so the result
 * tells whose answers were read. The cast allows records with just the fields that these cases
 * need.
 */
const sources = {
  user: {
    appuserid: 5,
    username: 'Ana Ruiz',
    usercategory: '304,301',
    my_tickets: [
      {appuserid: 5, ticketname: 'Forum'},
      {appuserid: 6, ticketname: 'Crew'},
      {appuserid: 5, ticketname: 'Dinner'},
    ],
    form_responses: [
      {id: 'designation', name: 'designation', key: 'textinput', value: 'Rigger'},
      {id: 'f1', name: 'woods', key: 'checkboxes', value: ['2', 'Oak'], options},
      {id: 'f2', name: 'yard', key: 'dropdown', value: '2', options},
      {id: 'f3', name: 'note', key: 'label', value: 'never shown'},
    ],
  },
  exhibitor: {responses: JSON.stringify([{id: 'f9', name: 'yard', key: 'textinput', value: 'Pier 4'}])},
  session: {starttime: '2027-03-08 09:30:00', endtime: '2027-03-08 10:15:00'},
  interests: [{interest: '<en>Craft</en><fr>Artisanat</fr>'}, {interest: 'Tar'}],
  categories: [
    {id: 304, groupname: 'Speakers', type: 'speaker'},
    {id: 305, groupname: 'Yards', type: 'exhibitor'},
  ],
} as unknown as CardSources;

it.each<[string, Partial<DesignerElementRecord>, string]>([
  ['the words of a plain layer', {name: 'See you there'}, 'See you there'],
  ['a name that every object has', {name: 'constructor'}, 'constructor'],
  ['nothing for data that is missing', {name: '#spk_email'}, ''],
  ['the answer in place of a job title that is missing', {name: '#designation'}, 'Rigger'],
  ['the first category', {name: '#primary_group'}, 'Speakers'],
  ['the own tickets', {name: '#ticket_access'}, 'Forum, Dinner'],
  ['the day of a session', {name: '#sessiontime'}, 'Mar 8, 2027'],
  ['the hours of a session', {name: '#sessiondate'}, '09:30 - 10:15'],
  ['interests', {iscustom: true, textValue: 'I love {{interest}}!'}, 'I love Craft Tar!'],
  ['ticked options by text or value', {iscustom: true, textValue: '{{woods}}'}, 'Larch, Oak'],
  ['the first answer alone', {iscustom: true, textValue: '{{f2}} {{f2}}'}, 'Larch {{f2}}'],
  ['no answer of a mere text', {iscustom: true, textValue: '({{note}}{{yard}})'}, '({{yard}})'],
  ['own words without an answer', {iscustom: true, textValue: 'a {{b'}, 'a {{b'],
])('writes %s', (_case, layer, expected) => {
  // The row is spread last and brings the name or the custom text; position and style just satisfy
  // the type.
  const whole = {id: 1, htmlType: 'input', x: 0, y: 0, style: {}, ...layer};
  expect(resolveLayerText(whole, sources, {groupid: 304})).toBe(expected);
});

it('reads the answers of the company that a design is made for', () => {
  const layer = {id: 1, htmlType: 'input', x: 0, y: 0, style: {}, iscustom: true, textValue: 'At {{yard}}'};
  expect(resolveLayerText(layer, sources, {groupid: 305})).toBe('At Pier 4');
});
