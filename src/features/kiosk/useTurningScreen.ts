import {useEffect} from 'react';

import {device} from '@/platform/device';
import {allowAllOrientations, lockPortrait} from '@/platform/orientation';

/** Lets a tablet stand as it likes while the screen is open; the rest of the app is upright. */
export function useTurningScreen(): void {
  useEffect(() => {
    if (device.isTablet) void allowAllOrientations();
    return () => void lockPortrait();
  }, []);
}
