/*
 * Overrides React Native's `Appearance` so that a demo action can impose a colour scheme. While
 * one is chosen, the system's changes are held back; any value but "light" or "dark" returns to
 * the system's scheme.
 */
import {Appearance} from 'react-native';

import {onDemoAction} from './demoControls';

type ColorScheme = ReturnType<typeof Appearance.getColorScheme>;
type Listener = (preferences: {colorScheme: ColorScheme}) => void;

/**
 * Taken before the override, which would otherwise end up calling itself.
 */
const {getColorScheme, addChangeListener} = Appearance;
const listeners = new Set<Listener>();
let chosen: ColorScheme | undefined;

/** Lets the page around the app switch between light and dark as the phone's settings do. */
export function followChosenAppearance(): void {
  Object.assign(Appearance, {
    getColorScheme: () => chosen ?? getColorScheme(),
    addChangeListener(listener: Listener) {
      const subscription = addChangeListener(preferences => {
        if (!chosen) listener(preferences);
      });
      listeners.add(listener);
      return {
        remove() {
          subscription.remove();
          listeners.delete(listener);
        },
      };
    },
  });
  onDemoAction('appearance', value => {
    chosen = value === 'light' || value === 'dark' ? value : undefined;
    // Read through the override, so listeners get the system's scheme once the choice is lifted.
    const colorScheme = Appearance.getColorScheme();
    listeners.forEach(listener => listener({colorScheme}));
  });
}
