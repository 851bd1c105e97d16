/**
 * Packs a row of bytes: a run becomes 257 minus its length and then the byte, while bytes that
 * don't repeat are gathered behind their count minus one. Neither kind grows beyond 128 bytes.
 */
const LONGEST = 128;

/** Makes a row shorter where bytes repeat. */
export function packBits(row: Uint8Array): number[] {
  const packed: number[] = [];
  let different: number[] = [];
  const flush = () => {
    if (different.length) packed.push(different.length - 1, ...different);
    different = [];
  };
  for (let at = 0; at < row.length;) {
    let end = at + 1;
    while (end < row.length && row[end] === row[at] && end - at < LONGEST) end++;
    if (end - at > 1) {
      flush();
      // The gathered bytes had to go out first to keep the order. The row 5 5 5 7 becomes 254 5 0
      // 7.
      packed.push(257 - (end - at), row[at]);
    } else {
      different.push(row[at]);
      if (different.length === LONGEST) flush();
    }
    at = end;
  }
  flush();
  return packed;
}
