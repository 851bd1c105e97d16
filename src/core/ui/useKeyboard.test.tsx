/*
 * Drives the keyboard hook through a changing viewport height and fake timers, and compares what
 * its listeners were told. Both tests write to one shared list, which is emptied after each look.
 */
import {NavigationContext} from '@react-navigation/native';
import {act, useState} from 'react';
import {AppRegistry} from 'react-native';

import type * as KeyboardHook from './useKeyboard';

/**
 * It must be on `window` before the hook's module is required below.
 */
const viewport = Object.assign(new EventTarget(), {height: window.innerHeight, scale: 1});
Object.assign(window, {visualViewport: viewport});
// The browser's keyboard is found when its module loads.
const {useKeyboard} = jest.requireActual<typeof KeyboardHook>('./useKeyboard');

/**
 * The keyboard's height is what the viewport lacks of the window's.
 */
function cover(height: number) {
  viewport.height = window.innerHeight - height;
  viewport.dispatchEvent(new Event('resize'));
}

const told: string[] = [];
function Listener({name, delay}: {name: string; delay?: number}) {
  useKeyboard({
    delay,
    onShow: ({height}) => told.push(`${name} ${height}`),
    onHide: () => told.push(`${name} hidden`),
  });
  return null;
}

it('tells the newest view of the keyboard, once a sheet has opened, and every view that it has gone', () => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  jest.useFakeTimers();
  let showSheet = (_isShown: boolean) => {};
  AppRegistry.registerComponent('keyboard', () => () => {
    const [hasSheet, setSheet] = useState(true);
    showSheet = setSheet;
    return (
      <>
        <Listener name="screen" />
        {hasSheet && <Listener name="sheet" delay={300} />}
      </>
    );
  });
  act(() => AppRegistry.runApplication('keyboard', {rootTag: document.body}));
  const after = (time: number) => {
    jest.advanceTimersByTime(time);
    return told.splice(0);
  };

  // The sheet's wait of 300 starts here. The change to 260 after 100 doesn't restart it, so one
  // report comes at 300, with the newest height.
  cover(200);
  expect(after(100)).toEqual([]);
  cover(260);
  expect(after(100)).toEqual([]);
  expect(after(100)).toEqual(['sheet 260']);
  // The first wait is over, so the sheet now hears of the keyboard without delay.
  cover(0);
  cover(300);
  expect(after(0)).toEqual(['screen hidden', 'sheet hidden', 'sheet 300']);

  // With the sheet gone, the screen is the newest listener again.
  act(() => showSheet(false));
  cover(0);
  cover(280);
  expect(after(0)).toEqual(['screen hidden', 'screen 280']);
  // The sheet's field takes the keyboard over.
  act(() => showSheet(true));
  // No event comes here: the new sheet finds the keyboard already up, and waits its own 300 first.
  expect(after(300)).toEqual(['sheet 280']);
  cover(0);
  expect(after(0)).toEqual(['screen hidden', 'sheet hidden']);
});

it('tells the screen that is opened again, though others were opened after it', () => {
  jest.useFakeTimers();
  let open = (_name: string) => {};
  AppRegistry.registerComponent('menu', () => () => {
    const [opened, setOpened] = useState('news');
    open = setOpened;
    // Only the opened name reports focus, and both screens stay mounted.
    const screen = (name: string) => ({isFocused: () => name === opened, addListener: () => () => undefined}) as never;
    return ['news', 'travel'].map(name => (
      <NavigationContext key={name} value={screen(name)}>
        <Listener name={name} />
      </NavigationContext>
    ));
  });
  act(() => AppRegistry.runApplication('menu', {rootTag: document.body.appendChild(document.createElement('div'))}));
  const typeIn = (name: string) => {
    act(() => open(name));
    cover(300);
    jest.advanceTimersByTime(0);
    // The first test's views are still mounted and listening; their names begin with "s", so they
    // are left out.
    const heard = told.splice(0).filter(each => !each.startsWith('s'));
    cover(0);
    told.length = 0;
    return heard;
  };
  // The second "news" matters: it mounted before "travel" but has to count as newest again.
  expect(['news', 'travel', 'news'].map(typeIn)).toEqual([['news 300'], ['travel 300'], ['news 300']]);
});
