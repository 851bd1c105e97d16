import {useMemo, useState} from 'react';

import {useAnswer} from '@/core/http/useAnswer';
import {useLastKnown} from '@/core/http/useLastKnown';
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
  const isAsked = !here.length && !!text.trim();
  const {value, hasFailed} = useAnswer(isAsked && searchAttendee, [text.trim()]);
  const elsewhere = value?.map((row): FoundAttendee => ({...row, isOnline: true}));
  return {found: useLastKnown<FoundAttendee[]>(isAsked && !hasFailed ? elsewhere : here) ?? here, search};
}
