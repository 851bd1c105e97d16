import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';

import {APP_CONFIGS, EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {later} from '@/state/stay';

/** Loads a menu screen's content anew when the menu has opened it, but not when the user only comes back to it. `fetch` stays the same function. */
export function useFetchOnFocus(fetch: () => unknown): void {
  useFocusEffect(
    useCallback(() => {
      if (!EVENT_CONSTANTS.fetchOnFocus) return undefined;
      EVENT_CONSTANTS.fetchOnFocus = false;
      const timer = later(APP_CONFIGS.fetchTimeout, () => void fetch());
      return () => clearTimeout(timer);
    }, [fetch]),
  );
}
