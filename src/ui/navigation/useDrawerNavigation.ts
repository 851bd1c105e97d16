import {DrawerActions, useNavigation} from '@react-navigation/native';
import {useMemo} from 'react';

import {type ScreenNavigation} from './closeScreen';
import {useRootNavigation} from './useRootNavigation';

/** The way on and back for the screens beside the side menu. */
export function useDrawerNavigation() {
  const navigation = useNavigation<ScreenNavigation>();
  const {navigate, goBack} = useRootNavigation();
  return useMemo(
    () => ({
      navigate,
      goBack,
      canGoBack: () => navigation.canGoBack(),
      closeDrawer: () => navigation.dispatch(DrawerActions.closeDrawer()),
    }),
    [navigation, navigate, goBack],
  );
}
