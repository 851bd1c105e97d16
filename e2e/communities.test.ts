import {type Phone} from './support/openPhone';
import {closeTwo, openTwo} from './support/openTwo';

let ana: Phone;
let adam: Phone;

beforeAll(async () => {
  [ana, adam] = await openTwo('ana', 'adam');
  for (const phone of [ana, adam]) {
    // A completed challenge is celebrated over whatever is open.
    await phone.page.addLocatorHandler(phone.text('kCongratulations'), () => phone.page.keyboard.press('Escape'));
    await phone.openMenu('community');
    await phone.see('kInterestingTopics');
    await phone.back();
    await phone.miss('kInterestingTopics');
  }
});
afterAll(() => closeTwo(ana, adam));

const shown = (phone: Phone, text: string) => phone.page.getByText(text, {exact: true}).filter({visible: true});
const button = (phone: Phone, name: string) => phone.page.getByRole('button', {name, exact: true});

/** A link tells the app no more than the community's id. */
const follow = (phone: Phone) => phone.tell('link', 'harbour://demo/open/2417/community?id=408');

async function askToJoin(): Promise<void> {
  await follow(ana);
  const answer = ana.page.waitForResponse(/_table\/communitymember/);
  await ana.tap('kRequestToJoinText');
  await answer;
  await ana.miss('kRequestToJoinText');
}

/** Ana sends a photo to the group, and something goes wrong. */
async function sendPhoto(caption: string, fault: Parameters<Phone['fault']>[0]): Promise<void> {
  await ana.fault(fault);
  await ana.tap(ana.button('kAddFile'));
  const [chooser] = await Promise.all([ana.page.waitForEvent('filechooser'), ana.tap('kImageGallery')]);
  await chooser.setFiles('src/assets/images/gamification/quest.webp');
  await ana.field('kAddCaption').fill(caption);
  await ana.tap(ana.button('kSubmitText'));
  await ana.see(shown(ana, caption));
  await ana.miss(ana.field('kAddCaption'));
}

/** The buttons beside somebody in the list of members. */
const beside = (name: string, answer: string) =>
  adam.page
    .locator('div')
    .filter({hasText: name})
    .filter({has: button(adam, answer)})
    .last()
    .getByRole('button', {
      name: answer,
      exact: true,
    });

it('keeps a private group to those who were let in, and neither loses nor doubles what they say', async () => {
  await askToJoin();
  await follow(ana);
  await ana.see('kCancelRequestText');
  await ana.tap('kCancel');
  await ana.miss('kCancelRequestText');

  await adam.tap(shown(adam, 'Bridge radio'));
  await adam.tap(adam.button('kSettings'));
  await adam.tap(beside('Ana Ferreira', 'Reject'));
  await adam.miss(shown(adam, 'Join Requests (1)'));
  await adam.back();
  await adam.miss('kManageText');

  await askToJoin();
  await adam.tap(adam.button('kSettings'));
  await adam.tap(beside('Ana Ferreira', 'Accept'));
  await adam.see(shown(adam, 'Members (4)'));
  await adam.back();
  await adam.miss('kManageText');

  await follow(ana);
  await ana.see(shown(ana, 'Seen you. The quay is free until noon.'));
  await ana.fault({match: 'POST /api/morvella/_table/communitypostcomment', cut: true});
  await ana.field().fill('Which gate is open?');
  await ana.tap(ana.button('kSubmitText'));
  await adam.see(shown(adam, 'Which gate is open?'));
  await sendPhoto('Gate 2 in the fog', {match: '/community/comments/', status: 500});
  await sendPhoto('Gate 2 without fog', {match: 'POST /api/morvella/_table/communitypostcomment', cut: true});
  await adam.see(shown(adam, 'Gate 2 without fog'));
  await adam.field().fill('Gate 2, until midnight.');
  await adam.tap(adam.button('kSubmitText'));
  await ana.see(shown(ana, 'Gate 2, until midnight.'));
  for (const phone of [ana, adam]) {
    for (const text of ['Which gate is open?', 'Gate 2 without fog']) expect(await shown(phone, text).count()).toBe(1);
  }
  // What never left the phone waits there.
  expect(await shown(ana, 'Gate 2 in the fog').count()).toBe(1);
  expect(await shown(adam, 'Gate 2 in the fog').count()).toBe(0);

  await adam.tap(adam.button('kSettings'));
  await adam.tap(beside('Ana Ferreira', 'Reject'));
  await adam.see(shown(adam, 'Members (3)'));
  await adam.back();
  await adam.miss('kManageText');
  await ana.tap(ana.button('kGoBack'));
  await follow(ana);
  await ana.see('kRequestToJoinText');
  expect(await shown(ana, 'Which gate is open?').count()).toBe(0);
  await ana.tap('kCancel');
  await ana.miss('kRequestToJoinText');
  await adam.tap(adam.button('kGoBack'));
});

it('saves a post and what is said to it once, though the first answers get lost', async () => {
  const title = 'Found: one left glove';
  await ana.tap(shown(ana, 'Rope talk').first());
  await ana.tap(ana.button('kCreateNewPost'));
  await ana.page.getByLabel('Post Title').fill(title);
  await ana.page.getByLabel('Post Details').fill('It smells of tar and lies at the info desk.');
  await ana.fault({match: 'POST /api/morvella/_table/communitypost', cut: true});
  await ana.tap('kPostText');
  await ana.see('kSomethingWentWrongMsg');
  await ana.tap('kPostText');
  await ana.see(shown(ana, title));
  expect(await shown(ana, title).count()).toBe(1);

  await adam.tap(shown(adam, 'Rope talk').first());
  await adam.tap(shown(adam, title));
  await adam.field().fill('That is my right one');
  await adam.fault({match: 'POST /api/morvella/_table/communitypostcomment', cut: true});
  const answer = adam.page.waitForEvent('requestfailed', request => request.method() === 'POST');
  await adam.tap(adam.button('kSubmitText'));
  await answer;
  await adam.tap(adam.button('kSubmitText'));
  await adam.see(shown(adam, 'That is my right one'));

  await ana.tap(shown(ana, title));
  await ana.see(shown(ana, 'That is my right one'));
  expect(await shown(ana, 'That is my right one').count()).toBe(1);
});
