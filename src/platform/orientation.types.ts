import {type Remove} from './shared.types';

export interface OrientationModule {
  lockPortrait(): Promise<void>;
  allowAllOrientations(): Promise<void>;
  /** Reports at once and at every change. */
  onOrientationChange(listener: (isLandscape: boolean) => void): Remove;
}
