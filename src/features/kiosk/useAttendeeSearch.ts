import {useCallback, useRef, useState} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type FoundAttendeeRecord} from '@/state/operations/kioskOperations';
import {store} from '@/state/store';
import {findByName} from './kioskUsers';

/** Somebody on the device, or somebody whom only the back end knows, with the code that finds them. */
export type FoundAttendee = FoundAttendeeRecord & {isOnline?: true};

/** Looks attendees up by their name: on the device, and only when nobody there fits, at the back end. */
export function useAttendeeSearch(searchAttendee: (text: string) => Promise<FoundAttendeeRecord[]>) {
  const [found, setFound] = useState<FoundAttendee[]>([]);
  const latest = useRef('');

  const search = useCallback(
    async (text: string) => {
      const wanted = text.trim();
      latest.current = wanted;
      const here = findByName(wanted, store.getState().appOther.kiosksettings?.search_by_tagname);
      if (!wanted || here.length || !NetworkAPI.userAccess.isConnected) return setFound(here);
      const rows = await searchAttendee(wanted);
      if (latest.current === wanted) setFound(rows.map(row => ({...row, isOnline: true})));
    },
    [searchAttendee],
  );
  return {found, search};
}
