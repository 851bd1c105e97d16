export interface OpenAddressModule {
  canOpenAddress(address: string): Promise<boolean>;
  /** Opens a web, mail, phone, map or store address outside the app; false when nothing opens it. */
  openAddress(address: string): Promise<boolean>;
  /** Shows a local file in an app that the user chooses; rejects when no app takes it. */
  openLocalFile(path: string, name?: string): Promise<void>;
  /** The app's own page in the system's settings. */
  openSettings(): Promise<void>;
}
