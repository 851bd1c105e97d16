import {NavigationContainerRefContext} from '@react-navigation/native';
import {Activity, useContext, useEffect, useMemo} from 'react';
import {StyleSheet, View} from 'react-native';

import {LaterPartsContext} from '@/app/LaterPartsContext';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {navigationRef} from '@/core/navigation/navigationRef';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {drawsAhead} from '@/platform/screenMotion';
import {useAppSelector} from '@/state/hooks';
import {store} from '@/state/store';
import {ScreenOverlayContainer} from '@/ui/overlay/ScreenOverlayContainer';
import {ScreenContainer} from './ScreenContainer';
import {SplashNavigator} from './SplashNavigator';
import {useExitRule} from './useExitRule';
import {useWaking} from './useWaking';

const RETRY_MS = 500;

function openSignIn(): void {
  const event = store.getState().appEvent.eventInfo;
  if (!navigationRef.isReady()) setTimeout(() => Events.trigger(EventNames.OpenSignIn), RETRY_MS);
  else if (event) NavigationUtil.navigate('Common', {screen: 'SignIn', params: {event}});
}

/** All screens. Whoever enters or leaves an event begins with a new set of them. */
export function AppNavigation() {
  const parts = useContext(LaterPartsContext);
  const insideEvent = useAppSelector(state => state.appEvent.insideEvent);
  const hasMenu = useAppSelector(state => state.appEvent.appTabs.length > 0);
  const isDrawnAhead = drawsAhead && insideEvent && hasMenu;
  const Navigator = insideEvent ? parts?.RootNavigator : parts?.OnboardingNavigator;
  const onSplash = useAppSelector(state => state.appTemp.showSplash) || !Navigator;
  // Nobody knows how long a video takes.
  const hasVideo = useAppSelector(state => Boolean(state.appEvent.eventInfo?.splashvideo));
  const isAwake = useWaking(onSplash && isDrawnAhead && !hasVideo);
  const container = `${insideEvent ? 'event' : 'onboarding'}${onSplash ? ' splash' : ''}`;
  // The same element again, so that the end of the splash shows the screens without drawing them anew.
  const screens = useMemo(
    () =>
      Navigator && (
        <ScreenContainer>
          <Navigator />
        </ScreenContainer>
      ),
    [Navigator],
  );

  useExitRule(container);
  useEffect(() => Events.subscribe(EventNames.OpenSignIn, 'AppNavigation', openSignIn), []);

  return (
    // Overlays lie outside both containers and stay when the splash goes; they too open screens.
    <NavigationContainerRefContext value={navigationRef}>
      <ScreenOverlayContainer key={insideEvent ? 1 : 2}>
        {screens && (!onSplash || isDrawnAhead) && (
          // Beneath the splash they are only drawn at first: their effects begin when they come to life.
          <Activity mode={onSplash && !isAwake ? 'hidden' : 'visible'}>{screens}</Activity>
        )}
        {onSplash && (
          <View style={StyleSheet.absoluteFill}>
            <SplashNavigator />
          </View>
        )}
        {parts && <parts.TurnOnPush key={container} />}
      </ScreenOverlayContainer>
    </NavigationContainerRefContext>
  );
}
