import {type SqlValue} from '@/platform/database.types';
import {type Kind} from './schema';

interface Codec {
  sqlType: 'INTEGER' | 'TEXT';
  /** What a new row holds without a value of its own. */
  empty?: string;
  /** Undefined for a value of another type. */
  encode(value: unknown): SqlValue | undefined;
  decode(value: SqlValue): unknown;
}

const same = (value: SqlValue) => value;

/** Flags and counts can come as texts. */
const numberIn = (value: unknown) =>
  typeof value === 'string' && /^-?\d{1,15}$/.test(value) ? Number(value) : undefined;

/** How each kind of value stands in the database. */
export const kCodecs: Record<Kind, Codec> = {
  // The number of a booth can come as one.
  text: {
    sqlType: 'TEXT',
    encode: value => (typeof value === 'string' ? value : typeof value === 'number' ? String(value) : undefined),
    decode: same,
  },
  // The back end writes its flags as numbers or as true and false.
  integer: {
    sqlType: 'INTEGER',
    encode: value =>
      Number.isInteger(value) ? (value as number) : typeof value === 'boolean' ? Number(value) : numberIn(value),
    decode: same,
  },
  flag: {
    sqlType: 'INTEGER',
    encode(value) {
      const number = typeof value === 'boolean' ? Number(value) : (numberIn(value) ?? value);
      return number === 0 || number === 1 ? number : undefined;
    },
    decode: value => value === 1,
  },
  texts: {
    sqlType: 'TEXT',
    empty: '[]',
    encode(value) {
      if (!Array.isArray(value)) return undefined;
      const texts = value.filter(entry => typeof entry === 'string' || typeof entry === 'number');
      return texts.length ? JSON.stringify(texts.map(String)) : '[]';
    },
    decode: value => (value === '[]' ? [] : JSON.parse(String(value))),
  },
  record: {
    sqlType: 'TEXT',
    empty: '{}',
    // A record without members can come as an empty list.
    encode(value) {
      if (typeof value !== 'object' || (Array.isArray(value) && value.length)) return undefined;
      return Array.isArray(value) ? '{}' : JSON.stringify(value);
    },
    decode: value => JSON.parse(String(value)),
  },
};
