import {type Remove} from './shared.types';

export interface StatusBarLook {
  /** Colour of the texts and symbols. */
  content?: 'light' | 'dark';
  /** Colour of the system's navigation buttons at the foot of the screen; their ground follows it. */
  buttons?: 'light' | 'dark';
  isHidden?: boolean;
}

export interface StatusBarModule {
  /** Lays a look over the present one; the returned function takes it away again. */
  showStatusBar(look: StatusBarLook): Remove;
}
