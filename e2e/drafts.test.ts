import {type Locator} from 'playwright-core';

import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation();
  phone = await openPhone();
  await phone.signIn('ana');
});
afterEach(() => phone.close());

const shown = (text: string) => phone.page.getByText(text, {exact: true}).filter({visible: true});

type Kind = {
  open: () => Promise<void>;
  field: () => Locator;
  save: () => Promise<void>;
  /** Where it is written on the server. */
  table: string;
  /** The screen stays after the saving. */
  isStaying?: boolean;
};

const post: Kind = {
  open: async () => {
    await phone.openMenu('social');
    await phone.tap('kCreateNewPost');
  },
  field: () => phone.field('kWriteAndPostText'),
  save: () => phone.tap('kPostText'),
  table: 'socialfeed',
};
const comment: Kind = {
  open: async () => {
    await phone.openMenu('social');
    await phone.tap(shown('What shall we name the forum boat?').first());
  },
  field: () => phone.field('kJustWriteAComment'),
  save: () => phone.tap(phone.button('kSubmitText')),
  table: 'socialfeedcomments',
  isStaying: true,
};
/** The system ends the app, and the user opens it again. */
async function restart(): Promise<void> {
  await phone.kill();
  await phone.start();
}

it.each([
  ['a post', post],
  ['a comment', comment],
])(
  '%s is there again after the end of the app, once only after a lost answer, and gone after Back',
  async (_kind, {open, field, save, table, isStaying}) => {
    await open();
    await field().fill('Half a sen');
    await restart();
    await open();
    expect(await field().inputValue()).toBe('Half a sen');
    await field().fill('The first');
    // It arrives, and the app ends before the answer.
    await phone.fault({match: `POST /api/morvella/_table/${table}`, cut: true});
    const lost = phone.page.waitForEvent('requestfailed');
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
    if (isStaying) await phone.back();

    await open();
    await field().fill('Given up');
    await phone.back();
    await phone.miss(field());
    await open();
    expect(await field().inputValue()).toBe('');
  },
);
