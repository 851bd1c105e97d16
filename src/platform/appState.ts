/*
 * Reduces the system's states to two: whatever isn't active counts as background. A listener can
 * therefore hear 'background' twice running, as when 'inactive' comes before it.
 */
import {AppState, type AppStateStatus} from 'react-native';

import {type AppStateModule, type AppStateName} from './appState.types';

const nameOf = (status: AppStateStatus): AppStateName => (status === 'active' ? 'active' : 'background');

export const currentAppState: AppStateModule['currentAppState'] = () => nameOf(AppState.currentState);

export const onAppStateChange: AppStateModule['onAppStateChange'] = listener => {
  const subscription = AppState.addEventListener('change', status => listener(nameOf(status)));
  return () => subscription.remove();
};
