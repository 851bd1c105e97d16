import {type Remove} from './shared.types';

export interface BackButtonModule {
  /** The newest handler is asked first; true means that it has taken the press. */
  onBackPress(handler: () => boolean): Remove;
  leaveApp(): void;
}
