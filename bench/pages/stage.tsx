import {NavigationContainer} from '@react-navigation/native';
import {type ComponentType, useSyncExternalStore} from 'react';
import {SafeAreaProvider} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import {navigationRef} from '@/core/navigation/navigationRef';
import {PlainStack} from '@/core/navigation/testing/PlainStack';
import {PlatformRoot} from '@/platform/PlatformRoot';
import {store} from '@/state/store';
import {ScreenOverlayContainer} from '@/ui/overlay/ScreenOverlayContainer';
import {settle} from './moments';

/** The menu tab to which the screen on the stage belongs. */
export const TAB = 201;

const listeners = new Set<() => void>();
let screen: ComponentType | undefined;

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Puts a screen onto the page, and waits until it has settled. Without one the page is empty. */
export async function show(next?: ComponentType): Promise<void> {
  screen = next;
  listeners.forEach(tell => tell());
  await settle();
}

function Current() {
  const Screen = useSyncExternalStore(subscribe, () => screen);
  return Screen ? <Screen /> : null;
}

/** What stands around a screen in the app. */
export function Stage() {
  return (
    <SafeAreaProvider>
      <PlatformRoot>
        <Provider store={store}>
          <NavigationContainer ref={navigationRef}>
            <PlainStack.Navigator>
              <PlainStack.Screen name="Page" component={Current} initialParams={{navId: `${TAB}`, title: 'Page'}} />
            </PlainStack.Navigator>
          </NavigationContainer>
          <ScreenOverlayContainer />
        </Provider>
      </PlatformRoot>
    </SafeAreaProvider>
  );
}
