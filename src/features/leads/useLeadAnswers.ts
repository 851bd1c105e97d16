import isEqual from 'fast-deep-equal';
import {useEffect, useState} from 'react';

import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {mergeLeadAnswers, withoutAnswers} from '@/state/operations/mergeLeadAnswers';
import {readAnswers} from './leadAnswers';

/**
 * The answers about a lead, into which the inputs write, and the stored ones that they began with. What colleagues note
 * meanwhile comes in.
 */
export function useLeadAnswers(stored: string | null | undefined, isShared: boolean) {
  const dispatch = useAppDispatch();
  const definition = useAppSelector(state => state.appUser.volunteerLeadForm);
  const [held, setHeld] = useState(() => ({
    opened: stored ?? undefined,
    form: readAnswers(stored) ?? withoutAnswers(definition ?? []),
    /** Inputs take their text once, so others are needed for what has come in. */
    turn: 0,
  }));
  useEffect(() => {
    if (isShared) void dispatch(fetchMyScans());
  }, [dispatch, isShared]);
  if (isShared && stored && stored !== held.opened) {
    const form = readAnswers(mergeLeadAnswers(held.opened, JSON.stringify(held.form), stored));
    const isNews = form && !isEqual(form, held.form);
    setHeld({...held, opened: stored, ...(isNews && {form, turn: held.turn + 1})});
  }
  return held;
}
