import {serve, type ServerType} from '@hono/node-server';
import {type AddressInfo} from 'node:net';
import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Locator,
  type Page,
} from 'playwright-core';

import {english} from '@/core/language/english';

import {createServer} from '../../server/createServer';
import {type Fault} from '../../server/http/faults';
import {defaultSettings, type Settings} from '../../server/settings';

export type TextKey = keyof typeof english.dynamic;

interface Options {
  server?: Partial<Settings>;
  context?: BrowserContextOptions;
}

/** A phone with the app on it, beside a demo server of its own. */
export interface Phone {
  page: Page;
  context: BrowserContext;
  base: string;
  /** Starts the app, or starts it again with what it saved. */
  start(path?: string): Promise<void>;
  /** The visible element with this text of the app. */
  text(key: TextKey): Locator;
  see(what: TextKey | Locator): Promise<void>;
  tap(what: TextKey | Locator): Promise<void>;
  /** What happens around the phone: a push, a link, the network. */
  tell(action: string, value?: unknown): Promise<void>;
  /** The newest passcode that was mailed to this address. */
  passcode(address: string): Promise<string>;
  fault(fault: Fault): Promise<void>;
  dev(tool: string, body?: object): Promise<void>;
  close(): Promise<void>;
}

let browser: Browser | undefined;

async function launch(): Promise<Browser> {
  browser ??= await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: ['--disable-gpu', '--disable-quic', '--disable-background-networking', '--disable-component-update'],
  });
  return browser;
}

export async function closeBrowser(): Promise<void> {
  await browser?.close();
  browser = undefined;
}

function listen(settings: Settings): Promise<ServerType> {
  return new Promise(resolve => {
    const server = serve({fetch: createServer(settings).fetch, port: 0, hostname: settings.host}, () =>
      resolve(server),
    );
  });
}

export async function openPhone({server: wishes, context: device}: Options = {}): Promise<Phone> {
  const server = await listen({...defaultSettings, apiKey: 'journeys', appDir: 'build/web', ...wishes});
  const base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const context = await (
    await launch()
  ).newContext({
    viewport: {width: 390, height: 844},
    hasTouch: true,
    locale: 'en-GB',
    timezoneId: 'Europe/Lisbon',
    ...device,
  });
  context.setDefaultTimeout(15_000);
  const page = await context.newPage();

  const text = (key: TextKey) => page.getByText(english.dynamic[key], {exact: true}).filter({visible: true}).first();
  const locate = (what: TextKey | Locator) => (typeof what === 'string' ? text(what) : what);
  const dev = async (tool: string, body: object = {}) => {
    const reply = await fetch(`${base}/dev/${tool}`, {
      method: 'POST',
      headers: {'Content-Type': 'application/json'},
      body: JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(`/dev/${tool} answered ${reply.status}`);
  };

  return {
    page,
    context,
    base,
    text,
    dev,
    start: async (path = '') => {
      await page.goto(`${base}/app/${path}`);
    },
    see: what => locate(what).waitFor(),
    tap: what => locate(what).click(),
    tell: (action, value) =>
      page.evaluate(message => window.postMessage(message, location.origin), {type: 'morvella-device', action, value}),
    passcode: async address => {
      for (let tries = 0; tries < 50; tries++) {
        const mails = (await (await fetch(`${base}/dev/outbox`)).json()) as {to: string; passcode?: string}[];
        const mail = mails.find(({to, passcode}) => to === address && passcode);
        if (mail?.passcode) return mail.passcode;
        await page.waitForTimeout(100);
      }
      throw new Error(`No passcode was mailed to ${address}`);
    },
    fault: fault => dev('fault', fault),
    close: async () => {
      await context.close();
      await new Promise(resolve => {
        server.close(resolve);
        if ('closeAllConnections' in server) server.closeAllConnections();
      });
    },
  };
}
