/*
 * Checks which questions a survey still waits for, by running needsAnswer against the kinds for
 * questions.
 */
import {type FormFieldRecord} from '@/core/records/formRecords';
import {questionKinds} from './fieldKinds';
import {needsAnswer} from './formFaults';

// Each row is laid over a required, empty textinput, so it names only what differs from that.
it.each<[string, FormFieldRecord, boolean]>([
  ['stars', {key: 'rating'}, true],
  ['a text of blanks', {value: ' '}, true],
  ['a hidden question', {dependent: true}, false],
  ['a text to read', {key: 'label'}, false],
  ['a kind that surveys have no input for', {key: 'singlecheckbox'}, false],
  ['an answered question', {value: '5'}, false],
])('knows whether a survey waits for an answer: %s', (_case, more, expected) => {
  expect(needsAnswer({key: 'textinput', required: true, ...more}, questionKinds)).toBe(expected);
});
