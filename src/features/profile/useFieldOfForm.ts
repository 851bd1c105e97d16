import {useCallback} from 'react';

import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {type UnsavedAnswer, updateTempValue} from '@/state/appUser/appUserSlice';
import {fieldKey} from '@/state/forms/fieldKey';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {store} from '@/state/store';

function listIn(item: FormFieldRecord, answer: UnsavedAnswer | undefined) {
  const {value} = answer ?? item;
  return Array.isArray(value) ? value : [];
}

/** A field of a profile's form on a screen of its own: with its newest value, and the way to hand it back. */
export function useFieldOfForm(item: FormFieldRecord, profileType: string) {
  const dispatch = useAppDispatch();
  const answer = useAppSelector(state => state.appUser.unsavedAnswers[profileType]?.[fieldKey(item)]);
  /** Changes the list as it is by then: what was sent for long must not take the place of what came meanwhile. */
  const handBack = useCallback(
    (change: (held: readonly unknown[]) => readonly unknown[]) => {
      const {unsavedAnswers} = store.getState().appUser;
      const changed = change(listIn(item, unsavedAnswers[profileType]?.[fieldKey(item)])) as FormFieldValue;
      dispatch(updateTempValue({profileType, item: [{...item, value: changed}]}));
    },
    [dispatch, profileType, item],
  );
  return {list: listIn(item, answer), handBack};
}
