/*
 * Checks the way of a badge from a drawn picture to what a printer burns. The first tests call the
 * converters directly and compare their bytes, or read a job back with a strict reader. The later
 * ones go through `printBadgeOn` to simulated printers that listen on ports of this machine,
 * reached by network or through a mocked cable module. Each of those tests gets fresh printers and
 * a refilled `attached`, while `builtIn` and the badge files are shared.
 */
import {encode} from 'fast-png';

import {files} from '../files';
import {type PrinterSettings} from '../printer.types';
import {dotsOf} from './blackDots';
import {brotherAdvice} from './brotherAdvice';
import {type BrotherJob, brotherLabel} from './brotherLabel';
import {brotherModel} from './brotherModels';
import {SunmiCustomModule} from './builtInPrinter';
import {customRollRecord, measureCustomRoll} from './customRollRecord';
import {greysFromPng, resized} from './greyPicture';
import {BrotherCustomModule, ZebraCustomModule} from './labelPrinters';
import {printBadgeOn} from './printBadgeOn';
import {attached} from './testing/cable';
import {readBrotherJob} from './testing/readBrotherJob';
import {brother, startPrinter, zebra} from './testing/simulatedPrinter';
import {customRollOf} from './usualRoll';
import {zebraLabel} from './zebraLabel';

jest.mock('@react-native-community/netinfo', () => ({}));
// Jest runs this factory while the imports above are still loading, so the cable is required
// inside it. It is the same module that exports `attached`, which lets a test decide what is
// plugged in.
jest.mock('expo', () => ({requireNativeModule: () => require('./testing/cable').cable}));

/**
 * The mock reads `state` at each call, so a test can change it between two prints. Nothing empties
 * `printed`: a second test that prints here would upset the count of 1 below.
 */
const builtIn = {state: 1, printed: [] as {picture: string; width: number}[]};
jest.mock('@mitsuharu/react-native-sunmi-printer-library', () => ({
  prepare: async () => true,
  getPrinterState: async () => ({value: builtIn.state}),
  printImage: async (picture: string, width: number) => void builtIn.printed.push({picture, width}),
  lineWrap: async () => undefined,
  // A device without a knife rejects this call, and the badge must still be reported as "YES".
  cutPaper: () => Promise.reject(new Error('no knife')),
}));

/**
 * Each sign of a row becomes one dot. The number of channels is taken from the first colour, so
 * all colours of a call need equally many values, and all rows the length of the first.
 */
function png(rows: string[], colours: Record<string, number[]>): Uint8Array {
  const channels = Object.values(colours)[0].length;
  const data = Uint8Array.from(rows.flatMap(row => [...row].flatMap(dot => colours[dot])));
  return encode({width: rows[0].length, height: rows.length, data, channels, depth: 8});
}

const grey = {'#': [0], '.': [255]};
const clear = {'#': [0, 0, 0, 255], '.': [0, 0, 0, 0]};
const picture = (rows: string[]) => greysFromPng(png(rows, grey));

it.each([
  ['a row that ends within a byte', ['#........#', '##########'], grey, [0x80, 0x40, 0xff, 0xc0]],
  ['transparent dots, which stay white', ['#.#'], clear, [0xa0]],
  ['half grey, of which every second dot is black', ['++++++++'], {'+': [127]}, [0xaa]],
])('packs %s', (_case, rows, colours, bytes) => {
  // Rows start on a new byte and are filled up with white: ten dots "#........#" give 10000000
  // 01000000, which is 0x80 0x40.
  expect([...dotsOf(greysFromPng(png(rows, colours))).bytes]).toEqual(bytes);
});

it('loses no thin line of a badge that is a little too wide', () => {
  const narrower = resized(picture(['.'.repeat(10) + '#' + '.'.repeat(10)]), 20, 1);
  // Sums up the black that is left, in units of one full dot. Averaging 21 dots into 20 keeps
  // about 20/21 of the line, spread over its neighbours, whereas picking single dots could drop
  // the line and leave 0.
  const lost = narrower.greys.reduce((sum, shade) => sum + 255 - shade, 0);
  expect(lost / 255).toBeCloseTo(20 / 21, 1);
});

it('writes a label of the picture’s own size, and repeated digits once', () => {
  expect(zebraLabel(dotsOf(picture(['#........#', '##########'])))).toBe(
    '^XA^PW10^LL2^LH0,0^FO0,0^GFA,4,4,2,8040FFC0^FS^PQ1^XZ',
  );
  // 160 black dots are 20 bytes or 40 times the digit F. The letter h stands for 40, so the whole
  // row shrinks to "hF".
  expect(zebraLabel(dotsOf(picture(['#'.repeat(160)])))).toContain(',20,20,20,hF^FS');
});

describe('the maker’s raster language', () => {
  const job = {model: 'QL-820NWB', roll: 'RollW62', landscape: false, customRoll: customRollOf()};
  /** A black square in the upper left corner of a badge of 60 by 40 dots. */
  const corner = picture(
    Array.from({length: 40}, (_, y) => (y < 20 ? '#'.repeat(20) : '.'.repeat(20)) + '.'.repeat(40)),
  );
  const labels = {rolltype: 'DieCut', unit: 'mm', tapewidth: 40, tapelength: 50};
  // `brotherLabel` gives a text when it refuses a job. Throwing that text makes the test fail with
  // the reason instead of a puzzling error from the reader. No roll is passed on, so the reader
  // compares none here.
  const read = (changes: Partial<BrotherJob>, rowBytes: number) => {
    const label = brotherLabel(corner, {...job, ...changes});
    if (typeof label === 'string') throw new Error(label);
    return readBrotherJob(label, rowBytes);
  };

  // The black square: its first and last row, and its first and last dot in the order of the head.
  it.each<[string, Partial<BrotherJob>, number, number, [number, number, number, number]]>([
    ['an endless roll', {}, 90, 464, [0, 231, 476, 707]],
    ['a roll that takes two colours', {roll: 'RollW62RB'}, 90, 464, [0, 231, 476, 707]],
    ['a wide head', {model: 'QL-1110NWB', roll: 'RollW102'}, 162, 776, [0, 387, 832, 1219]],
    ['a label', {roll: 'DieCutW60H86'}, 90, 954, [253, 476, 466, 689]],
    ['a badge turned by a quarter', {landscape: true}, 90, 1044, [0, 347, 12, 359]],
    ['a tape, along which the badge lies', {model: 'PT-P750W', roll: 'Width24mm'}, 16, 192, [0, 63, 0, 63]],
    ['a custom roll', {model: 'TD-2120N', customRoll: customRollOf(labels)}, 56, 352, [77, 175, 273, 371]],
  ])('prints on %s', (_case, changes, rowBytes, height, expected) => {
    // Packing may change only the size of the job, so both forms must give the same rows.
    for (const isPacked of [false, true]) {
      const {rows} = read({...changes, isPacked}, rowBytes);
      const black = rows.flatMap((row, y) => (row.includes('#') ? [y] : []));
      const [first, last] = [black[0], black.at(-1) ?? -1];
      expect(rows).toHaveLength(height);
      // On the endless roll 40 rows become 464, a growth of 11.6, so the square of 20 dots covers
      // 232: rows 0 to 231. It lies at the left of the badge but at dots 476 to 707, because the
      // head counts from the other side.
      const found = [first, last, rows[first].indexOf('#'), rows[first].lastIndexOf('#')];
      // A dot at the edge of a part may fall to either side.
      found.forEach((place, index) => expect(Math.abs(place - expected[index])).toBeLessThanOrEqual(2));
    }
  });

  it('describes a custom roll as the maker does', () => {
    // The gap is given here because `customRollOf` fills in 0.28 whatever the unit is, which is
    // meant for inches and would be far too small in millimetres.
    const roll = {...customRollOf(labels), gaplength: 3.4};
    const record = Buffer.from(customRollRecord(measureCustomRoll(brotherModel('TD-2120N')!, roll)));
    const words = [6, 8, 10, 111, 115, 122].map(offset => record.readUInt16LE(offset));
    expect(words).toEqual([76, 296, 352, 427, 24, 24]);
    expect([...record.subarray(0, 6), record[121]]).toEqual([0x3f, 5, 40, 50, 0, 44, 1]);
    expect(record.toString('latin1', 77, 88)).toBe('40mm x 50mm');
  });

  it('puts a badge onto a sheet of paper in its own size', () => {
    const label = Buffer.from(brotherLabel(corner, {...job, model: 'PJ-773'}) as Uint8Array);
    // Cuts out the rows alone: from the first row command up to the three closing bytes. Each of
    // the 3300 rows takes 309 bytes, blank ones too.
    const rows = label.subarray(label.indexOf(Buffer.from([0x1b, 0x7e, 0x2a])), -3);
    expect([rows.length, label.subarray(-3).toString('hex')]).toEqual([3300 * 309, '1b7e0c']);
    // The bits are 2 white, 20 black and 10 white dots. The square still has its 20 dots, so the
    // badge wasn't enlarged to the sheet.
    expect(rows.subarray(5 + 146, 5 + 150).toString('hex')).toBe('3ffffc00');
  });

  it.each([
    ['a model that nobody knows', {model: 'XY-1'}, 'XY-1'],
    ['a roll wider than the printer', {roll: 'RollW102'}, 'too wide'],
    ['a roll of which nothing is known', {roll: 'DTRollW90'}, 'DTRollW90'],
    ['a roll that is nothing but margins', {model: 'RJ-2050', customRoll: customRollOf({tapewidth: 0})}, 'margins'],
  ])('refuses %s', (_case, changes, text) => {
    expect(brotherLabel(corner, {...job, ...changes})).toContain(text);
    const {model, roll, customRoll} = {...job, ...changes};
    // The advice must name the same obstacle as the refused job. It takes the user's settings,
    // whose fields are spelt differently from those of a job.
    expect(brotherAdvice({brothermodel: model, brotherroll: roll, customroll: customRoll}).join()).toContain(text);
  });
});

describe('with printers that listen', () => {
  const printers = {zebra: ZebraCustomModule, brother: BrotherCustomModule, sunmi: SunmiCustomModule};
  // Without a `builtInPrinter` the settings alone choose the printer. The page has the size of the
  // test badge, 8 dots by 1.
  const print = (settings: PrinterSettings) => printBadgeOn(printers, {settings, pageSize: {width: 8, height: 1}});
  let zebras: Awaited<ReturnType<typeof startPrinter<string[]>>>;
  const brothers = () => startPrinter(brother(90, {kind: 0x0a, width: 62, length: 0}));
  let ql: Awaited<ReturnType<typeof brothers>>;
  // A function, since the port is known only once `beforeEach` has started the printer. The cable
  // settings hold no port and can stay constant.
  const overNetwork = () => ({type: 'zebra', ip: '127.0.0.1', port: zebras.port});
  const byCable = {type: 'brother', connectViaUSB: true, brothermodel: 'QL-820NWB', brotherroll: 'RollW62'};

  beforeAll(async () => {
    const write = (name: string, row: string) =>
      files.writeBase64(`${files.documentsPath}/${name}.png`, Buffer.from(png([row], grey)).toString('base64'));
    // The two pictures mirror each other, so a printed row tells which of them was used.
    await write('badge', '#.......');
    await write('badge180', '.......#');
  });
  beforeEach(async () => {
    [zebras, ql] = await Promise.all([startPrinter(zebra), brothers()]);
    // Emptied in place: the mocked cable holds this very array, and a new one would never reach
    // it.
    attached.length = 0;
    attached.push(
      {id: 'usb:1', name: 'QL-820NWB', maker: 'brother', port: ql.port},
      {id: '48:A4:93:00:00:31', name: 'ZQ620', maker: 'zebra', port: zebras.port},
    );
  });
  afterEach(async () => {
    // The simulated printers collect what they can't read instead of failing at once. This check
    // makes such a job fail its test even if the app answered "YES".
    expect([...zebras.errors, ...ql.errors]).toEqual([]);
    await Promise.all([zebras.stop(), ql.stop()]);
  });

  it.each([
    ['the back first, for a fold at the top', false, ['.......#', '#.......']],
    ['the front first, for a fold at the bottom', true, ['#.......', '.......#']],
  ])('prints two pages, %s', async (_case, fanfoldreverse, pages) => {
    expect(await print({...overNetwork(), fanfold: true, singlepage: false, fanfoldreverse})).toBe('YES');
    // Every page has a single row, so flattening gives one text for each page in the order of
    // printing.
    expect(zebras.printed.flat()).toEqual(pages);
  });

  it('says that the labels have run out, and goes on when there are new ones', async () => {
    const radio = {type: 'zebra', ip: '48:A4:93:00:00:31'};
    for (const [printer, settings] of [
      [zebras, overNetwork()],
      [zebras, radio],
      [ql, byCable],
    ] as const) {
      // The Zebra printer serves two rounds and keeps its list, so the second round starts with 2
      // labels already printed.
      const before = printer.printed.length;
      printer.behave({labels: 1});
      expect(await print(settings)).toBe('YES');
      expect(await print(settings)).toBe('The printer has no labels left');
      expect(printer.printed).toHaveLength(before + 1);
      // `behave` starts from the usual values each time, so an empty change puts a full roll back
      // in.
      printer.behave({});
      expect(await print(settings)).toBe('YES');
    }
  });

  it('waits for a late answer, and reports a printer that breaks off', async () => {
    ql.behave({delay: 400});
    expect(await print(byCable)).toBe('YES');
    // This also ends the delay set above. The connection breaks after 1000 bytes, in the midst of
    // the job, so that badge never counts as printed.
    ql.behave({breaksAfter: 1000});
    expect(await print(byCable)).toBe('The printer has ended the connection');
    // Ten bytes let a bare "~HS" pass but no label, as "^XA^PW8^LL1" alone is longer.
    zebras.behave({breaksAfter: 10});
    expect(await print(overNetwork())).toBe('The printer has ended the connection');
    expect([ql.printed.length, zebras.printed.length]).toEqual([1, 0]);
  });

  it('prints on the device’s own printer when there is one, in the width of its paper', async () => {
    const badge = {settings: overNetwork(), pageSize: {width: 8, height: 1}};
    // Asks for the state before each print, as the app's answer depends on the state at that
    // moment. The settings name a network printer that must stay unused.
    const printIn = async () =>
      printBadgeOn(printers, {...badge, builtInPrinter: await SunmiCustomModule.getPrinterStatus()});
    expect(await printIn()).toBe('YES');
    const [{picture: printed, width}] = builtIn.printed;
    const {greys, ...size} = greysFromPng(Buffer.from(printed, 'base64'));
    expect([width, size]).toEqual([384, {width: 384, height: 48}]);
    // The 8 dots grow 48 times to 384, so the single black dot covers places 0 to 47 and white
    // begins at 48.
    expect([greys[0], greys[47], greys[48], greys.at(-1)]).toEqual([0, 0, 255, 255]);
    builtIn.state = 4;
    expect(await printIn()).toBe('The printer has no paper left');
    builtIn.state = 505;
    expect(await SunmiCustomModule.getPrinterStatus()).toBeUndefined();
    expect([builtIn.printed.length, zebras.printed.length]).toEqual([1, 0]);
  });

  it('says why nothing was printed', async () => {
    // The simulated printer holds a roll of width 62 and refuses the job itself. That is an answer
    // and no misunderstanding, so `errors` stays empty.
    expect(await print({...byCable, brotherroll: 'RollW29'})).toContain('Another roll');
    // The cable wraps its failures in Expo's long message. The "^" demands that only the reason at
    // its end reaches the user.
    expect(await print({...overNetwork(), port: 1})).toMatch(/^connect ECONNREFUSED/);
    // The only printer attached by USB is of the other maker; the Zebra printer is attached under
    // a radio address.
    expect(await print({type: 'zebra', connectViaUSB: true})).toBe('No printer is connected by USB');
    expect(ql.printed).toEqual([]);
  });
});
