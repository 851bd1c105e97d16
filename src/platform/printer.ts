/*
 * Joins the three printer objects into one module, hands them to printBadgeOn for each badge, and
 * tells whether a printer can be reached by trying a network line to it.
 */
import {type PrinterModule} from './printer.types';
import {SunmiCustomModule} from './printers/builtInPrinter';
import {networkLine} from './printers/directPrinters';
import {BrotherCustomModule, ZebraCustomModule} from './printers/labelPrinters';
import {printBadgeOn} from './printers/printBadgeOn';
import {PRINTER_PORT} from './printers/printerPort';

export {BrotherCustomModule, SunmiCustomModule, ZebraCustomModule};

/**
 * An error that mentions "refused" still gives true; every other error gives false.
 */
export const pingPrinter: PrinterModule['pingPrinter'] = async (address, timeout, port = PRINTER_PORT) => {
  try {
    await networkLine(address, port)({timeout});
    return true;
  } catch (error) {
    // Who refuses a connection is there.
    return /refused/i.test(String(error));
  }
};

export const printBadge: PrinterModule['printBadge'] = badge =>
  printBadgeOn({zebra: ZebraCustomModule, brother: BrotherCustomModule, sunmi: SunmiCustomModule}, badge);
