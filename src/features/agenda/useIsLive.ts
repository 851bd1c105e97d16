import {useCallback, useSyncExternalStore} from 'react';

import {Common} from '@/core/common/Common';
import {type SessionRecord} from '@/core/records/contentRecords';

const EVERY = 20_000;

const listeners = new Set<() => void>();
let clock: ReturnType<typeof setInterval> | undefined;

/** One clock for all cards, which runs while any of them wants to know. */
function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  clock ??= setInterval(() => listeners.forEach(tell => tell()), EVERY);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearInterval(clock);
    clock = undefined;
  };
}

const subscribeToNothing = () => () => undefined;

/** Whether a session of today is running. The component draws again only when that changes. */
export function useIsLive(session: SessionRecord, isToday: boolean): boolean {
  const isLive = useCallback(() => isToday && Common.isSessionLive(session), [isToday, session]);
  return useSyncExternalStore(isToday ? subscribe : subscribeToNothing, isLive);
}
