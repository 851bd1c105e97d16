export interface LayoutDirectionModule {
  isRTL(): boolean;
  /** Takes effect at the next start of the app and holds until it is changed again. */
  forceRTL(flag: boolean): void;
  restartApp(): void;
}
