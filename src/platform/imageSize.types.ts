export interface ImageSize {
  width: number;
  height: number;
}

export interface ImageSizeModule {
  /** The size in the picture's own pixels; rejects when it can't be read. */
  getImageSize(address: string): Promise<ImageSize>;
}
