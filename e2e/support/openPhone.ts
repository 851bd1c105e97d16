import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  errors,
  type Locator,
  type Page,
  type Route,
} from 'playwright-core';

import {escapeRegExp} from '@/core/common/escapeRegExp';
import {english} from '@/core/language/english';
import {type Fault} from '../../server/http/faults';
import {harbourTabs} from '../../server/seed/tabs';
import {contentIn} from '../../server/seed/translateContent';
import {translations} from '../../server/seed/translations';
import {type Settings} from '../../server/settings';
import {forgetNotices, rememberNotices, wasNoticed} from './notices';
import {demoNow, keepStart, settle, takeStart} from './signedInStart';
import {PASSCODE, startServer} from './startServer';
import {testLines} from './testLines';

export type TextKey = keyof typeof english.dynamic;
export type Language = 'en' | 'fr' | 'ar';

interface Options {
  /** The demo server's settings. With `surprises` advertisements and questions come up by themselves. */
  server?: Partial<Settings>;
  context?: BrowserContextOptions;
  /** A film in the form "y4m" that the camera sees, the same for all phones of a test file. */
  film?: string;
}

/**
 * Far more than ten times what the slowest step takes on a quiet machine: it ends a journey that will never go on. Who
 * writes one can shorten it, as with `PATIENCE=10`.
 */
export const PATIENCE_MS = Number(process.env.PATIENCE ?? 120) * 1000;

/** A phone with the app on it, beside a demo server of its own. */
export interface Phone {
  /** The page of the running app. */
  readonly page: Page;
  context: BrowserContext;
  base: string;
  /** Starts the app, or starts it again with what it saved. */
  start(path?: string): Promise<void>;
  /** The language in which the app is expected to speak from now on. */
  speak(language: Language): void;
  /** Starts the app, searches for the demo event and opens its preview. */
  findEvent(): Promise<void>;
  /**
   * Signs somebody into the demo event, where the app speaks the phone's language. Only the first phone of a file does it
   * by a link; the others begin with what that one has saved.
   */
  signIn(name: string, language?: Language): Promise<void>;
  /** The visible element with this text of the app. */
  text(key: TextKey): Locator;
  /** The button that is named so, the uppermost one of several. */
  button(key: TextKey): Locator;
  /** The only text field, or the one that says this: name it wherever another screen is just opening or closing. */
  field(hint?: TextKey): Locator;
  /** Waits until it can be seen. A text can also have stood in a notice since the last `tap`. */
  see(what: TextKey | Locator): Promise<void>;
  /** Waits until it has gone. */
  miss(what: TextKey | Locator): Promise<void>;
  tap(what: TextKey | Locator): Promise<void>;
  /** Lets so many milliseconds pass in the app, until what they led to is drawn: on a slow machine that takes longer. */
  rest(milliseconds?: number): Promise<void>;
  /** Turns the wheel until it can be seen. */
  wheelTo(what: Locator, step?: number): Promise<void>;
  /** Opens an entry of the event's menu: by its type ("schedule"), its id, or the text of the app that it bears. */
  openMenu(entry: string | number): Promise<void>;
  /** Another phone at the same demo server. Close it before this one. */
  openAnother(options?: Omit<Options, 'server'>): Promise<Phone>;
  /** Presses the phone's back button. */
  back(): Promise<void>;
  /** Switches the network on or off, also for the starts to come. The app itself lies on the phone. */
  connect(isOnline: boolean): Promise<void>;
  /** What happens around the phone: a push, a link, the network. */
  tell(action: string, value?: unknown): Promise<void>;
  /** Ends the app at once, as the system may do. */
  kill(): Promise<void>;
  /** The newest passcode that was mailed to this address. */
  passcode(address: string): Promise<string>;
  fault(fault: Fault): Promise<void>;
  dev(tool: string, body?: object): Promise<void>;
  close(): Promise<void>;
}

const signInPath = (name: string, eventid: number, passcode: string) =>
  `${eventid}/autologin?email=${encodeURIComponent(`${name}@demo.test`)}&passcode=${passcode}`;

export const signInLink = (name: string, eventid = 2417, passcode = PASSCODE) =>
  `harbour://demo/open/${signInPath(name, eventid, passcode)}`;

const isAppFile = ({hostname, pathname}: URL) =>
  ['localhost', '127.0.0.1'].includes(hostname) && !/^\/(api|store|dev)\//.test(pathname);

/** What the app has saved on a phone whose owner was asked for notifications before. */
export const savedWhenAsked = {
  root: JSON.stringify({fields: {appSettings: ['pushPermissionAsked']}}),
  'root/appSettings/pushPermissionAsked': 'true',
};

function calmStart(origin: string): BrowserContextOptions['storageState'] {
  const saved = {...savedWhenAsked, 'answer.notifications': 'yes', 'answer.calendar': 'yes'};
  const localStorage = Object.entries(saved).map(([name, value]) => ({name: `morvella.${name}`, value}));
  return {cookies: [], origins: [{origin, localStorage}]};
}

/** Answers for the server, which the browser does not reach. */
async function fulfil(route: Route): Promise<void> {
  const reply = await fetch(route.request().url());
  const body = Buffer.from(await reply.arrayBuffer());
  await route.fulfill({status: reply.status, contentType: reply.headers.get('Content-Type') ?? undefined, body});
}

/** A browser goes on after an error that nobody catches, unlike a phone. Only the app itself is watched, no page in it. */
async function collectUncaught(context: BrowserContext): Promise<string[]> {
  const found: string[] = [];
  await context.exposeBinding('noteUncaught', (_source, text: string) => void found.push(text));
  await context.addInitScript(`if (window === top) addEventListener('error', ({error}) => {
    if (error instanceof Error) noteUncaught(error.stack);
  })`);
  return found;
}

/** The next page of some screens is drawn ahead beside the one in view. What can't be touched yet is not there for a user. */
function hideUntouchable(context: BrowserContext): Promise<unknown> {
  return context.addInitScript(() => {
    const sheet = new CSSStyleSheet();
    sheet.replaceSync('[inert] {visibility: hidden !important}');
    document.adoptedStyleSheets = [sheet];
  });
}

let browser: Browser | undefined;

/**
 * With `RenderDocument`, every page that is loaded without a network takes itself for connected. This list replaces the one
 * of the tests' library, so the features of that which matter here are named again.
 */
const DISABLED = ['RenderDocument', 'PaintHolding', 'HttpsUpgrades', 'ThirdPartyStoragePartitioning'];

async function launch(film?: string): Promise<Browser> {
  const camera = ['--use-fake-ui-for-media-stream', '--use-fake-device-for-media-stream'];
  browser ??= await chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: [
      ...['--disable-gpu', '--disable-quic', '--disable-background-networking', '--disable-component-update'],
      `--disable-features=${DISABLED}`,
      ...(film ? [...camera, `--use-file-for-fake-video-capture=${film}`] : []),
    ],
  });
  return browser;
}

export async function closeBrowser(): Promise<void> {
  await browser?.close();
  browser = undefined;
}

export async function openPhone({server: wishes, ...options}: Options = {}): Promise<Phone> {
  const server = await startServer({appDir: process.env.APP_DIR ?? 'build/web', now: demoNow(), ...wishes});
  const phone = await phoneAt(server.base, wishes, options);
  const {close} = phone;
  phone.close = async () => {
    try {
      await close();
    } finally {
      await server.close();
    }
  };
  return phone;
}

async function phoneAt(base: string, wishes: Options['server'], {context: device, film}: Options): Promise<Phone> {
  const {surprises = false} = wishes ?? {};
  const context = await (
    await launch(film)
  ).newContext({
    viewport: {width: 390, height: 844},
    hasTouch: true,
    reducedMotion: 'reduce',
    locale: 'en-GB',
    timezoneId: 'Europe/Lisbon',
    storageState: surprises ? undefined : calmStart(base),
    ...device,
  });
  context.setDefaultTimeout(PATIENCE_MS);
  await rememberNotices(context);
  await hideUntouchable(context);
  const uncaught = await collectUncaught(context);
  const newPage = async () => {
    const opened = await context.newPage();
    if (surprises) return opened;
    // Whoever signs in again after a sign-out is asked for pushes anew, sooner or later.
    const question = opened.getByText(english.dynamic.kNotificationAccessSubtitle, {exact: true});
    await opened.addLocatorHandler(question, () => opened.keyboard.press('Escape'));
    return opened;
  };
  let page = await newPage();

  let language: Language = 'en';
  let texts: Record<string, string> = english.dynamic;
  const text = (key: TextKey) => page.getByText(texts[key], {exact: true}).filter({visible: true}).first();
  const button = (key: TextKey) => page.getByRole('button', {name: texts[key], exact: true}).last();
  const locate = (what: TextKey | Locator) => (typeof what === 'string' ? text(what) : what);
  /** Whoever has changed the server wants to see a real sign-in. */
  let isPlain = true;
  const dev = async (tool: string, body: object = {}) => {
    isPlain = false;
    const reply = await fetch(`${base}/dev/${tool}`, {
      method: 'POST',
      headers: {'Content-Type': 'application/json'},
      body: JSON.stringify(body),
    });
    if (!reply.ok) throw new Error(`/dev/${tool} answered ${reply.status}`);
  };

  let isCutOff = false;

  /** Looks on the screen and among the notices, which go by themselves. */
  const untilSeen = async (key: TextKey) => {
    for (const end = Date.now() + PATIENCE_MS; Date.now() < end;) {
      const isSeen = await text(key)
        .waitFor({timeout: 1000})
        .then(() => true)
        .catch((error: unknown) => {
          if (!(error instanceof errors.TimeoutError)) throw error;
          return wasNoticed(page, texts[key]);
        });
      if (isSeen) return;
    }
    throw new Error(`"${texts[key]}" did not come`);
  };

  /** What did not come leaves a picture of what stood there instead. */
  const pictured = (step: Promise<void>) => {
    const lines = testLines();
    return step.catch(async (error: Error) => {
      const path = `build/journeys/${Date.now()}.png`;
      await page.screenshot({path}).catch(() => undefined);
      // What the test runner prints is the stack.
      error.stack = `${error.message}\nThe phone showed ${path}\n${lines}`;
      throw error;
    });
  };

  /** Begins where another phone was after the same sign-in. About one browser in fifty loses what it was given. */
  const startSignedIn = async (key: string, name: string): Promise<boolean> => {
    for (let tries = 0; tries < 3; tries++) {
      if (!(await takeStart(key, name, base, context))) return false;
      await phone.start();
      if (await page.evaluate(() => 'morvella.root/appUser/userInfo' in localStorage)) return true;
      // What the app has open can't be replaced.
      await page.goto('about:blank');
    }
    throw new Error('The browser keeps nothing');
  };

  const phone: Phone = {
    get page() {
      return page;
    },
    context,
    base,
    text,
    button,
    dev,
    speak: spoken => {
      language = spoken;
      texts = {...english.dynamic, ...translations[language]};
    },
    field: hint => page.getByRole('textbox', hint && {name: texts[hint], exact: true}),
    start: async (path = '') => {
      await page.goto(`${base}/app/${path}`);
    },
    findEvent: async () => {
      await phone.start();
      await phone.tap('kSearchText');
      await phone.field().fill('makers');
      await phone.tap(page.getByText('Harbour Makers Forum', {exact: true}));
    },
    signIn: async (name, spoken = 'en') => {
      const isCalm = isPlain && !surprises && page.url() === 'about:blank';
      const isShared = isCalm && spoken === 'en';
      const key = JSON.stringify([name, wishes, device]);
      if (!isShared || !(await startSignedIn(key, name))) {
        await phone.start(signInPath(name, 2417, PASSCODE));
        await phone.tap(page.getByRole('checkbox'));
        await phone.tap(button('kLoginText'));
        phone.speak(spoken);
        // Before it lays its screens out the other way, the app starts anew.
        const turned = page.locator(`html[dir=${spoken === 'ar' ? 'rtl' : 'ltr'}]`);
        // It asks first when it has shown itself before all was loaded, as on a slow machine.
        const question = text('kYesText');
        await pictured(turned.or(question).first().waitFor());
        if (await question.isVisible()) await question.click();
        await phone.see(turned);
        await phone.see(button('kEventMenu'));
        if (!isCalm) return;
        await settle(page);
        if (isShared) await keepStart(key, base, context);
        // All journeys so begin alike.
        await phone.start();
      }
      phone.speak(spoken);
      await phone.see(button('kEventMenu'));
    },
    see: what => pictured(typeof what === 'string' ? untilSeen(what) : what.waitFor()),
    miss: what => pictured(locate(what).waitFor({state: 'detached'})),
    tap: what => {
      const touch = async () => {
        await forgetNotices(page);
        // The list can have to scroll first, and a scroll that is reported during a touch ends it.
        await locate(what).click({trial: true});
        await page.evaluate(() => new Promise(requestAnimationFrame));
        await locate(what).click();
      };
      return pictured(touch());
    },
    rest: (milliseconds = 0) =>
      page.evaluate(
        delay =>
          new Promise<void>(resolve => {
            const draw = () => requestAnimationFrame(() => requestIdleCallback(() => resolve()));
            setTimeout(() => requestAnimationFrame(draw), delay);
          }),
        milliseconds,
      ),
    wheelTo: async (what, step = 300) => {
      await page.mouse.move(200, 500);
      for (const end = Date.now() + PATIENCE_MS; Date.now() < end && !(await what.isVisible()); await phone.rest()) {
        await page.mouse.wheel(0, step);
      }
      await phone.see(what);
    },
    openMenu: async entry => {
      const tab = harbourTabs.find(([id, type]) => id === entry || type === entry);
      const name = tab ? (contentIn(language, tab[3]) ?? tab[3]) : texts[entry];
      if (!name) throw new Error(`The menu has no "${entry}"`);
      await phone.tap(button('kEventMenu'));
      // Some of them are written in capitals.
      await phone.tap(page.getByRole('button', {name: new RegExp(`^${escapeRegExp(name)}$`, 'i')}).last());
      // The dashboard shows much of what the journey is about to look for.
      if (tab) await phone.miss('kQuickLinksText');
    },
    openAnother: another => phoneAt(base, wishes, another ?? {}),
    back: async () => {
      await page.goBack();
    },
    connect: async isOnline => {
      isCutOff = !isOnline;
      // It stays for good: without it, an answer on its way would find its request gone.
      if (isCutOff) await context.route(isAppFile, route => (isCutOff ? fulfil(route) : route.fallback()));
      await context.setOffline(isCutOff);
    },
    tell: (action, value) =>
      page.evaluate(message => window.postMessage(message, location.origin), {type: 'morvella-device', action, value}),
    passcode: async address => {
      for (const end = Date.now() + PATIENCE_MS; Date.now() < end; await page.waitForTimeout(100)) {
        const mails = (await (await fetch(`${base}/dev/outbox`)).json()) as {to: string; passcode?: string}[];
        const mail = mails.find(({to, passcode}) => to === address && passcode);
        if (mail?.passcode) return mail.passcode;
      }
      throw new Error(`No passcode was mailed to ${address}`);
    },
    kill: async () => {
      // A phone has written its database by then.
      await page.evaluate(() => window.dispatchEvent(new Event('pagehide')));
      const end = page.waitForEvent('crash');
      await page.goto('chrome://crash').catch(() => undefined);
      await end;
      await page.close();
      page = await newPage();
    },
    fault: fault => dev('fault', fault),
    close: async () => {
      await context.close();
      if (uncaught.length) throw new Error(`A phone would have ended the app by this:\n${uncaught.join('\n')}`);
    },
  };
  return phone;
}
