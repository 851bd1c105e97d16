export interface PrepareModule {
  /** Waited for before the first frame: afterwards saved values and files answer at once. */
  prepareStart(): Promise<void>;
  /** Waited for by everything after the splash: afterwards the database does so too. */
  preparePlatform(): Promise<void>;
}
