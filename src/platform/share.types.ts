export interface ShareModule {
  /** Hands one local file to an app that the user chooses. A cancel or a failure stays silent. */
  shareFile(path: string): Promise<void>;
  /** The link is put behind the message. */
  shareText(message: string, link?: string): Promise<void>;
}
