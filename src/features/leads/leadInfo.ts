import {parseRecord} from '@/core/common/parseJson';
import {type ExternalLeadRecord, type LeadInfoRecord, type UserScanRecord} from '@/core/records/userRecords';

/** Who is at the other end of a scan; 0 for nobody. */
export const otherParty = ({userid, scanneduserid}: UserScanRecord, me: number): number =>
  (scanneduserid === me ? userid : scanneduserid) ?? 0;

export const leadInfoOf = ({leadinfo}: Pick<ExternalLeadRecord, 'leadinfo'>) => parseRecord(leadinfo) as LeadInfoRecord;

export const namesOf = (info: LeadInfoRecord) => [info.firstName || info.firstname, info.lastName || info.lastname];

export const blankLeadInfo = (): LeadInfoRecord => ({
  firstName: '',
  lastName: '',
  email: '',
  phone: '',
  company: '',
  designation: '',
});

/** What a card's reader gave as a text to read and to change. */
export function infoText(value: unknown): string {
  if (value === null || value === undefined) return '';
  if (Array.isArray(value)) return value.join(',');
  return typeof value === 'object' ? JSON.stringify(value) : `${value as string | number}`;
}

/** A lead's details as its editor shows them. */
export const infoTexts = (info: LeadInfoRecord): Record<string, string> =>
  Object.fromEntries(Object.entries(info).map(([key, value]) => [key, infoText(value)]));

export const designationOf = ({designation}: LeadInfoRecord) => infoText(designation).trim();

export function fullName(info: LeadInfoRecord): string {
  const names = namesOf(info);
  return names.every(Boolean) ? names.join(' ') : (info.name ?? '');
}

/** What a lead goes by in a list. */
export const displayName = (info: LeadInfoRecord): string =>
  fullName(info) || infoText(info.email) || infoText(info.phone) || namesOf(info).filter(Boolean).join(' ');
