import {isPlainObject} from '@reduxjs/toolkit';

type Members = Record<string, unknown>;

const hasMembers = (value: unknown): value is Members => Array.isArray(value) || isPlainObject(value);

/**
 * The new value with all that it has in common with the former one taken from there, down to the former value itself.
 * An answer that brings the same again so changes nothing: nothing is drawn anew, and nothing is saved.
 */
export function keepEqual<Value>(former: unknown, next: Value): Value {
  if (former === next || !hasMembers(former) || !hasMembers(next)) return next;
  if (Array.isArray(former) !== Array.isArray(next)) return next;
  const names = Object.keys(next);
  let isSame = names.length === Object.keys(former).length;
  let mixed: Members | undefined;
  for (const name of names) {
    const kept = keepEqual(former[name], next[name]);
    if (kept !== former[name] || !(name in former)) isSame = false;
    if (kept === next[name]) continue;
    mixed ??= (Array.isArray(next) ? [...next] : {...next}) as Members;
    mixed[name] = kept;
  }
  return (isSame ? former : (mixed ?? next)) as Value;
}
