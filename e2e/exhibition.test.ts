/*
 * Walks the exhibitor directory the way a visitor would, from the list into a booth and back, with
 * and without a network. A `phone` signed in as ana is opened before each test and closed after
 * it; the helpers read that shared variable when they are called, so they work only once it is
 * set. `openList` builds on `openDirectory`, and `openTarline` needs the list on screen because it
 * taps a card there. Data is altered through `change`, which leaves the phone connected.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await phone.signIn('ana');
});
afterEach(() => phone.close());

/**
 * A locator is evaluated anew at each use, so it follows screen changes. Hidden elements are
 * dropped before `first` picks, so the same name on a hidden screen is not taken.
 */
const named = (name: string) => phone.page.getByText(name, {exact: true}).filter({visible: true}).first();
const card = (name: string) => phone.page.getByRole('button').filter({hasText: name}).filter({visible: true}).last();
/**
 * Measured from the top of the viewport, so scrolling changes it. Rounding hides subpixel shifts:
 * 211.6 and 212.3 both give 212.
 */
const placeOf = async (name: string) => Math.round((await named(name).boundingBox())?.y ?? NaN);

const lengthOfList = () =>
  phone.page.evaluate(() => {
    // The dashboard below is longer.
    const shown = [...document.querySelectorAll('*')].filter(element => element.checkVisibility());
    // `scrollHeight` includes content scrolled out of sight, so the maximum belongs to the tallest
    // content on screen and grows when a row is added to the list.
    return Math.max(...shown.map(({scrollHeight}) => scrollHeight));
  });

/** The organisers change a row, and the app hears of it as it comes back online. */
async function change(row: object): Promise<void> {
  await phone.dev('row', {table: 'exhibitors', ...row});
  await phone.dev('touch');
  await phone.connect(false);
  await phone.connect(true);
}

/** On the first visits the ways to look through it open by themselves. */
async function openDirectory(): Promise<void> {
  await phone.openMenu('exhibitor');
  await phone.see(named('Browse By Categories'));
}

/** The first visit completes a challenge. */
async function openTarline(): Promise<void> {
  await phone.tap(card('Tarline Ropes'));
  await phone.see(named('Rope first'));
  await phone.tap(phone.button('kClose'));
  await phone.miss(named('Rope first'));
}

async function openList(): Promise<void> {
  await openDirectory();
  // The same control closes the panel here and opens it again in the first test, so how often it
  // is tapped matters.
  await phone.tap('kBrowseByText');
  await phone.miss(named('Browse By Categories'));
}

it('finds a booth by what is needed, keeps it, and comes back where one was', async () => {
  await openDirectory();
  await phone.tap(named('Browse By Categories'));
  await phone.tap(named('Boats'));
  // Waiting for a match first gives the next check its meaning: a list that is still empty would
  // lack Cork & Copper too.
  await phone.see(named('Keel & Co'));
  await phone.miss(named('Cork & Copper'));
  await phone.tap(phone.page.getByRole('radio', {name: 'List'}));

  await phone.tap(named('Fjordworks'));
  await phone.tap(phone.button('kBookmarkText'));
  await phone.see(phone.button('kBookmarkedText'));
  await phone.back();
  await phone.see(named('Keel & Co'));

  await phone.tap('kBrowseByText');
  await phone.tap(named('All Exhibitors A to Z'));
  await phone.see(named('Cork & Copper'));
  // Only what can be touched stays where it is until it is touched.
  await named('Northwind Rigging').click({trial: true});
  const place = await placeOf('Northwind Rigging');
  await phone.tap(named('Northwind Rigging'));
  await phone.see(phone.button('kDropVCard'));
  await phone.back();
  await phone.see(named('Northwind Rigging'));
  // The list must return at the same scroll position, not merely show the row again.
  expect(await placeOf('Northwind Rigging')).toBe(place);

  // Somebody new at the top moves nothing under the finger.
  const length = await lengthOfList();
  await change({
    exhibitorid: 1398,
    name: 'Aaron’s Anchors',
    displayorder: 0,
    isactive: true,
    categories: [],
    subcategories: [],
  });
  // Until the length differs the new row is not laid out, and measuring the place would only
  // compare the old list with itself.
  while ((await lengthOfList()) === length) await phone.page.waitForTimeout(100);
  await phone.rest(300);
  expect(await placeOf('Northwind Rigging')).toBe(place);
  // Wheel events go to whatever lies under the mouse, so it has to be over the list before
  // scrolling up to the new row.
  await phone.page.mouse.move(200, 400);
  await phone.page.mouse.wheel(0, -5000);
  await phone.see(named('Aaron’s Anchors'));
});

it('compares what exhibitors offer, and reaches those who offer it', async () => {
  await openList();
  await openTarline();
  await phone.tap('kViewOnMap');
  // Its place on the plan opens by itself, and closes first.
  const place = phone.page.getByText(/^Booth Size/).filter({visible: true});
  await phone.see(place);
  await phone.back();
  await phone.miss(place);
  await phone.tap(phone.button('kGoBack'));
  await phone.tap(phone.page.getByRole('tab', {name: 'Offers'}));
  await phone.tap('kViewAllProducts');
  await phone.see(named('Key float'));
  await phone.tap(phone.button('kFilter'));
  await phone.tap(phone.page.getByRole('checkbox', {name: 'Rope', exact: true}));
  await phone.tap('kApplyText');
  await phone.miss(named('Key float'));
  await phone.tap(named('Hemp line 12 mm'));
  await phone.see(named('EUR 24'));
  await phone.back();
  await phone.tap(named('Climbing rope for masts'));
  await phone.see(named('EUR 89'));

  // The page of who offers it is open below and comes forward; its industry leads to others.
  await phone.tap(
    phone
      .button('kProductDetails')
      .or(phone.page.getByRole('button', {name: 'Tarline Ropes'}))
      .last(),
  );
  await phone.tap(phone.page.getByRole('tab', {name: 'Contact'}));
  await phone.tap(phone.page.getByRole('button', {name: 'Rigging'}));
  await phone.see(named('Gull & Sons'));
});

it('leaves a card at a booth once, and says when the booth is gone', async () => {
  await openList();
  await phone.tap(card('Northwind Rigging'));
  // Both rounds take the same steps; only the expected answer differs, because the second card
  // meets the one left in the first round.
  for (const answer of ['kVcardShared', 'kVcardAlreadyDropped'] as const) {
    await phone.tap('kDropVCard');
    await phone.tap('kSendvCardNow');
    await phone.see('kEnterMessage');
    await phone.field().last().fill('Please send me the price list.');
    // Somebody writes meanwhile, and is read at once.
    await phone.tell('push', {type: 'chat_push', associatedid: '9152'});
    await phone.tap(phone.field('kNewMessage'));
    await phone.tap(phone.button('kGoBack'));
    // This works only if the card form is still open behind the message that was just read.
    await phone.tap('kSendvCardNow');
    await phone.see(answer);
  }
  // The booth's page is open at this moment, so the app has to announce the removal and then fall
  // back to the list.
  await change({exhibitorid: 1302, isactive: false});
  await phone.see('kExhibitorDeleted');
  await phone.see('kBrowseByText');
  await phone.miss(card('Northwind Rigging'));
});

it('serves without a network what it has once loaded', async () => {
  await openList();
  await openTarline();
  // The tab shows that the booth's details have arrived; cutting the network earlier could leave
  // nothing to serve later.
  await phone.see(phone.page.getByRole('tab', {name: 'Offers'}));

  await phone.connect(false);
  // Starting while disconnected means the screens have to be filled from what the app stored.
  await phone.start();
  await phone.openMenu('exhibitor');
  // Capitals find "Tarline Ropes", so the search ignores case.
  await phone.field('kSearchNameBoothNo').fill('TARLINE');
  await phone.tap(card('Tarline Ropes'));
  await phone.tap(phone.page.getByRole('tab', {name: 'Offers'}));
  await phone.see(named('Hemp line 12 mm'));
  await phone.back();

  // A page that was never opened fills in by itself.
  await phone.field('kSearchNameBoothNo').fill('c04');
  await phone.tap(card('Estuary Lab'));
  await phone.see(named('We measure rivers, and lend you the instruments.'));
  await phone.connect(true);
  await phone.see(phone.page.getByRole('tab', {name: 'Offers'}));
});
