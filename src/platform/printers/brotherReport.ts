/** Ends what was cut short, and asks how the printer is. */
export const BROTHER_QUESTION = Uint8Array.from([...new Array<number>(400).fill(0), 0x1b, 0x40, 0x1b, 0x69, 0x53]);

/** Byte, bit, and what it means. */
const problems: [at: number, bit: number, text: string][] = [
  [9, 0x10, 'The printer’s cover is open'],
  [8, 0x01, 'The printer has no roll'],
  [8, 0x02, 'The printer has no labels left'],
  [9, 0x01, 'Another roll lies in the printer than the settings say'],
  [8, 0x04, 'The printer’s cutter is jammed'],
  [8, 0x08, 'The printer’s battery is empty'],
  [8, 0x10, 'The printer is in use'],
  [8, 0x20, 'The printer is switched off'],
  [8, 0x80, 'The printer’s fan does not work'],
  [9, 0x20, 'The printer is too hot'],
  [9, 0x40, 'The printer can’t feed its labels'],
  [9, 0x0e, 'The badge did not reach the printer whole'],
  [9, 0x80, 'The printer has a fault: switch it off and on'],
];

interface BrotherReport {
  problem?: string;
  /** The printer says by itself that a badge has come out, or that it has not. */
  isEnd: boolean;
}

/** The last of the reports that the printer has sent so far. */
export function lastBrotherReport(answer: string): BrotherReport | undefined {
  const report = answer.match(/\x80 B[^]{29}/g)?.at(-1);
  if (!report) return undefined;
  const problem = problems.find(([at, bit]) => report.charCodeAt(at) & bit)?.[2];
  const kind = report.charCodeAt(18);
  const isFailure = kind === 2 || kind === 4;
  return {problem: problem ?? (isFailure ? 'The printer has a fault' : undefined), isEnd: isFailure || kind === 1};
}
