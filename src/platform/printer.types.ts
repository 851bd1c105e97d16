/** "YES" after printing; every other text is the reason why it failed. */
export type PrintAnswer = string;

export interface UsbPrinter {
  /** Name of the connected printer's model, empty when there is none. */
  discoverAndConnect(): Promise<string>;
  /** Settles once the printer has been looked at. */
  checkPrinterStatus(): Promise<void>;
}

export interface ZebraPrinter extends UsbPrinter {
  printWithIP(
    address: string,
    port: number,
    file: string,
    width: number,
    height: number,
    fanfold: boolean,
    rotation: number,
  ): Promise<PrintAnswer>;
  printWithUSB(file: string, width: number, height: number, fanfold: boolean, rotation: number): Promise<PrintAnswer>;
  /** Texts "name|address". */
  findPrinters(): Promise<string[]>;
  findBLEPrinters(): Promise<string[]>;
  requestBluetoothPermissionsIfNeeded(): Promise<void>;
}

export interface BrotherCustomRoll {
  rolltype: string;
  tapewidth: number;
  tapelength: number;
  top: number;
  left: number;
  bottom: number;
  right: number;
  gaplength: number;
  markverticaloffset: number;
  marklength: number;
  unit: string;
}

export interface BrotherPrinter extends UsbPrinter {
  printWithIP(
    address: string,
    model: string,
    roll: string,
    prefix: string,
    file: string,
    folder: string,
    landscape: boolean,
    customRoll: BrotherCustomRoll,
  ): Promise<PrintAnswer>;
  /** Texts "name|address". */
  findPrinters(model: string): Promise<string[]>;
}

export interface BuiltInPrinterStatus {
  model: string;
  ready: boolean;
}

export interface SunmiPrinter {
  printImage(file: string): Promise<{success: boolean; message?: string}>;
  /** Undefined on a device without a built-in printer. */
  getPrinterStatus(): Promise<BuiltInPrinterStatus | undefined>;
}

export interface PrinterSettings {
  type?: string;
  ip?: string;
  /** As typed by the user. */
  port?: number | string;
  connectViaUSB?: boolean;
  fanfold?: boolean;
  singlepage?: boolean;
  fanfoldreverse?: boolean;
  rotation?: number;
  brothermodel?: string;
  brotherroll?: string;
  brothermodelprefix?: string;
  landscape?: boolean;
  /** As typed by the user: numbers may be texts. */
  customroll?: Partial<Record<keyof BrotherCustomRoll, string | number>>;
}

export interface BadgePrint {
  settings: PrinterSettings;
  /** Set when the device has a printer of its own, which then takes every print. */
  builtInPrinter?: BuiltInPrinterStatus;
  /** Size of the badge in printer dots. */
  pageSize: {width: number; height: number};
}

export interface PrinterModule {
  ZebraCustomModule: ZebraPrinter;
  BrotherCustomModule: BrotherPrinter;
  SunmiCustomModule: SunmiPrinter;
  /** True when the device at an IPv4 address answers in time. */
  pingPrinter(address: string, timeout: number, port?: number): Promise<boolean>;
  /** Prints one badge on the printer that the settings name. */
  printBadge(badge: BadgePrint): Promise<PrintAnswer>;
}
