import {act} from 'react';
import {AppRegistry} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';

import {ScreenOverlayContainer} from '@/ui/overlay/ScreenOverlayContainer';
import {showInputPopup} from '@/ui/popups/showInputPopup';
import {showPicker} from './showPicker';

const metrics = {frame: {x: 0, y: 0, width: 390, height: 844}, insets: {top: 0, right: 0, bottom: 0, left: 0}};
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const buttons = () => [...document.querySelectorAll<HTMLElement>('[role=button]')].map(button => button.textContent);
const press = (text: string) =>
  act(() =>
    [...document.querySelectorAll<HTMLElement>('[role=button]')].find(({textContent}) => textContent === text)?.click(),
  );
const type = (text: string) =>
  act(() => {
    const field = document.querySelector('input')!;
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, text);
    field.dispatchEvent(new Event('input', {bubbles: true}));
  });

beforeAll(() => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  jest.useFakeTimers();
  AppRegistry.registerComponent('pickers', () => () => (
    <SafeAreaProvider initialMetrics={metrics}>
      <ScreenOverlayContainer />
    </SafeAreaProvider>
  ));
  const rootTag = document.body.appendChild(document.createElement('div'));
  act(() => AppRegistry.runApplication('pickers', {rootTag}));
});

it('finds entries after a pause in typing, takes signs as they are and reports the place as shown', () => {
  const onSelect = jest.fn();
  const titles = ['axb', 'New A.B', '<en>a.b</en><fr>axb</fr>', ...'123456789'];
  act(() => void showPicker({data: titles.map((title, place) => ({id: `id${place}`, title})), onSelect}));
  wait(300);
  expect(buttons()).toContain('axb');

  for (const text of ['a', 'a.', 'a.b']) type(text);
  wait(199);
  expect(buttons()).toContain('axb');
  wait(1);
  expect(buttons()).toEqual(['New A.B', 'a.b']);

  press('a.b');
  // The second tap of a double tap.
  press('New A.B');
  expect(onSelect.mock.calls).toEqual([['id2', titles[2], 1]]);
  wait(300);
  expect(buttons()).toEqual([]);
});

it('asks for a text until there is one', () => {
  const onPress = jest.fn();
  act(() => showInputPopup({title: 'Code', btnText: 'Send', value: ' ', onPress}));
  wait(300);
  press('Send');
  wait(300);
  expect([onPress.mock.calls, buttons()]).toEqual([[], ['Send']]);

  type(' 4711 ');
  press('Send');
  press('Send');
  wait(300);
  expect([onPress.mock.calls, buttons()]).toEqual([[[' 4711 ']], []]);
});
