/*
 * Tries the parts that need a camera, a microphone or real drawing in a separate showcase build,
 * without signing in. The last two tests turn both the screen and the produced file into small
 * grids of green values with readPicture(), then compare these with largestGap(). Measuring
 * pictures this way makes different sizes comparable.
 */
import {readFileSync} from 'node:fs';
import {type Locator} from 'playwright-core';

import {filmCode} from './support/filmCode';
import {openPhone, type Phone} from './support/openPhone';

/** The screen's pixels to a point. */
const SCALE = 3;

let phone: Phone;

beforeEach(async () => {
  // The film before the camera shows the same words that the first test expects to read.
  phone = await openPhone({
    film: filmCode('harbour-badge-9171'),
    server: {appDir: 'build/showcase'},
    context: {deviceScaleFactor: SCALE},
  });
  await phone.start();
});
afterEach(() => phone.close());

it('reads a code that is held before the camera', async () => {
  await phone.tap(phone.page.getByText('Media', {exact: true}));
  await phone.tap(phone.page.getByText('Scan', {exact: true}));
  await phone.see(phone.page.getByText('the last: harbour-badge-9171'));
});

it('records sound, plays it and hands it over', async () => {
  const {page, context} = phone;
  // Permission is given ahead, so the recording doesn't wait for the browser's question.
  await context.grantPermissions(['microphone']);
  await phone.tap(page.getByText('Forms', {exact: true}));
  await phone.tap(page.getByText('Record a clip'));
  await phone.tap(phone.button('kRecordText'));
  // The pattern matches from 00:02 to 00:59, so there are at least two seconds to play.
  await phone.see(page.getByText(/^00:0[2-9]|^00:[1-5]/));
  await phone.tap(phone.button('kDoneText'));
  // This isn't awaited yet: play has to be replaced before the button is tapped, and the promise
  // settles only after that.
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
  // The value is the highest sample of the first channel, where full scale is 1 and silence gives
  // 0.
  expect(await loudest).toBeGreaterThan(0.01);
  await phone.tap('kSaveAudio');
  await phone.see(page.getByText(/^the last: file:/));
});

/** A picture's size, and how green each of its parts is when it is cut into 45 × 45. */
function readPicture(address: string): Promise<{width: number; height: number; greens: number[]}> {
  // The function runs inside the page, which has the canvas, and can't see the test's variables;
  // the address is therefore handed over as an argument.
  return phone.page.evaluate(
    source =>
      fetch(source)
        .then(file => file.blob())
        .then(createImageBitmap)
        .then(bitmap => {
          const contextOf = (side: number) => {
            const context = new OffscreenCanvas(side, side).getContext('2d') as OffscreenCanvasRenderingContext2D;
            context.imageSmoothingQuality = 'high';
            return context;
          };
          // Both pictures have to become smaller in the same steps.
          const middle = contextOf(720);
          // Any shape is stretched to a square, so a 900 × 600 drawing and a screenshot of it end
          // in the same grid.
          middle.drawImage(bitmap, 0, 0, 720, 720);
          const small = contextOf(45);
          small.drawImage(middle.canvas, 0, 0, 45, 45);
          // Each pixel has four values, red, green, blue and opacity, so places 1, 5, 9 and so on
          // are green: 45 × 45 gives 2025 numbers.
          const greens = Array.from(small.getImageData(0, 0, 45, 45).data).filter((_value, place) => place % 4 === 1);
          return {width: bitmap.width, height: bitmap.height, greens};
        }),
    address,
  );
}

type Picture = Awaited<ReturnType<typeof readPicture>>;

async function screenPart(element: Locator): Promise<Picture> {
  const box = await element.boundingBox();
  if (!box) throw new Error('It is not on the screen');
  // Between two pixels everything would be a little blurred.
  const clip = {...box, y: Math.round(box.y * SCALE) / SCALE};
  // With 3 pixels to a point, a top at 100.4 lies at pixel 301.2; rounded to 301 it becomes
  // 100.333.
  const shown = await phone.page.screenshot({clip});
  return readPicture(`data:image/png;base64,${shown.toString('base64')}`);
}

/**
 * The worst part decides, so one missing picture can't hide in a good average.
 */
const largestGap = (a: Picture, b: Picture) =>
  Math.max(...a.greens.map((green, place) => Math.abs(green - b.greens[place])));

it('draws a design into a file as it is on screen, after its last picture has come', async () => {
  const {page, context} = phone;
  // One picture arrives a second late. A drawing made without waiting would lack it and differ
  // from the screen.
  await context.route(/turbine1/, route => setTimeout(() => void route.continue(), 1000));
  await phone.tap(page.getByText('Designs', {exact: true}));
  await phone.tap(page.getByText('Draw it with 900 × 600 pixels'));
  const drawn = await readPicture((await page.getByRole('img', {name: 'The drawing'}).getAttribute('src')) ?? '');
  expect(drawn).toMatchObject({width: 900, height: 600});
  expect(largestGap(drawn, await screenPart(page.getByTestId('design')))).toBeLessThan(32);
});

it('shares a card as it is on screen, in the size for posts', async () => {
  const {page} = phone;
  await phone.tap(page.getByText('Designs', {exact: true}));
  const card = page.getByTestId('promote_attendee').first();
  await card.scrollIntoViewIfNeeded();
  // The card is captured before sharing starts, so nothing that opens can cover it.
  const shown = await screenPart(card);
  const download = page.waitForEvent('download');
  await phone.tap('kShare');
  const file = readFileSync(await (await download).path());
  const shared = await readPicture(`data:image/jpeg;base64,${file.toString('base64')}`);
  expect(shared).toMatchObject({width: 1500, height: 1500});
  // Out of 255 levels, 32 leaves room for scaling and JPEG losses.
  expect(largestGap(shared, shown)).toBeLessThan(32);
});
