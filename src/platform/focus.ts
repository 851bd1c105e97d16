/*
 * Points the screen reader at a dialog while its status is "open", and gives touchables the role
 * of a button unless they bring another.
 */
import {useEffect} from 'react';
import {AccessibilityInfo} from 'react-native';

import {type FocusModule} from './focus.types';

export const useDialogFocus: FocusModule['useDialogFocus'] = (dialog, status = 'open') => {
  useEffect(() => {
    if (status === 'open' && dialog.current) AccessibilityInfo.sendAccessibilityEvent(dialog.current, 'focus');
  }, [dialog, status]);
};

export const useButtonRole: FocusModule['useButtonRole'] = ({accessibilityRole = 'button', ref, ...states}) => ({
  accessibilityRole,
  ref,
  'aria-selected': states['aria-selected'] ?? states['aria-pressed'],
});
