import {useEffect} from 'react';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {showStatusBar} from '@/platform/statusBar';

/** The screen before shows its own look until this one covers it. */
const COVERED_AFTER = 300;

/** Writes the system's bar in white for as long as a screen with a dark top has the focus. */
export function useLightStatusBar(): void {
  const hasFocus = useScreenFocus();
  useEffect(() => {
    if (!hasFocus) return undefined;
    let remove: (() => void) | undefined;
    const timer = setTimeout(() => (remove = showStatusBar({content: 'light'})), COVERED_AFTER);
    return () => {
      clearTimeout(timer);
      remove?.();
    };
  }, [hasFocus]);
}
