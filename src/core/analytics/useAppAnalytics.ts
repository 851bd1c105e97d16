import {useMemo} from 'react';

import {createRealmObjects} from '@/core/storage/database';
import {AnalyticsModel} from '@/core/storage/schemas/AnalyticsModel';

interface UsageEvent {
  /** Takes the place of the hook's screen. */
  screen?: string;
  /** The id of the item concerned. */
  id?: number;
  type?: string;
  hassearchresult?: 0 | 1;
  searchtext?: string;
}

/** What screens record of their use; the rows wait in the database for their upload. */
export function useAppAnalytics(screen?: string) {
  return useMemo(() => {
    const write = (event: UsageEvent, details: object) => {
      const name = event.screen || screen;
      if (name) createRealmObjects(AnalyticsModel, [{screen: name, associatedid: event.id, ...details}]);
    };
    return {
      logScreenView: (event: UsageEvent = {}) => write(event, {}),
      logEvent: (event: UsageEvent) => {
        const {type, hassearchresult, searchtext} = event;
        write(event, {type, hassearchresult, searchtext});
      },
    };
  }, [screen]);
}
