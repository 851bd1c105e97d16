import {useEffect, useMemo, useRef, useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {hideKeyboard} from '@/platform/keyboard';
import {fieldKey} from '@/state/forms/fieldKey';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {findFault} from '@/ui/form/formFaults';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {isSinglePage, onNewest, type ProfileFormTabRecord, stepsOf, withAnswers} from './profileForm';
import {profileKinds} from './profileKinds';
import {saveProfile} from './saveProfile';
import {type useProfileDraft} from './useProfileDraft';
import {fetchStoredForm} from './useProfileTabs';

/** The way through a profile's form, step by step or on one page, up to its saving. */
export function useProfileForm(
  profile: ProfileFormTabRecord,
  draft: ReturnType<typeof useProfileDraft>,
  reload: () => Promise<boolean>,
  showUnsaved: () => boolean,
  disableBack?: boolean,
) {
  const {profiletype, form: stored} = profile;
  const {navigate, goBack} = useRootNavigation();
  const {answers, answer} = draft;
  const isOnePage = isSinglePage(stored);
  const current = useMemo(
    () => ({stored, form: withAnswers(stored, answers, !isOnePage)}),
    [stored, answers, isOnePage],
  );
  // What is on its way stays on show as it is: some phones crash when a screen changes while it is left.
  const [sent, setSent] = useState<typeof current>();
  const {form} = sent ?? current;
  const steps = stepsOf(form, isOnePage).filter(({dependent}) => !dependent);
  const [reached, setReached] = useState(1);
  const [errorFieldId, setErrorFieldId] = useState('');
  // A choice can take away the last step while the user is there.
  const place = Math.min(reached, steps.length);
  const isLast = place === steps.length;

  const hasFocus = useScreenFocus();
  const whereabouts = useRef<'shown' | 'covered' | 'gone'>('shown');
  useEffect(() => {
    whereabouts.current = hasFocus ? 'shown' : 'covered';
    return () => {
      whereabouts.current = 'gone';
    };
  }, [hasFocus]);

  /** Who has gone on while the profile was on its way stays there. */
  const leave = () => {
    if (whereabouts.current === 'gone') return undefined;
    // The changes on another tab would be lost with the screen.
    if (showUnsaved()) return undefined;
    if (whereabouts.current === 'covered') return goBack();
    if (disableBack !== undefined) return navigate('Home', undefined, {pop: true});
    // The page from which the form was opened goes on showing the same profile.
    navigate('MyProfile', undefined, {pop: true, merge: true});
    // Where there was none, a new one now lies over this screen.
    return goBack();
  };

  const save = async () => {
    hideKeyboard();
    setSent(current);
    const outcome: {unsent?: string[]} = {};
    const isSaved = await draft.send(answers, async () => {
      const newest = await fetchStoredForm(profile);
      if (!newest) {
        showNoAnswer();
        return false;
      }
      const changed = withAnswers(newest, onNewest(answers, newest), !isOnePage);
      outcome.unsent = await saveProfile(profile, changed, newest);
      return outcome.unsent?.length === 0;
    });
    if (isSaved === null) return undefined;
    const {unsent} = outcome;
    if (!unsent) return setSent(undefined);
    // Over the profile as it was before, another saving would undo this one.
    const isFresh = !unsent.length || profiletype === 'personal' || (await reload());
    // A picture that did not arrive stays chosen, to be sent again.
    if (isFresh) draft.keepOnly(unsent.map(id => `own/${id}`));
    if (unsent.length) {
      setSent(undefined);
      return showError(LanguageText.dynamic.kUploadFailed);
    }
    SKToastMsg.showToast({title: LanguageText.dynamic.kProfileUpdated, type: 'success'});
    return leave();
  };

  /** Goes on to the next step, or saves after the last one. Gives the key of a field that still wants the user. */
  const proceed = (): string | undefined => {
    const fault = findFault(
      steps[place - 1].section.filter(({dependent}) => !dependent),
      profileKinds,
    );
    const key = fault && fieldKey(fault.field);
    setErrorFieldId(key ?? '');
    if (fault) {
      showError(fault.message);
      return key;
    }
    if (isLast) void save();
    else setReached(place + 1);
    return undefined;
  };

  return {
    step: steps[place - 1],
    stored: (sent ?? current).stored,
    current: place,
    total: steps.length,
    isOnePage,
    isLast,
    isSaving: Boolean(sent),
    errorFieldId,
    answer,
    proceed,
    stepBack: () => (place > 1 ? setReached(place - 1) : goBack()),
  };
}
