import {type PrinterSettingsRecord, type PrinterType} from '@/core/records/deviceRecords';
import {BrotherCustomModule, ZebraCustomModule} from '@/platform/printer';

type FoundPrinter = {name: string; ip: string};

const read = (printer: string): FoundPrinter => {
  const [name, ip = ''] = printer.split('|');
  return {name, ip};
};

/** The printers of the chosen maker around the device. A way that can't be searched leaves the others alone. */
export async function findPrinters({type, brothermodel = ''}: PrinterSettingsRecord): Promise<FoundPrinter[]> {
  const searches =
    type === 'zebra'
      ? [ZebraCustomModule.findPrinters, ZebraCustomModule.findBLEPrinters]
      : [() => BrotherCustomModule.findPrinters(brothermodel)];
  const found: string[] = [];
  for (const search of searches) found.push(...(await search().catch(() => [])));
  return found.map(read);
}

/** The model that hangs on the device's cable; empty when there is none. */
export function findUsbPrinter(type: PrinterType): Promise<string> {
  const maker = type === 'zebra' ? ZebraCustomModule : BrotherCustomModule;
  return maker.discoverAndConnect().catch(() => '');
}
