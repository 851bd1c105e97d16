/*
 * Turns the roll that a user has described into the 127 bytes that the printer takes. The
 * measuring comes first: it brings inches or millimetres to millimetres, fills in margins and
 * works out dots for the model's resolution and head. The record is then filled from that result
 * alone, so both must agree on what is in dots and what is in millimetres.
 */
import {type BrotherCustomRoll} from '../printer.types';
import {type BrotherModel} from './brotherModels';

const INCH = 25.4;
/** No printer of the maker prints closer to the edge, in millimetres. */
const LEAST_BESIDE = 1.5;
const LEAST_AT_ENDS = 3;
const LABEL_BACKING = 4;

/** Measures its user's roll in the printer's dots; sizes by themselves stay in millimetres. */
export function measureCustomRoll({dpi, head}: BrotherModel, roll: BrotherCustomRoll) {
  const inMillimetres = (size: number) => (roll.unit === 'mm' ? size : size * INCH);
  const inDots = (millimetres: number) => Math.round((millimetres * dpi) / INCH);
  const isEndless = roll.rolltype === 'Roll';
  const width = inMillimetres(roll.tapewidth);
  const length = isEndless ? 0 : inMillimetres(roll.tapelength);
  // A margin of 0 takes the least value; others stay as they were given.
  const [left, right] = [roll.left, roll.right].map(size => inMillimetres(size) || LEAST_BESIDE);
  const [top, bottom] = [roll.top, roll.bottom].map(size => inMillimetres(size) || LEAST_AT_ENDS);
  // Never wider than the head. At 300 dpi, 62 mm with margins of 1.5 mm leaves 59 mm, which is 697
  // dots.
  const across = Math.min(head, inDots(width - left - right));
  const isMarked = roll.rolltype === 'MarkRoll';
  // Half of what the head has left over is skipped, rounded down: a head of 720 dots with 697
  // across skips 11.
  return {
    ...{width, length, isEndless, isMarked, across},
    skip: (head - across) >> 1,
    along: isEndless ? 0 : inDots(length - top - bottom),
    top: inDots(top),
    bottom: inDots(bottom),
    // Labels that only a mark tells apart follow each other at once.
    pitch: isEndless ? 0 : inDots(length + (isMarked ? 0 : inMillimetres(roll.gaplength))),
    markOffset: isMarked ? inDots(inMillimetres(roll.markverticaloffset)) : 0,
    markLength: isMarked ? inDots(inMillimetres(roll.marklength)) : 0,
  };
}

const NAME_LENGTH = 16;
/**
 * Gives "62mm x 29mm", for example. The cut at 16 signs keeps the first name, at 77, from running
 * into the second, at 93.
 */
const nameIn = (unit: string, sizes: number[]) =>
  sizes
    .map(size => `${Number(size.toFixed(1))}${unit}`)
    .join(' x ')
    .slice(0, NAME_LENGTH);

/** The form in which the printer takes the description of a roll. */
export function customRollRecord(roll: ReturnType<typeof measureCustomRoll>): Uint8Array {
  // Bytes that nothing below writes stay 0.
  const record = new Uint8Array(127);
  const {width, length, isEndless, isMarked} = roll;
  // The low byte comes first: 697 is written as 185, 2.
  const word = (offset: number, value: number) => record.set([value & 255, value >> 8], offset);
  const name = (offset: number, text: string) =>
    record.set(
      Array.from(text, sign => sign.charCodeAt(0)),
      offset,
    );
  const sizes = isEndless ? [width] : [width, length];
  const widthByte = Math.round(width);
  record.set([0x3f, isEndless ? 4 : 5, widthByte, Math.round(length)]);
  // Labels lie on a backing that is wider than they are: 62 becomes 66, while an endless roll
  // keeps its 62.
  record[5] = widthByte + (isEndless ? 0 : LABEL_BACKING);
  word(6, roll.skip);
  word(8, roll.across);
  word(10, roll.along);
  name(77, nameIn('mm', sizes));
  name(
    93,
    nameIn(
      'in',
      sizes.map(size => size / INCH),
    ),
  );
  word(111, roll.pitch);
  word(115, roll.top);
  word(117, roll.markOffset);
  word(119, roll.markLength);
  record[121] = isEndless ? 0 : isMarked ? 2 : 1;
  word(122, roll.bottom);
  return record;
}
