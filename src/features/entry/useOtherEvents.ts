import {useState} from 'react';

import {none} from '@/core/common/none';
import {useAnswer} from '@/core/http/useAnswer';
import {folded} from '@/core/storage/folded';
import {useAppSelector} from '@/state/hooks';
import {fetchSwitchingEvents} from '@/state/operations/directoryOperations';
import {listRows, splitByDate} from './eventSections';
import {inEventLanguage} from './eventTexts';

/** The user's other events as rows of a list: titles and events. */
export function useOtherEvents() {
  const hasOthers = useAppSelector(state => state.appUser.eventCount > 1);
  const {value: events = none, hasFailed, ask: fetchAllEvents} = useAnswer(hasOthers && fetchSwitchingEvents, []);
  const [wanted, setWanted] = useState('');

  const text = folded(wanted.trim());
  const found = events.filter(({eventname}) => folded(inEventLanguage(eventname)).includes(text));
  return {
    hasOthers,
    rows: listRows(splitByDate(found)),
    /** There are events, but none of that name. */
    isMissing: events.length > 0 && found.length === 0,
    hasFailed,
    search: setWanted,
    fetchAllEvents,
  };
}
