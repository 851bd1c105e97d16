import {useCallback, useEffect, useEffectEvent, useRef} from 'react';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type KeyboardFrame} from '@/platform/keyboard.types';
import {SKKeyboardEvents} from './SKKeyboardEvents';

interface KeyboardReactions {
  enabled?: boolean;
  /** Milliseconds to wait before the first keyboard, for content that focuses a field as it opens. */
  delay?: number;
  /** The keyboard came, or changed its height, while the screen around has the focus. */
  onShow: (frame: KeyboardFrame) => void;
  onHide: (frame: KeyboardFrame) => void;
}

/**
 * Tells the newest of the views that use it about the keyboard, also about one that was there before the view. A screen
 * that is opened again counts as new.
 */
export function useKeyboard({enabled = true, delay = 0, onShow, onHide}: KeyboardReactions): void {
  const isFocused = useScreenFocus();
  const wait = useRef(delay);
  const isNew = useRef(true);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const stopWaiting = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = undefined;
  }, []);
  const show = useEffectEvent(onShow);
  const hide = useEffectEvent(onHide);

  useEffect(() => {
    if (!enabled || !isFocused) return undefined;
    let latest: KeyboardFrame;
    const shown = (frame: KeyboardFrame) => {
      latest = frame;
      // A change during the first wait doesn't cut it short: the content is still on its way.
      timer.current ??= setTimeout(() => {
        timer.current = undefined;
        wait.current = 0;
        show(latest);
      }, wait.current);
    };

    const ids = [SKKeyboardEvents.addListener('show', shown), SKKeyboardEvents.addListener('change', shown)];
    // A field of a sheet can take the keyboard over from the screen below, which the system doesn't tell. That of a
    // screen from which the user comes back is about to go.
    if (isNew.current && SKKeyboardEvents.frame) shown(SKKeyboardEvents.frame);
    isNew.current = false;
    return () => {
      stopWaiting();
      ids.forEach(id => SKKeyboardEvents.removeListener(id));
    };
  }, [enabled, isFocused, stopWaiting]);

  // Also for a screen that was left while its keyboard was up.
  useEffect(() => {
    if (!enabled) return undefined;
    const id = SKKeyboardEvents.addListener('hide', frame => {
      stopWaiting();
      hide(frame);
    });
    return () => SKKeyboardEvents.removeListener(id);
  }, [enabled, stopWaiting]);
}
