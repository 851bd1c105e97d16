import {APP_CONFIGS} from '@/core/constants/appConstants';
import {images} from '@/core/theme/images';
import {files} from '@/platform/files';
import {shareFile} from '@/platform/share';

function lastSegment(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1);
}

/** The number that names a server file on this device. Stored files rely on it; a query doesn't change it. */
export function hashCode(text: string): number {
  const [path] = text.split('?', 1);
  let hash = 0;
  for (let index = path.length - 1; index >= 0; index -= 1) hash = (Math.imul(31, hash) + path.charCodeAt(index)) | 0;
  return Math.abs(hash);
}

/** Where the downloaded copy of a server file lies. */
export function getHashedFilePath(path: string | null | undefined, mimeType?: string): string | undefined {
  if (!path) return undefined;
  const extension = getFileExtention(path.split('?', 1)[0], mimeType) ?? 'jpg';
  return `file://${APP_CONFIGS.mainPath}${hashCode(path)}.${extension}`;
}

export function getFileExtention(path: string, mimeType?: string): string | undefined {
  const name = lastSegment(path.replace(/\/$/, ''));
  const extension = name.includes('.') ? name.slice(name.lastIndexOf('.') + 1).toLowerCase() : '';
  return extension || lastSegment(mimeType ?? '') || undefined;
}

export function isVideoFile(path: string, extension = getFileExtention(path)): boolean {
  return extension === 'mp4' || extension === 'mov';
}

/** The name that a file had before its upload gave it an id. */
export function getCleanfileName(path: string): string {
  return lastSegment(path).replace(/^([^.]*)_[^._]*/, '$1');
}

export function createThumbFilePath(path: string, ratio = 70): string {
  const name = lastSegment(path);
  return `${path.slice(0, path.length - name.length)}thumb${ratio}_${name}`;
}

const fileIcons: Partial<Record<string, keyof typeof images.fileicon>> = {
  pdf: 'pdf',
  ppt: 'ppt',
  pptx: 'ppt',
  jpg: 'img',
  jpeg: 'img',
  png: 'img',
  bmp: 'img',
  heic: 'img',
  xls: 'xls',
  xlsx: 'xls',
  csv: 'csv',
  mp4: 'video',
  mov: 'video',
  mp3: 'audio',
  mp4a: 'audio',
  txt: 'txt',
};

export function fileImageType(path: string) {
  return images.fileicon[fileIcons[getFileExtention(path) ?? ''] ?? 'doc'];
}

/** Writes an export and offers it to other apps. */
export async function writeToFileWithShare(content: string, filename: string): Promise<string> {
  const path = `${files.cachesPath}/${filename}`;
  await files.writeText(path, content);
  void shareFile(`file://${path}`);
  return path;
}
