/*
 * Puts the promise-based file functions on top of the browser's file store, which itself works at
 * once. Because the methods are async, an error thrown by the store reaches the caller as a
 * rejection. Loading the module also makes the two base folders.
 */
import {Asset} from 'expo-asset';

import {base64FromBlob, bytesFromBase64} from './base64';
import {type Files, type FilesModule} from './files.types';
import {fileStore} from './fileStore';

export const files: Files = {
  documentsPath: '/app/documents',
  cachesPath: '/app/caches',
  async exists(path) {
    return fileStore.exists(path);
  },
  async makeFolder(path) {
    fileStore.makeFolder(path);
  },
  async list(folder) {
    return fileStore.list(folder);
  },
  async copy(from, to) {
    // The source is read first, so a missing one throws before the target is touched.
    fileStore.write(to, fileStore.read(from));
  },
  async move(from, to) {
    fileStore.write(to, fileStore.read(from));
    fileStore.remove(from);
  },
  async remove(path) {
    fileStore.remove(path);
  },
  async readText(path) {
    return fileStore.read(path).text();
  },
  async readBase64(path) {
    return base64FromBlob(fileStore.read(path));
  },
  async writeText(path, text) {
    fileStore.write(path, text);
  },
  async writeBase64(path, base64) {
    fileStore.write(path, bytesFromBase64(base64));
  },
  async download(address, path) {
    const reply = await fetch(address);
    // Other replies, such as a 404 page, give their status but leave the path as it was.
    if (reply.status === 200) fileStore.write(path, await reply.blob());
    return reply.status;
  },
};

// The store refuses to write into a folder that doesn't exist, so these two must be there before
// the first file.
fileStore.makeFolder(files.documentsPath);
fileStore.makeFolder(files.cachesPath);

/**
 * Web addresses pass unchanged, and so does a local one whose file is missing.
 */
export const localSource: FilesModule['localSource'] = address =>
  address.startsWith('file://') || address.startsWith('/app/')
    ? (fileStore.objectAddress(address) ?? address)
    : address;

export const readAssetBase64: FilesModule['readAssetBase64'] = async asset => {
  const reply = await fetch(Asset.fromModule(asset).uri);
  if (!reply.ok) throw new Error(`The file answered with status ${reply.status}`);
  return base64FromBlob(await reply.blob());
};
