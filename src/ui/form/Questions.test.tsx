/*
 * Drives Questions through real taps with fake timers, and checks which answers it reports and
 * when it calls for the next question. `Asked` plays the parent that stores each answer and hands
 * it back, while the mocked DateDialog keeps its latest props so that a test can confirm or cancel
 * a date.
 */
import {act, useState} from 'react';

import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {type DateDialogProps} from '@/platform/DateDialog.types';
import {draw} from '@/ui/testing/draw';
import {Questions} from './Questions';

/**
 * Jest lifts the mock above the imports and lets its factory use only outer variables whose names
 * begin with "mock".
 */
let mockDialog: DateDialogProps | undefined;
jest.mock('@/platform/DateDialog', () => ({
  DateDialog: (props: DateDialogProps) => {
    mockDialog = props;
    return null;
  },
}));

const completed = jest.fn();
const answered = jest.fn();
let page: HTMLElement;

/**
 * Without the new value coming back, a second tapped box would not be added to the first.
 */
function Asked({field}: {field: FormFieldRecord}) {
  const [item, setItem] = useState(field);
  const answer = (value: FormFieldValue) => {
    answered(value);
    setItem({...item, value});
  };
  return <Questions item={item} onAnswer={answer} onUserInputCompletion={completed} />;
}
const ask = (item: FormFieldRecord) => {
  page = draw(<Asked field={item} />);
};
/**
 * Takes the first control whose label, or else its text, contains the words; when none does,
 * nothing is tapped.
 */
const tap = (text: string) =>
  act(() =>
    [...page.querySelectorAll<HTMLElement>('[role=radio], [role=checkbox], [role=button]')]
      .find(({textContent, ariaLabel}) => (ariaLabel ?? textContent)?.includes(text))
      ?.click(),
  );
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

beforeAll(() => jest.useFakeTimers());
beforeEach(() => jest.clearAllMocks());

const options = ['Paris, France', 'Oslo'].map(text => ({text, value: text}));

// The second tap starts the 300 ms pause anew, so nothing may happen after 299 and everything
// after one more.
it('goes on once after the last of quick taps, and not from boxes or after the question has gone', () => {
  ask({id: 'city', key: 'radiobuttons', options});
  tap('Oslo');
  tap('Paris');
  wait(299);
  expect(completed).not.toHaveBeenCalled();
  wait(1);
  expect(completed).toHaveBeenCalledTimes(1);
  expect(answered.mock.calls).toEqual([['Oslo'], ['Paris, France']]);
  expect(page.querySelector('[aria-checked=true]')?.textContent).toContain('Paris, France');

  const boxes: FormFieldRecord = {key: 'checkboxes', options: ['a', 'b'].map(text => ({text, value: text}))};
  ask(boxes);
  tap('b');
  tap('a');
  wait(300);
  expect(completed).toHaveBeenCalledTimes(1);
  expect(answered.mock.lastCall).toEqual([['b', 'a']]);
  // Surveys answered elsewhere hold them as one text.
  ask({...boxes, value: 'b'});
  // "b" came as text, so the list of b and a goes back as "b,a".
  tap('a');
  expect(answered.mock.lastCall).toEqual(['b,a']);
});

// Months count from zero in Date, so 2 is March. The chosen first day replaces the range's lower
// limit for the second dialog.
it('asks for the last day after the first, and tells only whole ranges', () => {
  const day = (text: string) => act(() => mockDialog?.onConfirm(new Date(), text));
  const stay: FormFieldRecord = {
    key: 'datepicker',
    pickertype: 'range',
    locked: true,
    setting: {type: 'between', value: '2027-03-01 - 2027-03-31'},
  };
  ask(stay);
  tap('Date');
  expect(mockDialog).toMatchObject({earliest: new Date(2027, 2, 1), latest: new Date(2027, 2, 31)});
  day('2027-03-08');
  wait(300);
  expect(mockDialog).toMatchObject({earliest: new Date(2027, 2, 8), latest: new Date(2027, 2, 31)});
  act(() => mockDialog?.onCancel());
  expect(answered).not.toHaveBeenCalled();

  // The cancelled range still shows its first day, so its button is now found by that date.
  tap('Mar 8');
  day('2027-03-09');
  wait(300);
  day('2027-03-12');
  expect(answered.mock.calls).toEqual([['2027-03-09 - 2027-03-12']]);
});
