/*
 * Follows one small form through the module: its answers are turned into stored values, and a
 * badge template then picks the questions to offer. Both tests share the responses that are built
 * once at the top, so neither may change them.
 */
import {type DesignerElementRecord} from '@/core/records/designRecords';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {answerTextOf, buildResponsesFromFormJson, fieldsOnBadge} from './badgeFields';

/**
 * 'more' is the name of a section below, 'sail' of nothing in the form, which covers both ways an
 * option's reveals are resolved.
 */
const boats = [
  {text: 'Dinghy', value: 'd', displayfields: 'more, sail'},
  {text: 'Canoe', value: 'c'},
];
/**
 * The second 'company' must lose to the first. 'port' and 'berth' come after the section and so
 * count as its questions, and 'berth' is itself revealed by an option of 'port'.
 */
const form: FormFieldRecord[] = [
  {key: 'textinput', name: 'company', isactive: true, required: true},
  {key: 'textinput', name: 'designation', isactive: true, isreadonly: true},
  {key: 'checkboxes', name: 'boats', label: 'Your boats', isactive: true, options: boats},
  {key: 'dropdown', name: 'first', isactive: true, options: boats},
  {key: 'section', name: 'more', groupfields: [{key: 'textinput', name: 'inner'}]},
  {key: 'dropdown', name: 'port', isactive: true, options: [{text: 'Home', value: 'h', displayfields: 'berth'}]},
  {key: 'textinput', name: 'berth', isactive: true},
  {key: 'textinput', name: 'company', value: 'twice'},
];
const responses = buildResponsesFromFormJson(form, {company: 'Tidewell', boats: 'Dinghy, Canoe', first: 'Canoe'});
const valueOf = (name: string) => responses.find(field => field.name === name)?.value;

it('turns what people read into what the form stores, and back', () => {
  // The same text 'Canoe' becomes an entry of a list for checkboxes, but a plain 'c' for a
  // dropdown.
  expect(['company', 'boats', 'first'].map(valueOf)).toEqual(['Tidewell', ['d', 'c'], 'c']);
  // 'inner' stands before 'more' because nested questions are collected ahead of the field that
  // holds them.
  expect(responses.map(({name}) => name)).toEqual([
    'company',
    'designation',
    'boats',
    'first',
    'inner',
    'more',
    'port',
    'berth',
  ]);
  expect(answerTextOf({options: boats, value: ['c', 'd']})).toBe('Canoe, Dinghy');
  expect(answerTextOf({value: ''})).toBe('');
});

it('offers what the badge shows and the form lets change, each once', () => {
  const layer = (name: string, more: Partial<DesignerElementRecord> = {}) => ({name, htmlType: 'input', ...more});
  const custom = (textValue: string) => layer('own', {iscustom: true, textValue});
  const template = JSON.stringify([
    layer('#first_name'),
    layer('#full_name'),
    layer('#designation'),
    layer('#company_name', {hidden: true}),
    custom('Sails {{ boats }}'),
    custom('{{interest}}'),
    custom('{{boats}} again'),
    custom('{{nobody}}'),
    layer('#company_name'),
  ]);
  // A last name of null must come out as an empty text that can be filled in.
  const fields = fieldsOnBadge({template}, responses, {firstname: 'Ana', lastname: null});
  // 'designation' is missing because it is read-only, 'nobody' because the form has no such
  // question. 'company' comes last, since its earlier layer is hidden and doesn't count.
  expect(fields.map(({id, value, required}) => [id, value, required])).toEqual([
    ['firstname', 'Ana', true],
    ['lastname', '', true],
    ['boats', ['d', 'c'], undefined],
    ['company', 'Tidewell', true],
  ]);
  // The section's name stands for the questions in it that no other one reveals.
  expect(fields[2].options?.[0].displayfields).toBe('port,sail');
});
