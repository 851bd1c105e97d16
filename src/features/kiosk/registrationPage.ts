import {parseRecord} from '@/core/common/parseJson';
import {type WebPageMessage} from '@/platform/WebPage.types';

function hostOf(address: string): string | undefined {
  try {
    return new URL(address).host;
  } catch {
    return undefined;
  }
}

/** Never from a cache: each visitor gets a page that knows nothing of the one before. */
export const registrationAddress = (link: string, now = Date.now()) => `${link}?platform=kiosk&t=${now}`;

/**
 * Who has just registered, or nothing for a message that says something else. Pages of other hosts, which the
 * registration can lead to, must not order badges.
 */
export function registeredAttendee({data, address}: WebPageMessage, hosts: readonly string[]): number | undefined {
  const host = hostOf(address);
  if (!host || !hosts.some(allowed => hostOf(allowed) === host)) return undefined;
  const id = Number(parseRecord(data).appuserid);
  return Number.isSafeInteger(id) && id > 0 ? id : undefined;
}
