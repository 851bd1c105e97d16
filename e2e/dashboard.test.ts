import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

afterEach(() => phone.close());

const openAsGuest = async () => {
  phone = await openPhone({server: {surprises: true, build: {MR_EVENT_ID: '2417'}}});
  await phone.start();
};
const named = (text: string | RegExp) => phone.page.getByText(text).filter({visible: true}).first();
const goBack = async () => {
  await phone.tap(phone.button('kGoBack'));
  await phone.see('kQuickLinksText');
};

it('leads with one touch to what is on and to what is new, also without a network', async () => {
  phone = await openPhone();
  await phone.signIn('ana');
  await phone.connect(false);
  await phone.start();

  const session = named('Opening keynote: old wood, new boats');
  await phone.tap(session);
  await phone.miss('kQuickLinksText');
  await phone.see(session);
  await goBack();

  await phone.connect(true);
  const message = named('Bring the small car. Or a big friend.');
  await phone.tap(message);
  await phone.miss('kQuickLinksText');
  await phone.see(message);
  await goBack();
  // It has been read.
  await phone.miss('kGotNewMessage');

  const first = named(/wants to connect with you/);
  await first.scrollIntoViewIfNeeded();
  const {x, y, width} = (await first.boundingBox()) ?? {x: 0, y: 0, width: 0};
  const {mouse} = phone.page;
  await mouse.move(x + width / 2, y + 5);
  await mouse.down();
  await mouse.move(x + width / 2 - 150, y + 5, {steps: 10});
  await mouse.up();
  await phone.miss(first);
  await phone.tap(named(/posted a new post in the social feed/));
  await phone.miss('kQuickLinksText');
  await goBack();

  await phone.tap(phone.page.getByRole('button', {name: 'News', exact: true}).last());
  await phone.miss('kQuickLinksText');
  await phone.see(named('The last ferry leaves later tonight'));
});

it('helps somebody new to a picture and interests, and takes no refusal for a success', async () => {
  phone = await openPhone();
  await phone.signIn('nora');
  // Each first thing that she does completes a challenge.
  await phone.page.addLocatorHandler(phone.text('kCongratulations'), () => phone.page.keyboard.press('Escape'));
  const rope = phone.page.getByRole('checkbox', {name: 'Rope'});
  const answer = async () => {
    const reply = phone.page.waitForResponse(/userinterests/);
    await phone.tap(rope);
    return (await reply).ok();
  };
  await phone.fault({match: 'userinterests', status: 500});
  expect(await answer()).toBe(false);
  await phone.see(rope.and(phone.page.locator('[aria-checked=false]')));
  // Other people now suit her.
  const suggestions = phone.page.waitForRequest(request => Boolean(request.postData()?.includes('suggestions')));
  expect(await answer()).toBe(true);
  await suggestions;
  await phone.miss('kAddInterestAndConnect');

  await phone.tap('kAddPictureText');
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap('kChooseFromGalleryText')]);
  await chooser.setFiles('docs/screenshots/people.jpg');
  await phone.miss('kAddPictureText');
  await phone.see('kProfileUpdated');
});

it('shows the advertisements that open over it once, also after another start', async () => {
  await openAsGuest();
  const skip = phone.button('kSkip');
  for (const _ad of ['over everything', 'over the dashboard']) {
    // The next one comes soon: only this one's own button tells that it has gone.
    const button = await skip.elementHandle();
    // It is skipped or opened, nothing else.
    await phone.back();
    await phone.rest(500);
    await phone.tap(skip);
    await button?.waitForElementState('hidden');
  }

  await phone.start();
  await phone.see(phone.button('kEventMenu'));
  await phone.rest(1500);
  expect(await skip.count()).toBe(0);
});

it('runs an announcement at the pace of its length, but only when the screen is too narrow for it', async () => {
  await openAsGuest();
  const text = 'Lunch is served on the quay from 12:30. Bring your badge.';
  const runningFor = (duration: number) =>
    phone.page.waitForFunction(
      expected => {
        const isLine = (node: Node | null | undefined) => node?.textContent === expected.text;
        const run = document.getAnimations().find(each => isLine((each.effect as KeyframeEffect).target));
        const isShown = document.body.textContent.includes(expected.text);
        return isShown && (run?.effect?.getTiming().duration ?? 0) === expected.duration;
      },
      {text, duration},
    );
  await runningFor(100 * text.length);
  await phone.page.setViewportSize({width: 700, height: 900});
  await runningFor(0);
});
