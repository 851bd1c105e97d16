import {useCallback, useMemo, useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {hasScreen} from '@/core/navigation/routes';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {hideKeyboard} from '@/platform/keyboard';
import {forgetTempValues, updateTempValue} from '@/state/appUser/appUserSlice';
import {fieldKey} from '@/state/forms/fieldKey';
import {findFault} from '@/state/forms/formLogic';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {showError} from '@/state/operations/showError';
import {persistor} from '@/state/store';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {isSinglePage, type ProfileFormTabRecord, stepsOf, withAnswers} from './profileForm';
import {saveProfile} from './saveProfile';

/** The way through a profile's form, step by step or on one page, up to its saving. */
export function useProfileForm(profile: ProfileFormTabRecord, hasSection: boolean, disableBack?: boolean) {
  const {profiletype, form: stored, formsettings} = profile;
  const dispatch = useAppDispatch();
  const {navigate, goBack} = useRootNavigation();
  const answers = useAppSelector(state => state.appUser.unsavedAnswers[profiletype]);
  const isOnePage = isSinglePage(formsettings, hasSection);
  const form = useMemo(() => withAnswers(stored, answers, !isOnePage), [stored, answers, isOnePage]);
  const steps = stepsOf(form, isOnePage).filter(({dependent}) => !dependent);
  const [reached, setReached] = useState(1);
  const [errorField, setErrorField] = useState('');
  const [isSaving, setSaving] = useState(false);
  // A choice can take away the last step while the user is there.
  const current = Math.min(reached, steps.length);
  const isLast = current === steps.length;

  const answer = useCallback(
    (field: FormFieldRecord) => {
      dispatch(updateTempValue({profileType: profiletype, item: [field]}));
    },
    [dispatch, profiletype],
  );

  const leave = () => {
    if (disableBack !== undefined) return navigate('Home', undefined, {pop: true});
    // The page from which the form was opened goes on showing the same profile.
    if (hasScreen('MyProfile')) navigate('MyProfile', undefined, {pop: true, merge: true});
    // Where there was none, a new one now lies over this screen.
    return goBack();
  };

  const save = async () => {
    hideKeyboard();
    setSaving(true);
    const unsent = await saveProfile(profile, form);
    if (!unsent) {
      setSaving(false);
      return showError();
    }
    // A picture that did not arrive stays chosen, to be sent again.
    dispatch(forgetTempValues({profileType: profiletype, except: unsent.map(id => `own/${id}`)}));
    if (unsent.length) {
      setSaving(false);
      return showError(LanguageText.dynamic.kUploadFailed);
    }
    SKToastMsg.showToast({title: LanguageText.dynamic.kProfileUpdated, type: 'success'});
    return leave();
  };

  /** Goes on to the next step, or saves after the last one. Gives the key of a field that still wants the user. */
  const proceed = (): string | undefined => {
    // Whatever happens to the app from here on, this step is filled in.
    persistor.flush();
    const fault = findFault(steps[current - 1].section.filter(({dependent}) => !dependent));
    const key = fault && fieldKey(fault.field);
    setErrorField(key ?? '');
    if (fault) {
      showError(fault.message);
      return key;
    }
    if (isLast) void save();
    else setReached(current + 1);
    return undefined;
  };

  return {
    step: steps[current - 1],
    current,
    total: steps.length,
    isOnePage,
    isLast,
    isSaving,
    errorField,
    answer,
    proceed,
    stepBack: () => (current > 1 ? setReached(current - 1) : goBack()),
  };
}
