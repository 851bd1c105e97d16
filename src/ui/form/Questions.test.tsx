import {act} from 'react';

import {type FormFieldRecord} from '@/core/records/formRecords';
import {type DateDialogProps} from '@/platform/DateDialog.types';
import {draw} from '@/ui/testing/draw';
import {Questions} from './Questions';

let mockDialog: DateDialogProps | undefined;
jest.mock('@/platform/DateDialog', () => ({
  DateDialog: (props: DateDialogProps) => {
    mockDialog = props;
    return null;
  },
}));

const completed = jest.fn();
const revealed = jest.fn();
const changed = jest.fn();
let page: HTMLElement;

const ask = (item: FormFieldRecord) => {
  page = draw(
    <Questions
      item={item}
      onChange={({value}) => changed(value)}
      onUserInputCompletion={completed}
      onUpdateDependentFields={revealed}
    />,
  );
};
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

it('goes on once after the last of quick taps, and not from boxes or after the question has gone', () => {
  const city: FormFieldRecord = {key: 'radiobuttons', options};
  ask(city);
  expect(city.value).toBe('');
  tap('Oslo');
  tap('Paris');
  wait(299);
  expect(completed).not.toHaveBeenCalled();
  wait(1);
  expect(completed).toHaveBeenCalledTimes(1);
  expect(city.value).toBe('Paris, France');
  expect(page.querySelector('[aria-checked=true]')?.textContent).toContain('Paris, France');
  expect(revealed.mock.calls).toEqual([
    [city, 'Oslo'],
    [city, 'Paris, France'],
  ]);

  const boxes: FormFieldRecord = {key: 'checkboxes', options: ['a', 'b'].map(text => ({text, value: text}))};
  ask(boxes);
  expect(boxes.value).toEqual([]);
  tap('b');
  tap('a');
  wait(300);
  expect(completed).toHaveBeenCalledTimes(1);
  expect(changed.mock.lastCall).toEqual([['b', 'a']]);
});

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
  expect(stay.value).toBe('');

  tap('Mar 8');
  day('2027-03-09');
  wait(300);
  day('2027-03-12');
  expect(stay.value).toBe('2027-03-09 - 2027-03-12');
});
