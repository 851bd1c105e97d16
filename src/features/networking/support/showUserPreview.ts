/*
 * Opens the user preview as an overlay, aligned to its end over a dimmed backdrop and labelled
 * with the request's title.
 */
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {UserPreview, type UserPreviewRequest} from './UserPreview';

/** Shows an organiser whom they talk with. */
export function showUserPreview(request: UserPreviewRequest): void {
  ScreenOverlayManager.showCustomComponent(UserPreview, request, true, {
    justifyContent: 'flex-end',
    backOpacity: 0.8,
    label: request.title,
  });
}
