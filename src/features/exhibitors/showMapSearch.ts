/*
 * Shows the search of a floor plan in an overlay and wraps both callbacks so that a choice also
 * closes it.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SearchMap, type SearchMapProps} from './components/SearchMap';

/** Opens the search of a floor plan; what the user chooses closes it. */
export function showMapSearch({arrMapObjects, onNavigateTap, onCellTap}: SearchMapProps): void {
  // The id is assigned further down, so this may run only after showCustomComponent has returned.
  const close = () => ScreenOverlayManager.close(id);
  const closing =
    <Choice>(act: (choice: Choice) => void) =>
    (choice: Choice) => {
      // Closing comes first, so it is already asked for if the action throws.
      close();
      act(choice);
    };
  const search = {arrMapObjects, onNavigateTap: closing(onNavigateTap), onCellTap: closing(onCellTap)};
  const id = ScreenOverlayManager.showCustomComponent(SearchMap, search, true, {
    justifyContent: 'flex-end',
    enableTapToDismiss: true,
    enableDragToDismiss: true,
    avoidKeyboard: true,
    label: LanguageText.dynamic.kSearchText,
  });
}
