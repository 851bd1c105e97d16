import {type Browser, type BrowserContext, type Page} from 'playwright-core';

import {type Comparison} from './pages/Comparison';

/** What a row is measured with. */
export interface Bench {
  browser: Browser;
  base: string;
}

/** This machine's processor against that of a phone. */
const PHONE_SLOWDOWN = 4;
const ROUNDS = 3;

export async function openContext({browser}: Bench): Promise<BrowserContext> {
  const context = await browser.newContext({viewport: {width: 390, height: 844}});
  // The TypeScript runner marks functions with this helper, also those that are sent to the page.
  await context.addInitScript('globalThis.__name = value => value');
  return context;
}

export async function slowDown(page: Page): Promise<void> {
  const processor = await page.context().newCDPSession(page);
  await processor.send('Emulation.setCPUThrottlingRate', {rate: PHONE_SLOWDOWN});
}

function median(values: number[]): number {
  return [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;
}

/** Measures both sides in turn, since a busy machine slows down whatever runs just then. */
export async function compareSides({app, floor}: Comparison, rounds = ROUNDS): Promise<string> {
  const times: {app: number; floor: number}[] = [];
  for (let round = 0; round < rounds; round++) times.push({floor: await floor(), app: await app()});
  const ms = (side: 'app' | 'floor') => median(times.map(time => time[side])).toFixed(1);
  const ratio = median(times.map(time => time.app / time.floor)).toFixed(2);
  return `${ratio} ×, ${ms('app')} ms against ${ms('floor')}`;
}

/** Compares the sides of a measured page; one that `isLong` on the whole processor of this machine. */
export async function comparePage(bench: Bench, name: string, {isLong = false} = {}): Promise<string> {
  const context = await openContext(bench);
  const page = await context.newPage();
  await page.goto(`${bench.base}/bench/pages/?${name}`);
  const time = (side: keyof Comparison) =>
    page.evaluate(
      async which => (await (window as unknown as {comparison: Promise<Comparison>}).comparison)[which](),
      side,
    );
  // Code and pictures are there the next time.
  await time('app');
  if (!isLong) await slowDown(page);
  const result = await compareSides({app: () => time('app'), floor: () => time('floor')});
  await context.close();
  return result;
}
