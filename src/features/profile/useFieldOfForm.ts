import {useCallback} from 'react';

import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {updateTempValue} from '@/state/appUser/appUserSlice';
import {fieldKey} from '@/state/forms/fieldKey';
import {useAppDispatch, useAppSelector} from '@/state/hooks';

/** A field of a profile's form on a screen of its own: with its newest value, and the way to hand it back. */
export function useFieldOfForm(item: FormFieldRecord, profileType: string) {
  const dispatch = useAppDispatch();
  const answer = useAppSelector(state => state.appUser.unsavedAnswers[profileType]?.[fieldKey(item)]);
  const value = answer ? answer.value : item.value;
  const handBack = useCallback(
    (changed: FormFieldValue) => {
      dispatch(updateTempValue({profileType, item: [{...item, value: changed}]}));
    },
    [dispatch, profileType, item],
  );
  return {list: Array.isArray(value) ? value : [], handBack};
}
