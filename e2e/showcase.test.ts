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

it('records sound, plays it and hands it over', async () => {
  const {page, context} = phone;
  await context.grantPermissions(['microphone']);
  await phone.tap(page.getByText('Forms', {exact: true}));
  await phone.tap(page.getByText('Record a clip'));
  await phone.tap(phone.button('kRecordText'));
  await phone.see(page.getByText('00:02'));
  await phone.tap(phone.button('kDoneText'));
  const loudest = page.evaluate(
    () =>
      new Promise<number>((resolve, reject) => {
        const {play} = HTMLAudioElement.prototype;
        HTMLAudioElement.prototype.play = function playAndMeasure() {
          fetch(this.src)
            .then(file => file.arrayBuffer())
            .then(content => new OfflineAudioContext(1, 1, 44_100).decodeAudioData(content))
            .then(sound => resolve(sound.getChannelData(0).reduce((most, value) => Math.max(most, value), 0)))
            .catch(reject);
          return play.call(this);
        };
      }),
  );
  await phone.tap(phone.button('kPlay'));
  expect(await loudest).toBeGreaterThan(0.01);
  await phone.tap('kSaveAudio');
  await phone.see(page.getByText(/^the last: file:/));
});
