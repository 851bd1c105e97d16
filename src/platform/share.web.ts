/*
 * Replaces sharing in a browser: a file is downloaded and a text is copied, and a toast tells of
 * it. A missing file or a failed copy shows nothing.
 */
import {copyText} from './clipboard';
import {files} from './files';
import {saveFile} from './saveFile';
import {type ShareModule} from './share.types';
import {showSystemToast} from './systemToast';

export const shareFile: ShareModule['shareFile'] = async path => {
  if (await files.exists(path)) showSystemToast(saveFile(path));
};

export const shareText: ShareModule['shareText'] = async (message, link) => {
  const text = link ? `${message}\n${link}` : message;
  if (await copyText(text)) showSystemToast('Copied');
};
