import {type UserScanRecord} from '@/core/records/userRecords';

/** The loaded scans with those that were made while they were on their way. */
export function withLaterScans(
  loaded: readonly UserScanRecord[],
  before: readonly UserScanRecord[],
  now: readonly UserScanRecord[],
): UserScanRecord[] {
  const known = new Set([...loaded, ...before].map(({id}) => id));
  return [...loaded, ...now.filter(({id}) => !known.has(id))];
}
