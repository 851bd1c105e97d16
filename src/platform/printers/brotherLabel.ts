import {type BrotherCustomRoll} from '../printer.types';
import {type BlackDots, dotsOf, isBlack} from './blackDots';
import {type BrotherModel, brotherModel} from './brotherModels';
import {type BrotherPaper, brotherPaper} from './brotherPaper';
import {type GreyPicture, resized, turnedRight} from './greyPicture';
import {packBits} from './packBits';

export interface BrotherJob {
  model: string;
  roll: string;
  landscape: boolean;
  customRoll: BrotherCustomRoll;
  /** Shortens what is sent, for slow connections. */
  isPacked?: boolean;
}

type Bytes = number[] | Uint8Array;

const ESC = 0x1b;
const CLEAR = [ESC, 0x40];
const PRINT = 0x1a;
const word = (value: number) => [value & 255, (value >> 8) & 255];

function join(parts: Bytes[]): Uint8Array {
  const bytes = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let at = 0;
  for (const part of parts) {
    bytes.set(part, at);
    at += part.length;
  }
  return bytes;
}

/** Everything that precedes the rows of dots. */
function settingsOf({name, series, zeros}: BrotherModel, paper: BrotherPaper, rows: number, isPacked: boolean) {
  const reports = /^(QL-8|QL-11|TD-4|PT-P9)/.test(name);
  const cuts = series === 'QL' || series === 'PT' || name.startsWith('TD-4');
  // The printer refuses a badge when these differ from its own roll; it knows no custom rolls.
  const compared = {QL: paper.length ? 0x8e : 0x86, PT: 0x84, TD: 0, RJ: 0, PJ: 0}[series];
  return [
    new Uint8Array(zeros),
    CLEAR,
    [ESC, 0x69, 0x61, 1],
    reports ? [ESC, 0x69, 0x21, 0] : [],
    paper.record ? [ESC, 0x69, 0x55, 0x77, 1, ...paper.record] : [],
    [ESC, 0x69, 0x7a, compared, paper.kind, paper.width, paper.length, ...word(rows), ...word(rows >> 16), 0, 0],
    [ESC, 0x69, 0x4d, cuts ? 0x40 : 0],
    cuts ? [ESC, 0x69, 0x41, 1, ESC, 0x69, 0x4b, paper.hasRed ? 0x09 : 0x08] : [],
    [ESC, 0x69, 0x64, ...word(paper.edge)],
    [0x4d, isPacked ? 2 : 0],
  ];
}

/** The dots of one row as the head takes them: it counts from the label's right edge. */
function headRow(dots: BlackDots, y: number, left: number, {skip, across}: BrotherPaper, head: number): Uint8Array {
  const row = new Uint8Array(head >> 3);
  if (y < 0 || y >= dots.height) return row;
  for (let x = 0; x < dots.width; x++) {
    const pin = skip + across - 1 - left - x;
    if (isBlack(dots, x, y)) row[pin >> 3] |= 128 >> (pin & 7);
  }
  return row;
}

/** As large as the paper has room for. */
function fit(picture: GreyPicture, width: number, height: number, most = Infinity): GreyPicture {
  const scale = Math.min(width / picture.width, height / picture.height, most);
  const size = (length: number) => Math.max(1, Math.floor(length * scale + 1e-6));
  return resized(picture, size(picture.width), size(picture.height));
}

function labelFor(picture: GreyPicture, model: BrotherModel, paper: BrotherPaper, isPacked: boolean): Uint8Array {
  const dots = dotsOf(fit(picture, paper.across, paper.along || Infinity));
  const rows = paper.along || Math.max(dots.height, paper.shortest);
  const left = (paper.across - dots.width) >> 1;
  const top = (rows - dots.height) >> 1;
  const isTape = model.series === 'PT';
  const nothing = paper.hasRed && [0x77, 0x02, model.head >> 3, ...new Uint8Array(model.head >> 3)];
  const parts: Bytes[] = settingsOf(model, paper, rows, isPacked);
  for (let y = 0; y < rows; y++) {
    const row = headRow(dots, y - top, left, paper, model.head);
    const data = isPacked ? packBits(row) : row;
    if (nothing) parts.push([0x77, 0x01, row.length], row, nothing);
    else parts.push(isTape ? [0x47, ...word(data.length)] : [0x67, 0, data.length], data);
  }
  return join([...parts, [PRINT]]);
}

/** A4 in dots. */
const SHEET = {width: 2400, height: 3300};

/** Puts the badge in the middle of a sheet's upper edge, in its own size. */
function sheetFor(picture: GreyPicture, {zeros}: BrotherModel): Uint8Array {
  const dots = dotsOf(fit(picture, SHEET.width, SHEET.height, 1));
  const rowBytes = SHEET.width >> 3;
  const command = (...rest: number[]) => [ESC, 0x7e, ...rest];
  const left = (SHEET.width - dots.width) >> 1;
  const parts: Bytes[] = [
    new Uint8Array(zeros),
    [ESC, 0x69, 0x61, 0],
    CLEAR,
    command(0x66, 1),
    command(0x77, ...word(rowBytes)),
    command(0x68, ...word(SHEET.height)),
  ];
  for (let y = 0; y < SHEET.height; y++) {
    const row = new Uint8Array(rowBytes);
    for (let x = 0; x < dots.width && y < dots.height; x++) {
      if (isBlack(dots, x, y)) row[(left + x) >> 3] |= 128 >> ((left + x) & 7);
    }
    parts.push(command(0x2a, ...word(rowBytes)), row, command(0x4a, 1));
  }
  return join([...parts, command(0x0c)]);
}

/** The printer's commands for one badge, or the reason why it can't be printed. */
export function brotherLabel(picture: GreyPicture, job: BrotherJob): Uint8Array | string {
  const model = brotherModel(job.model);
  if (!model) return job.model ? `The kiosk does not know the model ${job.model}` : 'Choose the printer’s model first';
  const isTape = model.series === 'PT';
  // On a tape the badge lies along it.
  const turned = job.landscape === isTape ? picture : turnedRight(picture);
  if (model.series === 'PJ') return sheetFor(turned, model);
  const paper = brotherPaper(model, job.roll, job.customRoll);
  if (typeof paper === 'string') return paper;
  // Tape printers cut only what is packed; prints in two colours are never packed.
  return labelFor(turned, model, paper, !paper.hasRed && (isTape || Boolean(job.isPacked)));
}
