import {getHashedFilePath, isVideoFile} from '@/core/common/fileHelpers';
import {isServerPath} from '@/core/common/isServerPath';
import {APP_CONFIGS, CACHE_IMG_RATIO, NETWORK_EXTRA_HEADERS, SERVER_URLS} from '@/core/constants/appConstants';
import {inStay} from '@/core/stay';
import {files} from '@/platform/files';
import {getImageSize} from '@/platform/imageSize';
import {getEndpointWithPath} from './endpoints';
import {kRequestType, type RequestType} from './requestTypes';
import {userAccess} from './userAccess';

/** What an image view, a video player or a download takes. */
export interface FileAddress {
  uri: string;
}

type Path = string | null | undefined;

/** The address of a server file, or of the smaller copy that the server keeps when the ratio is below 100. */
export function getFilePath(path: Path, ratio?: number): FileAddress | undefined {
  if (!path) return undefined;
  const segments = path.replace(/^\/|\/$/g, '').split('/');
  if (ratio && ratio < 100) segments.push(`thumb${ratio}_${segments.pop()}`);
  const file = segments.join('/');
  // A name such as "Plan #2.pdf" would end the address.
  return {uri: file.startsWith('https://') ? file : SERVER_URLS.file + file.replaceAll('#', '%23')};
}

/** Addresses of the web and of this device pass through unchanged. */
export function getImagePath(path: Path, ratio = APP_CONFIGS.defaultThumbRatio): FileAddress | undefined {
  if (!path) return undefined;
  return isServerPath(path) ? getFilePath(path, ratio) : {uri: path};
}

export function getVideoPath(path: Path): FileAddress | undefined {
  return getImagePath(path, 100);
}

/** The still image that the server keeps beside an uploaded video. */
export function getVideoThumbPath(path: Path): FileAddress | undefined {
  return path ? getFilePath(`${path}.jpg`) : undefined;
}

/** Width divided by height; 1 when it can't be known. */
export async function getImageSizeRatio(path: Path): Promise<number> {
  if (!path) return 1;
  const known = CACHE_IMG_RATIO[path];
  if (known) return known;
  const image = isVideoFile(path) ? getVideoThumbPath(path) : getImagePath(path);
  try {
    const {width, height} = await getImageSize(image?.uri ?? '');
    return width && height ? (CACHE_IMG_RATIO[path] = width / height) : 1;
  } catch {
    return 1;
  }
}

/** These links are the only ones that carry the key and the session in the address: never log or share them. */
function linkWithCredentials(type: RequestType, path: object): FileAddress {
  const key = encodeURIComponent(NETWORK_EXTRA_HEADERS['X-DreamFactory-Api-Key']);
  const session = encodeURIComponent(userAccess.sessionToken ?? '');
  return {uri: `${getEndpointWithPath(type, path)}?api_key=${key}&session_token=${session}`};
}

export function getEncFilePath(path: Path): FileAddress | undefined {
  return path ? linkWithCredentials(kRequestType.DOWNLOADENC, {[path]: null}) : undefined;
}

/** The wallet pass of a ticket. */
export function generatePKPassFilePath(id: number | string): FileAddress {
  return linkWithCredentials(kRequestType.CREATEWALLETPASS, {android: id});
}

const running = new Map<string, Promise<FileAddress | undefined>>();

/** Fills a file beside the target and renames it when it is whole. Callers of one target share one run. */
function fillOnce(target: string, fill: (draft: string) => Promise<boolean>): Promise<FileAddress | undefined> {
  const draft = target.replace(/[^/]*$/, 'draft.$&');
  const run = async () => {
    try {
      if (await fill(draft)) {
        await files.move(draft, target);
        return {uri: target};
      }
      await files.remove(draft);
    } catch {
      await files.remove(draft).catch(() => undefined);
    }
    return undefined;
  };
  const shared = running.get(target) ?? run().finally(() => running.delete(target));
  running.set(target, shared);
  return shared;
}

async function isStored(target: string): Promise<boolean> {
  return files.exists(target).catch(() => false);
}

/** Puts a local file into the media cache, under the name of its server path. */
export async function copyLocalFileToDocument(
  localPath: string,
  remotePath: Path,
  mime?: string,
): Promise<FileAddress | undefined> {
  const target = getHashedFilePath(remotePath, mime);
  if (!target) return undefined;
  if (await isStored(target)) return {uri: target};
  const copying = fillOnce(target, async draft => {
    await files.copy(localPath, draft);
    return true;
  });
  return inStay(copying);
}

/** A name from outside must be a file of the app folder itself. */
function localTarget(path: Path, name?: string): string | undefined {
  if (!name) return getHashedFilePath(path?.replace('.enc', ''));
  return /[/\\]|^\.{1,2}$/.test(name) ? undefined : `file://${APP_CONFIGS.mainPath}${name}`;
}

export async function isFileDownloaded(path: Path, name?: string): Promise<boolean> {
  const target = localTarget(path, name);
  return Boolean(target) && isStored(target as string);
}

async function download(path: Path, name?: string, reload = false): Promise<FileAddress | undefined> {
  const target = localTarget(path, name);
  if (!target) return undefined;
  if (!reload && (await isStored(target))) return {uri: target};
  const source = path?.endsWith('.enc') ? getEncFilePath(path) : getFilePath(path);
  if (!source) return undefined;
  return fillOnce(target, async draft => (await files.download(source.uri, draft)) === 200);
}

/** Gives the local copy of a server file and loads it when there is none, or when `reload` asks for a new one. */
export const downloadFile = (path: Path, name?: string, {reload = false} = {}) => inStay(download(path, name, reload));
