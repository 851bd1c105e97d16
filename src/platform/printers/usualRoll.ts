import {type BrotherCustomRoll, type PrinterSettings} from '../printer.types';

/** Stands for whatever the user has not said about a roll. */
export const usualRoll = {
  rolltype: 'Roll',
  tapewidth: 2,
  tapelength: 2,
  top: 0,
  left: 0,
  bottom: 0,
  right: 0,
  gaplength: 0.28,
  markverticaloffset: 0,
  marklength: 0.4,
  unit: 'inch',
} as const satisfies BrotherCustomRoll;

/** What the user has typed: an empty size counts as 0, and one that is no number as the usual one. */
export function customRollOf(roll: PrinterSettings['customroll'] = {}): BrotherCustomRoll {
  const entries = Object.entries(usualRoll).map(([name, usual]) => {
    const typed = roll[name as keyof BrotherCustomRoll] ?? usual;
    if (typeof usual === 'string') return [name, String(typed)];
    return [name, Number.isNaN(Number(typed)) ? usual : Number(typed)];
  });
  return Object.fromEntries(entries) as BrotherCustomRoll;
}
