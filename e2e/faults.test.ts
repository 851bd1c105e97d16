import {type Locator} from 'playwright-core';

import {openPhone, type Phone, signInLink} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

/** A step that can't be done at once is not the one to do now. */
const soon = {timeout: 1000};

/** What Ana does on each screen of the road, the last one first. */
function steps(): [sign: Locator, step: () => Promise<void>][] {
  const {page, text, button, field} = phone;
  const event = page.getByText('Harbour Makers Forum', {exact: true}).last();
  const write = async (value: string) => {
    await field().fill(value, soon);
    await field().press('Enter', soon);
  };
  return [
    [button('kTryAgain'), () => button('kTryAgain').click(soon)],
    [button('kConfirm'), () => button('kConfirm').click(soon)],
    // The passcode was accepted, but the answer got lost: only a new one helps.
    [
      text('kInvalidPasscode'),
      async () => {
        await phone.back();
        await phone.miss('kInvalidPasscode');
      },
    ],
    [text('kEnterCodeToLogin'), async () => write(await phone.passcode('ana@demo.test'))],
    [text('kLoginFromDeeplink'), () => write('ana@demo.test')],
    [button('kEventMenu'), () => phone.tell('link', signInLink('ana', 2417, ''))],
    [text('kViewMoreText'), () => text('kViewMoreText').click(soon)],
    [event, () => event.click(soon)],
    [field(), () => field().fill('makers', soon)],
    [text('kSearchText'), () => text('kSearchText').click(soon)],
  ];
}

/** The dashboard names her to guests too; her own profile is in her menu alone, which is closed. */
const isIn = async () =>
  (await phone.page.getByRole('button', {name: /^Ana Ferreira MY PROFILE/i, includeHidden: true}).count()) > 0;

/** Takes Ana on until she is there, or fails when there is no way on. */
async function goOn(isThere: () => boolean | Promise<boolean>): Promise<void> {
  const end = Date.now() + 240_000;
  while (!(await isThere())) {
    if (Date.now() > end) throw new Error('There is no way on');
    for (const [sign, step] of steps()) {
      if (!(await sign.isVisible())) continue;
      // What a sign announces may go before it can be done.
      await step().catch(() => undefined);
      break;
    }
    await phone.page.waitForTimeout(200);
  }
}

beforeEach(() => {
  // The demo server reports the replies that break off.
  jest.spyOn(console, 'error').mockImplementation();
});

it('lets a patient user in though every request fails, breaks off and crawls at first', async () => {
  for (const match of ['search', 'appuser_devices', 'magicemail', 'verifytoken', 'mycontent', 'preview', 'thumb']) {
    for (const trouble of [{status: 500}, {cut: true}, {delay: 1500}]) await phone.fault({match, ...trouble});
  }
  await phone.start();
  await goOn(isIn);
});

it('goes on when the app was ended in the middle of any request', async () => {
  await phone.fault({match: '/api/', delay: 1000, times: 1000});
  await phone.fault({match: '/store/preview', delay: 1000, times: 1000});
  await phone.start();
  for (const name of [
    'search',
    'mycontent',
    'preview',
    'magicemail',
    'verifytoken',
    'post_common/appuser_devices',
    'users',
  ]) {
    let isSent = false;
    phone.page.on('request', request => (isSent ||= request.url().includes(name)));
    await goOn(() => isSent);
    await phone.kill();
    await phone.start();
  }
  await goOn(isIn);
});

it('lets go of a sign-in that gets no answer', async () => {
  await phone.page.clock.install();
  await phone.start();
  await phone.see('kSearchText');
  const hang = {delay: 600_000};
  await phone.fault({match: 'search', ...hang});
  const search = phone.page.waitForRequest(/search/);
  await phone.tell('link', signInLink('ana'));
  await search;
  await phone.page.clock.fastForward(20_000);
  await phone.tap('kSearchText');
  await phone.tell('link', signInLink('ana'));
  await phone.page.getByRole('checkbox').click();

  await phone.fault({match: 'magicemail', ...hang});
  const request = phone.page.waitForRequest(/magicemail/);
  await phone.tap(phone.button('kLoginText'));
  await request;
  await phone.page.clock.fastForward(20_000);
  await phone.tap('kTryAgain');
  await phone.tap(phone.button('kLoginText'));
  await phone.see(phone.button('kEventMenu'));
});
