import {followOwnLink} from './deepLinks';
import {files, localSource} from './files';
import {mimeTypeOf} from './localPath';
import {type OpenAddressModule} from './openAddress.types';
import {isOwnLink, isSafeAddress} from './safeAddress';
import {openInNewTab, saveFile} from './saveFile';
import {showSystemToast} from './systemToast';

/** Some addresses only mean something to a phone; a web page does the same here. */
function webAddress(address: string): string {
  const place = /^geo:([-\d.]+,[-\d.]+)/i.exec(address);
  if (place) return `https://maps.google.com/?daddr=${place[1]}`;
  return address.replace(/^market:\/\//i, 'https://play.google.com/store/apps/');
}

export const canOpenAddress: OpenAddressModule['canOpenAddress'] = async address => isSafeAddress(address);

export const openAddress: OpenAddressModule['openAddress'] = async address => {
  if (!isSafeAddress(address)) return false;
  if (isOwnLink(address)) followOwnLink(address.trim());
  else openInNewTab(webAddress(address.trim()));
  return true;
};

// A page of the app's own address could read the session, so only files that can't hold a script are shown.
const isShownByBrowsers = (mime: string) =>
  /^(image\/(jpeg|png|gif|webp)|video\/|audio\/|application\/pdf|text\/plain)/.test(mime);

export const openLocalFile: OpenAddressModule['openLocalFile'] = async (path, name) => {
  if (!(await files.exists(path))) throw new Error('There is no such file');
  if (isShownByBrowsers(mimeTypeOf(path) ?? '')) openInNewTab(localSource(path));
  else showSystemToast(saveFile(path, name));
};

export const openSettings: OpenAddressModule['openSettings'] = async () => {
  showSystemToast('The browser keeps the permissions of this page beside its address.');
};
