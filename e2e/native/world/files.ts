/*
 * Carries out Expo's file operations on the host's disk with the strictness of the phone. Objects
 * hold an address, and the place getter turns it into a plain path, checking its form, its owner
 * and its kind at each use. Copying and moving settle their destination in targetOf, which may
 * already remove what lies there. Addresses are coded and paths are not, so pathOf and addressOf
 * must stand at each crossing between the two.
 */
import {host} from './host';
import {SharedObject} from './shared';
import {type Members} from './strict';

const KINDS = {file: 'a file', folder: 'a folder'};

/** An address of a file as Java reads it: with its scheme, and without letters that must be coded. */
export function pathOf(address: string): string {
  const [, path] = /^file:\/{0,2}(\/[^\s"<>\\^`{|}?#]*)$/.exec(address) ?? [];
  if (!path) {
    host.report(`"${address}" is no address of a file`);
    throw new Error(`java.lang.IllegalArgumentException: ${address}`);
  }
  return decodeURIComponent(path);
}

export const addressOf = (path: string) => `file://${encodeURI(path).replace(/[?#]/g, encodeURIComponent)}`;

/** Only the app's own folder is open to it. */
function checkOwn(path: string) {
  // The slash at the end keeps out a neighbour whose name merely begins like the folder's.
  if (!path.startsWith(`${host.folder}/`)) throw new Error(`Missing permission to access ${path}`);
}

function demandFolderOf(path: string) {
  // Drops the last segment with or without a slash behind it: both /a/b and /a/b/ give /a.
  const folder = path.replace(/\/[^/]*\/?$/, '');
  if (host.kindOf(folder) !== 'folder') throw new Error(`The folder ${folder} does not exist`);
}

abstract class FileSystemPath extends SharedObject {
  protected abstract readonly kind: 'file' | 'folder';
  protected address: string;

  constructor(uri: string) {
    super();
    this.address = uri;
  }
  /**
   * A getter and not a field, since the address changes on a move and the disk may change between
   * calls. Nothing at the path is no error here, as create and write need the place beforehand;
   * only the wrong kind is.
   */
  protected get place() {
    const path = pathOf(this.address);
    checkOwn(path);
    const found = host.kindOf(path);
    if (found && found !== this.kind) throw new Error(`${path} is ${KINDS[found]}, not ${KINDS[this.kind]}`);
    return path.replace(/\/$/, '');
  }
}

interface Overwriting {
  overwrite?: boolean;
}

function targetOf(from: string, to: FileSystemPath, {overwrite = false}: Overwriting = {}) {
  const {place, kind} = to as unknown as {place: string; kind: string};
  // An existing folder takes the source in under its own name: /a/x.txt to the folder /b gives
  // /b/x.txt. A folder that does not exist yet is itself the new name.
  const target = kind === 'folder' && host.kindOf(place) ? `${place}/${from.split('/').pop()}` : place;
  // This and the check of the parent folder come before the removal below, so a call that they
  // refuse destroys nothing.
  if (!host.kindOf(from)) throw new Error(`${from} does not exist`);
  demandFolderOf(target);
  if (!host.kindOf(target)) return target;
  if (!overwrite) throw new Error(`${target} exists already`);
  // The package removes the target first, and with it the source when both are the same.
  host.remove(target);
  if (target === from) host.report(`${from} was copied or moved to itself and is lost`);
  return target;
}

/** What files and folders have in common; the phone has it in both classes. */
const shared = {
  validatePath() {},
  exists(view: FileSystemPath) {
    const {address, kind} = view as unknown as {address: string; kind: string};
    // Goes by pathOf and not by place, so a path of the other kind gives false instead of an
    // error. A malformed address still throws.
    return host.kindOf(pathOf(address)) === kind;
  },
};

class FileSystemFile extends FileSystemPath {
  protected readonly kind = 'file';

  validatePath() {}
  get exists() {
    return shared.exists(this);
  }
  get uri() {
    return this.address.replace(/\/$/, '');
  }
  get contentUri() {
    return `content://com.morvella.events.FileSystemFileProvider${this.place}`;
  }
  get size() {
    // A missing file has the size null, which differs from the 0 of an empty one.
    return host.kindOf(this.place) ? host.sizeOf(this.place) : null;
  }
  create({overwrite = false, intermediates = false}: Overwriting & {intermediates?: boolean} = {}) {
    if (host.kindOf(this.place) && !overwrite) throw new Error(`${this.place} exists already`);
    if (!intermediates) demandFolderOf(this.place);
    // Writing an empty text without appending also empties a file that is overwritten.
    host.write(this.place, '', 'utf8', false);
  }
  write(
    content: string | Uint8Array,
    {encoding = 'utf8', append = false}: {encoding?: 'utf8' | 'base64'; append?: boolean} = {},
  ) {
    demandFolderOf(this.place);
    host.write(this.place, content, encoding, append);
  }
  text() {
    return host.read(this.place, 'utf8');
  }
  textSync() {
    return host.read(this.place, 'utf8');
  }
  base64() {
    return host.read(this.place, 'base64');
  }
  delete() {
    if (!host.kindOf(this.place)) throw new Error(`${this.place} does not exist`);
    host.remove(this.place);
  }
  copy(to: FileSystemPath, options?: Overwriting) {
    host.copy(this.place, targetOf(this.place, to, options));
  }
  move(to: FileSystemPath, options?: Overwriting) {
    const target = targetOf(this.place, to, options);
    host.move(this.place, target);
    // The object follows its file, so later calls work at the new place. The address changes only
    // after the move, which still needs the old one.
    this.address = addressOf(target);
  }
}

class FileSystemDirectory extends FileSystemPath {
  protected readonly kind = 'folder';

  validatePath() {}
  get exists() {
    return shared.exists(this);
  }
  get uri() {
    // Ends in exactly one slash, however the address was given, so that a name can be put straight
    // behind it.
    return `${this.address.replace(/\/$/, '')}/`;
  }
  create({intermediates = false, idempotent = false}: {intermediates?: boolean; idempotent?: boolean} = {}) {
    if (host.kindOf(this.place)) {
      // Reached only when a folder is there; with a file at the path, place has thrown already.
      if (idempotent) return;
      throw new Error(`${this.place} exists already`);
    }
    host.makeFolder(this.place, intermediates);
  }
  delete() {
    if (!host.kindOf(this.place)) throw new Error(`${this.place} does not exist`);
    host.remove(this.place);
  }
  listAsRecords() {
    return host.list(this.place).map(name => {
      const path = `${this.place}/${name}`;
      const isDirectory = host.kindOf(path) === 'folder';
      // Folders get a slash at the end, as in uri above.
      return {isDirectory, uri: addressOf(path) + (isDirectory ? '/' : '')};
    });
  }
}

export const fileSystem: Members = {
  documentDirectory: `${addressOf(`${host.folder}/files`)}/`,
  cacheDirectory: `${addressOf(`${host.folder}/cache`)}/`,
  bundleDirectory: 'asset://',
  FileSystemFile,
  FileSystemDirectory,
  info(address: string) {
    const kind = host.kindOf(pathOf(address));
    // With nothing at the address isDirectory is null, neither true nor false.
    return {exists: Boolean(kind), isDirectory: kind ? kind === 'folder' : null};
  },
  async downloadFileAsync(url: string, to: FileSystemPath, {headers = {}, idempotent = false} = {}) {
    const {status, body} = await host.request({method: 'GET', url, headers: Object.entries(headers)}, -1);
    if (status < 200 || status > 299) throw new Error(`Unable to download a file: response has status: ${status}`);
    const {place} = to as unknown as {place: string};
    // Checked only after the answer has come, so a file that is in the way does not spare the
    // request. With idempotent the old content is replaced.
    if (host.kindOf(place) && !idempotent) throw new Error(`${place} exists already`);
    demandFolderOf(place);
    host.write(place, body, 'utf8', false);
    return addressOf(place);
  },
};
