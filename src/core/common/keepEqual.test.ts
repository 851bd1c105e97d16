/*
 * Pins down that keepEqual returns the former object itself when nothing differs, and otherwise a
 * result equal to the new value that still shares its unchanged parts. Each value passes through
 * deepCopy first, so an identity found afterwards must come from keepEqual.
 */
import {deepCopy} from '@/core/common/deepCopy';
import {keepEqual} from './keepEqual';

const former = {sessions: [{id: 1, tags: ['a']}, {id: 2}], day: null as string | null, counts: {1: 2}};

it('keeps the former value when the same comes again', () => {
  expect(keepEqual(former, deepCopy(former))).toBe(former);
});

it.each<[string, unknown]>([
  ['a changed member', {...former, sessions: [former.sessions[0], {id: 3}]}],
  ['one more entry', {...former, sessions: [...former.sessions, {id: 3}]}],
  ['one entry fewer', {...former, sessions: [former.sessions[0]]}],
  ['a member that is gone', {sessions: former.sessions, counts: former.counts}],
  ['a member without a value in place of none', {...former, more: undefined}],
  ['a list in place of a record', {...former, counts: [2]}],
  ['a value in place of nothing', {...former, day: 'Monday'}],
])('takes over %s, and keeps the rest', (_case, changed) => {
  const next = deepCopy(changed) as typeof former;
  const kept = keepEqual(former, next);
  expect(kept).toStrictEqual(changed);
  expect(kept).not.toBe(former);
  // No case alters the first session, so it must stay the former object even where the list around
  // it is new.
  expect(kept.sessions[0]).toBe(former.sessions[0]);
});
