export interface FontsModule {
  /** Gives the family name once text can be drawn in it; rejects when the file holds no usable font. */
  loadFontFromFile(name: string, path: string): Promise<string>;
}
