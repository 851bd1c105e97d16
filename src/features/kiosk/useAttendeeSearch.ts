import {useMemo, useState} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {useAppSelector} from '@/state/hooks';
import {type FoundAttendeeRecord, searchAttendee} from '@/state/operations/kioskOperations';
import {findByName} from './kioskUsers';

/** Somebody on the device, or somebody whom only the back end knows, with the code that finds them. */
export type FoundAttendee = FoundAttendeeRecord & {isOnline?: true};

/** Looks attendees up by their name: on the device, and only when nobody there fits, at the back end. */
export function useAttendeeSearch() {
  const [text, search] = useState('');
  const questions = useAppSelector(state => state.appOther.kiosksettings?.search_by_tagname);
  const here = useMemo(() => findByName(text, questions), [text, questions]);
  const {value: elsewhere = []} = useAnswer(!here.length && !!text.trim() && searchAttendee, [text.trim()]);
  const found: FoundAttendee[] = here.length ? here : elsewhere.map(row => ({...row, isOnline: true}));
  return {found, search};
}
