/*
 * Searches the event's content for a typed text, shows the sections with hits straight away and
 * leaves the logging of the search until interactions are over.
 */
import {useCallback, useState} from 'react';

import {useAppAnalytics} from '@/core/analytics/useAppAnalytics';
import {duringStay} from '@/core/stay';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {logGamification} from '@/state/gamification/logGamification';
import {store} from '@/state/store';
import {searchEvent, type SearchSection, sectionsOf} from './searchEvent';

/** Shorter texts are found everywhere. */
const SHORTEST = 3;

/** What the records of use call the searched lists. */
const SCREENS: Record<string, string> = {
  exhibitor: 'exhibitors',
  sponsor: 'sponsors',
  speaker: 'speakers',
  schedule: 'schedules',
};

/** The search over the whole event, or over one kind of menu tab. */
export function useGlobalSearch(initiator?: string) {
  const {logEvent} = useAppAnalytics();
  const [result, setResult] = useState<SearchSection[]>([]);

  const fullSearch = useCallback(
    (text: string) => {
      // A blank text empties the list, whereas one or two characters leave the former result
      // standing.
      if (!text.trim()) return setResult([]);
      if (text.length < SHORTEST) return undefined;
      // The state is read at the moment of the search. Later changes in the store don't refresh
      // the result.
      const found = searchEvent(store.getState(), text, initiator);
      setResult(sectionsOf(found));
      // Goes through the searched tabs and not the sections shown, because a tab without hits is
      // logged too, with 0. A search limited to one kind of tab logs only the gamification.
      const log = () => {
        logGamification('globalsearch');
        if (initiator) return;
        for (const {type, hits} of found) {
          const screen = SCREENS[type] ?? type;
          logEvent({screen, type: 'search', searchtext: text, hassearchresult: hits.length ? 1 : 0});
        }
      };
      return void afterInteractions(duringStay(log));
    },
    [initiator, logEvent],
  );
  return {result, fullSearch};
}
