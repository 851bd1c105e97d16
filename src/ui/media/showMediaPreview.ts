import {LanguageText} from '@/core/language/LanguageText';
import {type ModalOptionsRecord, ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {MediaPreview, type MediaPreviewRequest} from './MediaPreview';

type Request = MediaPreviewRequest & Pick<ModalOptionsRecord, 'onRemoved'>;

/** Shows what was picked before it is sent, with a field for its caption. Gives the overlay's id. */
export function showMediaPreview({onRemoved, ...request}: Request): string {
  return ScreenOverlayManager.showCustomComponent(MediaPreview, request, true, {
    backOpacity: 0.8,
    enableTapToDismiss: false,
    avoidKeyboard: true,
    onRemoved,
    label: LanguageText.dynamic.kAddCaption,
  });
}
