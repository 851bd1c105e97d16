import {NavigationContext} from '@react-navigation/native';
import {createContext, useCallback, useContext, useSyncExternalStore} from 'react';

/** False in an overlay that waits below another screen. */
export const ShownContext = createContext(true);

/** Whether the screen around the component has the focus; true in overlays on show and wherever there is no screen. */
export function useScreenFocus(): boolean {
  const navigation = useContext(NavigationContext);
  const isShown = useContext(ShownContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const removers = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
      return () => removers.forEach(remove => remove?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true) && isShown;
}
