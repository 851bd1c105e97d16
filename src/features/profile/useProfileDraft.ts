import isEqual from 'fast-deep-equal';
import {useCallback, useEffect, useEffectEvent, useState} from 'react';

import {type FormFieldRecord} from '@/core/records/formRecords';
import {editorOf} from '@/state/appDrafts/drafts';
import {useDraft} from '@/state/appDrafts/useDraft';
import {fieldKey} from '@/state/forms/fieldKey';
import {store} from '@/state/store';
import {type Answers, onNewest, type ProfileFormTabRecord, withAnswer, withoutOutdated} from './profileForm';

/** The answers to the form of one profile. The same user can come to stand for another company. */
export type ProfileDraft = {id: number; answers: Answers};

/** Whether the open form of this profile holds a change that is not saved yet. */
export function isUnsaved({profiletype}: ProfileFormTabRecord): boolean {
  const {key = ''} = editorOf<ProfileDraft>('profile', profiletype) ?? {};
  const draft = store.getState().appDrafts.drafts[key]?.content as ProfileDraft | undefined;
  return Object.values(draft?.answers ?? {}).some(({value, before}) => !isEqual(value ?? '', before ?? ''));
}

/** What the user has filled into a profile and not saved yet. It goes with the screen. */
export function useProfileDraft({profiletype, id, form: stored}: ProfileFormTabRecord) {
  const draft = useDraft({kind: 'profile', id: profiletype, start: (): ProfileDraft => ({id, answers: {}})});
  const {change, send} = draft;
  const {answers} = draft.content;

  // Inputs show for good what they begin with.
  const [isReady, setReady] = useState(false);
  const begin = useEffectEvent(() => {
    change(held => ({answers: withoutOutdated(held.answers, stored)}));
    setReady(true);
  });
  useEffect(() => begin(), []);
  useEffect(() => {
    const rebased = isReady ? onNewest(answers, stored) : answers;
    if (!isEqual(rebased, answers)) change(() => ({answers: rebased}));
  }, [isReady, answers, stored, change]);

  return {
    isReady,
    answers,
    answer: useCallback(
      (field: FormFieldRecord) => {
        const before = stored.find(each => fieldKey(each) === fieldKey(field))?.value;
        change(held => ({answers: withAnswer(held.answers, field, before)}));
      },
      [stored, change],
    ),
    /** Keeps the answers to these fields alone. */
    keepOnly: (keys: readonly string[]) =>
      change(held => ({
        answers: Object.fromEntries(Object.entries(held.answers).filter(([key]) => keys.includes(key))),
      })),
    send,
  };
}
