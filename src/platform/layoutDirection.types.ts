export interface LayoutDirectionModule {
  /** Where the navigator has to lay a menu that stays beside the screens, if not where it would by itself. */
  besideMenu?: 'left';
  isRTL(): boolean;
  /** Takes effect at the next start of the app and holds until it is changed again. */
  forceRTL(flag: boolean): void;
  /** Whether only a restart lays the app out in this direction. */
  needsRestartFor(isRightToLeft: boolean): boolean;
  restartApp(): void;
}
