import {mkdtempSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import qrcode from 'qrcode-generator';

const WIDTH = 640;
const HEIGHT = 480;
/** Pixels of the smallest square of a code. */
const DOT = 8;

/** A film of one picture: a QR code held before the camera. Gives its path. */
export function filmCode(text: string): string {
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
  const path = join(mkdtempSync(join(tmpdir(), 'film-')), 'code.y4m');
  const head = Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 C420jpeg\nFRAME\n`);
  writeFileSync(path, Buffer.concat([head, light, colour]));
  return path;
}
