import {type BrowserContext, type Page} from 'playwright-core';

import {PASSCODE} from './startServer';

type Saved = Awaited<ReturnType<BrowserContext['storageState']>>;
type Store = {name: string; records: {value?: unknown}[]};

/** After this time the programme of the demo event would no longer run as it does on the phone. */
const FRESH_MS = 5 * 60_000;

let now = new Date();
const starts = new Map<string, {saved: Saved; base: string}>();

const hourOf = (date: Date) => date.toISOString().slice(0, 13);

/** The moment around which the demo days lie. Servers that share it have the same content, and at midnight new days. */
export function demoNow(): Date {
  if (Date.now() - now.getTime() > FRESH_MS || hourOf(now) !== hourOf(new Date())) {
    now = new Date();
    starts.clear();
  }
  return now;
}

const valueOf = ({origins}: Saved, name: string) =>
  origins.flatMap(({localStorage}) => localStorage).find(entry => entry.name === `morvella.${name}`)?.value ?? '';

const sessionOf = (saved: Saved) => /"session_token":"(\w+)"/.exec(valueOf(saved, 'root/appUser/userInfo'))?.[1];

/** Waits until all is saved that the next start of the app needs. */
export async function settle(page: Page): Promise<void> {
  // The event is saved last, and its stamp with the content.
  await page.waitForFunction(() => /"cachedon":"\d/.test(localStorage['morvella.root/appEvent/eventInfo']));
  await page.evaluate(() => {
    // Who gets no pushes is invited to turn them on.
    localStorage.setItem('morvella.pushOptedIn', 'yes');
    window.dispatchEvent(new Event('pagehide'));
  });
}

/** What the phone has saved once somebody is signed in, for the next phone of the same file. */
export async function keepStart(key: string, base: string, context: BrowserContext): Promise<void> {
  const saved = await context.storageState({indexedDB: true});
  const origins = saved.origins as {indexedDB?: {stores: Store[]}[]}[];
  const stores = origins.flatMap(({indexedDB = []}) => indexedDB).flatMap(database => database.stores);
  // Files come without their content. The app does without them, and has no translation in English that could be missing.
  for (const store of stores) {
    if (store.name === 'files') store.records = store.records.filter(({value}) => value !== undefined);
  }
  starts.set(key, {saved, base});
}

/** Lets a phone that was never used begin where another one was after the same sign-in. False when there was none. */
export async function takeStart(key: string, name: string, base: string, context: BrowserContext): Promise<boolean> {
  const start = starts.get(key);
  const former = start && sessionOf(start.saved);
  if (!start || !former) return false;
  const device = valueOf(start.saved, 'deviceId');
  const call = async (service: string, body: object) => {
    const reply = await fetch(`${base}/api/${service}`, {
      method: 'POST',
      headers: {
        'Content-Type': 'application/json',
        'X-DreamFactory-Api-Key': 'journeys',
        'X-APP-INSTANCE-ID': `android.${device}`,
      },
      body: JSON.stringify({eventid: 2417, ...body}),
    });
    return (await reply.json()) as {token: {session_token: string}; user: {appuserid: number}};
  };
  const email = `${name}@demo.test`;
  const {token, user} = await call('magicemail', {email, source: 'peer', apcode: PASSCODE});
  await call('post_common/appuser_devices', {appuserid: user.appuserid, email, logindeviceid: `android.${device}`});
  const text = JSON.stringify(start.saved).replaceAll(former, token.session_token).replaceAll(start.base, base);
  await context.setStorageState(JSON.parse(text) as Saved);
  return true;
}
