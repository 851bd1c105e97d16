/**
 * The contract for holding the screen upright and freeing it again.
 */
export interface OrientationModule {
  lockPortrait(): Promise<void>;
  allowAllOrientations(): Promise<void>;
}
