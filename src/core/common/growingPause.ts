const FIRST_MS = 3000;
const LONGEST_MS = 60_000;

/** How long to wait after so many failures in a row, the first being 1: a crowded network must not be pressed. */
export function growingPause(failures: number): number {
  return Math.min(FIRST_MS * 2 ** (failures - 1), LONGEST_MS);
}
