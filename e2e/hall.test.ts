/*
 * Two phones on one back end play a listener, ana, and a moderator, host, and go through live
 * questions, polls and a crowded hall. enter fills the two shared variables and has to run first
 * in each test, because afterEach closes whatever they hold. Screens are reached by links, and
 * what one phone does is then looked for on the other. Counts read at once follow a step that has
 * waited for the page, while lost replies and double clicks check that nothing is stored twice.
 */
import {listeners, takePart} from './support/hall';
import {type Phone} from './support/openPhone';
import {closeTwo, openTwo} from './support/openTwo';
import {PASSCODE} from './support/startServer';

let ana: Phone;
/** That of whoever moderates the session: a speaker, or an organiser. */
let host: Phone;

/**
 * The account decides who moderates: sam, the speaker, unless a test names another, as the evening
 * of questions does with adam, the organiser. The server options are handed on untouched.
 */
async function enter(server = {}, account = 'sam'): Promise<void> {
  [ana, host] = await openTwo('ana', account, {server});
}
afterEach(() => closeTwo(ana, host));

const follow = (phone: Phone, link: string) => phone.tell('link', `harbour://demo/open/2417/${link}`);

/** The list of questions loads itself anew every ten seconds, and at once for whoever comes back to it. */
async function reopen(phone: Phone): Promise<void> {
  // The event menu has to be back before the link is followed, so that the list is entered afresh
  // and not merely left standing. The session is fixed: this helps for 2024 alone.
  await phone.tap(phone.button('kGoBack'));
  await phone.see(phone.button('kEventMenu'));
  await follow(phone, 'liveqa?sid=2024');
}

/**
 * Of several visible matches the last in the document counts, which also spares the strict rule of
 * Playwright that an action needs exactly one element.
 */
const shown = (phone: Phone, text: string | RegExp) => phone.page.getByText(text).filter({visible: true}).last();
const button = (phone: Phone, name: string | RegExp) =>
  phone.page.getByRole('button', {name}).filter({visible: true}).last();

it('brings a question to the hall once a moderator has published it, and its answer to who asked', async () => {
  await enter();
  const question = 'How long does a plank float?';
  const asked = (phone: Phone) => phone.page.getByText(question, {exact: true}).filter({visible: true});
  for (const phone of [ana, host]) {
    await follow(phone, 'liveqa?sid=2024');
    await phone.see(shown(phone, /^No Live QA/));
  }
  await ana.tap(ana.page.getByRole('radio', {name: 'As anonymous'}));
  await ana.field().fill(question);
  // Two quick clicks must post one question, which the count on the host's phone confirms below.
  await ana.button('kSubmitText').dblclick();
  await ana.see('kQuestionPosted');

  // By itself.
  await host.see(asked(host));
  // count() doesn't wait. It means something here because the line above has already waited for
  // the question to appear.
  expect(await asked(host).count()).toBe(1);
  // Until it is approved, even the person who asked doesn't find the question in the list.
  expect(await asked(ana).count()).toBe(0);
  await host.button('kApproveText').dblclick();
  await host.tap(asked(host));
  await host.field().fill('Longer than a ferry.');
  await host.tap(host.button('kSubmitText'));
  await host.see(shown(host, 'Longer than a ferry.'));

  await reopen(ana);
  await ana.see(asked(ana));
  await ana.see(shown(ana, 'Anonymous'));
  await ana.tap(asked(ana));
  await ana.see('kDetailsText');
  await ana.see(shown(ana, 'Longer than a ferry.'));
});

it('lets an organiser run an evening of questions: refuse, approve, pin, delete, and let all through', async () => {
  await enter({}, 'adam');
  // A card is itself a button with further buttons inside. An outer element precedes its children
  // in the document, so first() takes the card and not something within it.
  const card = (phone: Phone, question: string) =>
    phone.page.getByRole('button').filter({hasText: question}).filter({visible: true}).first();
  const ask = async (question: string) => {
    await ana.field().fill(question);
    await ana.tap(ana.button('kSubmitText'));
    // With that the list loads anew.
    await ana.see('kQuestionPosted');
  };
  const [nets, advert, supper] = ['Who mends the nets?', 'Who buys my boat?', 'What is for supper?'];
  await follow(ana, 'liveqa?sid=2024');
  // Its answer gets lost, and Ana sends it again.
  await ana.fault({match: 'POST /api/morvella/_table/live_qa', cut: true});
  await ana.field().fill(nets);
  await ana.tap(ana.button('kSubmitText'));
  await ana.see('kSomethingWentWrongMsg');
  await ask(nets);
  await ask(advert);

  await follow(host, 'liveqa?sid=2024');
  await host.tap(card(host, advert).getByRole('button', {name: 'Delete'}));
  await host.miss(card(host, advert));
  // This question was sent twice, the first time with its answer lost, and must still stand there
  // once.
  expect(await host.page.getByText(nets, {exact: true}).filter({visible: true}).count()).toBe(1);
  await host.tap(card(host, nets).getByRole('button', {name: 'Approve'}));
  await host.tap(host.page.getByRole('switch', {name: 'Auto Publish'}));
  // The switch has to show its new state before Ana asks again, or her question could arrive while
  // approval is still needed.
  await host.see(host.page.getByRole('switch', {name: 'Auto Publish', checked: true}));

  await ask(supper);
  await ana.see(card(ana, supper));
  await ana.see(card(ana, nets));
  expect(await card(ana, advert).count()).toBe(0);
  const isAbove = async (upper: string, lower: string) => {
    // A card without a box yields NaN, and any comparison with NaN is false, so a missing card
    // can't pass as being in order. With tops at 200 and 320 the first is above the second.
    const [first, second] = await Promise.all([upper, lower].map(question => card(ana, question).boundingBox()));
    return (first?.y ?? NaN) < (second?.y ?? NaN);
  };
  // The order before pinning is checked so that the reversed order further down can be put down to
  // the pin.
  expect(await isAbove(nets, supper)).toBe(true);

  await reopen(host);
  await host.see(card(host, supper));
  expect(await card(host, supper).getByRole('button', {name: 'Approve'}).count()).toBe(0);
  // The wait starts before the tap, since a quick answer would otherwise be missed. Ana reopens
  // her list once the answer is there, and so loads it with the pin.
  const isPinned = host.page.waitForResponse(answer => answer.request().method() === 'PATCH');
  await host.tap(card(host, supper).getByRole('button', {name: 'Pin post'}));
  await isPinned;
  await reopen(ana);
  // reopen doesn't wait for the list itself, so the order is asked for every 100 ms. If it never
  // changes, the time limit of the test ends the loop.
  while (!(await isAbove(supper, nets))) await ana.page.waitForTimeout(100);

  await host.tap(card(host, nets).getByRole('button', {name: 'More'}));
  await host.tap('kDeletePost');
  await host.tap(host.button('kDeleteText'));
  await host.see('kDeletedSuccess');
  await reopen(ana);
  await ana.miss(card(ana, nets));
  await ana.see(card(ana, supper));
});

it('takes a vote once though its reply gets lost, and lets the speaker run the polls', async () => {
  await enter();
  await ana.tell('push', {type: 'poll', associatedid: '3401', parentassociatedid: '2001'});
  await ana.tap(ana.page.getByRole('button', {name: 'View Poll', exact: true}));
  await ana.tap(ana.page.getByRole('radio', {name: /^Steel/}));
  // A second touch moves the choice from one radio button to the other, so a single option goes
  // out.
  await ana.tap(ana.page.getByRole('radio', {name: /^Rope/}));
  await ana.fault({match: 'POST /api/morvella/_table/poll_results', cut: true});
  // A double click and a lost reply together: the vote may be sent again, and the back end has to
  // recognise it.
  await ana.button('kSubmitText').dblclick();
  await ana.see('kAlreadyVoted');
  await ana.see(button(ana, '4 votes'));
  await ana.see(button(ana, '2 votes'));

  await follow(host, 'livepoll?sid=2001');
  await host.tap(host.page.getByRole('button', {name: 'View Poll', exact: true}).first());
  await host.tap(button(host, '4 votes'));
  await host.see(shown(host, 'Ana Ferreira'));
  // Escape closes the list of voters, and the poll behind it is free again for the next taps.
  await host.page.keyboard.press('Escape');
  await host.miss(shown(host, 'Ana Ferreira'));

  await host.tap(host.button('kAddPollText'));
  await host.page.getByPlaceholder('Enter title').fill('Oak or elm?');
  await host.page.getByPlaceholder('Enter option').nth(0).fill('Oak');
  // One option out of two is filled in, which isn't enough to save. The form stays open with its
  // title and first option.
  await host.tap(host.button('kSaveText'));
  await host.see('kPollOptionsRequired');
  await host.page.getByPlaceholder('Enter option').nth(1).fill('Elm');
  await host.fault({match: 'POST /api/morvella/_table/poll_questions', cut: true});
  await host.button('kSaveText').dblclick();
  await host.see('kAccessDenied');
  // The form has survived the lost reply, so the same poll is saved again. The count below shows
  // that all these attempts have made one poll.
  await host.tap(host.button('kSaveText'));
  await host.miss('kPollPSNote');
  const added = host.page.getByText('Oak or elm?', {exact: true}).filter({visible: true});
  await host.see(added);
  expect(await added.count()).toBe(1);
  // The Tab key reaches what a swipe uncovers.
  await button(host, 'Archive').focus();
  await host.tap(button(host, 'Archive'));
  await host.miss(added);
  // The switch brings archived polls into the list, which proves that archiving hid the poll and
  // didn't delete it.
  await host.tap(host.page.getByRole('switch'));
  await host.see(added);
});

it('counts three hundred people who vote, ask and like at once', async () => {
  const hall = 300;
  await enter({attendees: hall});
  // Has to come before anybody asks: with it questions reach the list without a moderator.
  await ana.dev('row', {table: 'event', eventid: 2417, isautopublish_qa: 1});
  await follow(ana, 'liveqa?sid=2001');
  await ana.see(shown(ana, 'Which tar do you use?'));
  await follow(host, 'livepoll?sid=2001');
  await host.tap(host.page.getByRole('button', {name: 'View Poll', exact: true}).nth(2));

  const people = listeners(hall);
  expect(people).toHaveLength(hall);
  const server = {base: ana.base, apiKey: 'journeys', passcode: PASSCODE};
  // Everybody takes part at the same time, and each person yields the statuses of four requests.
  // Those with another outcome remain in the filtered list, so a failure shows what they got.
  const replies = await Promise.all(people.map((person, place) => takePart(server, person, place)));
  // Of two votes of the same person one is refused.
  expect(replies.filter(statuses => statuses.join() !== '200,200,200,400')).toEqual([]);

  // Sam's own like was there before.
  await ana.see(button(ana, `Reaction: ${hall + 1}`));
  /** Scrolls on and tells whether so many different questions have come by. */
  const hasShown = (questions: number) => {
    // This function runs inside the page and sees nothing of the test but its argument. What it
    // has to remember from one call to the next therefore hangs on window.
    const page = window as unknown as {seen?: Set<string>; list?: Element};
    const rest = (element: Element) => element.scrollHeight - element.clientHeight;
    // The list is taken to be the visible scrolling element with the most left to scroll. It is
    // looked up once and then kept.
    page.list ??= Array.from(document.querySelectorAll('*'))
      .filter(element => element.checkVisibility() && getComputedStyle(element).overflowY === 'auto')
      .sort((one, other) => rest(other) - rest(one))[0];
    page.seen ??= new Set();
    for (const question of document.body.innerText.match(/Is \d+ a lucky number/g) ?? []) page.seen.add(question);
    // Steps of 400 pixels, then back to the top. With 1000 to scroll the positions are 0, 400,
    // 800, 1000 and 0 again; the added 1 allows for fractions of a pixel at the end.
    page.list.scrollTop = page.list.scrollTop + 1 < rest(page.list) ? page.list.scrollTop + 400 : 0;
    return page.seen.size === questions;
  };
  // A question must be on the screen before hasShown picks its list, because that choice is not
  // made again.
  await ana.see(shown(ana, /lucky number/));
  await ana.page.waitForFunction(hasShown, hall, {polling: 50});
  await host.tap(host.button('kGoBack'));
  await follow(host, 'livepoll?sid=2001');
  await host.tap(host.page.getByRole('button', {name: 'View Poll', exact: true}).nth(2));
  // 200 and 100 make the 300 people in the hall, so the refused second votes are not counted.
  await host.see(button(host, '200 votes'));
  await host.see(button(host, '100 votes'));
});
