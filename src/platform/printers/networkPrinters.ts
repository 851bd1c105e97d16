/*
 * Prints badges on network printers where neither USB nor Bluetooth nor a built-in printer can be
 * used; those ways reject with advice for the user. A print reads the picture, builds the whole
 * label and then sends it over a connection of its own. "YES" means that the data was sent, not
 * that a badge has come out, as nothing is read back after the label. Other texts name the
 * problem.
 */
import {files} from '../files';
import {type BrotherPrinter, type SunmiPrinter, type ZebraPrinter} from '../printer.types';
import {dotsFromPng} from './blackDots';
import {brotherLabel} from './brotherLabel';
import {exchange} from './connection';
import {searchNetwork} from './networkSearch';
import {PRINTER_PORT} from './printerPort';
import {zebraLabel, zebraProblem} from './zebraLabel';

const TIMEOUT = 5000;

async function readDots(file: string) {
  const base64 = await files.readBase64(file);
  // atob gives one character for each byte, so the character codes are the bytes of the PNG.
  return dotsFromPng(Uint8Array.from(atob(base64), character => character.charCodeAt(0)));
}

/**
 * Gives a function and not a promise, so that the rejection arises only when somebody tries that
 * way.
 */
function refuse(way: string): () => Promise<never> {
  return () => Promise.reject(new Error(`This device can’t print by ${way}: connect the printer to the network`));
}

/** Some print servers pass labels on but answer no questions: those are printed to all the same. */
async function readZebraStatus(address: string, port: number): Promise<string> {
  // Whole once three end signs have come: they cut the text into four parts, the last of which may
  // be empty.
  const isWhole = (text: string) => text.split('\u0003').length > 3;
  return exchange({address, port, data: '~HS', timeout: 1500, isWhole}).catch(() => '');
}

export const ZebraCustomModule: ZebraPrinter = {
  // The picture arrives turned and in the label's size, so that its own measures are the ones to print.
  async printWithIP(address, port, file) {
    const label = zebraLabel(await readDots(file));
    // The label is built first, so a picture that can't be read fails before the printer is asked.
    const problem = zebraProblem(await readZebraStatus(address, port));
    if (problem) return problem;
    await exchange({address, port, data: label, timeout: TIMEOUT});
    return 'YES';
  },
  printWithUSB: refuse('USB'),
  findPrinters: () => searchNetwork({port: PRINTER_PORT, question: '~HI', model: /\u0002?([^,\u0002]+),V/}),
  findBLEPrinters: refuse('Bluetooth'),
  discoverAndConnect: refuse('USB'),
  checkPrinterStatus: async () => {},
  requestBluetoothPermissionsIfNeeded: async () => {},
};

export const BrotherCustomModule: BrotherPrinter = {
  async printWithIP(address, model, roll, _prefix, file, _folder, landscape) {
    // An empty address means USB; the function from refuse is called at once to reject.
    if (!address) return refuse('USB')();
    const label = brotherLabel(await readDots(file), model, roll, landscape);
    if (typeof label === 'string') return label;
    await exchange({address, port: PRINTER_PORT, data: label, timeout: TIMEOUT});
    return 'YES';
  },
  async findPrinters(model) {
    const found = await searchNetwork({
      port: 80,
      question: 'GET / HTTP/1.0\r\n\r\n',
      model: /\b((?:QL|PT|TD|RJ|PJ)-\w+)/,
    });
    // Finds look like "model|address", so the start of each is its model; an empty model keeps
    // them all.
    return found.filter(printer => printer.startsWith(model));
  },
  discoverAndConnect: refuse('USB'),
  checkPrinterStatus: async () => {},
};

export const SunmiCustomModule: SunmiPrinter = {
  printImage: refuse('a printer of its own'),
  // Undefined tells the caller that the device has no printer of its own.
  getPrinterStatus: async () => undefined,
};
