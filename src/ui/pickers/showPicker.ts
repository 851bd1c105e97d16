import {type ComponentType} from 'react';

import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {type PickerRequest, SKPicker} from './SKPicker';

/** Between the search field and the keyboard, for the first of the entries that it finds. */
const ROOM_FOR_FOUND = 130;

/** Lets the user choose one of several entries, in a sheet or a card in the middle. Gives the overlay's id. */
export function showPicker<Id>(request: PickerRequest<Id>, centred = false): string {
  const Picker = SKPicker as ComponentType<PickerRequest<Id> & {isCentred: boolean; modalId?: string}>;
  return ScreenOverlayManager.showCustomComponent(Picker, {...request, isCentred: centred}, true, {
    justifyContent: centred ? 'center' : 'flex-end',
    avoidKeyboard: true,
    keyboardOffset: ROOM_FOR_FOUND,
    label: request.title,
  });
}
