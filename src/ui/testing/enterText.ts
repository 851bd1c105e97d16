import {act} from 'react';

/** Replaces the text of a field, as typing does. React hears of it only when the browser's own setter is called. */
export function enterText(field: HTMLInputElement | null, text: string): void {
  act(() => {
    Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, text);
    field?.dispatchEvent(new Event('input', {bubbles: true}));
  });
}
