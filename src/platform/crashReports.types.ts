/** No call throws. While the build has no address for reports, nothing is sent. */
export interface CrashReports {
  start(): void;
  /** A failure that did not end the app. Both texts carry ids and codes only. */
  record(title: string, message: string): void;
  /** Undefined forgets the user. */
  setUser(id: string | undefined): void;
  setAttribute(name: string, value: string): void;
}
