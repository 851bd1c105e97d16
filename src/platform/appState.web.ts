/*
 * Derives the app's state from the tab's visibility and from a flag that the demo's actions set;
 * either is enough for the background. Both sources end in reportChange, which calls the
 * listeners.
 */
import {type AppStateModule, type AppStateName} from './appState.types';
import {onDemoAction} from './demoControls';

let isSentAway = false;
const listeners = new Set<(state: AppStateName) => void>();

export const currentAppState: AppStateModule['currentAppState'] = () =>
  document.visibilityState === 'hidden' || isSentAway ? 'background' : 'active';

let lastState = currentAppState();

function reportChange() {
  const state = currentAppState();
  // If the tab is hidden after the demo sent the app away, the state stays the same and nobody is
  // called.
  if (state === lastState) return;
  lastState = state;
  listeners.forEach(listener => listener(state));
}

document.addEventListener('visibilitychange', reportChange);
onDemoAction('background', () => {
  isSentAway = true;
  reportChange();
});
onDemoAction('foreground', () => {
  isSentAway = false;
  reportChange();
});

export const onAppStateChange: AppStateModule['onAppStateChange'] = listener => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
