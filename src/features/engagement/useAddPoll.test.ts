/*
 * Checks which fault is reported for a poll's question and options.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {faultOf} from './useAddPoll';

const {kEnterQuestion, kPollOptionsRequired, kPollOptionsSame} = LanguageText.dynamic;

// Only the first two options are required. In the last case 'A' and 'a' count as different, and
// the blank ones aren't compared with each other.
it.each([
  ['no question', ' ', ['A', 'B'], kEnterQuestion],
  ['a blank second option', 'Why?', ['A', ' ', 'C'], kPollOptionsRequired],
  ['two equal options', 'Why?', ['A', 'B', 'A'], kPollOptionsSame],
  ['options that were emptied again', 'Why?', ['A', 'a', '', '', ' '], undefined],
])('judges a poll with %s', (_case, question, options, expected) => {
  expect(faultOf({question, options})).toBe(expected);
});
