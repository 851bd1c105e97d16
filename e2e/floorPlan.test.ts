/*
 * Exercises the floor plan as reached from an exhibitor, a session, the search and the menu, plus
 * a street map for a place outside. Gestures are judged by comparing positions that `placeOf`
 * reads before and after them. The tests sign in themselves, and rows added through `dev` have to
 * be in place before `openHall` if the plan is to meet them on opening.
 */
import {type Locator} from 'playwright-core';

import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

const shown = (locator: Locator) => locator.filter({visible: true}).last();
/**
 * `exact` affects strings only; a regular expression matches wherever its own anchors allow, so `/
 * >$/` finds any text with that ending.
 */
const text = (words: string | RegExp) => shown(phone.page.getByText(words, {exact: true}));
const booth = (number: string) => text(number);

/** Where it is once the plan has come to rest. */
async function placeOf(locator: Locator) {
  await locator.waitFor();
  await phone.rest(300);
  const {x = NaN, y = NaN, width = NaN} = (await locator.boundingBox()) ?? {};
  // The width is included because it changes with the zoom: equal results mean the same spot at
  // the same scale.
  return [x, y, width].map(Math.round);
}

async function openHall(): Promise<void> {
  await phone.openMenu('maps');
  await phone.tap(text('Hall A'));
}

/** Closes a popover by touching something else. */
const touchBeside = () => phone.page.mouse.click(8, 130);

it('leads from an exhibitor to its booth, on to the neighbour, and back to where one was', async () => {
  await phone.signIn('ana');
  await phone.openMenu('exhibitor');
  // It has opened by itself, as on every first visit.
  await phone.see(text('Browse By Categories'));
  await phone.tap('kBrowseByText');
  await phone.tap(shown(phone.page.getByRole('button').filter({hasText: 'Loft & Line'})));
  await phone.tap('kViewOnMap');
  await phone.see(text('Booth Size 3 x 2 m'));
  await touchBeside();
  await phone.miss(text('Booth Size 3 x 2 m'));

  // Zoomed in by the wheel, what lies under the mouse stays there.
  const neighbour = booth('B05');
  const [x = 0, y = 0] = await placeOf(neighbour);
  // The pointer goes to the label's top left corner, the very point `placeOf` reports, so a zoom
  // centred on the mouse leaves that point where it was.
  await phone.page.mouse.move(x, y);
  for (let turns = 0; turns < 4; turns++) await phone.page.mouse.wheel(0, -100);
  const enlarged = await placeOf(neighbour);
  // Allows for rounding: with x at 200, anything from 198 to 202 passes.
  expect(Math.abs((enlarged[0] ?? 0) - x)).toBeLessThan(3);

  // Dragging from a booth moves the plan and opens nothing.
  await phone.page.mouse.down();
  // Intermediate steps send several move events, as a real drag does, instead of one jump.
  await phone.page.mouse.move(x - 30, y, {steps: 4});
  await phone.page.mouse.up();
  const moved = await placeOf(neighbour);
  // The drag goes left, so the old x minus the new one is positive: 200 to 172 gives 28. More than
  // 10 of the 30 pixels is enough.
  expect((enlarged[0] ?? 0) - (moved[0] ?? 0)).toBeGreaterThan(10);

  // Four pixels in from the corner, so the click lands within the label and not on its edge.
  await phone.page.mouse.click((moved[0] ?? 0) + 4, (moved[1] ?? 0) + 4);
  await phone.tap(text('Exhibitor'));
  await phone.see('kDropVCard');
  await phone.back();
  await phone.miss('kDropVCard');
  // Returning must keep both the dragged position and the zoom, as the width is compared too.
  expect(await placeOf(neighbour)).toEqual(moved);
});

it('shows the room of a session, and finds a speaker on the plan', async () => {
  await phone.signIn('ana');
  await phone.openMenu(201);
  await phone.tap(text('Opening keynote: old wood, new boats'));
  await phone.tap(text(/ >$/));
  await phone.see(text('Session'));
  await touchBeside();

  await phone.tap(phone.button('kSearchText'));
  await phone.page.getByPlaceholder('Search by name or booth').fill('okoy');
  // Waits until the list has been narrowed; before that, the button tapped next could belong to
  // another entry.
  await phone.miss(text('Tarline Ropes'));
  await phone.tap(phone.button('kGoToMap'));
  await phone.see(text('Meet Sam Okoye'));
  await phone.tap(text('Speaker'));
  await phone.see(text(/^Sam builds boats/));
});

it('shows the other booths when the data of some is broken, and all of them again without a network', async () => {
  // Fields shared by the three added rows. They are valid in themselves: what breaks the first two
  // is the JSON in `properties`, which is cut short.
  const broken = {interactivemapid: 3301, location_width: 50, location_height: 50, eventid: 2417, color: '#f00'};
  await phone.signIn('ana');
  await phone.dev('row', {
    table: 'interactivemap_locations',
    ...broken,
    locationid: 9901,
    shape: 'free',
    properties: '{"points":"[[1,"}',
  });
  await phone.dev('row', {
    table: 'interactivemap_locations',
    ...broken,
    locationid: 9902,
    shape: 'rectangle',
    properties: '{"zindex":',
  });
  await openHall();
  // Two rows that can't be parsed must not keep the remaining booths from being drawn.
  await phone.see(booth('A12'));

  await phone.connect(false);
  await phone.start();
  await openHall();
  await phone.see(booth('A12'));
  const [x = 0, y = 0] = await placeOf(booth('A12'));
  await phone.page.mouse.click(x + 4, y + 4);
  await phone.tap(text('Exhibitor'));
  await phone.see(phone.button('kDropVCard'));
  await phone.tap(phone.button('kGoBack'));
  await phone.see(phone.button('kSearchText'));

  // What was added meanwhile stands there as soon as the network is back.
  await phone.dev('row', {
    table: 'interactivemap_locations',
    ...broken,
    locationid: 9903,
    shape: 'rectangle',
    location_x: 900,
    location_y: 600,
    boothno: 'Z99',
    properties: '{"zindex":9,"fontsize":20}',
  });
  // The hall is not opened again after this, so the open plan has to take in the new booth by
  // itself.
  await phone.connect(true);
  await phone.see(booth('Z99'));
});

it('shows a place on a map of streets, and hands it over', async () => {
  await phone.signIn('ana');
  // Answers with an empty page in place of the real service. The route is set on the context so
  // that it also covers the page opened by the tap.
  await phone.context.route('https://maps.google.com/**', route => route.fulfill({body: ''}));
  await phone.openMenu('maps');
  await phone.tap(text('The old dock'));
  const bubble = phone.page.frameLocator('iframe').getByRole('button', {name: /Dock road 4, Lisbon, 1300-001/});
  // Listening starts together with the tap; awaiting the tap first could miss a page that opens at
  // once.
  const [opened] = await Promise.all([phone.context.waitForEvent('page'), phone.tap(bubble)]);
  await opened.waitForURL(/38\.6965,-9\.1989/);
});
