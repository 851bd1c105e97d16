import {type BlackDots, isBlack} from './blackDots';

interface Roll {
  /** Size in millimetres; the length is 0 on a roll without labels. */
  width: number;
  length: number;
  /** Printable dots at 300 dpi; the height is 0 on a roll without labels. */
  dots: [number, number];
  /** Dots between the head's right end and the label. */
  margin: number;
}

/** By the names under which the kiosk lists them. */
const rolls: Record<string, Roll> = {
  DieCutW17H54: {width: 17, length: 54, dots: [165, 566], margin: 0},
  DieCutW17H87: {width: 17, length: 87, dots: [165, 956], margin: 0},
  DieCutW23H23: {width: 23, length: 23, dots: [202, 202], margin: 42},
  DieCutW29H42: {width: 29, length: 42, dots: [306, 425], margin: 6},
  DieCutW29H90: {width: 29, length: 90, dots: [306, 991], margin: 6},
  DieCutW38H90: {width: 38, length: 90, dots: [413, 991], margin: 12},
  DieCutW39H48: {width: 39, length: 48, dots: [425, 495], margin: 6},
  DieCutW52H29: {width: 52, length: 29, dots: [578, 271], margin: 0},
  DieCutW54H29: {width: 54, length: 29, dots: [598, 271], margin: 60},
  DieCutW60H86: {width: 60, length: 86, dots: [672, 954], margin: 18},
  DieCutW62H29: {width: 62, length: 29, dots: [696, 271], margin: 12},
  DieCutW62H100: {width: 62, length: 100, dots: [696, 1109], margin: 12},
  DieCutW102H51: {width: 102, length: 51, dots: [1164, 526], margin: 12},
  DieCutW102H152: {width: 102, length: 153, dots: [1164, 1660], margin: 12},
  RollW12: {width: 12, length: 0, dots: [106, 0], margin: 29},
  RollW29: {width: 29, length: 0, dots: [306, 0], margin: 6},
  RollW38: {width: 38, length: 0, dots: [413, 0], margin: 12},
  RollW50: {width: 50, length: 0, dots: [554, 0], margin: 12},
  RollW54: {width: 54, length: 0, dots: [590, 0], margin: 0},
  RollW62: {width: 62, length: 0, dots: [696, 0], margin: 12},
  RollW102: {width: 102, length: 0, dots: [1164, 0], margin: 12},
  RoundW12DIA: {width: 12, length: 12, dots: [94, 94], margin: 113},
  RoundW24DIA: {width: 24, length: 24, dots: [236, 236], margin: 42},
  RoundW58DIA: {width: 58, length: 58, dots: [618, 618], margin: 51},
};

interface Head {
  rowBytes: number;
  /** The wide models hold narrow rolls further from the right end. */
  shift: number;
}

function headOf(model: string): Head | undefined {
  if (/^QL-11[01]\d/.test(model)) return {rowBytes: 162, shift: 44};
  return /^QL-(7[12]0|8[12]0)/.test(model) ? {rowBytes: 90, shift: 0} : undefined;
}

const littleEndian = (value: number) => [value & 255, (value >> 8) & 255, (value >> 16) & 255, (value >> 24) & 255];

/** The printer's commands for one label, or the reason why this model or roll can't be printed over the network. */
export function brotherLabel(
  picture: BlackDots,
  model: string,
  rollName: string,
  landscape: boolean,
): Uint8Array | string {
  const head = headOf(model);
  if (!head) return `${model || 'This model'} can’t be printed to over the network yet`;
  const roll = rolls[rollName];
  if (!roll) return `${model} can’t print on the roll ${rollName || 'that is set'}`;
  const [width, fixedHeight] = roll.dots;
  const margin = roll.margin + (roll.width < 102 ? head.shift : 0);
  if (width + margin > head.rowBytes * 8) return `The roll ${rollName} is too wide for ${model}`;

  const source = landscape ? {width: picture.height, height: picture.width} : picture;
  const scale = fixedHeight ? Math.min(width / source.width, fixedHeight / source.height) : width / source.width;
  const drawn = {width: Math.floor(source.width * scale), height: Math.floor(source.height * scale)};
  const height = fixedHeight || drawn.height;
  const left = (width - drawn.width) >> 1;
  const top = (height - drawn.height) >> 1;

  const hasLabels = roll.length > 0;
  const commands = [
    ...new Array<number>(400).fill(0), // ends a label that was cut short
    ...[0x1b, 0x40], // start anew
    ...[0x1b, 0x69, 0x61, 1], // rows of dots follow
    ...[0x1b, 0x69, 0x7a, 0xce, hasLabels ? 0x0b : 0x0a, roll.width, roll.length, ...littleEndian(height), 0, 0],
    ...[0x1b, 0x69, 0x4d, 0x40, 0x1b, 0x69, 0x41, 1, 0x1b, 0x69, 0x4b, 0x08], // cut after each label
    ...[0x1b, 0x69, 0x64, hasLabels ? 0 : 35, 0], // empty dots at both ends
    ...[0x4d, 0], // rows are not packed
  ];
  const rowLength = head.rowBytes + 3;
  const bytes = new Uint8Array(commands.length + height * rowLength + 1);
  bytes.set(commands);
  for (let y = 0; y < height; y++) {
    const start = commands.length + y * rowLength;
    bytes.set([0x67, 0, head.rowBytes], start);
    const sourceY = Math.floor((y - top) / scale);
    if (sourceY < 0 || sourceY >= source.height) continue;
    for (let x = 0; x < drawn.width; x++) {
      const sourceX = Math.floor(x / scale);
      const black = landscape
        ? isBlack(picture, sourceY, picture.height - 1 - sourceX)
        : isBlack(picture, sourceX, sourceY);
      // The head counts from the right.
      const pin = margin + width - 1 - (left + x);
      if (black) bytes[start + 3 + (pin >> 3)] |= 128 >> (pin & 7);
    }
  }
  bytes[bytes.length - 1] = 0x1a; // print and feed
  return bytes;
}
