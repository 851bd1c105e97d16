import {type PrinterModule} from './printer.types';

export declare const ZebraCustomModule: PrinterModule['ZebraCustomModule'];
export declare const BrotherCustomModule: PrinterModule['BrotherCustomModule'];
export declare const SunmiCustomModule: PrinterModule['SunmiCustomModule'];
export declare const pingPrinter: PrinterModule['pingPrinter'];
export declare const printBadge: PrinterModule['printBadge'];
