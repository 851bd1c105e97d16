import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone({server: {surprises: true, build: {MR_EVENT_ID: '2417'}}});
  await phone.start();
});
afterEach(() => phone.close());

it('shows the advertisements that open over it once, also after another start', async () => {
  const skip = phone.button('kSkip');
  await phone.tap(skip);
  await phone.miss(skip);
  await phone.tap(skip);
  await phone.miss(skip);

  await phone.start();
  await phone.see(phone.button('kEventMenu'));
  await phone.page.waitForTimeout(1500);
  expect(await skip.count()).toBe(0);
});

it('runs an announcement at the pace of its length, but only when the screen is too narrow for it', async () => {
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
