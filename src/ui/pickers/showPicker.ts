import {type ComponentType} from 'react';

import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {type PickerRequest, SKPicker} from './SKPicker';

/** Lets the user choose one of several entries, in a sheet or a card in the middle. Gives the overlay's id. */
export function showPicker<Id>(request: PickerRequest<Id>, centred = false): string {
  const Picker = SKPicker as ComponentType<PickerRequest<Id> & {isCentred: boolean; modalId?: string}>;
  return ScreenOverlayManager.showCustomComponent(Picker, {...request, isCentred: centred}, true, {
    justifyContent: centred ? 'center' : 'flex-end',
    label: request.title,
  });
}
