/** Every path may be given with or without "file://". A failure rejects. */
export interface Files {
  /** Both folders are plain paths that end without "/". */
  documentsPath: string;
  cachesPath: string;
  exists(path: string): Promise<boolean>;
  /** Makes the folders above it as well; a folder that exists stays as it is. */
  makeFolder(path: string): Promise<void>;
  /** The full paths of the files and folders in a folder, without "file://". */
  list(folder: string): Promise<string[]>;
  /** Replaces a file of the target's name, as do move and the writers. */
  copy(from: string, to: string): Promise<void>;
  move(from: string, to: string): Promise<void>;
  /** Removes a file, or a folder with all it holds; nothing happens when there is none. */
  remove(path: string): Promise<void>;
  readText(path: string): Promise<string>;
  readBase64(path: string): Promise<string>;
  writeText(path: string, text: string): Promise<void>;
  writeBase64(path: string, base64: string): Promise<void>;
  /** Gives the reply's status. Only a reply with status 200 leaves a file. */
  download(address: string, path: string): Promise<number>;
}

export interface FilesModule {
  files: Files;
  /** Turns an address that may begin with "file://" into one that can be drawn, played or framed. */
  localSource(address: string): string;
  /** Reads a file that is part of the app, given as the number that `require` returns for it. */
  readAssetBase64(asset: number): Promise<string>;
}
