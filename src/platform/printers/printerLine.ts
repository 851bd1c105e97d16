/** One exchange over a connection of its own. */
export interface Question {
  data?: string | Uint8Array;
  /** Longest wait in milliseconds for the connection, and then for the answer. */
  timeout: number;
  /** Tells when the answer is complete. Without it the exchange ends when all was sent. */
  isWhole?(answer: string): boolean;
}

/** Nothing came back in time. */
export class SilentPrinter extends Error {
  constructor() {
    super('The printer does not answer');
  }
}

/** The way to a printer, whatever carries the bytes. It gives the answer with a sign for each byte. */
export type PrinterLine = (question: Question) => Promise<string>;
