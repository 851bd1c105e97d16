/*
 * Runs findFault with profileKinds over forms of one or two fields and checks the message it
 * gives, or that it gives none. Each row holds a case's name, the properties that differ from a
 * plain text field, and the expected message. Rows with a condition are judged a second time with
 * an unanswered required field behind them, which pins the order in which faults are told.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {findFault} from '@/ui/form/formFaults';
import {profileKinds} from './profileKinds';

/**
 * Has no value unless a row gives one. The extra properties are spread last, so a row can replace
 * the key and even the id, as the one for the terms does.
 */
const field = (id: string, more: FormFieldRecord = {}): FormFieldRecord => ({id, name: id, key: 'textinput', ...more});

const {kFieldRequired, kShouldContain, kShouldNotContain} = LanguageText.dynamic;
/**
 * Holds two languages, so the expected 'Shoe' also shows that the label was parsed for the
 * message.
 */
const label = '<en>Shoe</en><fr>Chaussure</fr>';

it.each<[string, FormFieldRecord, string | undefined]>([
  ['a missing answer', {required: true}, `(Shoe) ${kFieldRequired}`],
  ['an empty list', {required: true, value: []}, `(Shoe) ${kFieldRequired}`],
  ['a box that is not ticked', {required: true, key: 'singlecheckbox', value: 0}, `(Shoe) ${kFieldRequired}`],
  ['the answer of blanks', {required: true, value: ' '}, undefined],
  ['the number 0', {required: true, value: 0}, undefined],
  ['a field that is fixed', {required: true, isreadonly: true}, undefined],
  ['files where none can be added', {required: true, key: 'file'}, undefined],
  ['the terms', {required: true, id: 'termsconditions'}, undefined],
  ['a text to read', {required: true, key: 'paragraph'}, undefined],
  ['stars, which profiles do not have', {required: true, key: 'rating'}, undefined],
  ['a kind that the app does not know', {required: true, key: 'signature'}, undefined],
  ['a part that is missing', {value: 'ab', conditions: {conditionValue: 'c'}}, `(Shoe) ${kShouldContain} 'c'`],
  [
    'a part that must not be there',
    {value: 'ab', conditions: {condition: 'donotcontain', conditionValue: 'b'}},
    `(Shoe) ${kShouldNotContain} 'b'`,
  ],
  ['a condition without an answer', {value: '', conditions: {conditionValue: 'c'}}, undefined],
])('judges %s', (_case, more, message) => {
  // The parser is shared state that can be changed, so it is set anew for each row.
  EVENT_CONSTANTS.languageParser = EVENT_CONSTANTS.defaultParser;
  const later = field('later', {required: true});
  expect(findFault([field('one', {label, ...more})], profileKinds)?.message).toBe(message);
  // A missing answer is told before an answer that breaks a condition.
  if (more.conditions) expect(findFault([field('one', {label, ...more}), later], profileKinds)?.field).toBe(later);
});
