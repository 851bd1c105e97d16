import {type BrowserContext, type Page} from 'playwright-core';

import {english} from '@/core/language/english';
import {signInLink} from '../e2e/support/openPhone';
import {type Bench, compareSides, openContext, slowDown} from './compare';
import {PASSCODE} from './measuredServer';

/** How long an event's splash stays. */
const SPLASH_MS = 2000;

/** Notes when the code of the page has drawn its own first frame, whatever the page showed until then. */
function noteOwnFrame(): void {
  const observer = new MutationObserver(() => {
    const root = document.getElementById('root');
    if (!root?.textContent && !root?.querySelector('img, [role=progressbar]')) return;
    observer.disconnect();
    requestAnimationFrame(() => setTimeout(() => performance.mark('own frame')));
  });
  observer.observe(document, {subtree: true, childList: true});
}

/** Signs in at the demo event with a link, as from a mail, and waits until the dashboard stands. */
export async function enterEvent(page: Page, base: string): Promise<void> {
  const {kSearchText, kLoginText, kEventMenu} = english.dynamic;
  await page.goto(`${base}/app/`);
  await page.getByText(kSearchText).waitFor();
  const value = signInLink('ana', 2417, PASSCODE);
  await page.evaluate(link => postMessage(link, location.origin), {type: 'morvella-device', action: 'link', value});
  await page.getByRole('checkbox').click();
  await page.getByRole('button', {name: kLoginText, exact: true}).last().click();
  await page.getByLabel(kEventMenu).waitFor({timeout: 60_000});
}

async function openLargeEvent(bench: Bench): Promise<BrowserContext> {
  const context = await openContext(bench);
  await context.addInitScript(noteOwnFrame);
  // Advertisements change by themselves, at times just when the status check is being watched.
  await context.route(/\/preview\//, async route => {
    const response = await route.fetch();
    await route.fulfill({response, json: {...(await response.json()), ads: []}});
  });
  const page = await context.newPage();
  await enterEvent(page, bench.base);
  await page.goto(`${bench.base}/bench/pages/?growEvent`);
  await page.evaluate(() => (window as unknown as {comparison: Promise<void>}).comparison);
  await page.close();
  return context;
}

let largeEvent: Promise<BrowserContext> | undefined;

/** Somebody signed in at a large event; all rows share the one sign-in. */
const signedIn = (bench: Bench) => (largeEvent ??= openLargeEvent(bench));

/** A cold start until this mark, of the app and of an empty page. */
export async function compareStart(bench: Bench, mark: 'first-contentful-paint' | 'own frame'): Promise<string> {
  const context = await signedIn(bench);
  const start = async (path: string) => {
    const page = await context.newPage();
    await page.goto(`${bench.base}/${path}/`);
    const entry = await page.waitForFunction(name => performance.getEntriesByName(name)[0]?.startTime, mark);
    const time = (await entry.jsonValue()) ?? NaN;
    await page.close();
    return time;
  };
  const sides = {app: () => start('app'), floor: () => start('bench/emptyPage')};
  await sides.app();
  return compareSides(sides, 7);
}

/** When the button can be touched: nothing lies over it any more. */
const reachable = (label: string): number | undefined => {
  const button = document.querySelector(`[aria-label="${label}"]`);
  const {left = 0, top = 0, width = 0, height = 0} = button?.getBoundingClientRect() ?? {};
  const isFree = width > 0 && button?.contains(document.elementFromPoint(left + width / 2, top + height / 2));
  return isFree ? performance.now() - performance.getEntriesByName('own frame')[0].startTime : undefined;
};

/** How long the event's splash hides the dashboard on the processor of a phone. */
export async function compareSplash(bench: Bench): Promise<string> {
  const context = await signedIn(bench);
  const start = async () => {
    const page = await context.newPage();
    // The splash then goes at once.
    await page.emulateMedia({reducedMotion: 'reduce'});
    await slowDown(page);
    await page.goto(`${bench.base}/app/`);
    const time = await (await page.waitForFunction(reachable, english.dynamic.kEventMenu)).jsonValue();
    await page.close();
    return time ?? NaN;
  };
  await start();
  return compareSides({app: start, floor: async () => SPLASH_MS}, 5);
}

/** Counts what changes on the page in the second after the timer's next status check was answered. */
async function drawnDuringCheck(): Promise<number> {
  const checks = () => performance.getEntriesByType('resource').filter(({name}) => name.includes('ping_status')).length;
  const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
  await pause(8000);
  const before = checks();
  let changes = 0;
  const observer = new MutationObserver(records => {
    // The dots of running sessions pulse all the time.
    changes += records.filter(({attributeName}) => attributeName !== 'style').length;
  });
  for (let tries = 0; checks() === before; tries++) {
    if (tries > 300) throw new Error('No status check within a minute');
    await pause(200);
  }
  observer.observe(document.body, {subtree: true, childList: true, attributes: true, characterData: true});
  await pause(1000);
  return changes;
}

export async function watchStatusCheck(bench: Bench): Promise<string> {
  const page = await (await signedIn(bench)).newPage();
  await page.goto(`${bench.base}/app/`);
  const changes = await page.evaluate(drawnDuringCheck);
  await page.close();
  return `${changes} changes drawn`;
}
