import {mkdirSync} from 'node:fs';

import {closeBrowser, openPhone, type Phone, signInLink} from '../e2e/support/openPhone';
import {look} from './lib/project.mjs';

const folder = 'docs/screenshots';

/** Lets pictures arrive and movements end. */
async function shoot({page}: Phone, name: string): Promise<void> {
  await page.waitForTimeout(2000);
  await page.screenshot({path: `${folder}/${name}.jpg`, type: 'jpeg', quality: 82});
}

/** Advertisements and questions come up one after the other in the first seconds. */
async function sendAwayPopups(phone: Phone): Promise<void> {
  for (let second = 0; second < 10; second++) {
    await phone.page.waitForTimeout(1000);
    const skip = phone.button('kSkip');
    if (await skip.isVisible()) await skip.click({timeout: 1000}).catch(() => undefined);
    else await phone.page.keyboard.press('Escape');
  }
}

async function shootWayIn(): Promise<void> {
  const phone = await openPhone({server: {build: look}});
  await phone.start();
  await phone.see('kSearchText');
  await shoot(phone, 'finder');
  await phone.tap('kSearchText');
  await phone.field().fill('harbour');
  await phone.tap(phone.page.getByText('Harbour Makers Forum', {exact: true}));
  await shoot(phone, 'preview');
  await phone.tap('kClose');
  await phone.tell('link', signInLink('ana'));
  await phone.see('kLoginFromDeeplink');
  await shoot(phone, 'sign-in');
  await phone.close();
}

async function shootEvent(name: string, context: object, language: 'en' | 'ar' = 'en'): Promise<void> {
  const phone = await openPhone({context, server: {build: look}});
  await phone.signIn('ana', language);
  await sendAwayPopups(phone);
  await phone.tap(phone.button('kEventMenu'));
  await shoot(phone, `menu-${name}`);
  await phone.back();
  await shoot(phone, `dashboard-${name}`);
  await phone.close();
}

async function shootSettings(): Promise<void> {
  const phone = await openPhone({server: {build: look}});
  await phone.signIn('ana');
  await phone.hurry();
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.page.getByRole('button', {name: 'SETTINGS', exact: true}));
  await shoot(phone, 'settings');
  await phone.close();
}

/** A wide window has the menu beside the screens. */
async function shootTablet(name: string, context: object): Promise<void> {
  const phone = await openPhone({
    context: {viewport: {width: 1024, height: 768}, ...context},
    server: {build: {...look, MR_EVENT_ID: '2417'}},
  });
  await phone.start();
  await sendAwayPopups(phone);
  await shoot(phone, `tablet-${name}`);
  await phone.close();
}

type Way = (phone: Phone) => Promise<void>;

const seen = (phone: Phone, text: string | RegExp) => phone.page.getByText(text).filter({visible: true}).first();
const entry = (name: string | number) => (phone: Phone) => phone.openMenu(name);

/** What the app is for, one screen for each area. */
const areas: Record<string, Way> = {
  programme: entry(201),
  session: async phone => {
    await phone.openMenu(201);
    await phone.tap(seen(phone, 'Opening keynote'));
  },
  exhibitors: async phone => {
    await phone.openMenu('exhibitor');
    await phone.see(seen(phone, 'Browse By Categories'));
    await phone.tap('kBrowseByText');
  },
  'floor-plan': async phone => {
    await phone.openMenu('maps');
    await phone.tap(seen(phone, 'Hall A'));
  },
  chat: async phone => {
    // Its place is the bar at the foot.
    await phone.tap(phone.page.getByText('Messages', {exact: true}).filter({visible: true}).last());
    await phone.tap(seen(phone, 'On my way.'));
  },
  meetings: entry(211),
  leads: async phone => {
    await phone.tap(phone.button('kEventMenu'));
    await phone.tap(phone.button('KLeadRetrival'));
  },
  kiosk: async phone => {
    await phone.openMenu('kManageText');
    await phone.tap(phone.button('kKioskModeText'));
    await phone.tap(phone.button('kSkip'));
    await phone.tap(phone.button('kScanAQR'));
    await phone.page.getByRole('textbox', {name: 'Search by name'}).last().fill('Ana');
    await phone.tap(phone.page.getByRole('button', {name: /^Ana Ferreira/}));
    await phone.see(phone.button('kPrintBadge'));
  },
  people: entry('attendee'),
  feed: entry('social'),
  game: async phone => {
    await phone.openMenu('gamification');
    await phone.tap('kGotItText');
  },
  companion: async phone => {
    await phone.tap(phone.button('kAICompanion'));
    await phone.tap('kAIQuestion4');
  },
};

async function shootAreas(
  names: string[],
  ending: string,
  context: object,
  {account = 'ana', language = 'en'}: {account?: string; language?: 'en' | 'ar'} = {},
): Promise<void> {
  const phone = await openPhone({context});
  await phone.signIn(account, language);
  for (const name of names) {
    await phone.start();
    await phone.see(phone.button('kEventMenu'));
    await areas[name](phone);
    await shoot(phone, `${name}${ending}`);
  }
  await phone.close();
}

async function main(): Promise<void> {
  mkdirSync(folder, {recursive: true});
  await Promise.all([
    shootWayIn(),
    shootSettings(),
    shootTablet('light', {}),
    shootTablet('dark', {colorScheme: 'dark'}),
    shootEvent('light', {}),
    shootEvent('dark', {colorScheme: 'dark'}),
    shootEvent('arabic', {locale: 'ar'}, 'ar'),
    shootAreas(
      Object.keys(areas).filter(name => !['leads', 'kiosk'].includes(name)),
      '',
      {},
    ),
    shootAreas(['leads'], '', {}, {account: 'erin'}),
    shootAreas(['kiosk'], '', {viewport: {width: 768, height: 1024}}, {account: 'omar'}),
    shootAreas(['session', 'feed'], '-dark', {colorScheme: 'dark'}),
    shootAreas(['programme', 'game'], '-arabic', {locale: 'ar'}, {language: 'ar'}),
  ]);
  await closeBrowser();
  process.exit(0);
}

void main();
