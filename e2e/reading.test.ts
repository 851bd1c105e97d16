/*
 * Drives the app as a signed-in attendee who reads news, guide entries and notifications. A phone
 * is opened and signed in before each test and closed after it, so read marks don't pass from one
 * test to the next through the variable they share. The steps tap, then wait for text that proves
 * where the tap has led.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await phone.signIn('ana');
});
afterEach(() => phone.close());

/**
 * Screens beneath the current one can hold the same words, so hidden matches are dropped; last()
 * picks one of the rest, since Playwright refuses to act on several.
 */
const text = (words: string | RegExp) => phone.page.getByText(words).filter({visible: true}).last();

it('reads the news, goes on to the next item and keeps it, without a network', async () => {
  await phone.openMenu(213);
  await phone.see(text('A boat grows in the shed'));
  // The list is in view but the item is still unopened, so its text has to come from what the
  // phone already holds.
  await phone.connect(false);
  await phone.tap(text('A boat grows in the shed'));
  await phone.see(text(/we want three hundred hands/));
  await phone.see(phone.button('kBookmarkText'));
  // A push about another item takes its place.
  await phone.tell('push', {type: 'news', associatedid: 3203});
  await phone.see(text(/It waits at the front desk/));
  await phone.back();
  await phone.see(text('Found: one left boot'));
});

it('unfolds short entries of the guide one at a time, and opens others as pages', async () => {
  await phone.openMenu(216);
  await phone.tap(text('Wi-Fi'));
  await phone.see(text(/tide-and-tar/));
  await phone.tap(text('Safety on the quay'));
  await phone.see(text(/first.aid/i));
  await phone.miss(text(/tide-and-tar/));
  await phone.tap(text('Lost something?'));
  // This entry's content stands in an iframe, which a search of the main page doesn't enter.
  await phone.see(phone.page.frameLocator('iframe').getByRole('link', {name: 'what was found'}));
});

it('leads from each thing that happened to the thing itself, and knows what has been read', async () => {
  // Visits complete challenges, which say so above everything else.
  await phone.page.addLocatorHandler(phone.text('kCongratulations'), () => phone.page.keyboard.press('Escape'));
  const tile = phone.page.getByRole('button', {name: 'Notifications', exact: true});
  // Some targets are left by going back and others by closing; or() accepts either button.
  const leave = phone.button('kGoBack').or(phone.button('kClose')).last();
  await phone.see(tile.filter({hasText: '5'}));
  await phone.tap(tile);
  for (const [row, target] of [
    [/wants to connect with you/, 'Wood scientist'],
    [/posted a new post in the social feed/, 'What shall we name the forum boat?'],
    [/has reacted to your uploaded photo/, 'Low tide'],
    [/posted 'Old rope, new life'/, /one hammock that held/],
  ] as const) {
    await phone.wheelTo(text(row));
    await phone.tap(text(row));
    // The list must be gone first, or words in it could pass for the target.
    await phone.miss(phone.button('kReadAllText'));
    await phone.see(text(target));
    await phone.tap(leave);
    await phone.see(phone.button('kReadAllText'));
  }
  await phone.wheelTo(text('Launch at five'));
  await phone.tap(text('Launch at five'));
  await phone.see('kNotificationDetailsText');
  await phone.tap(phone.page.getByRole('button', {name: 'View News'}).last());
  await phone.see(text(/we want three hundred hands/));
  await phone.tap(phone.button('kGoBack'));
  await phone.see(phone.button('kReadAllText'));
  await phone.tap(phone.button('kClose'));
  await phone.see(tile);
  // The loop's four rows and 'Launch at five' make up the 5 seen at the start, so no digit may
  // remain.
  await phone.miss(tile.filter({hasText: /\d/}));
});

it('marks everything as read at once', async () => {
  const tile = phone.page.getByRole('button', {name: 'Notifications', exact: true});
  await phone.tap(tile);
  await phone.tap(phone.button('kReadAllText'));
  await phone.tap(phone.button('kClose'));
  await phone.miss(tile.filter({hasText: /\d/}));
  await phone.miss('kActivities');
});
