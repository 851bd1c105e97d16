/*
 * Picks the printer for a badge from the settings and turns whatever happens into one answer:
 * "YES" or a text for the user. The built-in printer comes before all settings and prints only the
 * front. Otherwise each page goes to the Brother or the Zebra module, and a second page is sent
 * only after a "YES" for the first. Errors don't leave the function, but become its answer.
 */
import {badgeFile} from '../badgeFile';
import {files} from '../files';
import {
  type BadgePrint,
  type BrotherPrinter,
  type PrintAnswer,
  type SunmiPrinter,
  type ZebraPrinter,
} from '../printer.types';
import {PRINTER_PORT} from './printerPort';
import {customRollOf} from './usualRoll';

interface Printers {
  zebra: ZebraPrinter;
  brother: BrotherPrinter;
  sunmi: SunmiPrinter;
}

/** Expo puts the failed call and the kind of error before the reason. */
const reasonOf = (message = '') => message.replace(/^[^]*→ Caused by: (\w+\.[\w.$]+: )?/, '');

/** Prints the badge's pages in turn; the first answer other than "YES" ends it. */
export async function printBadgeOn(
  {zebra, brother, sunmi}: Printers,
  {settings, builtInPrinter, pageSize}: BadgePrint,
): Promise<PrintAnswer> {
  // Only an explicit false asks for two pages; a setting that is missing means one.
  const hasTwoPages = Boolean(settings.fanfold) && settings.singlepage === false;
  const {ip = '', port, connectViaUSB = false} = settings;

  const printPage = async (side: 'front' | 'back'): Promise<PrintAnswer> => {
    const file = badgeFile(side);
    // Every other type, and a missing one, goes to Zebra.
    if (settings.type?.toLowerCase() === 'brother') {
      return brother.printWithIP(
        connectViaUSB ? '' : ip,
        settings.brothermodel ?? '',
        settings.brotherroll ?? '',
        settings.brothermodelprefix ?? '',
        file,
        files.documentsPath,
        settings.landscape ?? false,
        customRollOf(settings.customroll),
      );
    }
    const fanfold = !hasTwoPages && Boolean(settings.fanfold);
    // With two pages, each is printed plainly: no fanfold and no rotation is passed on.
    const rotation = hasTwoPages ? 0 : (settings.rotation ?? 0);
    const {width, height} = pageSize;
    return connectViaUSB
      ? zebra.printWithUSB(file, width, height, fanfold, rotation)
      : zebra.printWithIP(ip, Number(port) || PRINTER_PORT, file, width, height, fanfold, rotation);
  };

  try {
    if (builtInPrinter) {
      const {success, message} = await sunmi.printImage(badgeFile('front'));
      return success ? 'YES' : (message ?? 'The badge was not printed');
    }
    // The await matters: without it a rejected print would get past the catch below.
    if (!hasTwoPages) return await printPage('front');
    // The back comes first unless the order is reversed.
    const answer = await printPage(settings.fanfoldreverse ? 'front' : 'back');
    return answer === 'YES' ? await printPage(settings.fanfoldreverse ? 'back' : 'front') : answer;
  } catch (error) {
    const {message, code} = error as {message?: string; code?: string};
    // An empty reason falls through to the error's code, and then to the general text.
    return reasonOf(message) || code || 'The badge was not printed';
  }
}
