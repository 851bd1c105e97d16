import {type PrintAnswer} from '../printer.types';
import {BROTHER_QUESTION, lastBrotherReport} from './brotherReport';
import {type PrinterLine, SilentPrinter} from './printerLine';
import {zebraProblem} from './zebraLabel';

const SENDING = 5000;
const STATUS = 1500;
/** A long badge takes its time, and a printer may first have to warm up. */
const PRINTING = 20_000;

const SILENT = 'The printer does not answer: check its power, its labels and its cover';

/** In a network, print servers can pass labels on without answering: those are printed to all the same. */
export async function printOnZebra(line: PrinterLine, label: string, isDirect: boolean): Promise<PrintAnswer> {
  const isWhole = (text: string) => text.split('\u0003').length > 3;
  const status = await line({data: '~HS', timeout: STATUS, isWhole}).catch(() => '');
  const problem = isDirect && !status ? SILENT : zebraProblem(status);
  if (problem) return problem;
  if (!status) {
    await line({data: label, timeout: SENDING});
    return 'YES';
  }
  // Whoever answers behind the label has read it. A printer that is busy with it may answer later than anybody waits.
  await line({data: `${label}~HS`, timeout: SENDING, isWhole}).catch((error: unknown) => {
    if (!(error instanceof SilentPrinter)) throw error;
  });
  return 'YES';
}

/** In a network this maker's printers take badges and never answer. By cable and by radio they tell how it went. */
export async function printOnBrother(line: PrinterLine, label: Uint8Array, isDirect: boolean): Promise<PrintAnswer> {
  if (!isDirect) {
    await line({data: label, timeout: SENDING});
    return 'YES';
  }
  const isWhole = (text: string) => Boolean(lastBrotherReport(text));
  const before = lastBrotherReport(await line({data: BROTHER_QUESTION, timeout: STATUS, isWhole}).catch(() => ''));
  if (!before || before.problem) return before?.problem ?? SILENT;
  const isEnd = (text: string) => Boolean(lastBrotherReport(text)?.isEnd);
  const after = lastBrotherReport(await line({data: label, timeout: PRINTING, isWhole: isEnd}));
  if (after?.isEnd) return after.problem ?? 'YES';
  return 'The printer has ended the connection';
}
