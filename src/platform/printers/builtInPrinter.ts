/*
 * Prints a badge picture on the printer that is part of the device. The work goes in a fixed
 * order: ask for the state, find the paper's width, scale the picture to it and turn it into pure
 * black and white, send it, then feed and cut. A state other than ready ends the job with a
 * message before the picture is read. After that a failing call rejects, except for the paper
 * question and the cut, which can fail without stopping the badge.
 */
import {cutPaper, getPrinterState, lineWrap, prepare, printImage} from '@mitsuharu/react-native-sunmi-printer-library';
import {modelName} from 'expo-device';
import {encode} from 'fast-png';
import {NativeModules} from 'react-native';

import {type SunmiPrinter} from '../printer.types';
import {withinTime} from '../withinTime';
import {dotsOf, isBlack} from './blackDots';
import {resized} from './greyPicture';
import {readPicture} from './readPicture';

const READY = 1;
const MISSING = 505;
/** Dots across the paper. */
const WIDE = 576;
const NARROW = 384;
/** Lines until the badge can be torn off. */
const FEED = 3;
const LONGEST_PRINTING = 30_000;

const problems: Partial<Record<number, string>> = {
  2: 'The printer is getting ready',
  4: 'The printer has no paper left',
  5: 'The printer is too hot',
  6: 'The printer’s cover is open',
  7: 'The printer’s cutter is jammed',
};

/** The package has this question, but doesn't hand it out. */
const paper = NativeModules.SunmiPrinterLibrary as {getPrinterPaper(): Promise<string>} | undefined;

/**
 * Without the native module, after a failed question, or with a name that doesn't begin with "80",
 * the narrow width counts.
 */
async function paperWidth(): Promise<number> {
  const name = await paper?.getPrinterPaper().catch(() => '');
  return name?.startsWith('80') ? WIDE : NARROW;
}

/** The printer takes only pictures that are exactly as wide as its paper. */
async function pictureFor(file: string, width: number): Promise<string> {
  const picture = await readPicture(file);
  // Keeps the proportions: 400 × 200 on 576 dots becomes 288 rows. A very flat picture still gets
  // one row.
  const height = Math.max(1, Math.round((picture.height * width) / picture.width));
  const dots = dotsOf(resized(picture, width, height));
  const data = new Uint8Array(width * height);
  // One byte for each dot, row after row: at 600 with a width of 576 is x 24, y 1.
  for (let at = 0; at < data.length; at++) data[at] = isBlack(dots, at % width, Math.floor(at / width)) ? 0 : 255;
  const png = encode({width, height, data, channels: 1, depth: 8});
  return btoa(Array.from(png, byte => String.fromCharCode(byte)).join(''));
}

/** The printer that is part of some devices. */
export const SunmiCustomModule: SunmiPrinter = {
  async printImage(file) {
    const {value} = await getPrinterState();
    if (value !== READY) return {success: false, message: problems[value] ?? 'The printer has a fault'};
    const width = await paperWidth();
    const printing = printImage(await pictureFor(file, width), width, 'binary');
    await withinTime(LONGEST_PRINTING, printing, 'The printer does not answer');
    await lineWrap(FEED);
    // Only some have a knife.
    await cutPaper().catch(() => undefined);
    return {success: true};
  },
  async getPrinterStatus() {
    try {
      await prepare();
    } catch {
      return undefined;
    }
    const {value} = await getPrinterState();
    // A missing printer gives the same answer as a failed prepare; other states count as a printer
    // that isn't ready.
    return value === MISSING ? undefined : {model: modelName ?? '', ready: value === READY};
  },
};
