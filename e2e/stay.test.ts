/*
 * Checks that a signed-in user stays where they belong while events switch, the network drops, the
 * app is killed or the session runs out, and that the stay ends when the event or the account
 * does. The tests change the world around the app through `tell`, `fault`, `dev` and routes, then
 * look at what it shows. Waits for a request or an answer are set up before the step that causes
 * it, since one that has already passed would be missed.
 */
import {type ElementHandle} from 'playwright-core';

import {code} from '../server/domain/codes';
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

afterEach(() => phone.close());

/**
 * Looked up anew at each call, because `kill` puts another page in place of the old one.
 */
const title = (name: string) => phone.page.getByText(name, {exact: true}).last();

/** The app asks for news of the event as soon as the network is back. */
async function reconnect(): Promise<void> {
  const answer = phone.page.waitForResponse(/get_common\/mycontent/);
  await phone.tell('network', false);
  // The app must have noticed the loss before the network returns, or there would be no
  // reconnection to react to.
  await phone.see('kNoInternet');
  await phone.tell('network', true);
  await answer;
}

it('takes the user to another event of theirs without a new sign-in, and to the right one after a restart', async () => {
  phone = await openPhone();
  await phone.signIn('ana');
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap('kSwitch');
  await phone.tap(title('Harbour Partner Day'));
  await phone.tap('kNoText');
  await phone.miss('kSwitchEventConfirm');
  await phone.tell('network', false);
  await phone.tap(title('Harbour Partner Day'));
  await phone.tap('kYesText');
  await phone.see('kNoInternetMsg');
  await phone.tell('network', true);
  await phone.miss('kNoInternet');
  await phone.tap(title('Harbour Partner Day'));
  await phone.tap('kYesText');
  // Functions, so that the restart runs only after the first round: the same checks hold right
  // after the switch and after a new start.
  for (const start of [() => phone.miss('kSwitchEventConfirm'), () => phone.start()]) {
    await start();
    await phone.tap(phone.button('kEventMenu'));
    await phone.see(title('Ana Ferreira'));
    await phone.see(title('Harbour Partner Day'));
  }

  // On the way back the system ends the app.
  await phone.fault({method: 'POST', match: 'appuser_devices', delay: 600_000});
  const leaves = phone.page.waitForRequest(/post_common\/appuser_devices/);
  await phone.tap('kSwitch');
  await phone.tap(title('Harbour Makers Forum'));
  await phone.tap('kYesText');
  // The request has left, but its answer is held back for ten minutes. The app is killed in
  // between, and the next start must still come up in the other event.
  await leaves;
  await phone.kill();
  await phone.start();
  await phone.tap(phone.button('kEventMenu'));
  await phone.see(title('Ana Ferreira'));
  await phone.see(title('Harbour Makers Forum'));
});

it('asks one question after the other, and none over an advertisement or the opened menu', async () => {
  // With `surprises` the phone starts without saved answers, and no handler dismisses the
  // notification question.
  phone = await openPhone({server: {surprises: true}});
  await phone.signIn('ana');
  const skip = phone.button('kSkip');
  const questions = [phone.text('kNotificationAccessSubtitle'), phone.text('kCalendarAccessSubtitle')];
  // `isVisible` does not wait, so each check below first rests two seconds to give a question time
  // to come up wrongly.
  const shown = async () => Promise.all(questions.map(question => question.isVisible()));
  const menu = (await phone.button('kEventMenu').elementHandle()) as ElementHandle<HTMLElement>;
  for (const isLast of [false, true]) {
    await phone.see(skip);
    await phone.rest(2000);
    expect(await shown()).toEqual([false, false]);
    // The next one comes soon: only this one's own button tells that it has gone. Behind the last one waits the
    // question: the page itself opens the menu before that, however slow the machine is.
    const button = (await skip.elementHandle()) as ElementHandle<HTMLElement>;
    await button.evaluate(
      (node, next) =>
        new Promise<void>(resolve => {
          node.click();
          // Looks once per frame whether the button has left the page. After the first
          // advertisement `next` is null and nothing more happens; after the second the menu is
          // clicked in that same frame, before a question can slip in.
          const goOn = () => (node.isConnected ? requestAnimationFrame(goOn) : resolve(next?.click()));
          goOn();
        }),
      isLast ? menu : null,
    );
  }
  await phone.rest(2000);
  expect(await shown()).toEqual([false, false]);
  await phone.back();
  await phone.see(questions[0]);
  await phone.tap(phone.button('kContinueText'));
  // The system's own question.
  const allow = phone.page.getByRole('button', {name: 'Allow', exact: true});
  await phone.see(allow);
  await phone.rest(2000);
  expect(await shown()).toEqual([false, false]);
  await phone.tap(allow);
  // The next one comes when the user is back on the dashboard from what they wanted.
  for (const entry of ['attendee', 'kOverviewText']) {
    await phone.rest(2000);
    expect(await shown()).toEqual([false, false]);
    await phone.openMenu(entry);
  }
  await phone.see(questions[1]);
});

it('tells the user within half a minute that the event has ended, and sends the leads that still wait', async () => {
  phone = await openPhone();
  // Must come before the sign-in, so that the app's timers run on the clock that is moved forward
  // later.
  await phone.page.clock.install();
  await phone.signIn('erin');
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(phone.button('KLeadRetrival'));
  await phone.tap(phone.button('kScanQRText'));
  await phone.tell('network', false);
  const field = phone.page.getByRole('textbox', {name: 'Code', exact: true});
  await field.fill(code('U', 9221));
  await field.press('Enter');
  await phone.see('KLeadHasAdded');
  await phone.dev('row', {table: 'event', eventid: 2417, isover: 1});
  // Recognised by what the request carries, not by its address; requests without a body give
  // undefined, which counts as no match.
  const lead = phone.page.waitForResponse(answer => !!answer.request().postData()?.includes('validateqrcode'));
  await phone.tell('network', true);
  // 21 seconds pass at once, which stays within the promised half minute.
  await phone.page.clock.fastForward(21_000);
  await phone.tap('kOk');
  expect(await (await lead).json()).toMatchObject({resource: {id: 9221, code: 'scanned'}});
  await phone.see('kSearchText');
});

it('renews a session that has run out, and ends the stay once the account is deleted', async () => {
  phone = await openPhone();
  await phone.signIn('ana');
  // A firewall takes a full hall for an attack.
  await phone.context.route(/\/api\//, route =>
    route.fulfill({status: 403, contentType: 'text/html', body: '<h1>Forbidden</h1>'}),
  );
  // Refused twice in a row, the user must still be signed in afterwards.
  for (let times = 0; times < 2; times++) await reconnect();
  await phone.context.unrouteAll({behavior: 'wait'});

  await phone.dev('expire');
  const renewal = phone.page.waitForResponse(/user\/session/);
  await reconnect();
  expect((await renewal).ok()).toBe(true);
  await phone.tap(phone.button('kEventMenu'));
  await phone.see(title('Ana Ferreira'));

  // Whatever the app asks for first is refused.
  await phone.dev('row', {table: 'appuser', appuserid: 9151});
  // `reconnect` would wait for one particular answer, but here another request may be refused
  // first.
  await phone.tell('network', false);
  await phone.tell('network', true);
  await phone.see('kSessionExpired');
  await phone.see('kSearchText');
});
