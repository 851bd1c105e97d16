/*
 * Puts a profile's form together: header, progress bar, the fields of the current step and the
 * button that goes on. The step, the answers and the saving come from useProfileForm; here its
 * results are laid out and its actions wired up. An answer travels from Section to answer, and the
 * button calls proceed, whose fault, if there is one, goes back to Section to be scrolled to.
 */
import {useRef} from 'react';
import {View} from 'react-native';

import {fillText, LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {SKPagination} from '@/ui/tabs/SKPagination';
import {type ProfileFormTabRecord} from '../profileForm';
import {type useProfileDraft} from '../useProfileDraft';
import {useProfileForm} from '../useProfileForm';
import {Section, type SectionRef} from './Section';

export type FormProps = {
  profile: ProfileFormTabRecord;
  draft: ReturnType<typeof useProfileDraft>;
  /** The event wants the profile completed first. */
  disableBack?: boolean;
  /** Fetches the stored profiles anew and tells whether that worked. */
  reload: () => Promise<boolean>;
  /** Goes on to another profile with unsaved changes, and tells whether there is one. */
  showUnsaved: () => boolean;
};

/** One of the user's profiles to fill in, step by step or on one page. */
export function Form({profile, draft, disableBack, reload, showUnsaved}: FormProps) {
  const {navigate} = useRootNavigation();
  const {step, stored, current, total, isOnePage, isLast, isSaving, errorFieldId, answer, proceed, stepBack} =
    useProfileForm(profile, draft, reload, showUnsaved, disableBack);
  // The fault is found by proceed, but scrolling to it needs the mounted Section, hence the ref.
  const section = useRef<SectionRef>(null);

  const {kEditProfile, kStepCount, kSaveText, kContinueText} = LanguageText.dynamic;
  // Steps count from 1 here: step 2 of 5 fills in CURRENT 2 and TOTAL 5, while the bar below is
  // given 1, one less.
  const title = isOnePage ? kEditProfile : fillText(kStepCount, {CURRENT: current, TOTAL: total});
  // With disableBack only the way out of the first step is shut: on step 1 the button is gone, on
  // step 2 it is there again and calls stepBack.
  const canGoBack = !disableBack || current > 1;
  useHeader({
    text: title,
    left: canGoBack ? NavButtonType.Back : NavButtonType.None,
    right: NavButtonType.Settings,
    actions: {[NavButtonType.Back]: stepBack, [NavButtonType.Settings]: () => navigate('UserSettings')},
  });

  // Has to stay below the hooks, which React wants called in the same order on every render. The
  // header is therefore set even without a step.
  if (!step) return null;
  const goOn = () => {
    const fault = proceed();
    if (fault) section.current?.scrollToField(fault);
  };
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
      {!isOnePage && (
        <SKPagination
          showAsBar
          count={total}
          current={current - 1}
          activeColor={SKColors.green100}
          style={CommonStyles.paddingHorizontal12}
        />
      )}
      <Section
        ref={section}
        type={profile.profiletype}
        step={step.section}
        name={step.name}
        stored={stored}
        isOnePage={isOnePage}
        isBusy={isSaving}
        showDeleteAccount={profile.profiletype === 'personal' && isLast}
        errorFieldId={errorFieldId}
        onAnswer={answer}
      />
      <View style={CommonStyles.paddingAverage}>
        <SKButton text={isLast ? kSaveText : kContinueText} showLoader={isSaving} onPress={goOn} />
      </View>
    </View>
  );
}
