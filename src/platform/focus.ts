import {type FocusModule} from './focus.types';

// The phone's screen readers follow `accessibilityRole` and `accessibilityViewIsModal`.
export const useDialogFocus: FocusModule['useDialogFocus'] = () => undefined;
export const useButtonRole: FocusModule['useButtonRole'] = (role = 'button', ref) => ({accessibilityRole: role, ref});
