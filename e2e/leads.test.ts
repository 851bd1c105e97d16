/*
 * Follows an exhibitor who collects leads by card, by hand and by code, with the network failing
 * or the app ending in between. open signs in and stops at the dashboard of the leads, where the
 * other helpers take over: scan types a code, finish closes the lead, and signOut and comeBack
 * leave the event and enter it again. Leads which the back end hasn't confirmed gather under the
 * Offline tab. The totals on the tabs therefore tell whether each one was kept and was sent once.
 */
import {readFileSync} from 'node:fs';
import {type Route} from 'playwright-core';

import {code} from '../server/domain/codes';
import {filmCode} from './support/filmCode';
import {closeBrowser, openPhone, type Phone, signInLink, type TextKey} from './support/openPhone';

let phone: Phone;

/**
 * With a film the camera shows a code; without one the tests type their codes through scan.
 */
async function open(film?: string): Promise<void> {
  phone = await openPhone({film});
  await phone.signIn('erin');
  await openDashboard();
}
afterEach(() => phone.close());

const row = (text: string) => phone.page.getByRole('button').filter({hasText: text}).filter({visible: true}).first();
const tab = (text: string | RegExp) => phone.page.getByRole('tab', {name: text}).last();
const option = (text: string) => phone.page.getByRole('radio', {name: text}).last();
/**
 * Two leads can be open on top of each other, each with its own field. The last one in the
 * document belongs to the upper screen.
 */
const remark = () => phone.page.getByRole('textbox', {name: 'What was said', exact: true}).last();

const detail = (name: string) => phone.page.getByRole('textbox', {name, exact: true}).last();

async function openDashboard(): Promise<void> {
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.button('KLeadRetrival'));
  // Waits for the dashboard itself, so whoever calls this can tap its buttons and tabs straight
  // away.
  await phone.see('kLeadCapturedBy');
}

/** Without a camera the codes are typed. */
async function scan(text: string): Promise<void> {
  const field = phone.page.getByRole('textbox', {name: 'Code', exact: true});
  await field.fill(text);
  await field.press('Enter');
}

async function finish(says: TextKey): Promise<void> {
  await phone.tap(phone.button('kDoneText'));
  await phone.see(says);
  // The message alone isn't enough: the lead must also have closed, or the next step could write
  // into its field.
  await phone.miss(remark());
}

it('takes cards, typed contacts and codes, and keeps what the back end has not answered', async () => {
  await open();
  await phone.tap(phone.button('kScanCard'));
  // The file chooser opens in answer to the tap, so the wait for it has to be running by then. The
  // same holds for the download at the end.
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap('kChooseFromGalleryText')]);
  await chooser.setFiles('src/assets/images/gamification/quest.webp');
  await detail('Email').fill('mia@keel.test');
  await phone.tap(phone.button('kSaveText'));
  await phone.see(phone.page.getByRole('heading', {name: 'Mia Stone'}));
  await phone.see(phone.button('kViewBusinessCard'));
  await finish('kUpdatedSuccessfully');

  await phone.tap(phone.button('kAddLead'));
  await detail('Firstname').fill('Noa');
  await detail('Lastname').fill('Lind');
  await phone.fault({match: 'scan_business_card', status: 500});
  await phone.tap(phone.button('kSaveText'));
  // The back end refuses the contact, yet the user is told that it was taken: it waits on the
  // phone.
  await finish('kOfflineLeadSuccess');
  await phone.tap(phone.button('kClose'));
  await phone.miss(phone.button('kSaveText'));

  await phone.tap(phone.button('kScanQRText'));
  // The answer to a scan comes while something is written about another lead.
  const asked = new Promise<Route>(resolve => void phone.page.route(/eventqr/, resolve, {times: 1}));
  await scan(code('U', 9222));
  // The handler does nothing but hand over the route, so the request hangs from here until
  // fallback lets it go.
  const answer = await asked;
  await phone.tap(phone.button('KMyLeads'));
  await phone.tap(row('Ana Ferreira'));
  await remark().fill('Buys the old mast.');
  // The scan is answered now, in the middle of a remark on another lead.
  await answer.fallback();
  await phone.see('KLeadHasAdded');
  // The new lead opens on top with an empty field; the unfinished remark must not slip into it.
  expect(await remark().inputValue()).toBe('');
  await phone.tap(phone.button('kGoBack'));
  await phone.see(phone.page.getByRole('heading', {name: 'Ana Ferreira'}));
  // Back on the first lead, the text is still there although it was never saved with the button.
  expect(await remark().inputValue()).toBe('Buys the old mast.');
  await phone.tap(phone.button('kGoBack'));
  await phone.tap(phone.button('kGoBack'));

  // A code that can't be read leads to a message and leaves the field ready for the next one.
  await scan('no code of anybody');
  await phone.see('kQRCodeInvalid');
  await scan(code('U', 9221));
  await phone.see(phone.page.getByRole('heading', {name: 'Joana Haugen'}));
  await phone.tap(option('Warm'));
  await remark().fill('Sails round the world in May.');
  // The answer to the save is lost, and the next visitor is waiting: what was said stays on the phone.
  await phone.fault({match: 'PATCH /api/morvella/_table/userscans', cut: true});
  await finish('kOfflineLeadSuccess');

  await phone.tap(phone.button('KMyLeads'));
  await phone.tap(tab('Offline'));
  await phone.tap(phone.button('kSyncAll'));
  await phone.tap(row('Joana Haugen'));
  // Both the rating and the remark must outlast the lost answer and the later sync.
  await phone.see(phone.page.getByRole('radio', {name: 'Warm', checked: true}));
  expect(await remark().inputValue()).toBe('Sails round the world in May.');
  // The button is not pressed before the app is killed, so the new wording has to be kept by the
  // typing itself.
  await remark().fill('Sails round the world in June.');
  await phone.kill();
  await phone.start();
  await openDashboard();
  await phone.tap(tab('Leads'));
  await phone.tap(row('Joana Haugen'));
  expect(await remark().inputValue()).toBe('Sails round the world in June.');
});

it('leaves whoever has gone on while a contact is on its way where they are', async () => {
  await open();
  await phone.tap(phone.button('kAddLead'));
  await detail('Firstname').fill('Noa');
  await phone.fault({match: 'scan_business_card', delay: 3000});
  // The answer is known by the name in its body. A body that can't be read counts as empty, so the
  // wait goes on and doesn't fail.
  const leads = phone.page.waitForResponse(async reply => (await reply.text().catch(() => '')).includes('Noa'));
  await phone.tap(phone.button('kSaveText'));
  await phone.back();
  await phone.miss(phone.button('kSaveText'));
  await phone.tell('link', 'harbour://demo/open/2417/message?id=5001&sid=9152');
  // Half a sentence stands in another screen when the contact arrives. Going back from there must
  // lead to the leads as usual, which shows that nothing has pulled the user away.
  await phone.field('kNewMessage').fill('Half a sen');
  await leads;
  await phone.tap(phone.button('kGoBack'));
  await phone.tap(tab('Leads'));
  await phone.tap(tab('Others'));
  await phone.see(row('Noa'));
});

it('keeps twenty scans without a network over the end of the app, and sends each lead once', async () => {
  await open();
  // The network goes after the sign-in, which open has already done.
  await phone.connect(false);
  await phone.tap(phone.button('kAddLead'));
  await detail('Firstname').fill('Noa');
  await detail('Lastname').fill('Lind');
  await phone.tap(phone.button('kSaveText'));
  await finish('kOfflineLeadSuccess');
  // The next one can follow at once.
  expect(await detail('Firstname').inputValue()).toBe('');
  await phone.tap(phone.button('kClose'));
  await phone.miss(phone.button('kSaveText'));

  await phone.tap(phone.button('kScanQRText'));
  const visitors = Array.from({length: 20}, (_, place) => code('U', 9222 + place));
  // A contact in the code itself, with the surname first: it appears in the list as Pia Stone.
  const contact = 'MECARD:N:Stone,Pia;EMAIL:pia@example.test;;';
  // Twenty visitors, the first of them once more, and the contact: 22 scans in all.
  for (const [place, text] of [...visitors, visitors[0], contact].entries()) {
    await scan(text);
    await phone.see('KLeadHasAdded');
    await remark().fill(`Said to number ${place}`);
    await finish('kOfflineLeadSuccess');
  }
  await phone.tap(phone.button('KMyLeads'));
  await phone.tap(tab('Offline'));
  // One typed contact, twenty visitors and the scanned contact make 22. The repeated scan adds
  // nothing.
  await phone.see(phone.page.getByText('22 Leads', {exact: true}));

  await phone.kill();
  await phone.connect(true);
  await phone.start();
  await openDashboard();
  await phone.tap(tab('Leads'));
  // These are the leads the back end knew before; what was taken without a network isn't among
  // them yet.
  await phone.see(phone.page.getByText('14 Leads', {exact: true}));
  await phone.tap(tab('Offline'));
  // The first scan arrives, its answer does not.
  await phone.fault({match: 'eventqr', cut: true});
  await phone.tap(phone.button('kSyncAll'));
  await phone.see('kInternetNotRestored');
  // The typed contact has gone through, 22 less 1. The scan without an answer still counts as
  // unsent, although it arrived.
  await phone.see(phone.page.getByText('21 Leads', {exact: true}));
  await phone.tap(tab('Others'));
  await phone.see(row('Noa Lind'));
  await phone.tap(tab('Offline'));
  await phone.fault({match: 'eventqr', status: 500});
  await phone.tap(phone.button('kSyncAll'));
  // 14 from before and 22 new ones are 36, so the scan that was sent a second time is there once.
  await phone.see(phone.page.getByText('36 Leads', {exact: true}));
  // The tab goes away with its last lead. count() doesn't wait, hence the total is awaited first.
  expect(await tab('Offline').count()).toBe(0);
  await phone.tap(tab('Others'));
  await phone.see(row('Noa Lind'));
  await phone.tap(row('Pia Stone'));
  await phone.tap(phone.button('kEdit'));
  await detail('Lastname').fill('Stein');
  await phone.tap(phone.button('kSaveText'));
  await phone.see(row('Pia Stein'));
});

it('has a lead and what was said of it, wherever the app ends', async () => {
  await open();
  await phone.tap(phone.button('kScanQRText'));
  await phone.fault({match: 'eventqr', delay: 3000});
  // Requests without a body yield undefined here, which Boolean turns into false.
  const asks = phone.page.waitForRequest(request => Boolean(request.postData()?.includes('validateqrcode')));
  await scan(code('U', 9242));
  await asks;
  // The first of three endings: the code has been sent, and its answer is still three seconds
  // away.
  await phone.kill();

  await phone.start();
  await openDashboard();
  await phone.tap(phone.button('kScanQRText'));
  await scan(code('U', 9243));
  await phone.see('KLeadHasAdded');
  // The second ending: the lead has been added, but nothing was said of it and it was not
  // finished.
  await phone.kill();

  await phone.start();
  await openDashboard();
  await phone.tap(phone.button('kScanQRText'));
  await scan(code('U', 9244));
  await phone.tap(option('Warm'));
  await remark().fill('Comes back at noon.');
  await phone.fault({match: 'PATCH /api/morvella/_table/userscans', delay: 3000});
  const saves = phone.page.waitForRequest(request => request.method() === 'PATCH');
  await phone.tap(phone.button('kDoneText'));
  // The third ending: the save must be on its way before the app is killed, or the test would
  // merely repeat the case of an unsaved remark.
  await saves;
  await phone.kill();

  await phone.start();
  await openDashboard();
  await phone.tap(tab('Leads'));
  await phone.tap(tab('Offline'));
  // Two of the three leads were cut off while a request was open, and these are waiting.
  await phone.see(phone.page.getByText('2 Leads', {exact: true}));
  await phone.tap(phone.button('kSyncAll'));
  // 14 leads from before and the three scanned here.
  await phone.see(phone.page.getByText('17 Leads', {exact: true}));
  await phone.tap(tab('Warm'));
  await phone.tap(row('Marta Vidal'));
  await phone.see(phone.page.getByRole('radio', {name: 'Warm', checked: true}));
  expect(await remark().inputValue()).toBe('Comes back at noon.');
});

/** The menu is still open behind the dashboard of the leads. */
async function signOut(): Promise<void> {
  // Expects the dashboard on the screen. One step back uncovers the menu, from which the settings
  // are reached.
  await phone.see('kLeadCapturedBy');
  await phone.tap(phone.button('kGoBack'));
  await phone.tap(phone.page.getByRole('button', {name: /^settings$/i}).last());
  await phone.tap('kLogoutText');
  await phone.tap(phone.button('kLogoutText'));
  await phone.see('kSearchText');
}

async function comeBack(): Promise<void> {
  // The link brings the same account back, and the box has to be ticked again before the login.
  // Ends on the list of leads, ready for its tabs.
  await phone.tell('link', signInLink('erin'));
  await phone.page.getByRole('checkbox').click();
  await phone.tap(phone.button('kLoginText'));
  await openDashboard();
  await phone.tap(tab('Leads'));
}

it('has what was taken without a network for whoever leaves the event and comes back, and sends it before they leave', async () => {
  await open();
  await phone.connect(false);
  await phone.tap(phone.button('kScanCard'));
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap('kChooseFromGalleryText')]);
  await chooser.setFiles('src/assets/images/gamification/quest.webp');
  // Without a network nobody has read the card yet, so the picture is waited for and not the name.
  await phone.see(phone.button('kViewBusinessCard'));
  await remark().fill('Buys masts.');
  await finish('kOfflineLeadSuccess');
  await phone.tap(phone.button('kScanQRText'));
  await scan(code('U', 9242));
  await phone.see('KLeadHasAdded');
  await finish('kOfflineLeadSuccess');
  await phone.tap(phone.button('kGoBack'));
  // Leaves with two unsent leads and no way to send them. They have to stay on the phone for the
  // same user.
  await signOut();

  await phone.connect(true);
  await comeBack();
  await phone.tap(tab('Offline'));
  await phone.see(phone.page.getByText('2 Leads', {exact: true}));
  await phone.tap(phone.button('kGoBack'));
  // This time there is a network, and signing out itself has to send both leads: no sync is
  // pressed.
  await signOut();

  await comeBack();
  // Of the two leads the visitor is new and makes 15 of the 14; the other was already known.
  await phone.see(phone.page.getByText('15 Leads', {exact: true}));
  expect(await tab('Offline').count()).toBe(0);
  await phone.tap(tab('Others'));
  await phone.tap(row('Mia Stone'));
  await phone.see(phone.page.getByRole('heading', {name: 'Mia Stone'}));
  // A colleague has met her before.
  expect(await remark().inputValue()).toBe('Buys for three yards.\nBuys masts.');
});

it('reads a badge with the camera, notes and corrects what was said, and exports the leads', async () => {
  // A browser keeps the film with which it was started.
  await closeBrowser();
  await open(filmCode(code('U', 9221)));
  await phone.tap(phone.button('kScanQRText'));
  // No code is typed here: the lead opens because the camera has read the badge.
  await phone.see(phone.page.getByRole('heading', {name: 'Joana Haugen'}));
  await phone.tap(option('Warm'));
  await remark().fill('Sails round the world in May.');
  await finish('kUpdatedSuccessfully');

  // She still stands there, but her badge opens nothing again.
  await phone.tap(phone.button('KMyLeads'));
  await phone.tap(row('Joana Haugen'));
  await phone.see(phone.page.getByRole('radio', {name: 'Warm', checked: true}));
  expect(await remark().inputValue()).toBe('Sails round the world in May.');
  await phone.tap(option('Hot'));
  await finish('kUpdatedSuccessfully');
  await phone.tap(tab('Hot'));
  await phone.see(row('Joana Haugen'));

  await phone.tap(phone.button('kExportText'));
  const [download] = await Promise.all([phone.page.waitForEvent('download'), phone.tap('kSaveToDevice')]);
  expect(download.suggestedFilename()).toBe('myLeadsScan.csv');
  // The dot doesn't match a line break, so the name and the corrected rating must stand in the
  // same row of the file.
  expect(readFileSync(await download.path(), 'utf8')).toMatch(/"Joana Haugen".*hot/i);
});
