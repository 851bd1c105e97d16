import {File} from 'expo-file-system';
import {startActivityAsync} from 'expo-intent-launcher';
import {Linking} from 'react-native';

import {files, localSource} from './files';
import {fileExtension, mimeTypeOf} from './localPath';
import {type OpenAddressModule} from './openAddress.types';
import {isSafeAddress} from './safeAddress';

const MAY_READ = 1; // FLAG_GRANT_READ_URI_PERMISSION

export const canOpenAddress: OpenAddressModule['canOpenAddress'] = async address =>
  isSafeAddress(address) && Linking.canOpenURL(address.trim()).catch(() => false);

export const openAddress: OpenAddressModule['openAddress'] = async address => {
  if (!isSafeAddress(address)) return false;
  try {
    await Linking.openURL(address.trim());
    return true;
  } catch {
    return false;
  }
};

/** Stored files have numbers for names; the other app shows the user the name that they know. */
async function copyUnderName(path: string, name: string): Promise<string> {
  const extension = fileExtension(path);
  const plainName = name.replace(/[\\/:*?"<>|\n]/g, ' ').trim();
  const hasExtension = !extension || fileExtension(plainName) === extension;
  const folder = `${files.cachesPath}/opened`;
  const copy = `${folder}/${hasExtension ? plainName : `${plainName}.${extension}`}`;
  await files.makeFolder(folder);
  await files.copy(path, copy);
  return copy;
}

let isOpening = false;

export const openLocalFile: OpenAddressModule['openLocalFile'] = async (path, name) => {
  // The system refuses a second file until the user is back from the first, as after a double tap.
  if (isOpening) return;
  isOpening = true;
  try {
    const shown = name?.trim() ? await copyUnderName(path, name) : path;
    await startActivityAsync('android.intent.action.VIEW', {
      data: new File(localSource(shown)).contentUri,
      type: mimeTypeOf(path) ?? '*/*',
      flags: MAY_READ,
    });
  } finally {
    isOpening = false;
  }
};

export const openSettings: OpenAddressModule['openSettings'] = () => Linking.openSettings();
