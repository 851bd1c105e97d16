import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';

import {useAppAnalytics} from './useAppAnalytics';

/** Records a screen view whenever the screen gains the focus. */
export function useFocusAnalytics(screen: string, id?: number): void {
  const {logScreenView} = useAppAnalytics(screen);
  useFocusEffect(useCallback(() => logScreenView({id}), [logScreenView, id]));
}
