import {useEffect, useMemo, useState} from 'react';
import {useStore} from 'react-redux';

import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {folded} from '@/core/storage/folded';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {selFilteredAttendeeIds} from '@/state/appAttendees/appAttendeesSelectors';
import {type RootState} from '@/state/store';

export type AttendeeListRequest = {
  /** The ids of the users to list. */
  data: number[];
  title?: string;
  /** What a screen reader calls a list without a title. */
  label?: string;
  /** One entry per user: the highest points come first, and those without an entry last. */
  logs?: {userid: number; points: number}[];
  /** Adds a button to each row. */
  onInfoPress?: (attendee: AttendeeRecord | undefined) => void;
};

const CLOSE_DELAY = 200;

/** What the sheet of users lists, and when it goes by itself. */
export function useAttendeeList({data, logs}: AttendeeListRequest, modalId: string | undefined) {
  const store = useStore<RootState>();
  const points = useMemo(() => new Map(logs?.map(entry => [entry.userid, entry.points])), [logs]);
  const ranked = useMemo(() => {
    const rankOf = (id: number) => points.get(id) ?? -Infinity;
    // Two without an entry have no difference.
    return [...data].sort((a, b) => (rankOf(a) === rankOf(b) ? 0 : rankOf(b) - rankOf(a)));
  }, [data, points]);
  const [found, setFound] = useState<number[]>();

  const search = (text: string) => {
    if (!text) return setFound(undefined);
    const state = store.getState();
    const listed = new Set(data);
    const ids = state.appAttendees.ids.filter(id => listed.has(id));
    return setFound(
      selFilteredAttendeeIds(state, {
        text: new RegExp(Common.escapeRegExp(folded(text)), 'i'),
        keys: ['username'],
        ids,
      }),
    );
  };

  // An overlay opened from a row takes the sheet along when it closes.
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const stopListening = Events.subscribe(EventNames.CloseCustomModal, 'AttendeeList', id => {
      if (timer === undefined && id !== modalId) {
        timer = setTimeout(() => ScreenOverlayManager.close(modalId), CLOSE_DELAY);
      }
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, [modalId]);

  return {ids: found ?? ranked, points, search};
}
