/*
 * Stands in for real printers in the browser: the simulation's settings decide whether a print
 * succeeds, and finished labels land in a tray as pictures. Zebra, Brother and Sunmi prints all
 * pass through printLabel, while status, search and ping answer from the simulation or from fixed
 * names. Brother jobs are first checked by the real label builder.
 */
import {files} from './files';
import {getImageSize} from './imageSize';
import {type BrotherPrinter, type PrinterModule, type SunmiPrinter, type ZebraPrinter} from './printer.types';
import {type BrotherJob, brotherLabel} from './printers/brotherLabel';
import {addLabel} from './printers/labelTray';
import {printBadgeOn} from './printers/printBadgeOn';
import {readPicture} from './printers/readPicture';
import {changeSimulation, readSimulation} from './printers/simulation';

/**
 * Checks run in order: an offline printer throws, an answer other than "YES" is returned as the
 * reason, and then an empty roll is reported. Only a print that passes all three uses up a label:
 * with 1 left it succeeds and leaves 0, and the next one is told that none are left.
 */
async function printLabel(file: string, printer: string, details: string): Promise<string> {
  const {answer, delay, isOnline, labels} = readSimulation();
  await new Promise(resolve => setTimeout(resolve, delay));
  if (!isOnline) throw new Error('The printer does not answer');
  if (answer !== 'YES') return answer;
  if (!labels) return 'The printer has no labels left';
  changeSimulation({labels: labels - 1});
  const picture = `data:image/png;base64,${await files.readBase64(file)}`;
  addLabel({printer, details, picture, ...(await getImageSize(picture))});
  return answer;
}

/** What the printer's own language can't say fails here too. */
async function refusalOf(file: string, job: BrotherJob): Promise<string | undefined> {
  // A text is the reason for a refusal; finished bytes are dropped, since the tray shows the
  // picture itself.
  const label = brotherLabel(await readPicture(file), job);
  return typeof label === 'string' ? label : undefined;
}

export const ZebraCustomModule: ZebraPrinter = {
  printWithIP: (address, port, file, _width, _height, fanfold) =>
    printLabel(file, `Zebra at ${address}:${port}`, fanfold ? 'folded' : ''),
  printWithUSB: (file, _width, _height, fanfold) => printLabel(file, 'Zebra by USB', fanfold ? 'folded' : ''),
  findPrinters: async () => ['ZD421|192.168.1.31'],
  findBLEPrinters: async () => ['ZQ620|48:A4:93:00:00:31'],
  discoverAndConnect: async () => (readSimulation().isOnline ? 'ZD421' : ''),
  checkPrinterStatus: async () => {},
  requestBluetoothPermissionsIfNeeded: async () => {},
};

export const BrotherCustomModule: BrotherPrinter = {
  // A refusal ends the job before printLabel, so it costs neither delay nor label.
  printWithIP: async (address, model, roll, _prefix, file, _folder, landscape, customRoll) =>
    (await refusalOf(file, {model, roll, landscape, customRoll})) ??
    printLabel(file, `${model} ${address ? `at ${address}` : 'by USB'}`, `${roll}${landscape ? ', landscape' : ''}`),
  // Matches by the beginning: "QL-8" finds the first printer, an empty model both.
  findPrinters: async model =>
    ['QL-820NWB|192.168.1.32', 'QL-1110NWB|192.168.1.33'].filter(name => name.startsWith(model)),
  discoverAndConnect: async () => (readSimulation().isOnline ? 'QL-820NWB' : ''),
  checkPrinterStatus: async () => {},
};

export const SunmiCustomModule: SunmiPrinter = {
  async printImage(file) {
    // Being offline rejects here too; only returned reasons become a message.
    const answer = await printLabel(file, 'Printer of the device', '');
    return answer === 'YES' ? {success: true} : {success: false, message: answer};
  },
  async getPrinterStatus() {
    // Offline, a built-in printer is still reported, but not ready.
    const {hasBuiltInPrinter, isOnline} = readSimulation();
    return hasBuiltInPrinter ? {model: 'Simulated', ready: isOnline} : undefined;
  },
};

export const pingPrinter: PrinterModule['pingPrinter'] = async () => readSimulation().isOnline;

export const printBadge: PrinterModule['printBadge'] = badge =>
  printBadgeOn({zebra: ZebraCustomModule, brother: BrotherCustomModule, sunmi: SunmiCustomModule}, badge);
