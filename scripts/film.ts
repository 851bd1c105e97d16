import {mkdirSync, rmSync, writeFileSync} from 'node:fs';
import {type BrowserContextOptions} from 'playwright-core';

import {closeBrowser, type Language, openPhone, type Phone} from '../e2e/support/openPhone';
import {buildWebApp, look} from './lib/project.mjs';

const folder = 'build/film';
/** The sheets show a picture for each of these steps in which something has changed. */
const STEP_MS = 100;
/** Until then a change has ended, or it is too slow. */
const CHANGE_MS = 2600;
/** On the sheets. */
const WIDTH = 190;

type Take = {viewport: {width: number; height: number}; language: 'en' | 'ar'};

/** A tablet held upright has the menu button that a wide one lacks. */
const takes: Record<string, Take> = {
  phone: {viewport: {width: 390, height: 844}, language: 'en'},
  'phone-arabic': {viewport: {width: 390, height: 844}, language: 'ar'},
  tablet: {viewport: {width: 768, height: 1024}, language: 'en'},
  'tablet-arabic': {viewport: {width: 768, height: 1024}, language: 'ar'},
};

type Frame = {at: number; picture: string};
type Scene = {name: string; at: number};

/** Keeps each frame that the browser draws. */
async function record({context, page}: Phone): Promise<{frames: Frame[]; end: () => Promise<void>}> {
  const frames: Frame[] = [];
  const session = await context.newCDPSession(page);
  session.on('Page.screencastFrame', ({data, metadata, sessionId}) => {
    frames.push({at: (metadata.timestamp ?? Date.now() / 1000) * 1000, picture: data});
    void session.send('Page.screencastFrameAck', {sessionId}).catch(() => undefined);
  });
  await session.send('Page.startScreencast', {format: 'jpeg', quality: 80});
  return {frames, end: () => session.send('Page.stopScreencast').then(() => undefined)};
}

/** What a newcomer does in the first minute. Only inside an event the app speaks the phone's language. */
const scenesOf = (phone: Phone, language: Language, other: Language): Record<string, () => Promise<void>> => ({
  start: () => phone.start(),
  find: async () => {
    await phone.see('kSearchText');
    await phone.tap('kSearchText');
  },
  results: () => phone.field().pressSequentially('harbour', {delay: 60}),
  preview: () => phone.tap(phone.page.getByText('Harbour Makers Forum', {exact: true}).last()),
  enter: () => phone.tap('kViewMoreText'),
  menu: async () => {
    phone.speak(language);
    await phone.page.waitForTimeout(1500);
    await phone.tap(phone.button('kEventMenu'));
  },
  settings: () => phone.tap(phone.page.getByRole('button', {name: /^(settings|الإعدادات)$/i}).last()),
  languages: () => phone.tap('kChooseLanguage'),
  question: () => phone.tap(phone.page.getByText(other === 'ar' ? 'العربية' : 'English', {exact: true}).last()),
  language: async () => {
    await phone.tap('kYesText');
    phone.speak(other);
    await phone.see(phone.button('kEventMenu'));
  },
  programme: () => phone.openMenu(201),
  session: () => {
    const title = phone.page.getByText(/^(Opening keynote|الكلمة الافتتاحية)/);
    return phone.tap(title.filter({visible: true}).last());
  },
  back: () => phone.tap(phone.button('kGoBack')),
});

/** The frames of a scene, at most one for each step. */
function pick(frames: Frame[], from: number, to: number): Frame[] {
  const picked: Frame[] = [];
  for (const frame of frames.filter(({at}) => at >= from && at < to)) {
    if (frame.at - (picked.at(-1)?.at ?? 0) >= STEP_MS) picked.push(frame);
  }
  return picked;
}

const sheet = (frames: Frame[], start: number) => `<!doctype html><meta charset="utf-8">
<style>
  body {margin: 8px; width: 1560px; display: flex; flex-wrap: wrap; gap: 6px; background: #8a8f98; font: 12px sans-serif}
  img {display: block; width: ${WIDTH}px}
</style>
${frames.map(({at, picture}) => `<div>${Math.round(at - start)}<img src="data:image/jpeg;base64,${picture}"></div>`).join('\n')}`;

/** A page that plays the film as fast as it was. */
const player = (name: string, frames: Frame[]) => `<!doctype html><meta charset="utf-8"><title>${name}</title>
<style>body {margin: 0; display: grid; place-items: center; height: 100vh; background: #20242b} img {height: 96vh}</style>
<img><script>
const frames = ${JSON.stringify(frames.map(({at, picture}) => [Math.round(at - frames[0].at), picture]))};
const image = document.querySelector('img');
const play = index => {
  const [at, picture] = frames[index];
  image.src = 'data:image/jpeg;base64,' + picture;
  const next = (index + 1) % frames.length;
  setTimeout(play, next ? frames[next][0] - at : 2000, next);
};
play(0);
</script>`;

async function film(name: string): Promise<void> {
  const {viewport, language} = takes[name];
  const context: BrowserContextOptions = {
    viewport,
    reducedMotion: 'no-preference',
    locale: language === 'ar' ? 'ar' : 'en-GB',
  };
  const phone = await openPhone({context, server: {build: look}});
  const {frames, end} = await record(phone);
  const scenes: Scene[] = [];
  for (const [scene, act] of Object.entries(scenesOf(phone, language, language === 'ar' ? 'en' : 'ar'))) {
    scenes.push({name: scene, at: Date.now()});
    await act();
    await phone.page.waitForTimeout(CHANGE_MS);
  }
  await end();
  writeFileSync(`${folder}/${name}.html`, player(name, frames));
  await phone.page.setViewportSize({width: 1576, height: 900});
  for (const [index, {name: scene, at}] of scenes.entries()) {
    const picked = pick(frames, at, scenes[index + 1]?.at ?? Infinity);
    await phone.page.setContent(sheet(picked, at));
    await phone.page.locator('body').screenshot({path: `${folder}/${name}-${index + 1}-${scene}.png`});
  }
  await phone.close();
}

/** Films the first minute with the app: a page that plays it, and sheets that show each change picture by picture. */
async function main(wanted: string[]): Promise<void> {
  await buildWebApp();
  rmSync(folder, {recursive: true, force: true});
  mkdirSync(folder, {recursive: true});
  // One after the other: beside each other they would lose frames.
  for (const name of wanted.length > 0 ? wanted : Object.keys(takes)) await film(name);
  await closeBrowser();
  console.log(`The films lie in ${folder}.`);
}

void main(process.argv.slice(2)).then(() => process.exit(0));
