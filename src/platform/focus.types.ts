import {type Ref, type RefObject} from 'react';
import {type AccessibilityRole, type View} from 'react-native';

export interface ButtonRoleProps {
  accessibilityRole?: AccessibilityRole;
  /** The choice that counts, and the switch that is on: each system knows one of the two for buttons. */
  'aria-selected'?: boolean;
  'aria-pressed'?: boolean;
  ref?: Ref<View>;
}

export interface FocusModule {
  /**
   * Moves the keyboard focus into a dialog, keeps it there, and gives it back when the dialog goes. A panel that stays
   * says whether it is "closed", and then lets no focus in, or stands "beside" the rest and needs none.
   */
  useDialogFocus(dialog: RefObject<View | null>, status?: 'open' | 'closed' | 'beside'): void;
  /** Properties that make a touchable known as a button, whatever it holds, unless it has another role. */
  useButtonRole(props: ButtonRoleProps): ButtonRoleProps;
}
