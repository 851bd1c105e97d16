import {useNavigation} from '@react-navigation/native';
import {useMemo} from 'react';

import {type ScreenNavigation} from './closeScreen';
import {useRootNavigation} from './useRootNavigation';

/** The way on and back while the user looks for an event or signs in. */
export function useOnboardingNavigation() {
  const navigation = useNavigation<ScreenNavigation>();
  const {navigate, goBack} = useRootNavigation();
  return useMemo(() => ({navigate, goBack, canGoBack: () => navigation.canGoBack()}), [navigation, navigate, goBack]);
}
