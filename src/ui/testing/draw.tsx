/*
 * Renders content inside the providers for safe area, store and navigation, and returns the
 * element that holds the result. Rendering runs within `act`, so effects have run by then.
 */
import {NavigationContext} from '@react-navigation/native';
import {act, type ContextType, type ReactNode} from 'react';
import {createRoot} from 'react-dom/client';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import {store as appStore} from '@/state/store';

type Move = {payload: {name: string; params?: object}};

/**
 * Given as initial metrics, because the safe area provider draws no children until it knows its
 * insets.
 */
const metrics = {frame: {x: 0, y: 0, width: 390, height: 844}, insets: {top: 0, left: 0, right: 0, bottom: 0}};

/** Draws a part of the interface by itself. Moves to other screens go to `onMove`. */
export function draw(
  content: ReactNode,
  {store = appStore, onMove}: {store?: typeof appStore; onMove?: (name: string, params?: object) => void} = {},
): HTMLElement {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  // Has `dispatch` alone, which passes on the name and params of an action's payload. Without
  // `onMove` the context value is undefined.
  const navigation = onMove && {dispatch: ({payload}: Move) => onMove(payload.name, payload.params)};
  // Never attached to the document, so look things up through the returned element.
  const container = document.createElement('div');
  act(() =>
    createRoot(container).render(
      <SafeAreaProvider initialMetrics={metrics}>
        <Provider store={store}>
          <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
            {content}
          </NavigationContext>
        </Provider>
      </SafeAreaProvider>,
    ),
  );
  return container;
}
