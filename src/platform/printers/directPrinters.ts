import {requireNativeModule} from 'expo';
import {platformApiLevel} from 'expo-device';
import {PermissionsAndroid} from 'react-native';

import {withinTime} from '../withinTime';
import {type PrinterLine, SilentPrinter} from './printerLine';

type Maker = 'zebra' | 'brother';

interface DirectPrinter {
  /** The address of a paired printer; one that hangs on the cable begins with "usb:". */
  id: string;
  name: string;
  maker: Maker;
}

/** Bytes travel as base64. */
interface LabelPrinters {
  list(): Promise<DirectPrinter[]>;
  /** Asks the user for the printer on the cable when that has to be. */
  open(id: string): Promise<void>;
  /** Opens a connection in the network and gives its id. */
  connect(address: string, port: number, timeout: number): Promise<string>;
  write(id: string, base64: string): Promise<void>;
  /** Gives what has come within so many milliseconds, which can be nothing. */
  read(id: string, timeout: number): Promise<string>;
  close(id: string): Promise<void>;
}

const printers = requireNativeModule<LabelPrinters>('LabelPrinters');

const isAttached = ({id}: DirectPrinter) => id.startsWith('usb:');

export async function attachedPrinter(maker: Maker): Promise<DirectPrinter | undefined> {
  return (await printers.list()).find(printer => isAttached(printer) && printer.maker === maker);
}

export async function askForBluetooth(): Promise<boolean> {
  // Older systems know no such permission and need none.
  if ((platformApiLevel ?? 31) < 31) return true;
  const answer = await PermissionsAndroid.request(PermissionsAndroid.PERMISSIONS.BLUETOOTH_CONNECT);
  return answer === PermissionsAndroid.RESULTS.GRANTED;
}

/** Printers are paired in the system's settings. */
export async function pairedPrinters(maker: Maker): Promise<DirectPrinter[]> {
  if (!(await askForBluetooth())) return [];
  return (await printers.list()).filter(printer => !isAttached(printer) && printer.maker === maker);
}

const toBase64 = (data: string | Uint8Array) => {
  if (typeof data === 'string') return btoa(data);
  let text = '';
  for (let at = 0; at < data.length; at += 8192) text += String.fromCharCode(...data.subarray(at, at + 8192));
  return btoa(text);
};

const lineBy =
  (open: (timeout: number) => Promise<string>, longestSending: number): PrinterLine =>
  async ({data, timeout, isWhole}) => {
    const id = await open(timeout);
    try {
      // A printer that has stopped takes the rest whenever it likes; closing the line ends that.
      if (data) await withinTime(longestSending, printers.write(id, toBase64(data)), 'The printer takes no data');
      let answer = '';
      for (const end = Date.now() + timeout; isWhole && !isWhole(answer);) {
        const left = end - Date.now();
        if (left <= 0) throw new SilentPrinter();
        answer += atob(await printers.read(id, left));
      }
      return answer;
    } finally {
      await printers.close(id);
    }
  };

/** A cable or a radio connection to one printer. By radio a badge takes its time. */
export const directLine = (id: string) => lineBy(() => printers.open(id).then(() => id), 60_000);

/** A connection in the network, which is a new one for each question. */
export const networkLine = (address: string, port: number) =>
  lineBy(timeout => printers.connect(address, port, timeout), 30_000);
