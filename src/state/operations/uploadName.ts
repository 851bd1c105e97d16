import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';

/** A file's name becomes part of an address, where these characters have a meaning. */
export const forAddress = (text: string) => text.replace(/[/\\?#%]/g, '_');

/** A name that no other upload has. */
export function uploadName(extension: string, prefix?: string): string {
  const start = prefix ? `${forAddress(prefix).replaceAll(' ', '_')}_` : '';
  return `${start}${Common.uuidv4().replaceAll('-', '')}UA${NetworkAPI.userAccess.userId ?? 0}.${extension}`;
}

/** Whether it is the path of a file on the server, and not of one on the device. */
export const isOnServer = (path: unknown) => typeof path === 'string' && path.startsWith('morvella/');
