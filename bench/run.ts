import {existsSync, readdirSync, readFileSync, statSync} from 'node:fs';
import {type AddressInfo} from 'node:net';
import {join} from 'node:path';
import {serve} from '@hono/node-server';
import {Hono} from 'hono';
import {type BrowserContext, chromium, type Page} from 'playwright-core';

import {buildWebApp, look} from '../scripts/lib/project.mjs';
import {drawPicture} from '../server/art/drawPicture';
import {createServer} from '../server/createServer';
import {fileOf} from '../server/pages/serveFolder';
import {defaultSettings} from '../server/settings';
import {enterEvent} from './enterEvent';
import {type KioskBench} from './kiosk';
import {kioskPage} from './kioskPages';
import {type ListBench} from './longLists';
import {type Bench} from './stateAndStorage';

const ROUNDS = 7;
/** These take seconds each. */
const KIOSK_ROUNDS = 3;
const DIRECTORY = 10_000;
const PASSCODE = '246810';
const pages = ['emptyPage', 'stateAndStorage', 'longLists', 'typing', 'conversation', 'schedule', 'kiosk'];
/** This machine's processor against that of a phone. */
const PHONE_SLOWDOWN = 4;

/** The milliseconds that the user waits. */
type WaitBench = Record<'app' | 'floor', () => Promise<number>>;

interface Row {
  what: string;
  floor: string;
  ratio?: number;
  goal: string;
  note?: string;
}

function median(values: number[]): number {
  return [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;
}

function sizeOf(folder: string, ending: RegExp): number {
  return readdirSync(folder, {recursive: true, encoding: 'utf8'})
    .filter(name => ending.test(name))
    .reduce((sum, name) => sum + statSync(join(folder, name)).size, 0);
}

function directoryReply(): string {
  const people = Array.from({length: DIRECTORY}, (_, index) => ({
    appuserid: index + 1,
    username: `Person ${index}`,
    firstname: 'Person',
    lastname: String(index),
    jobtitle: 'Boat builder',
    institution: `Yard ${index % 700}`,
    profileurl: `morvella/2417/images/appusers/${index}.png`,
    email: `person${index}@demo.test`,
    usercategory: '301',
    isnetworking: 1,
    isinvisible: 0,
    updatedon: '2030-05-12 08:00:00',
  }));
  return JSON.stringify({resource: people});
}

/** The demo server with the measured pages beside the app, all under one address. */
function measuredServer(): Hono {
  const server = new Hono();
  const directory = directoryReply();
  server.get('/bench/:page/', async c => {
    const folder = `build/bench/${c.req.param('page')}`;
    const keys = `<script>window.__BUILD__={API_URL:'/bench/api/',FILE_URL:'/bench/files/',API_KEY:'bench'}</script>`;
    return c.html(readFileSync(`${folder}/index.html`, 'utf8').replace('<head>', `<head>${keys}`));
  });
  server.get('/bench/api/get_common/users', c => c.body(directory, 200, {'Content-Type': 'application/json'}));
  server.get('/bench/api/insights/_table/appuser', c => {
    const count = Number(c.req.header('X-DreamFactory-Session-Token') ?? c.req.query('count'));
    return c.body(kioskPage(Number(c.req.query('offset')), count), 200, {'Content-Type': 'application/json'});
  });
  const portrait = drawPicture('morvella/2417/images/appusers/ana.png', 320);
  server.get('/bench/files/*', async c => c.body(new Uint8Array(await portrait), 200, {'Content-Type': 'image/png'}));
  server.on('GET', ['/_expo/*', '/assets/*', '/wasm/*'], async (c, next) => {
    for (const name of pages) {
      const file = await fileOf(`build/bench/${name}`, c.req.path);
      if (file) return file;
    }
    return next();
  });
  server.route(
    '/',
    createServer({
      ...defaultSettings,
      apiKey: 'bench',
      appDir: 'build/web',
      build: look,
      attendees: 5000,
      passcode: PASSCODE,
    }),
  );
  return server;
}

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

/** When something shows, and when that is the app's own doing. */
async function firstFrames(page: Page, address: string): Promise<{paint: number; own: number}> {
  await page.goto(address);
  const entry = (name: string) =>
    page.waitForFunction(mark => performance.getEntriesByName(mark)[0]?.startTime, name).then(time => time.jsonValue());
  return {paint: (await entry('first-contentful-paint')) ?? NaN, own: (await entry('own frame')) ?? NaN};
}

const launch = () => chromium.launch({executablePath: process.env.CHROMIUM, args: ['--disable-background-networking']});

async function measureKiosk(base: string, rows: Row[]): Promise<void> {
  const browser = await launch();
  const page = await browser.newPage({viewport: {width: 800, height: 1100}});
  await page.goto(`${base}/bench/kiosk/`);
  const ratio = async (name: keyof KioskBench) => {
    const ratios: number[] = [];
    for (let round = 0; round < KIOSK_ROUNDS; round++) {
      const {app, floor} = await page.evaluate(
        async which => (await (window as unknown as {bench: Promise<KioskBench>}).bench)[which](),
        name,
      );
      ratios.push(app / floor);
    }
    return median(ratios);
  };
  rows.push(
    {
      what: 'the kiosk takes in 50,000 attendees',
      floor: 'fetch and parse',
      ratio: await ratio('attendees'),
      goal: '2',
    },
    {what: 'from a code to the drawn badge, 50,000 attendees', floor: '100', ratio: await ratio('badge'), goal: '1.2'},
  );
  await browser.close();
}

async function measure(base: string, rows: Row[]): Promise<void> {
  const browser = await launch();
  const context = await browser.newContext({viewport: {width: 390, height: 844}});

  // The TypeScript runner marks functions with this helper, also those that are sent to the page.
  await context.addInitScript('globalThis.__name = value => value');
  await context.addInitScript(noteOwnFrame);

  const page = await context.newPage();
  await page.goto(`${base}/bench/stateAndStorage/`);
  const times = async (name: Exclude<keyof Bench, 'growEvent'>) => {
    const ratios: number[] = [];
    for (let round = 0; round <= ROUNDS; round++) {
      const {app, floor} = await page.evaluate(async which => {
        const rounds = await (window as unknown as {bench: Promise<Bench>}).bench;
        return rounds[which]();
      }, name);
      if (round > 0) ratios.push(app / floor);
    }
    return median(ratios);
  };
  rows.push(
    {
      what: '10,000 attendees into store and disk',
      floor: 'fetch and parse',
      ratio: await times('directory'),
      goal: '2',
    },
    {
      what: '5,000 exhibitors into the database',
      floor: 'one prepared statement',
      ratio: await times('exhibitors'),
      goal: '1.5',
    },
    {what: 'a small change with 10,000 attendees', floor: 'with none', ratio: await times('smallChange'), goal: '1.2'},
  );

  const people = {what: 'scrolling 10,000 people in the attendee sheet', goal: '1.5'};
  rows.push(await measureList(context, base, 'people', people));
  rows.push(await measureList(context, base, 'posts', {what: 'scrolling 500 posts with pictures', goal: '1.3'}));
  const plan = {what: 'panning and zooming a plan of 1,000 booths', floor: 'its picture alone', goal: '1.3'};
  rows.push(await measureList(context, base, 'plan', plan));
  const typing = {what: 'typing in the directory of 5,000 exhibitors', goal: '1.5'};
  rows.push(await measureWait(context, `${base}/bench/typing/`, typing));
  const letter = {what: 'a letter typed in the directory of 10,000 people', goal: '1.5'};
  rows.push(await measureWait(context, `${base}/bench/typing/?people`, letter));
  const anything = {what: 'a letter typed into the search over a large event', goal: '2'};
  rows.push(await measureWait(context, `${base}/bench/typing/?event`, anything));
  const talk = {what: 'opening a conversation of 10,000 messages', floor: 'one of 50', goal: '1.2'};
  rows.push(await measureWait(context, `${base}/bench/conversation/`, talk));
  const days = {what: 'changing the day of 1,500 sessions on 12 tracks', goal: '1.5'};
  rows.push(await measureWait(context, `${base}/bench/schedule/`, days));

  await page.evaluate(() => localStorage.clear());
  // Advertisements change by themselves, at times just when the status check is being watched.
  await context.route(/\/preview\//, async route => {
    const response = await route.fetch();
    await route.fulfill({response, json: {...(await response.json()), ads: []}});
  });
  await enterEvent(page, base, PASSCODE);
  await page.goto(`${base}/bench/stateAndStorage/`);
  await page.evaluate(async () => (await (window as unknown as {bench: Promise<Bench>}).bench).growEvent());
  await page.close();

  const starts = {paint: [] as number[], own: [] as number[]};
  for (let round = 0; round <= ROUNDS; round++) {
    const fresh = await context.newPage();
    const floor = await firstFrames(fresh, `${base}/bench/emptyPage/`);
    const app = await firstFrames(fresh, `${base}/app/`);
    if (round > 0) starts.paint.push(app.paint / floor.paint);
    if (round > 0) starts.own.push(app.own / floor.own);
    await fresh.close();
  }
  rows.push({
    what: 'cold start until something shows',
    floor: 'an empty page',
    ratio: median(starts.paint),
    goal: '1.5',
  });
  rows.push({
    what: 'cold start to the app’s own first screen, large event',
    floor: 'an empty page',
    ratio: median(starts.own),
    goal: '3',
  });

  const open = await context.newPage();
  await open.goto(`${base}/app/`);
  const drawn = await open.evaluate(drawnDuringCheck);
  rows.push({what: 'a quiet status check on the dashboard', floor: '-', note: `${drawn} changes drawn`, goal: '0'});
  await browser.close();
}

/** How much longer a frame takes on the average, late ones included, while the user scrolls. */
async function measureList(
  context: BrowserContext,
  base: string,
  list: keyof ListBench,
  row: Omit<Row, 'floor'> & Partial<Row>,
): Promise<Row> {
  const page = await context.newPage();
  await page.goto(`${base}/bench/longLists/`);
  const scroll = (which: 'app' | 'floor') =>
    page.evaluate(
      async ([name, side]) => (await (window as unknown as {bench: Promise<ListBench>}).bench)[name][side](),
      [list, which] as const,
    );
  await scroll('app');
  const processor = await context.newCDPSession(page);
  await processor.send('Emulation.setCPUThrottlingRate', {rate: PHONE_SLOWDOWN});

  const ratios: number[] = [];
  const late = {app: [] as number[], floor: [] as number[]};
  for (let round = 0; round < ROUNDS; round++) {
    const app = await scroll('app');
    const floor = await scroll('floor');
    late.app.push(app.due - app.drawn);
    late.floor.push(floor.due - floor.drawn);
    ratios.push(app.due / app.drawn / (floor.due / floor.drawn));
  }
  await page.close();
  return {
    floor: 'plain texts',
    ...row,
    ratio: median(ratios),
    note: `${median(late.app)} frames late against ${median(late.floor)}`,
  };
}

/** How much longer the user waits for an answer of the app than for one of plain texts. */
async function measureWait(
  context: BrowserContext,
  address: string,
  row: Pick<Row, 'what' | 'goal'> & Partial<Row>,
): Promise<Row> {
  const page = await context.newPage();
  await page.goto(address);
  const wait = (list: keyof WaitBench) =>
    page.evaluate(async which => (await (window as unknown as {bench: Promise<WaitBench>}).bench)[which](), list);
  await wait('app');
  const processor = await context.newCDPSession(page);
  await processor.send('Emulation.setCPUThrottlingRate', {rate: PHONE_SLOWDOWN});

  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) ratios.push((await wait('app')) / (await wait('floor')));
  await page.close();
  return {floor: 'plain texts', ...row, ratio: median(ratios)};
}

/** Counts what changes on the page in the second after the timer's next status check was answered. */
async function drawnDuringCheck(): Promise<number> {
  const checks = () => performance.getEntriesByType('resource').filter(({name}) => name.includes('ping_status')).length;
  const pause = (ms: number) => new Promise(resolve => setTimeout(resolve, ms));
  await pause(8000);
  const before = checks();
  let changes = 0;
  const observer = new MutationObserver(records => (changes += records.length));
  for (let tries = 0; checks() === before; tries++) {
    if (tries > 300) throw new Error('No status check within a minute');
    await pause(200);
  }
  observer.observe(document.body, {subtree: true, childList: true, attributes: true, characterData: true});
  await pause(1000);
  return changes;
}

function addSizes(rows: Row[]): void {
  const megabytes = (bytes: number) => `${(bytes / 1e6).toFixed(1)} MB`;
  rows.push({what: 'browser bundle', floor: '-', note: megabytes(sizeOf('build/web/_expo', /\.js$/)), goal: '-'});
  rows.push({what: 'Android bundle', floor: '-', note: megabytes(sizeOf('build/android/_expo', /\.hbc$/)), goal: '-'});
  const testTime = existsSync('build/testSeconds') ? `${readFileSync('build/testSeconds', 'utf8')} s` : 'not run yet';
  rows.push({what: 'the last whole run of npm test', floor: '-', note: testTime, goal: '900 s'});
}

async function main(): Promise<void> {
  const isKioskOnly = process.argv.includes('kiosk');
  for (const name of isKioskOnly ? ['kiosk'] : pages) await buildWebApp(`build/bench/${name}`, `bench/${name}`);
  const server = serve({fetch: measuredServer().fetch, port: 0, hostname: '127.0.0.1'});
  await new Promise(resolve => server.once('listening', resolve));
  const rows: Row[] = [];
  const base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  await measureKiosk(base, rows);
  if (!isKioskOnly) {
    await measure(base, rows);
    addSizes(rows);
  }
  const measured = ({ratio, note}: Row) => [ratio && `${ratio.toFixed(2)} ×`, note].filter(Boolean).join(', ');
  console.table(rows.map(row => ({what: row.what, floor: row.floor, goal: row.goal, measured: measured(row)})));
  process.exit(0);
}

void main();
