/*
 * Breaks the app off at awkward moments and checks that it comes back in a usable state. Each test
 * gets a fresh phone, and a long delay on one request holds a change open while the app is closed
 * or left. The wait for that request is set up before the tap that causes it and awaited before
 * the interruption, so the app is surely halfway through.
 */
import {openPhone, type Phone, signInLink} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

/** The user looks into another app, and the system ends this one. */
async function close(): Promise<void> {
  // The app hears that it is being left before it ends, unlike after a bare kill.
  await phone.tell('background');
  await phone.kill();
}

/** Every stored database loses its second half. */
function spoilDatabases(): Promise<void> {
  // What is still to be saved is saved now.
  window.dispatchEvent(new Event('pagehide'));
  // Runs inside the page, so it can use nothing from this module. The promise settles when the
  // cursor has passed the last entry.
  return new Promise(resolve => {
    indexedDB.open('morvella', 1).onsuccess = ({target}) => {
      const {result: store} = target as IDBOpenDBRequest;
      const table = store.transaction('databases', 'readwrite').objectStore('databases');
      table.openCursor().onsuccess = event => {
        const {result: cursor} = event.target as IDBRequest<IDBCursorWithValue | null>;
        if (!cursor) return resolve();
        const bytes = cursor.value as Uint8Array;
        // The entry keeps its key and its first half: 4096 bytes become 2048, and of 5 bytes 2
        // remain, since slice drops the fraction.
        cursor.update(bytes.slice(0, bytes.length / 2));
        cursor.continue();
      };
    };
  });
}

it('comes back whole after a spoilt database, half a change of the language and half a logout', async () => {
  await phone.signIn('ana');
  await phone.page.evaluate(spoilDatabases);
  await phone.kill();
  await phone.start();
  await phone.openMenu('exhibitor');
  await phone.see(phone.page.getByText('Tarline Ropes').filter({visible: true}).first());

  // Ten minutes, far longer than the test goes on: the answer can't arrive before the app is
  // closed.
  await phone.fault({match: '/store/preview', delay: 600_000});
  const content = phone.page.waitForRequest(/store\/preview/);
  await phone.openMenu('kSettings');
  await phone.tap('kChooseLanguage');
  await phone.tap(phone.page.getByText('العربية', {exact: true}).last());
  await phone.tap('kYesText');
  await phone.see('kChangingLanguage');
  await content;
  await close();
  await phone.start();
  phone.speak('ar');
  // The texts can come after the splash, and then the app asks before it starts anew for them.
  await phone.page.addLocatorHandler(phone.button('kYesText'), yes => yes.click(), {times: 1});
  // Arabic runs from right to left, so the direction of the page shows that the interrupted change
  // was completed.
  await phone.see(phone.page.locator('html[dir=rtl]'));
  await phone.see(phone.button('kEventMenu'));

  await phone.fault({match: 'appuser_devices', delay: 600_000});
  const request = phone.page.waitForRequest(/appuser_devices/);
  await phone.openMenu('kSettings');
  await phone.tap('kLogoutText');
  await phone.tap(phone.button('kLogoutText'));
  await request;
  await close();
  await phone.start();
  phone.speak('en');
  await phone.see('kSearchText');
});

it('keeps a user who looks into another app while the sign-in is under way', async () => {
  await phone.start();
  await phone.tell('link', signInLink('ana', 2418));
  phone.speak('fr');
  await phone.see('kLoginFromDeeplink');
  await phone.tap('kLoginWithEmail');
  await phone.page.getByRole('checkbox').click();
  // Three seconds leave room to go to the background and return while the registration is still
  // unanswered.
  await phone.fault({match: 'POST /api/post_common/appuser_devices', delay: 3000});
  const registration = phone.page.waitForRequest(/post_common\/appuser_devices/);
  await phone.tap(phone.button('kLoginText'));
  await registration;
  await phone.tell('background');
  await phone.tell('foreground');
  phone.speak('en');
  await phone.see(phone.button('kEventMenu'));
});
