/*
 * Mounts the text field in the browser document and drives it both by typing and through its
 * reference. The cases cover when the error shows, how the held text differs from the shown one,
 * the length limit, clearing, and the touch area of a dropdown.
 */
import {act, createRef} from 'react';
import {AppRegistry, View} from 'react-native';

import {enterText} from '@/ui/testing/enterText';
import {SKTextInput, type SKTextInputProps, type SKTextInputRef} from './SKTextInput';

/**
 * Gives every mount a name of its own in the registry.
 */
let run = 0;

/**
 * The props come after the default error, so a case may replace it. The reference is filled once
 * the act has finished.
 */
function mount(props: SKTextInputProps) {
  const ref = createRef<SKTextInputRef>();
  const rootTag = document.body.appendChild(document.createElement('div'));
  AppRegistry.registerComponent(`field${++run}`, () => () => (
    <View>
      <SKTextInput ref={ref} error="wrong" {...props} />
    </View>
  ));
  act(() => AppRegistry.runApplication(`field${run}`, {rootTag}));
  const input = rootTag.querySelector('input')!;
  return {
    input,
    field: ref.current!,
    shows: (text: string) => rootTag.textContent?.includes(text),
    type: (text: string) => enterText(input, text),
  };
}

beforeAll(() => Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true}));

it('flags an invalid text while typing, and an empty one only when the form asks', () => {
  const {field, shows, type} = mount({isValid: text => text.includes('@')});
  expect(shows('wrong')).toBe(false);
  type('ana');
  expect(shows('wrong')).toBe(true);
  type('');
  expect(shows('wrong')).toBe(false);
  // Without a flag the empty text is tested too, and it has no "@".
  act(() => field.ext_updateStatus());
  expect(shows('wrong')).toBe(true);
  type('ana@demo.test');
  expect([shows('wrong'), field.ext_value()]).toEqual([false, 'ana@demo.test']);
});

it('keeps what was typed apart from the value that its parent shows', () => {
  const {field, input, shows, type} = mount({value: 'shown', maxLength: 20});
  type('typed');
  // The counter follows the five typed letters, not the value on show.
  expect([input.value, field.ext_value(), shows('5/20')]).toEqual(['shown', 'typed', true]);
});

it('leaves a stored text whole that is longer than the limit', () => {
  const {input, shows} = mount({defaultValue: 'stored', maxLength: 4});
  // The limit given to the input is the larger of 4 and 6, while the counter still names the 4.
  expect([input.maxLength, shows('6/4')]).toEqual([6, true]);
});

it.each([
  [true, '', ['']],
  [false, 'kept', []],
])('clears its text when editable is %s', (editable, text, changes) => {
  const onChangeText = jest.fn();
  const {field} = mount({editable, defaultValue: 'old', onChangeText});
  // Putting in a text works even when the field isn't editable and doesn't call onChangeText, so
  // only the clearing can add to the changes.
  act(() => void field.ext_value('kept'));
  act(() => field.ext_clear());
  expect([field.ext_value(), onChangeText.mock.calls.flat()]).toEqual([text, changes]);
});

// A disabled dropdown still opens its picker; only one that isn't editable refuses.
it.each([
  [{disabled: true}, 1],
  [{editable: false}, 0],
])('asks for a picker as a dropdown with %j', (props, calls) => {
  const onFocus = jest.fn();
  const {input} = mount({...props, type: 'dropdown', onFocus});
  act(() => input.parentElement?.querySelector<HTMLElement>('[role=button]')?.click());
  expect(onFocus).toHaveBeenCalledTimes(calls);
});
