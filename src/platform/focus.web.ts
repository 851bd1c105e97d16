import {useCallback, useEffect} from 'react';
import {type View} from 'react-native';

import {type FocusModule} from './focus.types';

const focusable = 'a[href], input, textarea, select, button, [tabindex="0"]';

export const useDialogFocus: FocusModule['useDialogFocus'] = (dialog, status = 'open') => {
  useEffect(() => {
    const element = dialog.current as unknown as HTMLElement | null;
    if (!element) return undefined;
    element.inert = status === 'closed';
    if (status !== 'open') return undefined;
    const before = document.activeElement as HTMLElement | null;
    element.tabIndex = -1;
    element.style.outline = 'none';
    if (!element.contains(before)) element.focus({preventScroll: true});

    const keepInside = (event: KeyboardEvent) => {
      if (event.key !== 'Tab') return;
      const stops = [...element.querySelectorAll<HTMLElement>(focusable)].filter(stop => stop.offsetParent !== null);
      const first = stops[0];
      const last = stops.at(-1);
      const [end, start] = event.shiftKey ? [first, last] : [last, first];
      const atEnd = document.activeElement === end || document.activeElement === element;
      if (end && (!atEnd || (document.activeElement === element && !event.shiftKey))) return;
      event.preventDefault();
      start?.focus();
    };
    element.addEventListener('keydown', keepInside);
    return () => {
      element.removeEventListener('keydown', keepInside);
      const now = document.activeElement;
      if (!now || now === document.body || element.contains(now)) before?.focus?.({preventScroll: true});
    };
  }, [dialog, status]);
};

/** The space bar ticks a box and opens a tab, as it presses a button. */
function pressBySpace(event: KeyboardEvent): void {
  const element = event.currentTarget as HTMLElement;
  if (event.key !== ' ' || event.target !== element) return;
  event.preventDefault();
  element.click();
}

/**
 * The role is written into the page by hand: given as a property it would turn the touchable into a `button` element,
 * and the page allows no button inside another, which is what a list row with a bookmark is.
 */
export const useButtonRole: FocusModule['useButtonRole'] = ({accessibilityRole: role = 'button', ref, ...states}) => {
  const isButton = role === 'button';
  const markedRef = useCallback(
    (view: View | null) => {
      const element = view as unknown as HTMLElement | null;
      if (isButton) element?.setAttribute('role', 'button');
      else if (element && role !== 'link') element.onkeydown = pressBySpace;
      if (typeof ref === 'function') return ref(view);
      if (ref) ref.current = view;
      return undefined;
    },
    [ref, isButton, role],
  );
  if (!isButton) return {...states, accessibilityRole: role, ref: markedRef};
  return {'aria-pressed': states['aria-pressed'] ?? states['aria-selected'], ref: markedRef};
};
