import {type BrotherCustomRoll} from '../printer.types';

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
