/*
 * Opens the form with several questions as an overlay labelled with the form's own title.
 */
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {AppMultiInputPopup, type MultiInputOptions} from './components/AppMultiInputPopup';

/** Asks several questions in one sheet. */
export function showMultiInputPopup(options: MultiInputOptions): void {
  // Dragging can't close it, so a slip of the finger doesn't lose answers that are half typed.
  ScreenOverlayManager.showCustomComponent(AppMultiInputPopup, options, true, {
    backOpacity: 0.8,
    enableDragToDismiss: false,
    avoidKeyboard: true,
    label: options.title,
  });
}
