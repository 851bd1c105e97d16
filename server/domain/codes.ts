import {createHash} from 'node:crypto';

/** Person, exhibitor, sponsor, speaker, session check-in, session questions, session polls. */
type CodeKind = 'U' | 'X' | 'P' | 'K' | 'S' | 'Q' | 'V';

const signs = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

/** The text of a printed code. Its last characters keep others from being guessed out of an id. */
export function code(kind: CodeKind, id: number): string {
  const digest = createHash('sha256').update(`harbour ${kind} ${id}`).digest();
  const tail = Array.from(digest.subarray(0, 4), byte => signs[byte % signs.length]).join('');
  return `HMF-${kind}-${id}-${tail}`;
}

/** What a code stands for, when it is one of ours and whole. */
export function readCode(text: string): {kind: CodeKind; id: number} | undefined {
  const [, kind, number] = /^HMF-([UXPKSQV])-(\d+)-\w{4}$/.exec(text) ?? [];
  if (!kind || !number) return undefined;
  const id = Number(number);
  return code(kind as CodeKind, id) === text ? {kind: kind as CodeKind, id} : undefined;
}

/** The part of a scanned text that names somebody: behind "token=", or all of it. */
export function tokenOf(text: string | null | undefined): string {
  const found = text ?? '';
  const start = found.indexOf('token=');
  return (start < 0 ? found : found.slice(start + 'token='.length)).trim();
}
