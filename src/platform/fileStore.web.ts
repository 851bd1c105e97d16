/*
 * Keeps a file system in a map from plain path to content or folder mark, which answers all reads
 * at once, while each change is also passed to a browser table. Loading fills the map from that
 * table. Files can be written only into folders that exist, so folders have to be made first.
 * Addresses for drawing are made on demand and dropped when their file is replaced or removed.
 */
import {browserTable} from './browserStore';
import {mimeTypeOf, plainPath} from './localPath';

const FOLDER = 'folder';

const table = browserTable<Blob | typeof FOLDER>('files');
const entries = new Map<string, Blob | typeof FOLDER>();
const objectAddresses = new Map<string, string>();

/**
 * Revoking frees the content that the browser holds for the address, and the next request makes a
 * new one.
 */
function forgetAddress(path: string) {
  const address = objectAddresses.get(path);
  if (address) URL.revokeObjectURL(address);
  objectAddresses.delete(path);
}

const isInside = (path: string, folder: string) => path.startsWith(`${folder}/`);

/** The browser's file system: all names in memory, the contents in its own storage. */
export const fileStore = {
  async load(): Promise<void> {
    // A path already in memory is newer than the stored one, so it wins.
    for (const [path, entry] of await table.readAll()) if (!entries.has(path)) entries.set(path, entry);
  },
  exists(address: string): boolean {
    return entries.has(plainPath(address));
  },
  read(address: string): Blob {
    const entry = entries.get(plainPath(address));
    if (!(entry instanceof Blob)) throw new Error('There is no such file');
    return entry;
  },
  write(address: string, content: Blob | Uint8Array<ArrayBuffer> | string): void {
    const path = plainPath(address);
    if (entries.get(path) === FOLDER) throw new Error('There is a folder of this name');
    const folder = path.slice(0, path.lastIndexOf('/'));
    if (entries.get(folder) !== FOLDER) throw new Error('There is no such folder');
    const type = (content instanceof Blob && content.type) || mimeTypeOf(path);
    // A blob's type can't be changed, so content with another type, or none, is wrapped in a new
    // blob.
    const file = content instanceof Blob && content.type === type ? content : new Blob([content], {type});
    forgetAddress(path);
    entries.set(path, file);
    table.put(path, file);
  },
  makeFolder(address: string): void {
    const names = plainPath(address).replace(/\/$/, '').split('/');
    // "/app/documents" splits into "", "app" and "documents"; starting at 2 skips the empty root
    // and makes "/app", then "/app/documents".
    for (let count = 2; count <= names.length; count++) {
      const path = names.slice(0, count).join('/');
      const entry = entries.get(path);
      if (entry instanceof Blob) throw new Error('There is a file of this name');
      if (entry) continue;
      entries.set(path, FOLDER);
      table.put(path, FOLDER);
    }
  },
  list(address: string): string[] {
    const folder = plainPath(address).replace(/\/$/, '');
    if (entries.get(folder) !== FOLDER) throw new Error('There is no such folder');
    // Only direct children pass: in "/a" the search for a further slash starts at position 3, so
    // "/a/b" stays and "/a/b/c" drops out.
    return [...entries.keys()].filter(path => isInside(path, folder) && !path.includes('/', folder.length + 1));
  },
  remove(address: string): void {
    const target = plainPath(address).replace(/\/$/, '');
    // The paths are copied before anything is deleted. The slash in the inside check spares
    // "/a/bc" when "/a/b" goes.
    const gone = [...entries.keys()].filter(path => path === target || isInside(path, target));
    gone.forEach(path => {
      forgetAddress(path);
      entries.delete(path);
    });
    if (gone.length) table.remove(gone);
  },
  /** An address that the page can draw, play or frame; undefined when there is no such file. */
  objectAddress(address: string): string | undefined {
    const path = plainPath(address);
    const file = entries.get(path);
    if (!(file instanceof Blob)) return undefined;
    // The same address is reused until the file changes, so repeated drawing doesn't pile up
    // addresses.
    const known = objectAddresses.get(path) ?? URL.createObjectURL(file);
    objectAddresses.set(path, known);
    return known;
  },
};
