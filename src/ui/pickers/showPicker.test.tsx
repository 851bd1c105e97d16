/*
 * Drives the picker and the input popup through a real overlay container, with fake timers in
 * place of the slides and the typing pause. The container is drawn once and shared, so each test
 * has to close what it opened.
 */
import {act} from 'react';

import {SKKeyboardEvents} from '@/core/ui/SKKeyboardEvents';
import {ScreenOverlayContainer} from '@/ui/overlay/ScreenOverlayContainer';
import {showInputPopup} from '@/ui/popups/showInputPopup';
import {draw} from '@/ui/testing/draw';
import {enterText} from '@/ui/testing/enterText';
import {showPicker} from './showPicker';

let container: HTMLElement;
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
/**
 * Finds the picker's rows because these requests name no `selected`; with one the rows would be
 * radio buttons.
 */
const touchAreas = () => [...container.querySelectorAll<HTMLElement>('[role=button]')];
const buttons = () => touchAreas().map(({textContent}) => textContent);
/**
 * A text that no button bears is passed over silently.
 */
const press = (text: string) =>
  act(() =>
    touchAreas()
      .find(({textContent}) => textContent === text)
      ?.click(),
  );
const type = (text: string) => enterText(container.querySelector('input'), text);

beforeAll(() => {
  jest.useFakeTimers();
  container = draw(<ScreenOverlayContainer />);
});

it('finds entries after a pause in typing, takes signs as they are and reports the place as shown', () => {
  const onSelect = jest.fn();
  // Twelve entries, since the search field appears only above ten.
  const titles = ['axb', 'New A.B', '<en>a.b</en><fr>axb</fr>', ...'123456789'];
  act(() => void showPicker({data: titles.map((title, place) => ({id: `id${place}`, title})), onSelect}));
  wait(300);
  expect(buttons()).toContain('axb');

  // Taken as a pattern, "a.b" would match "axb" too. The third title matches by its English part.
  for (const text of ['a', 'a.', 'a.b']) type(text);
  // Counted from the last change: one millisecond before the pause ends the old list still stands.
  wait(199);
  expect(buttons()).toContain('axb');
  wait(1);
  expect(buttons()).toEqual(['New A.B', 'a.b']);

  press('a.b');
  // The second tap of a double tap.
  press('New A.B');
  // Second in the list as shown, hence 1, although it is third in the data; the title keeps its
  // language tags.
  expect(onSelect.mock.calls).toEqual([['id2', titles[2], 1]]);
  wait(300);
  expect(buttons()).toEqual([]);
});

it('keeps the keyboard of its search from moving the form below', () => {
  const form = jest.fn();
  SKKeyboardEvents.addListener('show', form);
  act(() => void showPicker({data: [...'123456789ab'].map(title => ({id: title, title})), onSelect: jest.fn()}));
  wait(300);
  SKKeyboardEvents['tellNewest']('show', {height: 300, screenY: 340, duration: 0});
  expect(form).not.toHaveBeenCalled();
  // Chooses an entry only to leave the container empty for the next test.
  press('b');
  wait(300);
});

it('asks for a text until there is one', () => {
  const onPress = jest.fn();
  act(() => showInputPopup({id: 'code', title: 'Code', btnText: 'Send', value: ' ', onPress}));
  wait(300);
  press('Send');
  wait(300);
  // A blank counts as no text, so the popup stays open.
  expect([onPress.mock.calls, buttons()]).toEqual([[], ['Send']]);

  type(' 4711 ');
  press('Send');
  press('Send');
  wait(300);
  // Two presses report once, and the text keeps its outer blanks.
  expect([onPress.mock.calls, buttons()]).toEqual([[[' 4711 ']], []]);
});
