export interface RunPageModule {
  /**
   * Runs a page of the app's own out of sight and gives the first text that it posts. Rejects after `timeout`
   * milliseconds.
   */
  runPage(html: string, timeout: number): Promise<string>;
  /** Holds the running pages; drawn once, by `PlatformRoot`. */
  HiddenPages(): React.ReactNode;
}
