/*
 * Checks touches that come too fast or last too long: a second touch on a card while its page
 * opens, quick touches of "Back", and a finger that is held and then lifted. Each test has a fresh
 * phone with Ana signed in. The double touch is timed inside the page itself, as a call from the
 * test would arrive too late, while real touches come through the browser's touchscreen or its
 * debugging protocol.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await phone.signIn('ana');
});
afterEach(() => phone.close());

const shown = (text: string | RegExp) => phone.page.getByText(text).filter({visible: true}).first();

/**
 * Touches a card, and the same place once more at the worst moment: when something else has just come to lie there.
 * Gives what of the app that touch has reached.
 */
async function touchTwice(text: string | RegExp): Promise<string | undefined> {
  const card = shown(text);
  await card.scrollIntoViewIfNeeded();
  let box: Awaited<ReturnType<typeof card.boundingBox>> = null;
  // The list has come to rest, and the touch that led here can't be taken for the first of the two.
  for (let before = ''; !box || before !== JSON.stringify(box);) {
    // Ends when two looks 400 ms apart find the same box. The first round compares with "null", so
    // there are at least two rounds, or 800 ms of rest.
    before = JSON.stringify(box);
    await phone.page.evaluate(() => new Promise(resolve => setTimeout(resolve, 400)));
    box = await card.boundingBox();
  }
  // Stays near the left edge: a card 300 wide is touched at 40, one 60 wide at its middle, 30.
  const place = {x: box.x + Math.min(box.width / 2, 40), y: box.y + box.height / 2};
  // Not awaited here: the page has to be watching before the first touch is made, and its answer
  // comes only after that.
  const second = phone.page.evaluate(
    ({x, y}) =>
      new Promise<string | undefined>(resolve => {
        // Of several such buttons the visible one belongs to the page with the list. Once it is
        // hidden, the next page has come to lie above.
        const menu = [...document.querySelectorAll('[aria-label="Event Menu"]')].find(button =>
          button.checkVisibility(),
        );
        const touch = () => {
          const found = document.elementFromPoint(x, y) as HTMLElement;
          // The click goes straight to the element at that point, without the driver's wait until
          // it is ready.
          found.click();
          resolve(found.closest('#root') ? found.outerHTML : undefined);
        };
        // A finger would not wait for a slow machine either.
        const look = () => void (menu?.checkVisibility() ? requestAnimationFrame(look) : touch());
        look();
      }),
    place,
  );
  await phone.page.touchscreen.tap(place.x, place.y);
  return second;
}

it('opens one page by a double touch, whatever kind of card it meets', async () => {
  // The topics come up at the first visit. They are seen and left here, so that they don't cover
  // the cards in the round below.
  await phone.openMenu('community');
  await phone.see('kInterestingTopics');
  await phone.back();
  await phone.miss('kInterestingTopics');
  const reached: Record<string, string | undefined> = {};
  for (const [menu, card] of [
    [201, 'Opening keynote: old wood, new boats'],
    ['speaker', 'Sam Okoye'],
    ['exhibitor', 'Cork & Copper'],
    ['sponsor', 'Bluecrane Energy'],
    ['attendee', 'Adam Reis'],
    ['social', /^Welcome to th/],
    ['community', 'Rope talk'],
    ['meetings', 'Sensors for the lock'],
    ['maps', 'The old dock'],
    ['news', 'The last ferry leaves later tonight'],
    ['survey', 'Your lunch'],
  ] as const) {
    await phone.openMenu(menu);
    await phone.see(shown(card));
    // The ways to look through the exhibitors show by themselves at first.
    if (menu === 'exhibitor') await phone.tap(phone.button('kClose'));
    reached[menu] = await touchTwice(card);
    // The menu button goes when a page opens, and a single "back" must bring it again. Had the
    // double touch opened two pages, one would still lie above the list.
    await phone.miss(phone.button('kEventMenu'));
    await phone.back();
    await phone.see(phone.button('kEventMenu'));
  }
  // Keeps the menus where the second touch reached something, so a failure names the menu and
  // shows the element.
  expect(Object.entries(reached).filter(([, element]) => element)).toEqual([]);
});

it('goes back a page with each touch of "Back", however quickly they follow', async () => {
  await phone.openMenu('speaker');
  await phone.tap(shown('Sam Okoye'));
  await phone.tap(shown('Opening keynote: old wood, new boats'));
  await phone.see('kSessionSpeakerText');
  // Measured once, so that the second touch falls on the same spot without waiting for the page to
  // change.
  const {x, y, width, height} = (await phone.button('kGoBack').boundingBox())!;
  // List, speaker and session lie on each other: two touches must lead back to the list, the page
  // with the menu button.
  for (let touch = 0; touch < 2; touch++) await phone.page.touchscreen.tap(x + width / 2, y + height / 2);
  await phone.see(phone.button('kEventMenu'));
});

it('keeps the reactions open when the finger that held the heart lifts', async () => {
  await phone.openMenu('social');
  const heart = phone.page.getByRole('button', {name: 'Reaction', exact: true}).filter({visible: true}).first();
  // A trial makes all the checks of a click, with scrolling and waiting for rest, but doesn't
  // press. The box read next is then where the heart stays.
  await heart.click({trial: true});
  const {x, y, width, height} = (await heart.boundingBox())!;
  // A tap of the touchscreen presses and lifts in one go. The protocol sends the two apart, so the
  // finger can stay down until the choices show.
  const finger = await phone.context.newCDPSession(phone.page);
  const point = {x: x + width / 2, y: y + height / 2};
  await finger.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints: [point]});
  const choice = phone.page.getByRole('dialog').getByRole('button', {name: '🔥', exact: true});
  await phone.see(choice);
  await finger.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []});
  // Gives the lifted finger time to close the choices, if it would, before one is touched.
  await phone.rest(500);
  await phone.tap(choice);
  await phone.see(heart.getByText('🔥'));
});
