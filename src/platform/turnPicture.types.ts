export interface TurnPictureModule {
  /** Writes a PNG file anew, standing on its head, as another file. Both paths may begin with "file://". */
  turnPicture(from: string, to: string): Promise<void>;
}
