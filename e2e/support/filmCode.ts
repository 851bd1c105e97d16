import {mkdtempSync, writeFileSync} from 'node:fs';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {type Locator, type Page} from 'playwright-core';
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
  return filmOf(light);
}

/** A film that shows nothing but this brightness of its points. */
function filmOf(light: Buffer): string {
  const colour = Buffer.alloc((WIDTH * HEIGHT) / 2, 128);
  const path = join(mkdtempSync(join(tmpdir(), 'film-')), 'code.y4m');
  const head = Buffer.from(`YUV4MPEG2 W${WIDTH} H${HEIGHT} F10:1 C420jpeg\nFRAME\n`);
  writeFileSync(path, Buffer.concat([head, light, colour]));
  return path;
}

/** A film of what another phone shows, with this part of its screen held before the middle of the camera. */
export async function filmScreen(page: Page, middle: Locator): Promise<string> {
  const box = await middle.boundingBox();
  if (!box) throw new Error('What the camera should see is hidden');
  const picture = (await page.screenshot()).toString('base64');
  // What runs in the page is compiled for Jest: it can neither be async nor take anything apart.
  const points = await page.evaluate(
    ({source, width, height, x, y}) => {
      const image = new Image();
      image.src = `data:image/png;base64,${source}`;
      return image.decode().then(() => {
        const canvas = Object.assign(document.createElement('canvas'), {width, height});
        const context = canvas.getContext('2d') as CanvasRenderingContext2D;
        const scale = width / image.width;
        context.scale(scale, scale);
        context.drawImage(image, width / scale / 2 - x, height / scale / 2 - y);
        const data = context.getImageData(0, 0, width, height).data;
        return Array.from({length: width * height}, (_, at) =>
          Math.round((data[4 * at] + data[4 * at + 1] + data[4 * at + 2]) / 3),
        );
      });
    },
    {source: picture, width: WIDTH, height: HEIGHT, x: box.x + box.width / 2, y: box.y + box.height / 2},
  );
  return filmOf(Buffer.from(points));
}
