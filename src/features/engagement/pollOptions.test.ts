/*
 * Checks which options of a poll are shown and how a tap changes the choice, with plain records
 * and no store.
 */
import {type PollRecord} from '@/core/records/socialRecords';
import {arrOptions, toggleOption} from './pollOptions';

const poll: PollRecord = {pollid: 1, question: '', polltype: 'radio', isarchived: false};

it('keeps the numbers of options behind empty places', () => {
  // There are no votes for the empty places, and option 5 keeps its own count although it is shown
  // second.
  const info = {count: 3, option1: 1, option5: 2};
  expect(arrOptions({...poll, option1: 'A', option2: '', option3: null, option5: 'E', image5: 'e', info})).toEqual([
    {title: 'A', value: 1, image: undefined, number: 1},
    {title: 'E', value: 2, image: 'e', number: 5},
  ]);
});

it.each([
  ['radio', ['A'], 'B', ['B']],
  ['checkbox', ['C'], 'A', ['C', 'A']],
  ['checkbox', ['C', 'A'], 'C', ['A']],
])('takes a choice in a poll of the kind %s', (polltype, chosen, option, expected) => {
  expect(toggleOption({...poll, polltype}, chosen, option)).toEqual(expected);
});
