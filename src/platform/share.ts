/*
 * Opens the system's share sheet for a file or a text. Failures are caught and logged here, so the
 * promises resolve either way and callers can't tell whether anything was shared.
 */
import {shareAsync} from 'expo-sharing';
import {Share} from 'react-native';

import {localSource} from './files';
import {mimeTypeOf} from './localPath';
import {type ShareModule} from './share.types';

export const shareFile: ShareModule['shareFile'] = async path => {
  try {
    await shareAsync(localSource(path), {mimeType: mimeTypeOf(path)});
  } catch (error) {
    console.warn('The file was not shared', error);
  }
};

export const shareText: ShareModule['shareText'] = async (message, link) => {
  try {
    await Share.share({message: link ? `${message}\n${link}` : message});
  } catch (error) {
    console.warn('The text was not shared', error);
  }
};
