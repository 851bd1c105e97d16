import {uuidv4} from '@/core/common/text';
import {onKeyboard} from '@/platform/keyboard';
import {type KeyboardFrame} from '@/platform/keyboard.types';

type KeyboardEventKind = 'show' | 'change' | 'hide';
type Listener = (frame: KeyboardFrame) => void;

/** Hands each event of the keyboard to the newest listener alone, so that what lies under a sheet stays still. */
class KeyboardEvents {
  private readonly listeners: Record<KeyboardEventKind, Map<string, Listener>> = {
    show: new Map(),
    change: new Map(),
    hide: new Map(),
  };

  constructor() {
    onKeyboard('didShow', frame => this.tell('show', frame));
    onKeyboard('didChangeFrame', frame => this.tell('change', frame));
    onKeyboard('didHide', frame => this.tell('hide', frame));
  }

  addListener(kind: KeyboardEventKind, listener: Listener): string {
    const id = uuidv4();
    this.listeners[kind].set(id, listener);
    return id;
  }

  removeListener(id?: string): void {
    if (id) Object.values(this.listeners).forEach(held => held.delete(id));
  }

  private tell(kind: KeyboardEventKind, frame: KeyboardFrame): void {
    [...this.listeners[kind].values()].at(-1)?.(frame);
  }
}

export const SKKeyboardEvents = new KeyboardEvents();
