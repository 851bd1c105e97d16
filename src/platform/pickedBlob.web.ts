/*
 * Stores a blob under a new picked path and returns its file address.
 */
import {fileStore} from './fileStore';
import {newPickedPath} from './pickedFiles';

export async function keepPickedBlob(blob: Blob, name?: string): Promise<string> {
  const path = await newPickedPath(blob.type, name);
  fileStore.write(path, blob);
  return `file://${path}`;
}
