/*
 * Opens an overlay with CommunitySuggestion once three things hold: the flag in the settings is
 * still set, a community that is not private is loaded, and the screen has focus.
 */
import {useEffect} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {updateUserInteractionGuide} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {CommunitySuggestion} from './components/CommunitySuggestion';

/** Offers communities to follow when the user first comes to them. */
export function useCommunitySuggestion(): void {
  const dispatch = useAppDispatch();
  const hasFocus = useScreenFocus();
  const isDue = useAppSelector(
    ({appSettings, appNetworking}) =>
      appSettings.userInteractionGuide.communitySuggestion &&
      appNetworking.communities.some(({isprivate}) => !isprivate),
  );
  useEffect(() => {
    if (!isDue || !hasFocus) return;
    // Clearing the flag makes isDue false, so the next run of the effect stops at the check above
    // and opens no second overlay.
    dispatch(updateUserInteractionGuide({communitySuggestion: false}));
    ScreenOverlayManager.showCustomComponent(CommunitySuggestion, {}, true, {
      showBar: true,
      label: LanguageText.dynamic.kInterestingTopics,
    });
  }, [dispatch, hasFocus, isDue]);
}
