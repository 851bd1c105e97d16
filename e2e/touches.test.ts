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
  const box = await card.boundingBox();
  if (!box) throw new Error(`"${text}" has gone`);
  const place = {x: box.x + Math.min(box.width / 2, 40), y: box.y + box.height / 2};
  const second = phone.page.evaluate(
    ({x, y}) =>
      new Promise<string | undefined>(resolve => {
        const find = () => document.elementFromPoint(x, y) as HTMLElement;
        const first = find().closest('[role=button]');
        const touch = () => {
          const found = find();
          found.click();
          resolve(found.closest('#root') ? found.outerHTML : undefined);
        };
        const look = () => void (first?.contains(find()) ? setTimeout(look, 10) : setTimeout(touch, 30));
        look();
      }),
    place,
  );
  await phone.page.touchscreen.tap(place.x, place.y);
  return second;
}

it('opens one page by a double touch, whatever kind of card it meets', async () => {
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
    ['meetings', 'Tide data over tea'],
    ['maps', 'The old dock'],
    ['news', 'The last ferry leaves later tonight'],
    ['survey', 'Your lunch'],
  ] as const) {
    await phone.openMenu(menu);
    await phone.see(shown(card));
    reached[menu] = await touchTwice(card);
    await phone.miss(phone.button('kEventMenu'));
    await phone.back();
    await phone.see(phone.button('kEventMenu'));
  }
  expect(Object.entries(reached).filter(([, element]) => element)).toEqual([]);
});
