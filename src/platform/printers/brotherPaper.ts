import {type BrotherCustomRoll} from '../printer.types';
import {type BrotherModel} from './brotherModels';
import {customRollRecord, measureCustomRoll} from './customRollRecord';

/** What lies in the printer, as its commands describe it. */
export interface BrotherPaper {
  /** Number by which the printer knows endless rolls, labels and tapes. */
  kind: number;
  /** Millimetres; the length is 0 on a roll without labels. */
  width: number;
  length: number;
  /** Dots between the head's first one and the print. */
  skip: number;
  /** Printed dots: side by side, and one after the other, which is 0 where the badge decides. */
  across: number;
  along: number;
  /** Dots that stay empty at both ends. */
  edge: number;
  /** The shortest piece that leaves the printer. */
  shortest: number;
  /** The roll as its user describes it, for the printers that ask for it. */
  record?: Uint8Array;
  /** The printer takes only prints in black and red. */
  hasRed?: boolean;
}

const ENDLESS = 0x0a;
const LABELS = 0x0b;

/** Millimetres, dots, and the dots to skip on heads of 720 and of 1296. */
type Label = [width: number, length: number, across: number, along: number, skip?: number, skipWide?: number];

const rolls: Record<string, Label> = {
  DieCutW17H54: [17, 54, 165, 566, 0, 44],
  DieCutW17H87: [17, 87, 165, 956, 0, 44],
  DieCutW23H23: [23, 23, 202, 202, 42, 84],
  DieCutW29H42: [29, 42, 306, 425, 6, 50],
  DieCutW29H90: [29, 90, 306, 991, 6, 50],
  DieCutW38H90: [38, 90, 413, 991, 12, 56],
  DieCutW39H48: [39, 48, 425, 495, 6, 50],
  DieCutW52H29: [52, 29, 578, 271, 0, 44],
  DieCutW54H29: [54, 29, 598, 271, 60, 104],
  DieCutW60H86: [60, 87, 672, 954, 18, 62],
  DieCutW62H29: [62, 29, 696, 271, 12, 56],
  DieCutW62H60: [62, 61, 696, 646, 12, 56],
  DieCutW62H75: [62, 75, 696, 821, 12, 56],
  DieCutW62H100: [62, 100, 696, 1109, 12, 56],
  DieCutW102H51: [102, 51, 1164, 526, undefined, 56],
  DieCutW102H152: [102, 153, 1164, 1660, undefined, 56],
  DieCutW103H164: [104, 164, 1200, 1822, undefined, 56],
  RollW12: [12, 0, 106, 0, 29, 74],
  RollW29: [29, 0, 306, 0, 6, 50],
  RollW38: [38, 0, 413, 0, 12, 56],
  RollW50: [50, 0, 554, 0, 12, 56],
  RollW54: [54, 0, 590, 0, 0, 44],
  RollW62: [62, 0, 696, 0, 12, 56],
  RollW62RB: [62, 0, 696, 0, 12, 56],
  RollW102: [102, 0, 1164, 0, undefined, 56],
  RollW103: [104, 0, 1200, 0, undefined, 56],
  RoundW12DIA: [12, 12, 94, 94, 113, 156],
  RoundW24DIA: [24, 24, 236, 236, 42, 85],
  RoundW58DIA: [58, 58, 618, 618, 51, 94],
};

/** Millimetres, kind, and the dots to skip and to print on heads of 128 and of 560. */
type Tape = [width: number, kind: number, narrow: [number, number] | undefined, wide: [number, number]];

const tapes: Record<string, Tape> = {
  Width3_5mm: [4, 0x01, [52, 24], [264, 48]],
  Width6mm: [6, 0x01, [48, 32], [256, 64]],
  Width9mm: [9, 0x01, [39, 50], [235, 106]],
  Width12mm: [12, 0x01, [29, 70], [213, 150]],
  Width18mm: [18, 0x01, [8, 112], [171, 234]],
  Width24mm: [24, 0x01, [0, 128], [128, 320]],
  Width36mm: [36, 0x01, undefined, [61, 454]],
  WidthHS_5_8mm: [6, 0x11, [50, 28], [261, 56]],
  WidthHS_8_8mm: [9, 0x11, [40, 48], [241, 96]],
  WidthHS_11_7mm: [12, 0x11, [31, 66], [223, 132]],
  WidthHS_17_7mm: [18, 0x11, [11, 106], [183, 212]],
  WidthHS_23_6mm: [24, 0x11, [0, 128], [161, 256]],
  WidthHS_5_2mm: [5, 0x17, [54, 20], [269, 40]],
  WidthHS_9_0mm: [9, 0x17, [42, 44], [245, 88]],
  WidthHS_11_2mm: [11, 0x17, [39, 50], [239, 100]],
  WidthHS_21_0mm: [21, 0x17, [4, 120], [169, 240]],
  WidthHS_31_0mm: [31, 0x17, undefined, [109, 360]],
};

function labelPaper({name, head}: BrotherModel, rollName: string): BrotherPaper | string {
  const roll = Object.hasOwn(rolls, rollName) && rolls[rollName];
  if (!roll) return `${name} can’t print on the roll ${rollName || 'that is set'}`;
  const [width, length, across, along, narrowSkip, wideSkip = 0] = roll;
  const isWide = head > 720;
  const skip = isWide ? wideSkip : narrowSkip;
  if (skip === undefined) return `The roll ${rollName} is too wide for ${name}`;
  const edge = !length || rollName === 'RoundW12DIA' ? 35 : 0;
  const shortest = length ? 0 : isWide ? 301 : 150;
  const hasRed = rollName === 'RollW62RB';
  if (hasRed && !name.startsWith('QL-8')) return `${name} can’t print on the roll ${rollName}`;
  return {kind: length ? LABELS : ENDLESS, width, length, skip, across, along, edge, shortest, hasRed};
}

function tapePaper({name, head}: BrotherModel, tapeName: string): BrotherPaper | string {
  const tape = Object.hasOwn(tapes, tapeName) && tapes[tapeName];
  if (!tape) return `${name} can’t print on the tape ${tapeName || 'that is set'}`;
  const isWide = head > 128;
  const [width, kind, narrow, wide] = tape;
  const dots = isWide ? wide : narrow;
  if (!dots) return `The tape ${tapeName} is too wide for ${name}`;
  const [skip, across] = dots;
  return {kind, width, length: 0, skip, across, along: 0, edge: isWide ? 28 : 14, shortest: isWide ? 57 : 31};
}

function customPaper(model: BrotherModel, custom: BrotherCustomRoll): BrotherPaper | string {
  const roll = measureCustomRoll(model, custom);
  const {width, length, across, along, skip} = roll;
  if (across <= 0 || (length && along <= 0)) return 'The custom roll is smaller than its margins';
  const isFine = model.dpi === 300;
  return {
    ...{kind: length ? LABELS : ENDLESS, width: Math.round(width), length: Math.round(length)},
    ...{skip, across, along, edge: length ? 0 : isFine ? 35 : 24, shortest: length ? 0 : isFine ? 142 : 96},
    record: customRollRecord(roll),
  };
}

/** What a model prints on, or the reason why it can't. Sheets of paper need no description. */
export function brotherPaper(model: BrotherModel, rollName: string, custom: BrotherCustomRoll): BrotherPaper | string {
  if (model.series === 'QL') return labelPaper(model, rollName);
  return model.series === 'PT' ? tapePaper(model, rollName) : customPaper(model, custom);
}
