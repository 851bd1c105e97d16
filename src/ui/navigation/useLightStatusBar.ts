import {useEffect} from 'react';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {showStatusBar} from '@/platform/statusBar';

/** The screen before shows its own look until this one covers it. */
const COVERED_AFTER = 300;

/**
 * Writes the system's bar in white for as long as a screen with a dark top has the focus, and its navigation buttons
 * too where the screen `isAllDark`.
 */
export function useLightStatusBar(isAllDark = false): void {
  const hasFocus = useScreenFocus();
  useEffect(() => {
    if (!hasFocus) return undefined;
    let remove: (() => void) | undefined;
    const timer = setTimeout(() => {
      remove = showStatusBar({content: 'light', buttons: isAllDark ? 'light' : undefined});
    }, COVERED_AFTER);
    return () => {
      clearTimeout(timer);
      remove?.();
    };
  }, [hasFocus, isAllDark]);
}
