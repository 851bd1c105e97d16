import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {CommunitySettings} from './components/CommunitySettings';

/** Shows what can be set for a community. `onLeft` runs when the user is no longer a member. */
export function showCommunitySettings(id: number, onLeft: () => void): void {
  ScreenOverlayManager.showCustomComponent(CommunitySettings, {id, onLeft}, true, {
    label: LanguageText.dynamic.kManageText,
  });
}
