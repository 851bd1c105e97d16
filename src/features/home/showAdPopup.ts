import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {AppAdPopup, type AppAdPopupProps} from './components/AppAdPopup';

/** Lays an advertisement over the app. `onPress` gets true when it was opened, and false when it was skipped. */
export function showAdPopup(props: Omit<AppAdPopupProps, 'modalId'>): void {
  ScreenOverlayManager.showCustomComponent(AppAdPopup, props, true, {
    justifyContent: 'center',
    shouldFadeIn: true,
    backOpacity: props.fullScreen ? 1 : 0.8,
    enableTapToDismiss: false,
    enableDragToDismiss: false,
    label: LanguageText.dynamic.kSponsorText,
  });
}
