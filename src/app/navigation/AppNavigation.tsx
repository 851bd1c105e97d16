import {DefaultTheme, NavigationContainer} from '@react-navigation/native';
import {useContext, useEffect} from 'react';

import {LaterPartsContext} from '@/app/LaterPartsContext';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {navigationRef} from '@/core/navigation/navigationRef';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {isRTL} from '@/platform/layoutDirection';
import {useAppSelector} from '@/state/hooks';
import {store} from '@/state/store';
import {ScreenOverlayContainer} from '@/ui/overlay/ScreenOverlayContainer';
import {SplashNavigator} from './SplashNavigator';
import {useExitRule} from './useExitRule';

const RETRY_MS = 500;

function openSignIn(): void {
  const event = store.getState().appEvent.eventInfo;
  if (!navigationRef.isReady()) setTimeout(() => Events.trigger(EventNames.OpenSignIn), RETRY_MS);
  else if (event) NavigationUtil.navigate('Common', {screen: 'SignIn', params: {event}});
}

/** All screens. Whoever enters or leaves an event begins with a new set of them. */
export function AppNavigation() {
  const parts = useContext(LaterPartsContext);
  const {isDarkMode} = useContext(ThemeContext);
  const showSplash = useAppSelector(state => state.appTemp.showSplash);
  const insideEvent = useAppSelector(state => state.appEvent.insideEvent);
  const container = insideEvent ? 1 : 2;

  useExitRule(container);
  useEffect(() => Events.subscribe(EventNames.OpenSignIn, 'AppNavigation', openSignIn), []);

  const MainNavigator = insideEvent ? parts?.RootNavigator : parts?.OnboardingNavigator;
  const Navigator = (!showSplash && MainNavigator) || SplashNavigator;
  const ground = colorWithOpacity(SKColors.white);
  const theme = {
    ...DefaultTheme,
    dark: isDarkMode,
    colors: {...DefaultTheme.colors, background: ground, card: ground},
  };
  return (
    <NavigationContainer
      key={container}
      ref={navigationRef}
      theme={theme}
      direction={isRTL() ? 'rtl' : 'ltr'}
      // The tab of the browser keeps the app's name.
      documentTitle={{enabled: false}}
    >
      <ScreenOverlayContainer>
        <Navigator />
        {parts && <parts.TurnOnPush />}
      </ScreenOverlayContainer>
    </NavigationContainer>
  );
}
