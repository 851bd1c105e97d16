/*
 * Plays both sides of a conversation on two phones opened together, and breaks the network, the
 * server or the app between the steps. What one writes is awaited on the other's screen, and exact
 * counts show that nothing comes twice. Within a test the steps build on the messages, photos and
 * open conversations that earlier ones left, so their order matters.
 */
import {type Phone} from './support/openPhone';
import {closeTwo, openTwo} from './support/openTwo';

let ana: Phone;
let sam: Phone;

beforeEach(async () => {
  [ana, sam] = await openTwo('ana', 'sam');
});
afterEach(() => closeTwo(ana, sam));

const [ANA, SAM] = [9151, 9152];
/**
 * Hidden copies are left out, so counts made with this are of what the user sees.
 */
const shown = (phone: Phone, text: string) => phone.page.getByText(text, {exact: true}).filter({visible: true});

/** The conversation of the two, which has the id 5001. */
async function openChat(phone: Phone, other: number): Promise<void> {
  await phone.tell('link', `harbour://demo/open/2417/message?id=5001&sid=${other}`);
  await phone.see(phone.button('kSubmitText'));
}

async function write(phone: Phone, text: string): Promise<void> {
  await phone.field().fill(text);
  await phone.tap(phone.button('kSubmitText'));
}

/** Leaves it in the preview. */
async function attachPhoto(phone: Phone, caption?: string): Promise<void> {
  await phone.tap(phone.button('kAddFile'));
  // The waiting has to begin before the tap, or the chooser could open unheard.
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap('kImageGallery')]);
  await chooser.setFiles('src/assets/images/gamification/quest.webp');
  if (caption) await phone.field('kAddCaption').fill(caption);
  else await phone.see(phone.field('kAddCaption'));
}

/** A browser's database is written a moment after each change, and a phone's at once. */
function isStored(text: string): Promise<boolean> {
  // Runs inside the page through `evaluate`, so it can use nothing from around it in the test.
  return new Promise(resolve => {
    indexedDB.open('morvella', 1).onsuccess = ({target}) => {
      const {result: store} = target as IDBOpenDBRequest;
      store.transaction('databases').objectStore('databases').getAll().onsuccess = event => {
        const files = (event.target as IDBRequest<Uint8Array[]>).result;
        store.close();
        // The files are bytes, but text in them survives the decoding: what is not UTF-8 turns
        // into replacement characters instead of throwing.
        resolve(files.some(bytes => new TextDecoder().decode(bytes).includes(text)));
      };
    };
  });
}

/** Opens what can be done with the message. */
async function openActions(phone: Phone, text: string): Promise<void> {
  const more = phone.page.getByRole('button', {name: 'More', exact: true});
  // Outer elements come before inner ones in the document, so the last div with both the text and
  // the button is the innermost, the message's own row. If the text stands there twice, the later
  // one is taken.
  const row = phone.page
    .locator('div')
    .filter({has: shown(phone, text)})
    .filter({has: more})
    .last();
  await phone.tap(row.getByRole('button', {name: 'More', exact: true}));
}

it('goes on over lost answers, a lost network and a restart, with each message once', async () => {
  await openChat(ana, SAM);
  await openChat(sam, ANA);
  await write(ana, 'Are the seats dry?');
  await sam.see(shown(sam, 'Are the seats dry?'));

  // Ana's app loses the answer to her next message. Even if it sends the message again, Sam must
  // see it once, which the count further down checks.
  await ana.fault({match: 'POST /api/morvella/_table/chat', cut: true});
  // Who has sent a message writes on at once.
  await ana.page.keyboard.type('And the speaker?');
  await ana.tap(ana.button('kSubmitText'));
  await sam.see(shown(sam, 'And the speaker?'));
  await write(sam, 'Both, so far.');
  await ana.see(shown(ana, 'Both, so far.'));

  await ana.connect(false);
  await write(ana, 'Nobody hears me in the tunnel');
  await ana.see(shown(ana, 'Nobody hears me in the tunnel'));
  await ana.connect(true);
  // Killing the app before the message is in the database would lose it, so the test looks every
  // 100 ms until it is there.
  while (!(await ana.page.evaluate(isStored, 'Nobody hears me in the tunnel'))) await ana.page.waitForTimeout(100);
  await ana.kill();
  for (const text of ['And the speaker?', 'Both, so far.']) expect(await shown(sam, text).count()).toBe(1);
  // Sam has not got it yet, so after the restart Ana's app can take it only from what it stored.
  expect(await shown(sam, 'Nobody hears me in the tunnel').count()).toBe(0);
  await ana.dev('messages');
  await ana.start();
  await openChat(ana, SAM);
  await ana.see(shown(ana, 'Nobody hears me in the tunnel'));
  await ana.see(shown(ana, 'Message 35 of 35 while you were away.'));
  // The wheel brings the earlier ones, page by page. Were it there twice, it could not tell which of them is meant.
  await ana.wheelTo(shown(ana, 'And the speaker?'), -400);
});

it('keeps what begins a conversation until it can be sent, and shows answers, deletions and photos to both', async () => {
  await sam.tell('link', 'harbour://demo/open/2417/message?id=1&sid=9161');
  await sam.see('kEmptyConversation');
  // The threads are read now and then as well.
  await sam.fault({match: 'POST /api/morvella/_table/chatthread', status: 500});
  await write(sam, 'Two bowls, please');
  await sam.see('kSomethingWentWrongMsg');
  expect(await sam.field().inputValue()).toBe('Two bowls, please');
  await sam.fault({match: 'POST /api/morvella/_table/chatthread', status: 500});
  await attachPhoto(sam, 'The menu');
  await sam.tap(sam.button('kSubmitText'));
  await sam.see('kSomethingWentWrongMsg');
  await sam.page.waitForFunction(() => [...document.querySelectorAll('input')].some(({value}) => value === 'The menu'));
  await sam.tap(sam.button('kClose'));
  await sam.miss(sam.field('kAddCaption'));
  // Two quick presses must send one message, which the count below checks once the field is empty
  // again.
  await sam.button('kSubmitText').dblclick();
  await sam.see(shown(sam, 'Two bowls, please'));
  await sam.page.waitForFunction(() => !document.querySelector('textarea')?.value);
  expect(await shown(sam, 'Two bowls, please').count()).toBe(1);
  // A new contact completes a challenge.
  await sam.see('kCongratulations');
  await sam.tap(sam.button('kClose'));

  await openChat(ana, SAM);
  await sam.tap(sam.button('kGoBack'));
  await openChat(sam, ANA);
  await openActions(sam, 'On my way.');
  await sam.tap('kReplyText');
  await write(sam, 'Wrong bridge');
  await ana.see(shown(ana, 'Wrong bridge'));
  // Once as the message itself and once quoted in the answer.
  expect(await shown(ana, 'On my way.').count()).toBe(2);
  await openActions(sam, 'Wrong bridge');
  await sam.tap('kDeleteText');
  await sam.tap(sam.button('kDeleteText'));
  await ana.miss(shown(ana, 'Wrong bridge'));

  await attachPhoto(ana, 'For the wall');
  await ana.kill();
  await ana.start();
  await openChat(ana, SAM);
  // The photo was never sent: it has come back with its caption from before the app was killed.
  expect(await ana.field('kAddCaption').inputValue()).toBe('For the wall');
  await ana.tap(ana.button('kSubmitText'));
  const photo = sam.page.getByRole('button', {name: 'Photo', exact: true}).filter({visible: true}).last();
  await sam.see(photo);

  // A touch beside the actions closes them, and leaves alone what lies beneath.
  const beneath = await photo.elementHandle();
  await sam.tap(sam.page.getByRole('button', {name: 'More', exact: true}).last());
  await sam.see('kReplyText');
  // The open actions lie over the photo now, and without `force` Playwright would wait for it to
  // be free.
  await beneath?.tap({force: true});
  await sam.miss('kReplyText');
  // Gives the photo time to open, had the touch gone through to it; its close button would then be
  // found.
  await sam.rest(300);
  expect(await sam.button('kClose').count()).toBe(0);

  // While a photo waits for its conversation, the next one gets a caption of its own.
  await ana.tell('link', 'harbour://demo/open/2417/message?id=1&sid=9161');
  await ana.see('kEmptyConversation');
  // Ten minutes are meant to outlast the test, so the first photo is still waiting when the second
  // is attached.
  await ana.fault({match: 'POST /api/morvella/_table/chatthread', delay: 600_000});
  await attachPhoto(ana, 'The menu');
  await ana.tap(ana.button('kSubmitText'));
  await ana.miss(ana.field('kAddCaption'));
  await attachPhoto(ana);
  expect(await ana.field('kAddCaption').inputValue()).toBe('');
});
