import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {GamificationInfo} from './components/GamificationInfo';

/** Explains the event's game above the screens. */
export const showGamificationInfo = () =>
  ScreenOverlayManager.showCustomComponent(GamificationInfo, undefined, true, {
    justifyContent: 'center',
    shouldFadeIn: true,
    enableDragToDismiss: false,
    label: LanguageText.dynamic.kGamificationsText,
  });
