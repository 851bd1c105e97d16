import {useCallback} from 'react';

import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {useOpenDraft} from '@/state/appDrafts/useDraft';
import {fieldKey} from '@/state/forms/fieldKey';
import {type Answers, withAnswer} from './profileForm';
import {type ProfileDraft} from './useProfileDraft';

function listIn(item: FormFieldRecord, answers: Answers = {}): readonly unknown[] {
  const {value} = answers[fieldKey(item)] ?? item;
  return Array.isArray(value) ? value : [];
}

/** A field of a profile's form on a screen of its own: with its newest value, and the way to hand it back. */
export function useFieldOfForm(item: FormFieldRecord, profileType: string) {
  const {content, change} = useOpenDraft<ProfileDraft>('profile', profileType);
  /** Changes the list as it is by then: what was sent for long must not take the place of what came meanwhile. */
  const handBack = useCallback(
    (edit: (held: readonly unknown[]) => readonly unknown[]) =>
      change(({answers}) => {
        const value = edit(listIn(item, answers)) as FormFieldValue;
        return {answers: withAnswer(answers, {...item, value}, item.value)};
      }),
    [change, item],
  );
  return {list: listIn(item, content?.answers), handBack};
}
