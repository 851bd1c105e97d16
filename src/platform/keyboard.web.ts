import {type KeyboardEventName, type KeyboardFrame, type KeyboardModule} from './keyboard.types';

const listeners: Record<KeyboardEventName, Set<(frame: KeyboardFrame) => void>> = {
  didShow: new Set(),
  didChangeFrame: new Set(),
  didHide: new Set(),
};

let height = 0;

// Only the keyboard of a touch device makes the visible part of the page much lower than the page itself.
const viewport = window.visualViewport;
viewport?.addEventListener('resize', () => {
  const covered = Math.round(window.innerHeight - viewport.height * viewport.scale);
  const newHeight = covered > 120 ? covered : 0;
  if (newHeight === height) return;
  const wasShown = height > 0;
  height = newHeight;
  const frame = {height, screenY: window.innerHeight - height, duration: 0};
  const event = !height ? 'didHide' : wasShown ? 'didChangeFrame' : 'didShow';
  listeners[event].forEach(listener => listener(frame));
});

export const onKeyboard: KeyboardModule['onKeyboard'] = (event, listener) => {
  listeners[event].add(listener);
  return () => listeners[event].delete(listener);
};

export const hideKeyboard: KeyboardModule['hideKeyboard'] = () => {
  // A button keeps the focus, so that it has it again when the overlay it opened has gone.
  const {activeElement} = document;
  if (activeElement instanceof HTMLInputElement || activeElement instanceof HTMLTextAreaElement) activeElement.blur();
};

export const isKeyboardShown: KeyboardModule['isKeyboardShown'] = () => height > 0;

// The page's own "on-drag" also answers scrolling by wheel and by the app, and so takes the focus from a search field
// whose results change.
export const hideOnDrag = {onTouchMoveCapture: hideKeyboard} as KeyboardModule['hideOnDrag'];

/** The focus would go to the button. */
export const keepOnPress: KeyboardModule['keepOnPress'] = {onMouseDown: (event: Event) => event.preventDefault()};
