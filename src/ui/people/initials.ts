import {Common} from '@/core/common/Common';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';

/** A letter can take up more than one character. */
const firstLetter = (text = '') => Array.from(text.trim())[0] ?? '';

export function initialsOfUser({firstname, lastname}: Pick<AttendeeRecord, 'firstname' | 'lastname'>): string {
  return Common.isHavingContent(firstname) ? firstLetter(firstname) + firstLetter(lastname ?? '') : '';
}

/** The first letters of the first and the last word, which may be the same word. */
export function initialsOfName(name: string): string {
  const words = name.trim().split(/\s+/);
  return firstLetter(words[0]) + firstLetter(words.at(-1));
}
