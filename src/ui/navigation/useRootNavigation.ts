import {NavigationRouteContext, useNavigation} from '@react-navigation/native';
import {useContext, useMemo} from 'react';

import {type NavigateOptions, navigateWith, pushWith} from '@/core/navigation/navigationRef';
import {type ParamsOf, type ScreenName} from '@/core/navigation/routes';
import {closeScreen, type ScreenNavigation} from './closeScreen';

/** The way on and back for every screen inside an event, and for its overlays. */
export function useRootNavigation() {
  const navigation = useNavigation<ScreenNavigation>();
  const key = useContext(NavigationRouteContext)?.key;
  return useMemo(
    () => ({
      navigate: <Name extends ScreenName>(
        name: Name,
        ...[params, options]: [...ParamsOf<Name>, options?: NavigateOptions]
      ) => navigateWith(navigation, name, params, options as NavigateOptions | undefined),
      /** Adds a screen also when one of that name is open. */
      push: <Name extends ScreenName>(name: Name, ...[params]: ParamsOf<Name>) => pushWith(navigation, name, params),
      /** Removes the screen that calls it, wherever it lies. */
      goBack: () => closeScreen(navigation, key),
      /** The same after a wait, and goes on from there, unless the user has gone elsewhere meanwhile. */
      leaveFor: (goOn: () => void) => {
        const isShown = navigation.isFocused();
        closeScreen(navigation, key);
        if (isShown) goOn();
      },
      /** Whether the user still looks at the screen that calls it. */
      isInFront: () => navigation.isFocused(),
      showHeader: (headerShown: boolean) => navigation.setOptions({headerShown}),
      /** Lays the parameters over those that the screen has. */
      setParams: (params: object) => navigation.setParams(params),
    }),
    [navigation, key],
  );
}
