/*
 * Exercises the programme and the own agenda: filters without a network, bookmarks, the place in
 * the list, the change of day, parallel sessions and activities of the user's own. The tests begin
 * with `enter`, which opens a phone in a language and time zone and signs ana in; the hook closes
 * it. `text` and `tab` rest on `shown`, which narrows a locator to one visible element. Where the
 * layout matters, boxes measured before and after are compared, so the order of scrolling, waiting
 * and measuring counts.
 */
import {type Locator} from 'playwright-core';

import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

afterEach(() => phone.close());

/**
 * A locator is looked up afresh at each use, so one kept in a constant still finds its element
 * after the app has drawn the screen anew.
 */
const shown = (locator: Locator) => locator.filter({visible: true}).last();
const text = (words: string) => shown(phone.page.getByText(words, {exact: true}));
const tab = (name: string | RegExp) => shown(phone.page.getByRole('tab', {name, exact: true}));
/** The programme runs from yesterday to tomorrow. */
const tomorrow = () => phone.page.getByRole('tab', {name: /\d/}).nth(2);

/**
 * The language goes both to the browser and to the sign-in. The time zone is the browser's own and
 * decides which day the app takes for today.
 */
async function enter(language: 'en' | 'ar' = 'en', timezoneId = 'Europe/Lisbon'): Promise<void> {
  phone = await openPhone({context: {locale: language, timezoneId}});
  await phone.signIn('ana', language);
}

it('finds a talk by day, track and filter without a network', async () => {
  await enter();
  await phone.openMenu(201);
  // The programme must have arrived before the network goes, or there would be nothing to search
  // in.
  await phone.see(text('Opening keynote: old wood, new boats'));
  await phone.connect(false);

  // The day tabs are those with a digit in their name. Counted from 0 they are yesterday, today
  // and tomorrow, so index 2 is tomorrow.
  await phone.tap(tomorrow());
  await phone.tap(tab('Boat shed'));
  await phone.see(text('Reading the water'));
  await phone.tap(text('Night rowing under the bridge'));
  await phone.see(text('Navigation'));
  await phone.back();
  await phone.miss(text('Navigation'));

  const filter = shown(phone.page.getByRole('button', {name: /^Filter/}));
  await phone.tap(filter);
  // Cleared first, so that the number on the filter button below counts 'Slipway' alone.
  await phone.tap('kResetAllText');
  await phone.tap(phone.page.getByRole('checkbox', {name: 'Slipway'}));
  await phone.tap('kApplyText');
  await phone.see(shown(phone.page.getByRole('button', {name: 'Filter, 1'})));
  await phone.tap(tomorrow());
  await phone.see(text('Five in a dinghy'));
  await phone.miss(text('Reading the water'));
  // Whether there is a place in it the back end alone knows.
  await phone.tap(text('Five in a dinghy'));
  await phone.see('kNoInternetMsg');
});

it('keeps a bookmarked session on the own agenda', async () => {
  await enter();
  await phone.openMenu(201);
  await phone.tap(tab('Boat shed'));
  const card = shown(phone.page.getByRole('button', {name: /A mast in an afternoon/}));
  await phone.tap(card.getByRole('button', {name: 'Bookmark'}));
  // 'Bookmark' is also a part of 'Bookmarked', so only this longer name proves that the tap has
  // changed something.
  await phone.see(card.getByRole('button', {name: 'Bookmarked'}));
  // Measured while the tab still shows. Later the middle of this box is probed: with x 100 and
  // width 80 that is 140, and `elementFromPoint` gives whatever lies on top there.
  const track = await tab('Boat shed').boundingBox();
  await phone.tap(tab('My Agenda'));
  await phone.see(text('A mast in an afternoon'));
  // However short it is, nothing of the programme shows beside it.
  const above = await phone.page.evaluate(
    place => place && document.elementFromPoint(place.x + place.width / 2, place.y + place.height / 2)?.textContent,
    track,
  );
  expect(above).not.toBe('Boat shed');
});

it('comes back to where the list stood', async () => {
  await enter();
  await phone.openMenu(201);
  const card = shown(phone.page.getByRole('button', {name: /Questions for the boat builders/}));
  await phone.see(text('Opening keynote: old wood, new boats'));
  await phone.wheelTo(card);
  await card.scrollIntoViewIfNeeded();
  const before = await card.boundingBox();
  await phone.tap(shown(phone.page.getByRole('button', {name: /^Filter/})));
  await phone.see('kResetAllText');
  await phone.back();
  // The filter has to be gone before measuring, as the box is compared in x, y, width and height
  // and a shift of one pixel fails.
  await phone.miss('kResetAllText');
  expect(await card.boundingBox()).toEqual(before);

  await phone.openMenu(202);
  await phone.see(text('Build a kite that pulls'));
  await phone.openMenu(201);
  await phone.see(card);
  expect(await card.boundingBox()).toEqual(before);

  // The organisers drop a session above: nothing moves under the finger.
  await phone.dev('row', {table: 'sessions', sessionid: 2004});
  await phone.dev('row', {
    table: 'sessions',
    sessionid: 2024,
    description: 'No slides.',
    title: 'Answers of the boat builders',
  });
  await phone.dev('touch');
  // The change comes into the list through the network going and returning, without a tap or a
  // scroll that could move it.
  await phone.tell('network', false);
  await phone.tell('network', true);
  // The new title is the sign that the fresh programme has been drawn; before that an unmoved list
  // would prove nothing.
  const renamed = shown(phone.page.getByRole('button', {name: /Answers of the boat builders/}));
  await phone.see(renamed);
  // A jump might follow the drawing a little later, so the box isn't read at once.
  await phone.rest(300);
  expect(await renamed.boundingBox()).toEqual(before);
});

it('shows the new day in the morning, though the app lay open overnight', async () => {
  await enter();
  await phone.openMenu(201);
  await phone.see(text('Opening keynote: old wood, new boats'));
  await phone.tell('background');
  // 86,400,000 ms are 24 × 60 × 60 × 1000, one day. Only the page's clock moves, and it does so
  // while the app is in the background, so the new day has to be noticed on return.
  await phone.page.clock.setSystemTime(Date.now() + 86_400_000);
  await phone.tell('foreground');
  await phone.see(text('Breakfast with the harbour master'));
});

it('keeps day and track while a session and its tag are looked at, and fetches lost pictures again', async () => {
  await enter();
  const portrait = '**/speakers/niamh-byrne.png';
  // Set before the list opens, so that the very first request for the portrait is already cut off.
  await phone.context.route(portrait, route => route.abort());
  await phone.openMenu(201);
  await phone.tap(tomorrow());
  await phone.tap(tab('Boat shed'));
  const portraits = (isThere: boolean) =>
    phone.page.waitForFunction(wanted => {
      // `every` is true for an empty list, hence the check of the length.
      const all = [...document.querySelectorAll<HTMLImageElement>('img[src*="niamh-byrne"]')];
      // The comparison binds tighter than `&&`: an image must be finished, and having a width must
      // equal `wanted`. A failed one is finished with width 0, which fits `false`.
      return all.length > 0 && all.every(({complete, naturalWidth}) => complete && naturalWidth > 0 === wanted);
    }, isThere);
  await portraits(false);
  await phone.context.unroute(portrait);
  // Nothing reloads the page in between, so the app itself has to ask for the picture again.
  await portraits(true);
  await phone.tap(text('Night rowing under the bridge'));
  await phone.tap(text('Navigation'));
  await phone.see(text('Steering by stars'));
  await phone.back();
  await phone.see(text('Navigation'));
  await phone.back();
  await phone.see(text('Night rowing under the bridge'));
  // Two levels were opened, session and tag, and two steps back must end on the same day with the
  // same track.
  expect(await tab('Boat shed').getAttribute('aria-selected')).toBe('true');
});

it.each([
  ['en', 'Boat shed', ['A mast in an afternoon', 'Tar, smoke and patience']],
  ['ar', 'سقيفة القوارب', ['صارية في ظهيرة واحدة', 'قار ودخان وصبر']],
] as const)(
  'shows parallel sessions beside each other in the calendar, in reading direction: %s',
  async (language, track, titles) => {
    await enter(language);
    await phone.openMenu(201);
    await phone.tap(phone.button('kShowByTracks'));
    await phone.tap('kShowAsCalendar');
    await phone.tap(tab(track));
    const [first, second] = await Promise.all(
      titles.map(title =>
        phone.page
          .getByRole('button', {name: new RegExp(title)})
          .filter({visible: true})
          .last()
          .boundingBox(),
      ),
    );
    // `boundingBox` gives null for an element that isn't visible; the check also lets the compiler
    // take both boxes as present.
    if (!first || !second) throw new Error('A session is missing');
    // The columns touch and are equally wide. With a width of 160 the second session starts 160 to
    // the right in English and 160 to the left in Arabic.
    expect(second.x - first.x).toBe(language === 'en' ? first.width : -first.width);
    expect(second.y).toBeGreaterThan(first.y);
    // Starting below the top of the first but above its end means that the two overlap in time.
    expect(second.y).toBeLessThan(first.y + first.height);
  },
);

it('adds, changes and removes an activity of the own, on its very days far in the west', async () => {
  // Midnight of May 14 in UTC is 17:00 on May 13 in Los Angeles, so a date wrongly passed through
  // UTC would show as the day before.
  await enter('en', 'America/Los_Angeles');
  await phone.openMenu('kMyAgenda');
  await phone.tap(tab('My Activity'));
  await phone.tap(phone.button('kAddActivity'));
  await phone.tap(phone.button('kSaveText'));
  await phone.see(shown(phone.page.getByText('Enter a title for your activity')));
  await phone.page.getByPlaceholder('Enter a title for your activity').fill('Swim across');
  await phone.page.getByPlaceholder('Enter a location').fill('Pier 2');
  for (const date of ['Start', 'End']) {
    await phone.tap(phone.page.getByRole('button', {name: new RegExp(`^${date} date`)}));
    await phone.page.locator('input[type=date]').fill('2027-05-14');
    await phone.tap('kConfirm');
  }
  const answer = phone.page.waitForResponse(
    reply => reply.request().method() === 'POST' && reply.url().includes('_table/appuser_activity'),
  );
  // Two quick clicks may store one activity only, which the count below checks. The answer also
  // supplies the id needed to change the row later.
  await phone.page.getByRole('button', {name: 'SAVE'}).dblclick();
  const {resource} = (await (await answer).json()) as {resource: {activityid: number}[]};
  await phone.see(text('Swim across'));
  await phone.see(text('May 14, 2027 - May 14, 2027'));
  expect(await phone.page.getByText('Swim across', {exact: true}).count()).toBe(1);

  await phone.tap(phone.page.getByRole('button', {name: 'More Swim across'}));
  await phone.tap('kEdit');
  await phone.see('kEditActivity');
  // Meanwhile the user's tablet has changed the place.
  await phone.dev('row', {table: 'appuser_activity', activityid: resource[0].activityid, location: 'Pier 3'});
  await phone.page.getByPlaceholder('Enter a title for your activity').fill('Swim back');
  await phone.tap(phone.button('kSaveText'));
  // The form was opened with 'Pier 2' and only the title was typed, so the save must leave the
  // tablet's place alone.
  await phone.see(text('Pier 3'));
  await phone.tap(phone.page.getByRole('button', {name: 'More Swim back'}));
  await phone.tap('kDeleteText');
  // The first delete is the entry in the menu, this one the button that confirms it.
  await phone.tap(phone.button('kDeleteText'));
  await phone.miss(text('Swim back'));
});
