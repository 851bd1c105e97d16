/*
 * Offers label printers to the app over three ways: the network, a paired radio connection and the
 * USB cable. Each print reads the picture, builds the maker's label from it, picks a line by the
 * form of the address, and leaves sending and the printer's answer to the shared print functions.
 * Whether the line is direct goes along, because a silent printer is a problem there, while in a
 * network it is not. Searches give their finds as "name|address".
 */
import {type BrotherPrinter, type ZebraPrinter} from '../printer.types';
import {dotsOf} from './blackDots';
import {brotherLabel} from './brotherLabel';
import {askForBluetooth, attachedPrinter, directLine, networkLine, pairedPrinters} from './directPrinters';
import {searchNetwork} from './networkSearch';
import {type PrinterLine} from './printerLine';
import {PRINTER_PORT} from './printerPort';
import {printOnBrother, printOnZebra} from './printOnLine';
import {readPicture} from './readPicture';
import {zebraLabel} from './zebraLabel';

/**
 * Six pairs of hex digits with colons between them, such as 00:1A:2B:3C:4D:5E; other addresses are
 * taken for network ones.
 */
const isRadioAddress = (address: string) => /^([0-9A-F]{2}:){5}[0-9A-F]{2}$/i.test(address);

const lineTo = (address: string, port: number) =>
  isRadioAddress(address) ? directLine(address) : networkLine(address, port);

async function attachedLine(maker: 'zebra' | 'brother'): Promise<PrinterLine> {
  const printer = await attachedPrinter(maker);
  if (!printer) throw new Error('No printer is connected by USB');
  return directLine(printer.id);
}

/**
 * The same form that the network search gives, so that both lists can be joined.
 */
const listed = (printers: {id: string; name: string}[]) => printers.map(({id, name}) => `${name}|${id}`);

export const ZebraCustomModule: ZebraPrinter = {
  // The picture arrives turned and in the label's size, so that its own measures are the ones to print.
  async printWithIP(address, port, file) {
    // Only address, port and file are used; size, fanfold and rotation are passed by the caller
    // but have no effect here.
    const label = zebraLabel(dotsOf(await readPicture(file)));
    return printOnZebra(lineTo(address, port), label, isRadioAddress(address));
  },
  async printWithUSB(file) {
    const label = zebraLabel(dotsOf(await readPicture(file)));
    return printOnZebra(await attachedLine('zebra'), label, true);
  },
  findPrinters: () => searchNetwork({port: PRINTER_PORT, question: '~HI', model: /\u0002?([^,\u0002]+),V/}),
  findBLEPrinters: async () => listed(await pairedPrinters('zebra')),
  discoverAndConnect: async () => (await attachedPrinter('zebra'))?.name ?? '',
  // Gives no result, but still rejects when the printers can't be listed.
  checkPrinterStatus: async () => void (await attachedPrinter('zebra')),
  requestBluetoothPermissionsIfNeeded: async () => void (await askForBluetooth()),
};

export const BrotherCustomModule: BrotherPrinter = {
  async printWithIP(address, model, roll, _prefix, file, _folder, landscape, customRoll) {
    // An empty address stands for the cable.
    const isDirect = !address || isRadioAddress(address);
    const job = {model, roll, landscape, customRoll, isPacked: isRadioAddress(address)};
    const label = brotherLabel(await readPicture(file), job);
    // A text instead of a label is the reason why there is none. It becomes the answer before a
    // line is chosen or a printer is looked for.
    if (typeof label === 'string') return label;
    const line = address ? lineTo(address, PRINTER_PORT) : await attachedLine('brother');
    return printOnBrother(line, label, isDirect);
  },
  async findPrinters(model) {
    // Started but not awaited yet, so that the network search runs while the paired printers are
    // listed.
    const inNetwork = searchNetwork({
      port: 80,
      question: 'GET / HTTP/1.0\r\n\r\n',
      model: /\b((?:QL|PT|TD|RJ|PJ)-\w+)/,
    });
    // A failure by radio leaves the finds of the network standing.
    const paired = listed(await pairedPrinters('brother').catch(() => []));
    return [...(await inNetwork), ...paired].filter(printer => printer.startsWith(model));
  },
  discoverAndConnect: async () => (await attachedPrinter('brother'))?.name ?? '',
  checkPrinterStatus: async () => void (await attachedPrinter('brother')),
};
