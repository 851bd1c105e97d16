/*
 * The contract for telling whether the app is in front.
 */
import {type Remove} from './shared.types';

export type AppStateName = 'active' | 'background';

export interface AppStateModule {
  currentAppState(): AppStateName;
  onAppStateChange(listener: (state: AppStateName) => void): Remove;
}
