import {type LeadInfoRecord} from '@/core/records/userRecords';
import {namesOf} from './leadTypes';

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
