import {NavigationContainer, type ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {type ComponentType, type ReactNode} from 'react';
import {Provider} from 'react-redux';

import {navigationRef} from '@/core/navigation/navigationRef';
import {useBackPress} from '@/core/navigation/useBackPress';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {isRTL} from '@/platform/layoutDirection';
import {store} from '@/state/store';

const Stack = createNativeStackNavigator<ParamListBase>();

type ShowcaseStackProps = {
  /** The section, which opens the others by their names. */
  start: ComponentType;
  screens: Record<string, ComponentType>;
  /** Lies above the screens. */
  children?: ReactNode;
};

/** For parts that are screens of their own, or write the state, which the showcase's own sample does not allow. */
export function ShowcaseStack({start, screens, children}: ShowcaseStackProps) {
  useBackPress(() => {
    const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
    if (canGoBack) navigationRef.goBack();
    return canGoBack;
  });
  return (
    <Provider store={store}>
      <NavigationContainer ref={navigationRef} direction={isRTL() ? 'rtl' : 'ltr'} documentTitle={{enabled: false}}>
        <Stack.Navigator screenOptions={{contentStyle: BackgroundColor(SKColors.grey10)}}>
          <Stack.Screen name="Start" component={start} options={{headerShown: false}} />
          {Object.entries(screens).map(([name, component]) => (
            <Stack.Screen key={name} name={name} component={component} />
          ))}
        </Stack.Navigator>
        {children}
      </NavigationContainer>
    </Provider>
  );
}
