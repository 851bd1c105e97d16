import {files} from './files';
import {getImageSize} from './imageSize';
import {type BrotherPrinter, type PrinterModule, type SunmiPrinter, type ZebraPrinter} from './printer.types';
import {addLabel} from './printers/labelTray';
import {printBadgeOn} from './printers/printBadgeOn';
import {readSimulation} from './printers/simulation';

async function printLabel(file: string, printer: string, details: string): Promise<string> {
  const {answer, delay, isOnline} = readSimulation();
  await new Promise(resolve => setTimeout(resolve, delay));
  if (!isOnline) throw new Error('The printer does not answer');
  if (answer === 'YES') {
    const picture = `data:image/png;base64,${await files.readBase64(file)}`;
    addLabel({printer, details, picture, ...(await getImageSize(picture))});
  }
  return answer;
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
  printWithIP: (address, model, roll, _prefix, file, _folder, landscape) =>
    printLabel(file, `${model} ${address ? `at ${address}` : 'by USB'}`, `${roll}${landscape ? ', landscape' : ''}`),
  findPrinters: async model =>
    ['QL-820NWB|192.168.1.32', 'QL-1110NWB|192.168.1.33'].filter(name => name.startsWith(model)),
  discoverAndConnect: async () => (readSimulation().isOnline ? 'QL-820NWB' : ''),
  checkPrinterStatus: async () => {},
};

export const SunmiCustomModule: SunmiPrinter = {
  async printImage(file) {
    const answer = await printLabel(file, 'Printer of the device', '');
    return answer === 'YES' ? {success: true} : {success: false, message: answer};
  },
  async getPrinterStatus() {
    const {hasBuiltInPrinter, isOnline} = readSimulation();
    return hasBuiltInPrinter ? {model: 'Simulated', ready: isOnline} : undefined;
  },
};

export const pingPrinter: PrinterModule['pingPrinter'] = async () => readSimulation().isOnline;

export const printBadge: PrinterModule['printBadge'] = badge =>
  printBadgeOn({zebra: ZebraCustomModule, brother: BrotherCustomModule, sunmi: SunmiCustomModule}, badge);
