import isEqual from 'fast-deep-equal';
import {useEffect, useState} from 'react';

import {Common} from '@/core/common/Common';
import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {useDraft} from '@/state/appDrafts/useDraft';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {mergeLeadAnswers, withoutAnswers} from '@/state/operations/mergeLeadAnswers';
import {readAnswers} from './leadAnswers';

/** What was answered and not saved, and the stored answers with which that began. */
type LeadDraft = {opened?: string; answers?: string};

const withDraft = (stored: string | null | undefined, {opened, answers}: LeadDraft) =>
  answers ? mergeLeadAnswers(opened, answers, stored) : stored;

/**
 * The answers about a lead, and the stored ones that they began with. What colleagues note meanwhile comes in. `lead`
 * tells the lead from all others.
 */
export function useLeadAnswers(stored: string | null | undefined, isShared: boolean, lead: string) {
  const dispatch = useAppDispatch();
  const definition = useAppSelector(state => state.appUser.volunteerLeadForm);
  const {content, change, send} = useDraft({kind: 'lead', id: lead, start: (): LeadDraft => ({})});
  const [held, setHeld] = useState(() => {
    const blank = withoutAnswers(definition ?? []);
    return {
      opened: stored || JSON.stringify(blank),
      form: readAnswers(withDraft(stored, content)) ?? blank,
      /** Inputs take their text once, so others are needed for what has come in. */
      turn: 0,
    };
  });
  useEffect(() => {
    if (isShared) void dispatch(fetchMyScans());
  }, [dispatch, isShared]);
  if (isShared && stored && stored !== held.opened) {
    const form = readAnswers(mergeLeadAnswers(held.opened, JSON.stringify(held.form), stored));
    const isNews = form && !isEqual(form, held.form);
    setHeld({...held, opened: stored, ...(isNews && {form, turn: held.turn + 1})});
  }
  return {
    ...held,
    send,
    answer: (field: FormFieldRecord, value: FormFieldValue) => {
      const answerIn = (form: FormFieldRecord[]) => Common.setAnswer(form, field, value);
      setHeld(now => ({...now, form: answerIn(now.form)}));
      change(() => ({opened: held.opened, answers: JSON.stringify(answerIn(held.form))}));
    },
  };
}
