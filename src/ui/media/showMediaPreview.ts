import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {MediaPreview, type MediaPreviewRequest} from './MediaPreview';

/** Shows what was picked before it is sent, with a field for its caption. */
export function showMediaPreview(request: MediaPreviewRequest): void {
  ScreenOverlayManager.showCustomComponent(MediaPreview, request, true, {
    backOpacity: 0.8,
    enableTapToDismiss: false,
    avoidKeyboard: true,
    label: LanguageText.dynamic.kAddCaption,
  });
}
