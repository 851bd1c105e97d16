import {useCallback, useEffect, useRef, useState} from 'react';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type EventSearchRecord} from '@/core/records/eventRecords';
import {useAppSelector} from '@/state/hooks';
import {searchEvents} from '@/state/operations/searchEvents';
import {type EventSection, splitByDate} from './eventSections';

export type EventSearch = {
  result: EventSection<EventSearchRecord>[];
  /** The text of the last search that was sent. */
  lastSearch: string;
  /** How the last search ended that has ended: a new record for each. */
  outcome?: {isAnswer: boolean};
  /** The answer takes longer than a moment. */
  isSlow: boolean;
  /** Searches after a short pause in typing, or at once with `force`, which also lists all events of the build's group. */
  searchEvent: (text: string, force?: boolean) => void;
};

const MOMENT = 400;

/** Searches the platform's events by name. What was found stays until another answer comes. */
export function useSearchEvent(): EventSearch {
  const language = useAppSelector(state => state.appSettings.currentLanguage);
  const [search, setSearch] = useState<Omit<EventSearch, 'searchEvent'>>({result: [], lastSearch: '', isSlow: false});
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const latest = useRef(0);

  const send = useCallback(
    async (lastSearch: string, force: boolean) => {
      // An answer that is still on its way must not replace what is shown from now on.
      const number = ++latest.current;
      if (!lastSearch && !force) {
        setSearch(former => ({...former, result: [], outcome: undefined, isSlow: false}));
        return;
      }
      setSearch(former => ({...former, lastSearch}));
      const wait = setTimeout(() => {
        if (number === latest.current) setSearch(former => ({...former, isSlow: true}));
      }, MOMENT);
      const events = await searchEvents({searchText: lastSearch, language}, 'none');
      clearTimeout(wait);
      if (number !== latest.current) return;
      setSearch(({result}) => ({
        result: events ? splitByDate(events) : result,
        lastSearch,
        outcome: {isAnswer: events !== undefined},
        isSlow: false,
      }));
    },
    [language],
  );

  const searchEvent = useCallback(
    (text: string, force = false) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => void send(text.trim(), force), force ? 0 : APP_CONFIGS.keystrokeTimeout);
    },
    [send],
  );

  useEffect(() => () => clearTimeout(timer.current), []);

  return {...search, searchEvent};
}
