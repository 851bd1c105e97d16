import {uuidv4} from '@/core/common/text';
import {onKeyboard} from '@/platform/keyboard';
import {type KeyboardFrame} from '@/platform/keyboard.types';

type KeyboardEventKind = 'show' | 'change' | 'hide';
type Listener = (frame: KeyboardFrame) => void;

/**
 * Hands the coming of the keyboard to the newest listener alone, so that what lies under a sheet stays still. Its going
 * reaches all: a screen may have been lifted before the sheet came.
 */
class KeyboardEvents {
  /** Undefined while no keyboard is shown. */
  frame: KeyboardFrame | undefined;

  private readonly listeners: Record<KeyboardEventKind, Map<string, Listener>> = {
    show: new Map(),
    change: new Map(),
    hide: new Map(),
  };

  constructor() {
    onKeyboard('didShow', frame => this.tellNewest('show', frame));
    onKeyboard('didChangeFrame', frame => this.tellNewest('change', frame));
    onKeyboard('didHide', frame => {
      this.frame = undefined;
      this.listeners.hide.forEach(listener => listener(frame));
    });
  }

  addListener(kind: KeyboardEventKind, listener: Listener): string {
    const id = uuidv4();
    this.listeners[kind].set(id, listener);
    return id;
  }

  removeListener(id?: string): void {
    if (id) Object.values(this.listeners).forEach(held => held.delete(id));
  }

  private tellNewest(kind: 'show' | 'change', frame: KeyboardFrame): void {
    this.frame = frame;
    [...this.listeners[kind].values()].at(-1)?.(frame);
  }
}

export const SKKeyboardEvents = new KeyboardEvents();
