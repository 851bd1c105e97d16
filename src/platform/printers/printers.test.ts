import {type AddressInfo, createServer, type Socket} from 'node:net';
import {encode} from 'fast-png';

import {files} from '../files';
import {dotsFromPng} from './blackDots';
import {brotherLabel} from './brotherLabel';
import {BrotherCustomModule, SunmiCustomModule, ZebraCustomModule} from './networkPrinters';
import {printBadgeOn} from './printBadgeOn';
import {zebraLabel} from './zebraLabel';

// The phone's sockets have the interface of Node's.
jest.mock('react-native-tcp-socket', () => require('node:net'));
jest.mock('@react-native-community/netinfo', () => ({}));

function png(rows: string[], colours: Record<string, number[]>): Uint8Array {
  const channels = Object.values(colours)[0].length;
  const data = Uint8Array.from(rows.flatMap(row => [...row].flatMap(dot => colours[dot])));
  return encode({width: rows[0].length, height: rows.length, data, channels, depth: 8});
}

const grey = {'#': [0], '.': [255]};
const clear = {'#': [0, 0, 0, 255], '.': [0, 0, 0, 0]};

it.each([
  ['a row that ends within a byte', ['#........#', '##########'], grey, [0x80, 0x40, 0xff, 0xc0]],
  ['transparent dots, which stay white', ['#.#'], clear, [0xa0]],
  ['half grey, of which every second dot is black', ['++++++++'], {'+': [127]}, [0xaa]],
])('packs %s', (_case, rows, colours, bytes) => {
  expect([...dotsFromPng(png(rows, colours)).bytes]).toEqual(bytes);
});

it('writes a label of the picture’s own size', () => {
  expect(zebraLabel(dotsFromPng(png(['#........#', '##########'], grey)))).toBe(
    '^XA^PW10^LL2^LH0,0^FO0,0^GFA,4,4,2,8040FFC0^FS^PQ1^XZ',
  );
});

it('fills the chosen roll from the right end of the head', () => {
  const label = brotherLabel(
    dotsFromPng(png(['#...', '....'], grey)),
    'QL-820NWB',
    'DieCutW62H29',
    false,
  ) as Uint8Array;
  const rows = label.slice(-1 - 271 * 93, -1);
  // The picture is 542 dots wide, in the middle of 696: its black corner lies left, so at the head's far end.
  const first = rows.slice(3, 93);
  const black = [...first].flatMap((byte, at) =>
    [...Array(8).keys()].filter(bit => byte & (128 >> bit)).map(bit => at * 8 + bit),
  );
  expect([black[0], black.at(-1), black.length]).toEqual([495, 630, 136]);
  expect(label.at(-1)).toBe(0x1a);
  expect(brotherLabel(dotsFromPng(png(['#'], grey)), 'TD-2120N', '', false)).toContain('TD-2120N');
  expect(brotherLabel(dotsFromPng(png(['#'], grey)), 'QL-820NWB', 'RollW102', false)).toContain('too wide');
});

describe('over the network', () => {
  const status = (paperOut: 0 | 1) =>
    `\u0002030,${paperOut},0,1218,000,0,0,0,000,0,0,0\u0003\r\n\u0002000,0,0,0,0,2,4,0,00000000,1,000\u0003\r\n\u00021234,0\u0003\r\n`;
  const printers = {zebra: ZebraCustomModule, brother: BrotherCustomModule, sunmi: SunmiCustomModule};
  const pageSize = {width: 8, height: 1};
  let received: string[] = [];
  let paperOut: 0 | 1 = 0;
  const server = createServer((socket: Socket) => {
    let text = '';
    socket.on('data', part => {
      text += part.toString('latin1');
      if (text === '~HS') socket.write(status(paperOut));
    });
    socket.on('close', () => text.startsWith('^XA') && received.push(text));
  });
  const settings = () => ({type: 'zebra', ip: '127.0.0.1', port: (server.address() as AddressInfo).port});

  beforeAll(async () => {
    await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
    const write = (name: string, row: string) =>
      files.writeBase64(`${files.documentsPath}/${name}.png`, Buffer.from(png([row], grey)).toString('base64'));
    await write('badge', '#.......');
    await write('badge180', '.......#');
  });
  beforeEach(() => {
    received = [];
    paperOut = 0;
  });
  afterAll(() => new Promise(resolve => server.close(resolve)));

  it.each([
    ['the back first, for a fold at the top', false, ['01', '80']],
    ['the front first, for a fold at the bottom', true, ['80', '01']],
  ])('prints two pages, %s', async (_case, fanfoldreverse, pages) => {
    const folded = {...settings(), fanfold: true, singlepage: false, fanfoldreverse};
    expect(await printBadgeOn(printers, {settings: folded, pageSize})).toBe('YES');
    expect(received.map(label => /1,1,1,(..)\^FS/.exec(label)?.[1])).toEqual(pages);
  });

  it('says why a label was not printed, and sends none', async () => {
    paperOut = 1;
    expect(await printBadgeOn(printers, {settings: settings(), pageSize})).toBe('The printer has no labels left');
    expect(await printBadgeOn(printers, {settings: {...settings(), port: 1}, pageSize})).toMatch(/refused/i);
    expect(await printBadgeOn(printers, {settings: {...settings(), connectViaUSB: true}, pageSize})).toContain('USB');
    expect(received).toEqual([]);
  });
});
