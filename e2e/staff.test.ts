/*
 * Plays a staff member who checks people in, first at the door of a session, then at that of the
 * event. Every test has a phone and a demo server of its own, so counts begin afresh. Codes are
 * built by the server's own `code` and typed through `scan`, and the tests read the counters,
 * questions and tickets that follow. The steps build on each other: what one scan leaves on the
 * server decides how the next is answered.
 */
import {code} from '../server/domain/codes';
import {openPhone, type Phone} from './support/openPhone';

const [ANA, OTTO, BEA] = [9151, 9161, 9211];

let phone: Phone;
beforeEach(async () => {
  phone = await openPhone();
});
// Closing also throws if the app met an uncaught error, so a test can fail here after all its
// steps went well.
afterEach(() => phone.close());

const written = (text: string) => phone.page.getByText(text, {exact: true});

/** A code is typed where there is no camera, as soon as the scanner takes the next one. */
async function scan(text: string): Promise<void> {
  await phone.miss(phone.page.locator('[aria-busy=true]'));
  // `fill` replaces what a former scan left and focuses the field, which is where the Enter then
  // goes.
  await phone.page.getByRole('textbox', {name: 'Code', exact: true}).fill(text);
  await phone.page.keyboard.press('Enter');
}

it('lets people into a session, out and in again, and refuses those without a seat', async () => {
  await phone.signIn('adam');
  await phone.openMenu('kManageText');
  await phone.tap(phone.button('kSessionCheckins'));
  await phone.tap(phone.button('kSelectSessionForScan'));
  await phone.tap(phone.page.getByRole('button', {name: 'The splicing table'}));
  await phone.see(written('Capacity : 20'));
  await phone.tap(phone.button('kStartQRScanText'));

  await scan('nobody');
  await phone.see(written('This code is not known.'));
  await scan(code('U', OTTO));
  await phone.see(written('Otto Weiss has no seat in this session.'));

  // The two refusals above must not count: Ana comes third but makes the number 1.
  await scan(code('U', ANA));
  await phone.see(written('Checked in : 1'));
  // The answer gets lost: that she is in shows with the next one.
  await phone.fault({match: 'eventqr', cut: true});
  await scan(code('U', BEA));
  await phone.see('kNoInternet');
  // The server has already let Bea in, so the same code now leads to the check-out question, and
  // the count is 2, not 3.
  await scan(code('U', BEA));
  await phone.see('kWouldYouLikeToCheckout');
  await phone.see(written('Checked in : 2'));
  await phone.tap(phone.button('kCancel'));

  await scan(code('U', ANA));
  await phone.see('kWouldYouLikeToCheckout');
  await phone.tap(phone.button('kCheckOutText'));
  await phone.see(written('Checked out : 1'));
  await scan(code('U', ANA));
  await phone.see('kWouldYouLikeToCheckInAgain');
  await phone.tap(phone.button('kCheckIn'));
  await phone.see(written('Checked out : 0'));

  // Those who have not come lose their seats, and she keeps hers.
  await phone.tap(phone.button('kCloseScanner'));
  await phone.tap(phone.button('kAdminTool'));
  await phone.tap('kClearUncheckedUsers');
  await phone.tap(phone.button('kYesIConfirm'));
  // `button` takes the last match, so this wait ends only when no check-in button is left.
  await phone.miss(phone.button('kCheckIn'));
  await phone.see(phone.button('kCheckOutText'));

  // What another session's door has counted says nothing about this one.
  await phone.fault({match: 'sessionCheckins', status: 500});
  // The button's name now goes on after the comma, hence the pattern. With the counts failing to
  // load, the 0 below can't come from the server.
  await phone.tap(phone.page.getByRole('button', {name: /^Select session for scan, /}));
  await phone.tap(phone.page.getByRole('radio', {name: 'Steering by stars'}));
  await phone.see(written('Checked in : 0'));
});

it('checks people in at the door of the event, by hand or at once', async () => {
  await phone.signIn('adam');
  await phone.openMenu('kManageText');
  await phone.tap(phone.button('kManageAttendees'));
  await scan(code('U', ANA));
  await phone.see('kTicketsText');
  await phone.tap(phone.page.getByRole('button', {name: /^Reset: Check in, /}));
  await phone.miss(phone.page.getByRole('button', {name: /^Reset: Check in, /}));
  await phone.page.keyboard.press('Escape');
  // The old ticket has to be gone, or the last step of this test could find it instead of a new
  // one.
  await phone.miss('kTicketsText');

  // Who registers while the door stands open is found by name too.
  const late = {appuserid: 9999, username: 'Zoe Late', isactive: 1, isapproved: 1, isnetworking: 1};
  await phone.dev('row', {table: 'appuser', ...late});
  await phone.field('kSearchByName').fill('Zoe');
  await phone.tap(phone.page.getByRole('button', {name: 'Zoe Late'}));
  await phone.see('kAddedOn');
  await phone.page.keyboard.press('Escape');
  await phone.miss('kAddedOn');

  await phone.tap(phone.button('kSettings'));
  await phone.tap(phone.page.getByRole('button', {name: /^Enable Instant/}));
  await phone.tap(phone.page.getByRole('radio', {name: 'Check-In'}));
  await phone.see(phone.page.getByRole('button', {name: /^Enable Instant.*, Check-In$/}));
  await phone.tap(phone.button('kClose'));
  // `scan` does not go through `tap`, so it clears no remembered notices: `see` finds the message
  // even if it has already vanished.
  await scan(code('U', ANA));
  await phone.see('kAttendeeCheckin');

  await phone.tap(phone.button('kAnalytics'));
  await phone.tap(phone.page.getByRole('button', {name: /Checked in/}));
  await phone.tap(phone.button('kDetailsText'));
  await phone.see('kTicketsText');
});
