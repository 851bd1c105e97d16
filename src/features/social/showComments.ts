/*
 * Shows the comment sheet at the bottom edge, clear of the keyboard and not dismissable by
 * dragging, and passes `onRemoved` on to the overlay manager.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {CommentSheet, type CommentSheetRequest} from './components/CommentSheet';

/** Opens the comments of a story or photo over it. */
export function showComments(request: CommentSheetRequest, onRemoved?: () => void): void {
  ScreenOverlayManager.showCustomComponent(CommentSheet, request, true, {
    justifyContent: 'flex-end',
    enableDragToDismiss: false,
    showBar: true,
    avoidKeyboard: true,
    autoFocus: true,
    label: LanguageText.dynamic.kComments,
    onRemoved,
  });
}
