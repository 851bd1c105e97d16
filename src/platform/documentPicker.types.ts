export interface PickedDocument {
  /** Address ("file://") of a copy in the app's own folder, which stays until it is removed. */
  uri: string;
  /** Empty when the system gives none. */
  type: string;
  name: string;
}

export interface DocumentPickerModule {
  /** Gives nothing when the user cancels or the system fails. */
  pickDocument(): Promise<PickedDocument | undefined>;
}
