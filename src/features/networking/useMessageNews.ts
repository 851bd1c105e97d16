/*
 * Announces the newest message when its key changes, unless the user wrote it. The last key is
 * kept in a ref, so the message that is there first counts as known and stays silent.
 */
import {useEffect, useEffectEvent, useRef} from 'react';

import {announce} from '@/platform/announce';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {store} from '@/state/store';
import {isOwnMessage, messageSummary, type ShownMessage} from './messageTexts';

/** Has screen readers say what others write into the open conversation. */
export function useMessageNews<Message extends ShownMessage>(
  newest: Message | undefined,
  keyOf: (message: Message) => string,
): void {
  const known = useRef<string>(undefined);
  const key = newest && keyOf(newest);
  const tell = useEffectEvent(() => {
    if (!newest || isOwnMessage(newest)) return;
    const sender = selAttendeeById(newest.senderid ?? 0)(store.getState())?.username;
    // Without a known sender only the summary is read, with no colon before it.
    announce([sender, messageSummary(newest)].filter(Boolean).join(': '));
  });
  useEffect(() => {
    if (known.current && key !== known.current) tell();
    known.current = key;
  }, [key]);
}
