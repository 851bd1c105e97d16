import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {LikeList, type LikeListRequest} from './components/LikeList';

/** Lists in a sheet who reacted, or who voted. Gives its id; nobody gives no sheet. */
export function showLikeList(request: LikeListRequest, onRemoved?: () => void): string | undefined {
  if (!request.data.length) return undefined;
  return ScreenOverlayManager.showCustomComponent(LikeList, request, true, {
    justifyContent: 'flex-end',
    label: LanguageText.dynamic.kReaction,
    onRemoved,
  });
}
