/*
 * Checks the web pages that the app shows in frames: where their links open, which messages and
 * files the app takes from them, and how a pull loads them anew. Each test finds the event on a
 * fresh phone without signing in, which the test of the sign-in relies on. Tabs are opened through
 * the event menu, and `page` then looks into the frame that came last.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await phone.findEvent();
  await phone.tap('kViewMoreText');
});
afterEach(() => phone.close());

/**
 * Looked up anew at each call, so it follows whichever frame is last at that moment, also after
 * "back".
 */
const page = () => phone.page.frameLocator('iframe').last();

async function openTab(name: string): Promise<void> {
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.page.getByRole('button', {name, exact: true}));
}

it('opens links of a page where they belong, and keeps the page below', async () => {
  await openTab('The venue');
  await phone.tap(page().getByText('Terms of the event'));
  await phone.see(page().getByRole('heading', {name: 'Terms'}));
  await phone.back();
  await phone.see(page().getByText('Save the venue guide'));

  await openTab('House rules');
  await phone.see(page().getByText('Gulls are not fed', {exact: false}));
  expect(await phone.button('kOpenExternalUrl').count()).toBe(0);
  await openTab('Tide table');
  await phone.see(page().getByText('High water').first());
});

it('takes files from a page, but no sign-in', async () => {
  await openTab('The venue');
  await phone.see(page().getByText('Save the venue guide'));
  // The very message with which the sign-on page of another event signs Ana in.
  const signOn = await fetch(`${phone.base}/api/sso/authorize?eventid=2418&api_key=journeys&account=9171`);
  const [, message] = /post\((\{"type":"sso".*\})\)/.exec(await signOn.text())!;
  // Sent from within the frame of the venue, so to the app the message comes from that page and
  // not from the test.
  await phone.page
    .frames()
    .at(-1)!
    .evaluate(text => window.parent.postMessage(text, '*'), message);
  // The listener stands before the touch, as the new page could otherwise open unnoticed.
  const opened = phone.context.waitForEvent('page');
  await phone.tap(page().getByText('Save the venue guide'));
  await (await opened).close();
  // Time for a sign-in to take effect. The menu must still offer the login afterwards.
  await phone.rest(500);
  await phone.tap(phone.button('kEventMenu'));
  await phone.see('kTapToLogin');
});

it('loads a page anew when a finger pulls it down at its top', async () => {
  await openTab('The venue');
  await phone.see(page().getByText('Save the venue guide'));
  const device = await phone.context.newCDPSession(phone.page);
  // One finger for each height. `touchEnd` is given none, and so sends the empty list that the
  // protocol asks for when the last finger lifts.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...heights: number[]) =>
    device.send('Input.dispatchTouchEvent', {type, touchPoints: heights.map(y => ({x: 195, y}))});
  // Starts after the page has shown its text, so the first load is not taken for the new one.
  const loaded = phone.page.waitForRequest(/pages\/venue/);
  await touch('touchStart', 600);
  // Ten moves of 20 pixels, from 620 to 800, pull the page down by 200 in all, as a finger would
  // and not in one leap.
  for (let y = 620; y <= 800; y += 20) await touch('touchMove', y);
  await touch('touchEnd');
  await loaded;
});
