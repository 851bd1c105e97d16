/** A roll as the printer feels it. */
export interface RollInside {
  kind: number;
  width: number;
  length: number;
}

/** One printed badge: a text for each row, "#" where the head burnt, beginning with its first dot. */
export interface PrintedPage {
  rows: string[];
  cuts: boolean;
  edge: number;
  record?: Uint8Array;
}

/** Raised for a badge that the printer refuses; everything that it doesn't understand is an error of its own. */
export class WrongRoll extends Error {}

/**
 * A count above 128 repeats the next byte 257 - count times; any other is followed by count + 1
 * plain bytes. So FE AA 01 10 20 becomes AA AA AA 10 20.
 */
function unpack(packed: Uint8Array): number[] {
  const row: number[] = [];
  for (let at = 0; at < packed.length;) {
    const count = packed[at++];
    if (count > 128) {
      row.push(...new Array<number>(257 - count).fill(packed[at++]));
    } else {
      row.push(...packed.subarray(at, at + count + 1));
      at += count + 1;
    }
  }
  return row;
}

const dotsIn = (bytes: ArrayLike<number>) =>
  Array.from(bytes, byte => byte.toString(2).padStart(8, '0').replace(/1/g, '#').replace(/0/g, '.')).join('');

/** Reads a job as the printer does, byte by byte: nothing may be missing, unknown or left over. */
export function readBrotherJob(job: Uint8Array, rowBytes: number, inside?: RollInside): PrintedPage {
  let at = 0;
  // All reading goes through here and moves `at`. The simulated printer looks for "too early" in
  // this message to tell a job still under way from a wrong one, so the wording matters.
  const take = (count: number) => {
    if (at + count > job.length) throw new Error('The job ends too early');
    at += count;
    return job.subarray(at - count, at);
  };
  // The low byte comes first: D0 01 is 208 + 256 = 464.
  const word = () => {
    const [low, high] = take(2);
    return low + 256 * high;
  };
  while (job[at] === 0) at++;
  const page: PrintedPage = {rows: [], cuts: false, edge: 0};
  // No count of rows can equal -1, so a job that never announces its rows fails at the end.
  let expected = -1;
  let isPacked = false;
  let isRaster = false;
  const addRow = (data: Uint8Array) => {
    const row = isPacked ? unpack(data) : [...data];
    if (!isRaster || row.length !== rowBytes) throw new Error(`A row has ${row.length} bytes`);
    page.rows.push(dotsIn(row));
  };
  // The commands that follow 1B 69. Each must take exactly its own bytes, or the next command is
  // read from the wrong place.
  const settings: Record<number, () => void> = {
    0x61: () => (isRaster = take(1)[0] === 1),
    0x21: () => take(1),
    0x55: () => {
      if (take(2).join() !== '119,1') throw new Error('Not a roll’s description');
      page.record = take(127);
    },
    0x7a: () => {
      const [compared, kind, width, length] = take(4);
      expected = word() + 65536 * word();
      take(2);
      // The job's flags say what to compare: 2 the kind, 4 the width, 8 the length. Without
      // `inside` every roll fits.
      const isOther =
        inside &&
        ((compared & 2 && kind !== inside.kind) ||
          (compared & 4 && width !== inside.width) ||
          (compared & 8 && length !== inside.length));
      if (isOther) throw new WrongRoll();
    },
    0x4d: () => (page.cuts = take(1)[0] === 0x40),
    0x41: () => take(1),
    0x4b: () => take(1),
    0x64: () => (page.edge = word()),
  };
  for (;;) {
    const [command] = take(1);
    // Ends the job only where a command is due; the same byte within a row is plain data.
    if (command === 0x1a) break;
    if (command === 0x4d) {
      isPacked = take(1)[0] === 2;
    } else if (command === 0x67) {
      const [zero, length] = take(2);
      if (zero) throw new Error('Not a row');
      addRow(take(length));
    } else if (command === 0x47) {
      addRow(take(word()));
    } else if (command === 0x77) {
      const [colour, length] = take(2);
      const row = take(length);
      // Only the first colour makes rows. The rows of the other must be there but blank, and
      // aren't counted.
      if (colour === 1) addRow(row);
      else if (row.some(Boolean)) throw new Error('The badge is red');
    } else if (command === 0x1b) {
      const [kind] = take(1);
      if (kind === 0x40) continue;
      const setting = kind === 0x69 ? settings[take(1)[0]] : undefined;
      if (!setting) throw new Error(`An unknown command before byte ${at}`);
      setting();
    } else {
      throw new Error(`${command} is no command, at byte ${at - 1}`);
    }
  }
  if (at !== job.length) throw new Error('Something follows the badge');
  if (page.rows.length !== expected) throw new Error(`${page.rows.length} rows instead of ${expected}`);
  return page;
}
