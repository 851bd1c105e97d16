import {useRoute} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';

import {APP_CONFIGS, EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {later} from '@/core/stay';

/** Loads a menu screen's content anew when the menu has opened it, but not when the user only comes back to it. */
export function useFetchOnFocus(fetch: () => unknown): void {
  const hasFocus = useScreenFocus();
  // The menu hands them over anew also when the screen is the one that shows.
  const {params} = useRoute();
  const run = useEffectEvent(fetch);
  useEffect(() => {
    if (!hasFocus || !EVENT_CONSTANTS.fetchOnFocus) return undefined;
    EVENT_CONSTANTS.fetchOnFocus = false;
    const timer = later(APP_CONFIGS.fetchTimeout, () => void run());
    return () => clearTimeout(timer);
  }, [hasFocus, params]);
}
