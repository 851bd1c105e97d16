export interface PrepareModule {
  /** Waited for once, before the app is drawn: afterwards database, saved values and files answer at once. */
  preparePlatform(): Promise<void>;
}
