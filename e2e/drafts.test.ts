import {type Locator} from 'playwright-core';

import {openPhone, type Phone, signInLink} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  phone = await openPhone();
});
afterEach(() => phone.close());

const shown = (text: string) => phone.page.getByText(text, {exact: true}).filter({visible: true});
const input = (label: string) => phone.page.getByRole('textbox', {name: label, exact: true});

/** Something that people write. */
type Kind = {
  who: string;
  open: () => Promise<void>;
  field: () => Locator;
  /** For what is new each time: how it is sent, and where it is stored. */
  save?: () => Promise<void>;
  table?: string;
};

const post: Kind = {
  who: 'ana',
  open: async () => {
    await phone.openMenu('social');
    await phone.tap('kCreateNewPost');
  },
  field: () => phone.field('kWriteAndPostText'),
  save: () => phone.tap('kPostText'),
  table: 'socialfeed',
};
const comment: Kind = {
  who: 'ana',
  open: async () => {
    await phone.openMenu('social');
    await phone.tap(shown('What shall we name the forum boat?').first());
  },
  field: () => phone.field('kJustWriteAComment'),
  save: () => phone.tap(phone.button('kSubmitText')),
  table: 'socialfeedcomments',
};
const note: Kind = {
  who: 'ana',
  open: async () => {
    await phone.tap(phone.button('kEventMenu'));
    await phone.tap(phone.button('kNotesText'));
    await phone.tap(phone.button('kNewNote'));
  },
  field: () => phone.field('kAddYouNote'),
  save: () => phone.tap(phone.button('kDoneText')),
  table: 'appuser_notes',
};
const company: Kind = {
  who: 'erin',
  open: async () => {
    await phone.tap(phone.button('kEventMenu'));
    await phone.tap('kExhibitorDashboard');
    await phone.tap(phone.button('kEdit'));
    await phone.see(input('About'));
  },
  field: () => input('About'),
};
const product: Kind = {
  who: 'erin',
  open: async () => {
    await company.open();
    // Whoever looks at another one first still finds what was begun.
    await phone.tap(
      phone.page
        .getByRole('button', {name: /^Hemp line/})
        .locator('xpath=following::*[@aria-label="Edit"]')
        .first(),
    );
    await phone.see(input('Title'));
    await phone.back();
    await phone.miss(input('Title'));
    await phone.tap(phone.page.getByRole('button', {name: 'Add Products', exact: true}));
  },
  field: () => input('Title'),
};
const lead: Kind = {
  who: 'erin',
  open: async () => {
    await phone.tap(phone.button('kEventMenu'));
    await phone.tap(phone.button('KLeadRetrival'));
    await phone.tap(phone.page.getByRole('tab', {name: 'Leads'}));
    await phone.tap(phone.page.getByRole('button').filter({hasText: 'Maren Sato'}));
  },
  field: () => input('What was said'),
};

/** The system ends the app, and the user opens it again. */
async function restart(): Promise<void> {
  await phone.kill();
  await phone.start();
}

it.each<[string, Kind]>([
  ['a post', post],
  ['a comment', comment],
  ['a note', note],
  ['a company’s text', company],
  ['a product', product],
])('%s outlives the app but not its screen, and never becomes the next one', async (_kind, kind) => {
  const {who, open, field, save, table} = kind;
  await phone.signIn(who);
  await open();
  const before = await field().inputValue();
  await field().fill('Half a sen');
  await restart();
  await open();
  expect(await field().inputValue()).toBe('Half a sen');
  await phone.back();
  await phone.miss(field());
  await phone.start();
  await open();
  expect(await field().inputValue()).toBe(before);
  if (!save) return;

  await field().fill('The first');
  // It arrives, but the answer does not.
  await phone.fault({match: `POST /api/morvella/_table/${table}`, cut: true});
  const lost = phone.page.waitForEvent('requestfailed', request => request.method() === 'POST');
  await save();
  await lost;
  await restart();
  await open();
  expect(await field().inputValue()).toBe('');
  await field().fill('The second');
  await save();
  await phone.see(shown('The second').first());
  await phone.see(shown('The first').first());
  expect(await shown('The first').count()).toBe(1);
});

const follow = (link: string) => phone.tell('link', `harbour://demo/open/2417/${link}`);

/** What people write in passing, on pages that lie over each other until the system ends the app. */
it.each<[string, Pick<Kind, 'open' | 'field'>[]]>([
  [
    'ana',
    [
      {
        open: async () => {
          await phone.openMenu('kMyAgenda');
          await phone.tap(phone.page.getByRole('tab', {name: 'My Activity'}));
          await phone.tap(phone.button('kAddActivity'));
        },
        field: () => phone.field('KTitle'),
      },
      {open: () => follow('message?id=5001&sid=9152'), field: () => phone.field('kNewMessage')},
      {open: () => follow('liveqa?sid=2024'), field: () => phone.field('kAskQuestion')},
      {open: () => follow('session?id=2001'), field: () => phone.field('kJustWriteAComment')},
      {open: () => follow('session?id=2004'), field: () => phone.field('kJustWriteAComment')},
    ],
  ],
  [
    'adam',
    [
      {
        open: async () => {
          await follow('livepoll?sid=2001');
          await phone.tap(phone.button('kAddPollText'));
        },
        field: () => phone.field('kAskURLike'),
      },
      {
        open: async () => {
          await follow('session?id=2001');
          await phone.tap(phone.button('kEdit'));
        },
        field: () => input('Title'),
      },
    ],
  ],
])('%s finds everything that was being typed, each in its own place', async (who, kinds) => {
  await phone.signIn(who);
  for (const [place, {open, field}] of kinds.entries()) {
    await open();
    await field().fill(`Half a sentence ${place}`);
  }
  await restart();
  for (const [place, {open, field}] of kinds.entries()) {
    await open();
    expect(await field().inputValue()).toBe(`Half a sentence ${place}`);
  }
});

it('still answers the same comment after the app has ended, as long as that is there', async () => {
  const answered = {table: 'socialfeedcomments', socialfeedcommentid: 4999};
  await phone.dev('row', {...answered, socialfeedid: 4003, commentbyid: 9002, comments: 'Gull!'});
  await phone.signIn('ana');
  await comment.open();
  await phone.tap(phone.button('kReplyText'));
  await comment.field().fill('Half a sen');
  await restart();
  await comment.open();
  await phone.see('kReplyingTo');
  await phone.kill();
  await phone.dev('row', answered);
  await phone.start();
  await comment.open();
  await phone.miss('kReplyingTo');
  expect(await comment.field().inputValue()).toBe('Half a sen');
});

it('offers again what could not be saved after its screen had closed', async () => {
  await phone.signIn('erin');
  await lead.open();
  await lead.field().fill('Half a sen');
  await phone.page.route(/_table\/userscans/, async route => {
    if (route.request().method() !== 'PATCH') return route.fallback();
    await phone.miss(lead.field());
    return route.fulfill({status: 500, json: {error: {code: 500}}});
  });
  const refusal = phone.page.waitForResponse(response => response.status() === 500);
  await phone.tap(phone.button('kDoneText'));
  await phone.back();
  await refusal;
  await restart();
  await lead.open();
  expect(await lead.field().inputValue()).toBe('Half a sen');
});

it('asks the same poll again, also when that does not work at once', async () => {
  const [question, ...options] = ['Steel or rope?', 'Steel', 'Rope'];
  await phone.dev('row', {table: 'poll_questions', pollid: 3401, showresult: false, createdon: '2026-05-13 09:00:00'});
  await phone.signIn('adam');
  await follow('livepoll?sid=2001');
  await phone.tap(phone.button('kAddPollText'));
  await phone.field('kAskURLike').fill(question);
  for (const [place, option] of options.entries()) await input(`Option ${place + 1}`).fill(option);
  await phone.fault({match: 'POST /api/morvella/_table/poll_questions', status: 500});
  await phone.tap(phone.button('kSaveText'));
  await phone.see('kAccessDenied');
  await phone.tap(phone.button('kSaveText'));
  await phone.see(shown(question).nth(1));
});

it('leaves what a colleague has written since the app ended', async () => {
  await phone.signIn('erin');
  await company.open();
  await input('About').fill('Half a sen');
  await phone.kill();
  await phone.dev('row', {table: 'exhibitors', exhibitorid: 1301, about: 'Twisted by hand since 1904.'});
  await phone.start();
  await company.open();
  expect(await input('About').inputValue()).toBe('Twisted by hand since 1904.');
});

it('asks before it gives up what could not be sent', async () => {
  await phone.signIn('ana');
  await note.open();
  await note.field().fill('Half a sen');
  await phone.fault({match: `POST /api/morvella/_table/${note.table}`, status: 500});
  await note.save?.();
  await phone.see('kSomethingWentWrongMsg');
  await phone.back();
  await phone.tap(phone.button('kCancel'));
  await phone.miss('kDiscardText');
  expect(await note.field().inputValue()).toBe('Half a sen');
  await phone.back();
  await phone.tap(phone.button('kDiscardText'));
  await phone.miss(note.field());
});

it('sends the post of somebody who signs out meanwhile, and shows nobody else what they were writing', async () => {
  await phone.signIn('ana');
  await note.open();
  await note.field().fill('Half a sen');
  await restart();
  await post.open();
  await post.field().fill('On its way');
  await phone.tap('kGallery');
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap('kChooseFromGalleryText')]);
  await chooser.setFiles('src/assets/images/gamification/quest.webp');
  await phone.see(phone.button('kDeleteText'));
  await phone.fault({method: 'POST', match: '/social/', delay: 5000});
  await post.save?.();
  await phone.openMenu('kSettings');
  await phone.tap('kLogoutText');
  await phone.tap(phone.button('kLogoutText'));
  await phone.see('kSearchText');
  await phone.tell('link', signInLink('sam'));
  await phone.tap(phone.page.getByRole('checkbox'));
  await phone.tap(phone.button('kLoginText'));
  await phone.see(phone.button('kEventMenu'));
  await phone.openMenu('social');
  await phone.see(shown('On its way').first());
  await note.open();
  expect(await note.field().inputValue()).toBe('');
});
