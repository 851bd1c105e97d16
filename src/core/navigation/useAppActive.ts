import {useSyncExternalStore} from 'react';

import {currentAppState, onAppStateChange} from '@/platform/appState';

/** Whether the user has the app in front of them. */
export const useAppActive = (): boolean => useSyncExternalStore(onAppStateChange, currentAppState) === 'active';
