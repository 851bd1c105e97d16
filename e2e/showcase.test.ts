import {mkdtempSync, rmSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import qrcode from 'qrcode-generator';

import {openPhone, type Phone} from './support/openPhone';

const WIDTH = 640;
const HEIGHT = 480;
/** Pixels of the smallest square of a code. */
const DOT = 8;

let phone: Phone;
let folder: string;

/** A film of one picture: a QR code held before the camera. */
function filmCode(text: string): string {
  const code = qrcode(0, 'M');
  code.addData(text);
  code.make();
  const size = code.getModuleCount();
  const left = (WIDTH - size * DOT) / 2;
  const top = (HEIGHT - size * DOT) / 2;
  const isDark = (x: number, y: number) => {
    const [column, row] = [Math.floor((x - left) / DOT), Math.floor((y - top) / DOT)];
    return column >= 0 && row >= 0 && column < size && row < size && code.isDark(row, column);
  };
  const light = Buffer.from(
    Array.from({length: WIDTH * HEIGHT}, (_, at) => (isDark(at % WIDTH, Math.floor(at / WIDTH)) ? 16 : 235)),
  );
  const colour = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const path = join(folder, 'code.y4m');
  writeFileSync(
    path,
    Buffer.concat([Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 C420jpeg\nFRAME\n`), light, colour]),
  );
  return path;
}

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'film-'));
  phone = await openPhone({film: filmCode('harbour-badge-9171'), server: {appDir: 'build/showcase'}});
  await phone.start();
});
afterEach(async () => {
  await phone.close();
  rmSync(folder, {recursive: true});
});

it('reads a code that is held before the camera', async () => {
  await phone.tap(phone.page.getByText('Media', {exact: true}));
  await phone.tap(phone.page.getByText('Scan', {exact: true}));
  await phone.see(phone.page.getByText('the last: harbour-badge-9171'));
});
