/*
 * Opens two popups as custom components of the overlay manager, handing each its request unchanged
 * and giving both the same sheet options.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type ModalOptionsRecord, ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SearchSelectPopup, type SearchSelectRequest} from './components/SearchSelectPopup';
import {UserSelection, type UserSelectionRequest} from './components/UserSelection';

/**
 * Shared by both popups, so a change here moves both. The label is a parameter because the texts
 * are read when a popup opens, not at import.
 */
const sheet = (label: string): ModalOptionsRecord => ({
  justifyContent: 'flex-end',
  backOpacity: 0.8,
  avoidKeyboard: true,
  keyboardOffset: 35,
  label,
});

/** Finds something of the event to which a push leads. */
export const showSearchSelectPopup = (request: SearchSelectRequest) =>
  ScreenOverlayManager.showCustomComponent(
    SearchSelectPopup,
    request,
    true,
    sheet(LanguageText.dynamic.kInternalAppScreen),
  );

/** Lets the user tick off attendees. */
export const showUserSelection = (request: UserSelectionRequest) =>
  ScreenOverlayManager.showCustomComponent(UserSelection, request, true, sheet(LanguageText.dynamic.kSpecificUsers));
