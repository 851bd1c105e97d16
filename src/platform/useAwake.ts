import {activateKeepAwakeAsync, deactivateKeepAwake} from 'expo-keep-awake';
import {useEffect, useId} from 'react';

/** Keeps the display from dimming and locking, as long as a part of the app asks for it. */
export function useAwake(isWanted: boolean): void {
  const id = useId();
  useEffect(() => {
    if (!isWanted) return undefined;
    const start = activateKeepAwakeAsync(id);
    // A hidden page and a browser without this ability refuse.
    start.catch(() => undefined);
    return () => void start.then(() => deactivateKeepAwake(id)).catch(() => undefined);
  }, [id, isWanted]);
}
