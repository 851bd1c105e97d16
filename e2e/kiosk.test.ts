import {code} from '../server/domain/codes';
import {filmCode} from './support/filmCode';
import {openPhone, type Phone} from './support/openPhone';
import {readLabel} from './support/readLabel';

const [ANA, OTTO, IVY, BEA] = [9151, 9161, 9163, 9211];

let phone: Phone;
/** Who was booked, and as what, in the order in which the back end heard of it. */
let booked: [service: string, appuserid: number][];

afterEach(() => phone.close());

type Printer = {labels?: number; delay?: number};

const setPrinter = (printer: Printer) =>
  phone.page.evaluate(
    text => localStorage.setItem('morvella.simulatedPrinter', text),
    JSON.stringify({delay: 100, ...printer}),
  );

/** The kiosk's own staff takes the phone to the door, with everybody's data but without their pictures. */
async function openDesk({hasCamera, makesPdf = false}: {hasCamera: boolean; makesPdf?: boolean}): Promise<void> {
  phone = await openPhone({film: filmCode(code('U', ANA)), context: {viewport: {width: 800, height: 1100}}});
  if (!hasCamera) {
    await phone.context.addInitScript(() => {
      // A page that is only just opening has no devices at all.
      if (navigator.mediaDevices) navigator.mediaDevices.getUserMedia = () => Promise.reject(new Error('no camera'));
    });
  }
  booked = [];
  phone.context.on('request', request => {
    const service = /(updateusercheckinDates|badgeprinthistory|offlinecheckinupdate)/.exec(request.url())?.[1];
    if (!service || request.method() !== 'POST') return;
    const body = request.postDataJSON() as {appuserid?: number; resource?: {appuserid: number}[]};
    const people = body.resource ?? [body as {appuserid: number}];
    people.forEach(({appuserid}) => booked.push([service, appuserid]));
  });
  const settings = /\/api\/(get_common|magicemail)/;
  if (makesPdf) {
    // As on a tablet whose pages were never updated.
    await phone.context.addInitScript(() => {
      for (const name of ['CompressionStream', 'DecompressionStream']) Reflect.deleteProperty(window, name);
      for (const name of ['stream', 'arrayBuffer']) Reflect.deleteProperty(Blob.prototype, name);
      Reflect.deleteProperty(CanvasRenderingContext2D.prototype, 'roundRect');
    });
    // What another phone has saved would say the contrary.
    await phone.dev('touch');
    await phone.context.route(settings, async route => {
      const response = await route.fetch();
      const body = (await response.text()).replace(/(enable_kiosk_jspdf\\?":)false/g, '$1true');
      await route.fulfill({response, body});
    });
  }
  await phone.signIn('omar');
  // Nothing closes by itself, however slow the machine is.
  await phone.dev('row', {table: 'badge_kiosksettings', id: 6321, print_timeout: 0, print_next_timeout: 3600});
  await setPrinter({});
  await phone.openMenu('kManageText');
  await phone.context.unrouteAll({behavior: 'wait'});
  await phone.tap(phone.button('kKioskModeText'));
  await phone.tap(phone.button('kSkip'));
  await phone.tap(phone.button('kScanAQR'));
}

const bookings = (appuserid: number): typeof booked => [
  ['updateusercheckinDates', appuserid],
  ['badgeprinthistory', appuserid],
];

async function enterPasscode(digits: string): Promise<void> {
  for (const digit of digits) await phone.tap(phone.page.getByRole('button', {name: digit, exact: true}));
}

/** Opens one of the fields that lead to a list, and takes an entry. */
async function pick(title: string, entry: string): Promise<void> {
  await phone.tap(phone.page.getByRole('button', {name: new RegExp(`^${title}`)}));
  // Only long lists have a field to search in.
  if (title !== 'Select Printer') await phone.field('kSearchText').fill(entry);
  // Once something is chosen, the entries exclude each other.
  const [button, radio] = (['button', 'radio'] as const).map(role =>
    phone.page.getByRole(role, {name: entry, exact: true}),
  );
  await phone.tap(button.or(radio));
}

/** Sets the desk's printer up. It is told at once when a roll doesn't fit. */
async function choosePrinter(): Promise<void> {
  await phone.tap(phone.button('kSettings'));
  await pick('Select Printer', 'Brother');
  await pick('Select a model', 'QL-820NWB/820NWBc');
  await pick('Select Roll', 'RollW102');
  await phone.see(phone.page.getByText('The roll RollW102 is too wide for QL-820NWB'));
  await pick('Select Roll', 'RollW62');
  await phone.see(phone.page.getByRole('button', {name: /RollW62$/}));
  await phone.tap(phone.button('kGoBack'));
}

/** Waits for the badge of somebody, prints it and gives way to the next person. */
async function printBadge(): Promise<void> {
  await phone.tap(phone.button('kPrintBadge'));
  await phone.tap(phone.button('kPrintanother'));
}

const search = () => phone.page.getByRole('textbox', {name: 'Search by name'}).last();

/** Types the beginning of a name, and touches who bears it. */
async function choose(name: string): Promise<void> {
  await search().fill(name);
  await phone.tap(phone.page.getByRole('button', {name: new RegExp(`^${name}`)}));
}

const newestLabel = () => phone.page.getByLabel('Printed labels').getByRole('img').first();

/** Badges are booked while the next person already comes. */
async function expectBooked(...people: number[]): Promise<void> {
  const expected = people.flatMap(bookings);
  for (let tries = 0; booked.length < expected.length && tries < 600; tries++) await phone.page.waitForTimeout(100);
  expect(booked).toEqual(expected);
}

it('prints badges by code, once more when that is allowed, and then only for the staff', async () => {
  await openDesk({hasCamera: true});
  // The code stays before the camera, as if the person did not go away.
  await printBadge();
  // Ten by seven centimetres, with 203 dots on an inch.
  expect(await readLabel(newestLabel())).toEqual({width: 799, height: 559, code: code('U', ANA)});
  await printBadge();
  await phone.see('kBadgeAlreadyPrinted');
  await phone.tap(phone.button('kYesText'));
  await enterPasscode('0000');
  await phone.see('kEnterKioskPasscodeToPrint');
  await phone.page.getByLabel('0/4').waitFor();
  await enterPasscode('1357');
  await printBadge();
  await phone.see('kBadgeAlreadyPrinted');
  await phone.tap(phone.button('kNoText'));
  await expectBooked(ANA, ANA, ANA);
});

it('prints badges by name, and books each to its own person, whatever happens at the printer', async () => {
  await openDesk({hasCamera: false});
  await choosePrinter();
  // The staff mends a name first.
  await search().fill('Ana Ferreira');
  await phone.tap(phone.button('kEdit'));
  await enterPasscode('1357');
  await phone.page.getByLabel('First Name').fill('Anna');
  await phone.fault({match: '_table/appuser', method: 'PATCH', status: 500});
  await phone.tap(phone.button('kUpdate'));
  await phone.see('kSomethingWentWrongMsg');
  await printBadge();
  expect(await readLabel(newestLabel())).toEqual({width: 1181, height: 827, code: code('U', ANA)});
  await search().fill('Anna F');
  await phone.see(phone.page.getByRole('button', {name: 'Anna Ferreira'}));

  // The tablet still has somebody whom the organisers have disabled.
  await phone.dev('row', {table: 'appuser', appuserid: IVY, isactive: 0});
  await choose('Ivy');
  await phone.see('kInActiveUser');

  // The organisers take larger labels from now on.
  await phone.dev('row', {table: 'badge_template', id: 6301, badge_size: '12#8'});
  await phone.fault({match: 'insights/_table/badge_template', status: 500, times: 1});
  for (const outcome of ['kKioskInternetIssue', 'kSyncCompletedSuccessfully'] as const) {
    await phone.tap(phone.button('kDownloadText'));
    await phone.tap(phone.button('kTemplatesSettingsOnly'));
    await phone.see(outcome);
  }

  // Cancelled too late: it comes out all the same, while the next person already waits.
  await setPrinter({delay: 3000});
  await choose('Otto');
  await phone.tap(phone.button('kPrintBadge'));
  await phone.tap(phone.button('kCancel'));
  await setPrinter({});
  await choose('Bea');
  await phone.see(phone.button('kPrintBadge'));
  await phone.tap(phone.button('kCancel'));

  // The roll ends with one person's badge: the next one gets theirs from the new roll.
  await setPrinter({labels: 0});
  await choose('Bea');
  await phone.tap(phone.button('kPrintBadge'));
  await phone.see(phone.page.getByText('The printer has no labels left'));
  await setPrinter({});
  await choose('Bea');
  await printBadge();
  expect(await readLabel(newestLabel())).toEqual({width: 1417, height: 945, code: code('U', BEA)});
  await expectBooked(ANA, OTTO, BEA);

  // Who registers at the door gets a badge at once.
  await phone.page.getByLabel('Printed labels').getByRole('button', {name: 'Close'}).click();
  await phone.tap(phone.button('kGoBack'));
  await phone.tap(phone.button('KRegisterNow'));
  const form = phone.page.frameLocator('iframe[title="Register Now"]');
  for (const name of ['First name', 'Last name']) await form.getByPlaceholder(name).fill(name);
  await form.getByPlaceholder('E-mail').fill('new@example.test');
  await form.getByRole('button', {name: 'Register'}).click();
  await printBadge();
});

it('makes badges as PDF without a network too, and books each check-in once when it is back', async () => {
  await openDesk({hasCamera: false, makesPdf: true});
  await phone.connect(false);
  await choose('Otto');
  // The other kiosk has a cross in its place.
  await phone.see(phone.button('kClose'));
  await printBadge();
  expect(await readLabel(newestLabel())).toEqual({width: 799, height: 559, code: code('U', OTTO)});
  await choose('Bea');
  await printBadge();
  // Somebody who lost the badge: the first check-in counts.
  await choose('Bea');
  await printBadge();

  await phone.tap(phone.button('kSettings'));
  await phone.tap(phone.page.getByRole('button', {name: /^View Offline Queue/}));
  await phone.see(phone.page.getByText('2 pending', {exact: true}));
  expect(await phone.button('kSyncNow').isDisabled()).toBe(true);
  booked.length = 0;
  await phone.connect(true);
  await phone.button('kSyncNow').dblclick();
  await phone.see('kSyncCompletedSuccessfully');
  await phone.tap(phone.button('kOk'));
  await phone.see('kNoDataFound');
  expect(booked).toEqual([OTTO, BEA].map(appuserid => ['offlinecheckinupdate', appuserid]));
});
