import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

afterEach(() => phone.close());

const shown = (text: string | RegExp) => phone.page.getByText(text).filter({visible: true}).last();

async function enter(name = 'ana'): Promise<void> {
  phone = await openPhone();
  await phone.signIn(name);
  await phone.openMenu(201);
}

const card = (title: string) =>
  phone.page
    .getByRole('button', {name: new RegExp(title)})
    .filter({visible: true})
    .last();
const open = (title: string) => phone.tap(card(title));

it('follows what the organisers change in the open session, and closes the page of one that they drop', async () => {
  await enter();
  await open('A mast in an afternoon');
  await phone.see('kSessionDetailsText');
  const change = async (row: object) => {
    await phone.dev('row', {table: 'sessions', sessionid: 2002, ...row});
    await phone.dev('touch');
    await phone.tell('network', false);
    await phone.tell('network', true);
  };
  await change({title: 'A mast before lunch'});
  await phone.see(shown('A mast before lunch'));
  await change({});
  await phone.see(shown('No Session Found'));
  await phone.miss('kSessionDetailsText');
});

it('lets a speaker change the own session', async () => {
  await enter('sam');
  await open('Opening keynote');
  await phone.tap(phone.button('kEdit'));
  const title = phone.field().first();
  await title.fill('Old boats, new wood');
  await phone.tap(phone.button('kSaveText'));
  await phone.button('kContinueText').dblclick();
  await phone.see('kUpdatedSuccessfully');
  await phone.see(shown('Old boats, new wood'));
  await phone.back();
  await phone.see(card('Old boats, new wood'));
});

it('plays a video on while the user browses', async () => {
  await enter();
  await open('Opening keynote');
  await phone.tap(phone.page.getByRole('button', {name: 'Watch Video', exact: true}).first());
  await phone.tap(phone.button('kVideo'));
  await phone.see(shown(/Tap here to back to player/));
  await phone.back();
  await phone.see('kSessionSpeakerText');
  await phone.back();
  await phone.miss('kSessionSpeakerText');
  await phone.openMenu(203);
  await phone.tap(phone.button('kVideo'));
  await phone.see('kWatchLiveText');
});
