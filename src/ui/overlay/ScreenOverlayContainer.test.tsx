/*
 * Drives the overlay stack and the toasts through their managers, with real animations on fake
 * timers, and checks what is on the page at chosen moments. Most of it is about timing: touches
 * that come too early, second taps during closing, and callbacks that must come once. The stack is
 * shared by all the tests, so each one ends with its own overlays gone.
 */
import {act} from 'react';

import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {showAlert} from '@/core/ui/showAlert';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {TouchGuard} from '@/core/ui/TouchGuard';
import {draw} from '@/ui/testing/draw';
import {ScreenOverlayContainer} from './ScreenOverlayContainer';

// In tests react-native-web lets every animation end at once; here it matters what happens while one runs.
jest.mock('react-native-web/dist/vendor/react-native/Animated/AnimatedMock', () =>
  jest.requireActual('react-native-web/dist/vendor/react-native/Animated/AnimatedImplementation'),
);

let container: HTMLElement;
const {shared} = ScreenOverlayManager;
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
/**
 * Matches elements whose whole text is the given one. Wrappers around a single label match too,
 * and since parents come before their children in the page, the last match is the innermost.
 */
const find = (text: string) =>
  [...container.querySelectorAll<HTMLElement>('*')].filter(({textContent}) => textContent === text).at(-1);
/** A touch goes through what takes none, unlike a click in this page. */
const isTouchable = (element: Element) =>
  getComputedStyle(element.closest('[role=dialog]') ?? element).pointerEvents !== 'none';
const press = (text: string) =>
  act(() => {
    // A scripted click reaches an element even where pointer events are off, so this check is what
    // makes a press behave like a touch. A text that isn't found is passed over silently.
    const found = find(text);
    if (found && isTouchable(found)) found.click();
  });

beforeAll(() => {
  // Comes before the drawing, so that timers started by the first render are already under the
  // tests' control.
  jest.useFakeTimers();
  container = draw(
    <TouchGuard>
      <ScreenOverlayContainer />
      <SKToastMsg />
    </TouchGuard>,
  );
});

describe('the overlay stack', () => {
  const escape = () => window.dispatchEvent(new KeyboardEvent('keydown', {key: 'Escape'}));

  // The last column is the expected number of `onHide` calls: 1 when the overlay is closed or
  // left, 0 when `hide` takes it off directly. `onRemoved` is expected once in every case.
  it.each([
    ['closed by its id', true, (id: string) => ScreenOverlayManager.close(id), 1],
    ['closed twice', true, (id: string) => [1, 2].forEach(() => ScreenOverlayManager.close(id)), 1],
    ['left by the back key', true, escape, 1],
    ['taken off at once', true, (id: string) => ScreenOverlayManager.hide(id), 0],
    ['without a frame', false, (id: string) => ScreenOverlayManager.hide(id), 0],
  ])('tells the end of an overlay once: %s', (_case, framed, leave, hides) => {
    const onRemoved = jest.fn();
    const onHide = jest.fn();
    let id = '';
    act(() => {
      ScreenOverlayManager.showCustomView(<SKTextLabel key="below" text="below" />);
      id = ScreenOverlayManager.showCustomView(<SKTextLabel key="top" text="top" />, framed, {onRemoved}, onHide);
    });
    wait(300);
    expect(find('top')).toBeDefined();

    act(() => void leave(id));
    wait(300);

    expect(find('top')).toBeUndefined();
    expect(find('below')).toBeDefined();
    expect([onRemoved.mock.calls.length, onHide.mock.calls.length]).toEqual([1, hides]);
    // Takes off the lower overlay as well, so the next case starts from an empty stack.
    act(() => ScreenOverlayManager.hide());
    expect([shared.arrOverlays, shared.arrPopupIds]).toEqual([[], []]);
  });

  it('closes by a touch beside it, but not by the second tap of the double tap that opened it', () => {
    // The element just before the dialog in the page is the area beside the sheet, which takes the
    // closing touch.
    const touchBeside = () =>
      act(() => (find('sheet')?.closest('[role=dialog]')?.previousElementSibling as HTMLElement | null)?.click());
    act(() => void ScreenOverlayManager.showCustomView(<SKTextLabel text="sheet" />));
    // The first touch comes 100 ms after opening and must be ignored; the second comes at 400 ms
    // and must close the sheet.
    wait(100);
    touchBeside();
    wait(300);
    expect(find('sheet')).toBeDefined();
    touchBeside();
    wait(300);
    expect(find('sheet')).toBeUndefined();
  });

  it('takes no second choice from a sheet that the first one closes', () => {
    // `id` is assigned only after this function is made, which works because it is read at the
    // time of the press.
    const choose = jest.fn(() => ScreenOverlayManager.close(id));
    let id = '';
    act(() => {
      id = ScreenOverlayManager.showCustomView(<SKTextLabel text="choice" onPress={choose} />);
    });
    wait(300);
    press('choice');
    wait(100);
    press('choice');
    wait(300);
    expect([choose.mock.calls.length, find('choice')]).toEqual([1, undefined]);
  });

  it('keeps an alert that the button of another one opens', () => {
    const answers: string[] = [];
    act(() =>
      showAlert({
        title: 'first',
        primary: 'Next',
        onPress: answer => {
          answers.push(answer);
          showAlert({title: 'second', primary: 'Done'}, false, true);
        },
      }),
    );
    wait(100);
    // Nobody can have read it yet.
    press('Next');
    expect(answers).toEqual([]);
    wait(300);
    // The second tap of a double tap.
    press('Next');
    press('Next');
    // Both ids are still there: the first alert is on its way out while the second has already
    // been added. Two quick presses left only one answer.
    expect([answers, shared.arrPopupIds.length]).toEqual([['primary'], 2]);
    wait(300);
    expect([find('first'), find('second')]).toEqual([undefined, expect.anything()]);

    // The back key must leave this alert standing; only its button ends it.
    act(() => void escape());
    wait(300);
    expect(find('second')).toBeDefined();
    press('Done');
    wait(300);
    expect(find('second')).toBeUndefined();
  });
});

it('lets a toast be touched away, but not by the second tap of the double tap that brought it', () => {
  // Touches are heard by the page.
  document.body.append(container);
  const touch = () =>
    act(() => {
      for (const type of ['mousedown', 'mouseup']) {
        find('refused')?.dispatchEvent(new MouseEvent(type, {bubbles: true, buttons: type === 'mousedown' ? 1 : 0}));
      }
    });
  act(() => SKToastMsg.showToast({title: 'refused'}));
  // Touched at 200 ms, the toast must still be there at 800 ms; the touch at that moment must have
  // removed it by 1400 ms.
  wait(200);
  touch();
  wait(600);
  expect(find('refused')).toBeDefined();
  touch();
  wait(600);
  expect(find('refused')).toBeUndefined();
});

it('shows a toast that comes while another slides out, and ends each of them once', () => {
  const ended: string[] = [];
  const toast = (title: string) =>
    act(() => SKToastMsg.showToast({title, type: 'success', onCompletion: () => ended.push(title)}));

  // Counted from here, 'read' comes at 1000 ms and 'last' at 3700 ms. At 5700 ms 'last' must still
  // show, and at 7200 ms it must be gone. 'replaced' gives way to 'read' early, and its
  // `onCompletion` is not expected at all.
  toast('replaced');
  wait(1000);
  toast('read');
  wait(2700);
  toast('last');
  wait(2000);
  expect([find('last') !== undefined, ended]).toEqual([true, ['read']]);
  wait(1500);
  expect([find('last'), ended]).toEqual([undefined, ['read', 'last']]);
});
