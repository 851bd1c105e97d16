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
    // The system forgets the wish while the app is in the background.
    const stopListening = onAppStateChange(state => {
      if (state === 'active') started = start();
    });
    return () => {
      stopListening();
      void started.then(() => deactivateKeepAwake(id)).catch(() => undefined);
    };
  }, [id, isWanted]);
}
