import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';

/** A file's name becomes part of an address, where these characters have a meaning. */
export const forAddress = (text: string) => text.replace(/[/\\?#%]/g, '_');

/** A name that no other upload has. */
export function uploadName(extension: string, prefix?: string): string {
  const start = prefix ? `${forAddress(prefix).replaceAll(' ', '_')}_` : '';
  return `${start}${Common.uuidv4().replaceAll('-', '')}UA${NetworkAPI.userAccess.userId ?? 0}.${extension}`;
}
