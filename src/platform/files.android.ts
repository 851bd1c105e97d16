import {Asset} from 'expo-asset';
import {Directory, File, Paths} from 'expo-file-system';

import {type Files, type FilesModule} from './files.types';
import {plainPath} from './localPath';

/** The system reads "%", "?" and "#" in a file address as marks, in a path they are plain characters. */
function fileAddress(path: string): string {
  return `file://${encodeURI(plainPath(path)).replace(/[?#]/g, encodeURIComponent)}`;
}

/** The system refuses addresses with blanks or letters of other scripts, which a browser writes in their coded form. */
function webAddress(address: string): string {
  return encodeURI(address).replace(/%25(?=[0-9a-f]{2})/gi, '%');
}

function pathOf(uri: string): string {
  return decodeURIComponent(plainPath(uri)).replace(/\/$/, '');
}

const fileAt = (path: string) => new File(fileAddress(path));

function removeAt(path: string) {
  const info = Paths.info(fileAddress(path));
  if (!info.exists) return;
  if (info.isDirectory) new Directory(fileAddress(path)).delete();
  else fileAt(path).delete();
}

export const files: Files = {
  documentsPath: pathOf(Paths.document.uri),
  cachesPath: pathOf(Paths.cache.uri),
  async exists(path) {
    return Paths.info(fileAddress(path)).exists;
  },
  async makeFolder(path) {
    new Directory(fileAddress(path)).create({intermediates: true, idempotent: true});
  },
  async list(folder) {
    return new Directory(fileAddress(folder)).list().map(entry => pathOf(entry.uri));
  },
  async copy(from, to) {
    // The package removes the target first, and with it a source that is the same.
    if (pathOf(from) === pathOf(to)) return;
    await fileAt(from).copy(fileAt(to), {overwrite: true});
  },
  async move(from, to) {
    if (pathOf(from) === pathOf(to)) return;
    await fileAt(from).move(fileAt(to), {overwrite: true});
  },
  async remove(path) {
    removeAt(path);
  },
  async readText(path) {
    return fileAt(path).text();
  },
  async readBase64(path) {
    return fileAt(path).base64();
  },
  async writeText(path, text) {
    fileAt(path).write(text);
  },
  async writeBase64(path, base64) {
    fileAt(path).write(base64, {encoding: 'base64'});
  },
  async download(address, path) {
    try {
      await File.downloadFileAsync(webAddress(address), fileAt(path), {idempotent: true});
      return 200;
    } catch (error) {
      // The library tells a refusal of the server only by its message, and leaves no file then.
      const status = /response has status: (\d{3})/.exec(String(error));
      if (status) return Number(status[1]);
      removeAt(path);
      throw error;
    }
  },
};

export const localSource: FilesModule['localSource'] = address => {
  if (!address.startsWith('file://') && !address.startsWith('/')) return address;
  return fileAddress(address) + (/\?t=\d*$/.exec(address)?.[0] ?? '');
};

export const readAssetBase64: FilesModule['readAssetBase64'] = async asset => {
  const {localUri} = await Asset.fromModule(asset).downloadAsync();
  if (!localUri) throw new Error('The file is not part of the app');
  return new File(localUri).base64();
};
