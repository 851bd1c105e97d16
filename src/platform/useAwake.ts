import {activateKeepAwakeAsync, deactivateKeepAwake} from 'expo-keep-awake';
import {useEffect, useId} from 'react';

import {onAppStateChange} from './appState';

/** Keeps the display from dimming and locking, as long as a part of the app asks for it. */
export function useAwake(isWanted: boolean): void {
  const id = useId();
  useEffect(() => {
    if (!isWanted) return undefined;
    // A hidden page and a browser without this ability refuse.
    const start = () => activateKeepAwakeAsync(id).catch(() => undefined);
    let started = start();
    // Whoever goes away and comes back finds it forgotten.
    const stopListening = onAppStateChange(state => {
      if (state === 'active') started = start();
    });
    return () => {
      stopListening();
      void started.then(() => deactivateKeepAwake(id)).catch(() => undefined);
    };
  }, [id, isWanted]);
}
