import {useEffect, useEffectEvent, useRef} from 'react';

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

/** Tells the newest of the views that use it about the keyboard, also about one that was there before the view. */
export function useKeyboard({enabled = true, delay = 0, onShow, onHide}: KeyboardReactions): void {
  const isFocused = useScreenFocus();
  const wait = useRef(delay);
  const show = useEffectEvent((frame: KeyboardFrame) => {
    if (isFocused) onShow(frame);
  });
  const hide = useEffectEvent(onHide);

  useEffect(() => {
    if (!enabled) return undefined;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let latest: KeyboardFrame;
    const shown = (frame: KeyboardFrame) => {
      latest = frame;
      // A change during the first wait doesn't cut it short: the content is still on its way.
      timer ??= setTimeout(() => {
        timer = undefined;
        wait.current = 0;
        show(latest);
      }, wait.current);
    };
    const stopWaiting = () => {
      clearTimeout(timer);
      timer = undefined;
    };

    const ids = [
      SKKeyboardEvents.addListener('show', shown),
      SKKeyboardEvents.addListener('change', shown),
      SKKeyboardEvents.addListener('hide', frame => {
        stopWaiting();
        hide(frame);
      }),
    ];
    // A field of a sheet can take the keyboard over from the screen below, which the system doesn't tell.
    if (SKKeyboardEvents.frame) shown(SKKeyboardEvents.frame);
    return () => {
      stopWaiting();
      ids.forEach(id => SKKeyboardEvents.removeListener(id));
    };
  }, [enabled]);
}
