import {mkdirSync, rmSync, writeFileSync} from 'node:fs';
import {type BrowserContextOptions, type Page} from 'playwright-core';

import {closeBrowser, openPhone, type Phone} from '../e2e/support/openPhone';
import {findFaults} from './glance/findFaults';
import {commonScreens, openings} from './glance/openings';
import {openScreen, prepareSteering, readState} from './glance/steer';
import {buildWebApp, look} from './lib/project.mjs';

const folder = 'build/glance';
/** So many screens share one picture, which stays large enough to judge them. */
const ROWS = 2;
const HEIGHT = 560;
const PATIENCE_MS = 6000;

type Device = {name: string; context?: BrowserContextOptions; language?: 'ar'; size?: {width: number; height: number}};

const devices: Device[] = [
  {name: 'light'},
  {name: 'dark', context: {colorScheme: 'dark'}},
  {name: 'arabic', context: {locale: 'ar'}, language: 'ar'},
  // It is turned only inside the event.
  {name: 'tablet', context: {viewport: {width: 768, height: 1024}}, size: {width: 1024, height: 768}},
];

/** Waits until pictures have come, nothing turns and nothing more is added. */
async function untilFinished(page: Page): Promise<void> {
  await page
    .waitForFunction(
      () => {
        const isShown = (element: Element) => element.checkVisibility({visibilityProperty: true});
        const isBusy =
          [...document.images].some(image => !image.complete && isShown(image)) ||
          [...document.querySelectorAll('[role=progressbar]')].some(isShown);
        const size = document.querySelectorAll('*').length;
        const memory = window as {calm?: {size: number; since: number}};
        if (isBusy || memory.calm?.size !== size) memory.calm = {size, since: performance.now()};
        return performance.now() - memory.calm.since > 400;
      },
      undefined,
      {polling: 50, timeout: PATIENCE_MS},
    )
    // What never comes to rest is shown as it is.
    .catch(() => undefined);
}

/** The app invites its users to switch pushes on until they close that. */
async function closeInvitation({text}: Phone): Promise<void> {
  const invitation = text('kTurnOnPush');
  if (await invitation.isVisible()) await invitation.locator('xpath=../..').getByRole('button').last().click();
}

/** Advertisements and questions come by themselves: the frames in which they lie are not drawn. */
const withoutOverlays = 'div:has(> [role=dialog]) {display: none !important}';

async function enter(device: Device, account: string): Promise<Phone> {
  const phone = await openPhone({context: device.context, server: {build: look}});
  // Other work on the same machine can make it slow.
  phone.context.setDefaultTimeout(60_000);
  await prepareSteering(phone.page);
  phone.page.on('pageerror', error => console.log(`An error on ${device.name}: ${error.message}`));
  await phone.signIn(account, device.language);
  // A wide window has no menu button, by which the way in is known to have ended.
  if (device.size) await phone.page.setViewportSize(device.size);
  await phone.page.addStyleTag({content: withoutOverlays});
  return phone;
}

/** Takes a picture of each screen, and gives the names of those that the app has. */
async function draw(device: Device, account: string, names: string[]): Promise<string[]> {
  const screens = openings[account] as Record<string, unknown>;
  const drawn: string[] = [];
  let phone = await enter(device, account);
  for (const name of names) {
    const opening = screens[name];
    try {
      const params: unknown = typeof opening === 'function' ? opening(await readState(phone.page)) : opening;
      const isCommon = commonScreens.some(screen => screen === name);
      if (!(await openScreen(phone.page, name, params as object, isCommon))) continue;
      await untilFinished(phone.page);
      await closeInvitation(phone);
      await phone.page.screenshot({path: `${folder}/${name}-${device.name}.png`});
      // What a screen reader is told doesn't depend on the device.
      if (device === devices[0]) faults.push(...(await findFaults(phone.page)).map(fault => `${name}: ${fault}`));
      drawn.push(name);
    } catch (error) {
      console.log(`${name} on ${device.name}: ${String(error).split('\n')[0]}`);
      // What broke one screen must not keep the others from being seen.
      await phone.close();
      phone = await enter(device, account);
    }
  }
  await phone.close();
  return drawn;
}

/** What would keep screen readers from a control. */
const faults: string[] = [];

const row = (name: string) =>
  `<h2>${name}</h2><div>${devices.map(device => `<img src="${name}-${device.name}.png">`).join('')}</div>`;

const sheet = (names: string[]) => `<!doctype html><meta charset="utf-8"><title>Every screen at a glance</title>
<style>
  body {margin: 12px; width: max-content; background: #8a8f98; font: 15px sans-serif}
  h2 {margin: 8px 0 4px; font-size: 15px}
  div {display: flex; gap: 10px}
  img {height: ${HEIGHT}px}
</style>
${names.map(row).join('\n')}`;

/** Lays the pictures onto sheets, and all of them onto one page. */
async function lay(names: string[]): Promise<string[]> {
  const phone = await openPhone({context: {viewport: {width: 1800, height: 800}}});
  const sheets: string[] = [];
  for (let start = 0; start < names.length; start += ROWS) {
    const path = `${folder}/sheet${sheets.length + 1}.png`;
    writeFileSync(`${folder}/index.html`, sheet(names.slice(start, start + ROWS)));
    await phone.page.goto(`file://${process.cwd()}/${folder}/index.html`);
    await phone.page.locator('body').screenshot({path});
    sheets.push(path);
  }
  await phone.close();
  writeFileSync(`${folder}/index.html`, sheet(names));
  return sheets;
}

async function main(wanted: string[]): Promise<void> {
  const known = Object.values(openings).flatMap(screens => Object.keys(screens));
  const unknown = wanted.filter(name => !known.includes(name));
  if (unknown.length > 0) throw new Error(`scripts/glance/openings.ts lacks ${unknown.join(', ')}.`);
  await buildWebApp();
  rmSync(folder, {recursive: true, force: true});
  mkdirSync(folder, {recursive: true});
  const drawn: string[] = [];
  for (const [account, screens] of Object.entries(openings)) {
    const names = Object.keys(screens).filter(name => wanted.length === 0 || wanted.includes(name));
    if (names.length === 0) continue;
    const lists = await Promise.all(devices.map(device => draw(device, account, names)));
    drawn.push(...names.filter(name => lists.some(list => list.includes(name))));
  }
  const missing = wanted.filter(name => !drawn.includes(name));
  if (missing.length > 0) console.log(`The app did not open ${missing.join(', ')}.`);
  const sheets = await lay(drawn);
  console.log([`${folder}/index.html`, ...sheets].join('\n'));
  await closeBrowser();
  if (faults.length > 0) throw new Error(`Screen readers can't use everything:\n${faults.join('\n')}`);
}

main(process.argv.slice(2)).then(
  () => process.exit(0),
  error => {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  },
);
