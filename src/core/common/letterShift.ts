/** The key repeats after this many characters. A position without a digit of its own keeps its letter. */
const KEY_PERIOD = 13;

/** The key under which one user of one event gets other people's e-mail addresses. */
export function shiftKey(eventid: number, userid: number): number[] {
  const ids = `${eventid}${userid}`;
  return Array.from(ids.padEnd(KEY_PERIOD, ids).slice(0, KEY_PERIOD), Number);
}

function shiftLetters(text: string, key: readonly number[], direction: 1 | -1): string {
  return text.replace(/[a-z]/gi, (letter, position: number) => {
    const first = letter <= 'Z' ? 65 : 97;
    const places = direction * (key[position % KEY_PERIOD] ?? 0);
    return String.fromCharCode(first + ((letter.charCodeAt(0) - first + places + 26) % 26));
  });
}

export function cipherMe(text: string, key: readonly number[]): string {
  return shiftLetters(text, key, 1);
}

export function decipherMe(text: string, key: readonly number[]): string {
  return shiftLetters(text, key, -1);
}
