/*
 * Checks the forms in which people describe themselves: the questions at a first sign-in, the own
 * profile with photo and frame, and an exhibitor's page with products. The tests use different
 * accounts and open their own phone, which the hook closes. They share a pattern: type something,
 * disturb the app by a kill, a failed upload or a change from elsewhere, then read the inputs
 * back. `step` tells which page of a form is open, so that no tap lands on the page before.
 */
import {openPhone, type Phone} from './support/openPhone';
import {PASSCODE} from './support/startServer';

let phone: Phone;
afterEach(() => phone.close());

/**
 * Without `exact`, Playwright ignores case and takes parts of a name, so 'Title' would find 'Job
 * title' as well.
 */
const input = (label: string) => phone.page.getByRole('textbox', {name: label, exact: true});
const step = (current: number, total: number) => phone.page.getByText(`Step ${current} of ${total}`, {exact: true});

it('asks for a missing answer at the first sign-in, keeps what was typed, and lets the user get on', async () => {
  phone = await openPhone();
  // The sign-in is walked through by hand here, starting from a link. In it `%40` stands for the @
  // of the email.
  await phone.start(`2418/autologin?email=erin%40demo.test&passcode=${PASSCODE}`);
  // The event's own language is French; the app then speaks the phone's.
  phone.speak('fr');
  await phone.tap('kLoginWithEmail');
  await phone.page.getByRole('checkbox').click();
  await phone.tap(phone.button('kLoginText'));
  phone.speak('en');
  await phone.see(step(1, 3));
  // `count` doesn't wait, so it is read only after the first step is known to be on the screen.
  expect(await phone.button('kGoBack').count()).toBe(0);
  await phone.tap('kContinueText');
  await phone.see(step(2, 3));
  await phone.tap('kContinueText');
  await phone.see(step(3, 3));
  await input('Job title').fill('Head of sales');
  await phone.tap('kSaveText');
  await phone.see(phone.page.getByText('(Company) This field is required!', {exact: true}));

  await phone.kill();
  await phone.start();
  // Starting without the link leads back to step 1, not into the event: the missing answer is
  // still asked for, while the job title, typed before the save was refused, has to be there.
  await phone.see(step(1, 3));
  await phone.tap('kContinueText');
  await phone.see(step(2, 3));
  await phone.tap('kContinueText');
  await phone.see(step(3, 3));
  expect(await input('Job title').inputValue()).toBe('Head of sales');
  await input('Company').fill('Tarline Ropes');
  await phone.tap('kSaveText');
  await phone.see('kProfileUpdated');
  await phone.see(phone.page.getByText('Harbour Partner Day', {exact: true}));

  // Her company now wants to be told of.
  await phone.tap('kPromoteExhibitorDesc');
  // The download may begin while the tap is still running, so the wait for it is set up first and
  // awaited after.
  const file = phone.page.waitForEvent('download');
  await phone.tap(phone.page.getByRole('button', {name: 'Share', exact: true}).first());
  expect((await file).suggestedFilename()).toBe('promote_exhibitor.jpg');
});

const shown = (text: string) => phone.page.getByText(text, {exact: true}).filter({visible: true}).first();

/**
 * Takes the tap as a function, because it may only run once the wait for the chooser has begun. A
 * promise of a tap already under way could miss the event.
 */
async function choose(picture: string, tap: () => Promise<void>): Promise<void> {
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), tap()]);
  await chooser.setFiles(`src/assets/images/gamification/${picture}.webp`);
}

it('changes photo and frame without losing what was typed, also when the photo does not arrive at once', async () => {
  phone = await openPhone();
  await phone.signIn('ana');
  await phone.tap(phone.button('kEventMenu'));
  await phone.tap(shown('Ana Ferreira'));
  await phone.tap(phone.button('kEdit'));
  await phone.see(step(1, 5));
  await input('First Name').fill('Anna');
  const photo = phone.page.getByRole('button', {name: 'Edit Photo', exact: true});
  await phone.tap(photo);
  await choose('trophy', () => phone.tap('kUploadPhoto'));
  // The choice has to be off the screen before the photo button behind it is tapped again.
  await phone.miss('kUploadPhoto');
  await phone.tap(photo);
  await phone.tap('kAddFrame');
  await phone.tap(phone.page.getByRole('button', {name: 'Waves', exact: true}));
  await phone.tap(phone.button('kSaveText'));
  await phone.see('kProfileUpdated');

  await phone.see(step(1, 5));
  // The name was typed before photo and frame were picked. Had their saving loaded the form
  // afresh, 'Ana' would stand here again.
  expect(await input('First Name').inputValue()).toBe('Anna');
  for (const next of [2, 3, 4, 5]) {
    await phone.tap('kContinueText');
    await phone.see(step(next, 5));
  }
  // The upload fails once, and the second save has to send the photo without it being picked
  // again.
  await phone.fault({method: 'POST', match: '/appusers/', status: 500});
  await phone.tap(phone.button('kSaveText'));
  await phone.see('kUploadFailed');
  await phone.tap(phone.button('kSaveText'));
  await phone.see('kProfileUpdated');
  await phone.see('kMyProfile');
  await phone.see(shown('Anna Ferreira'));
  // The new photo bears the id of who has sent it.
  for (const picture of ['frames/waves', 'UA9151']) {
    // `attached` asks only that the image is in the document, not that it can be seen. The address
    // is matched by a part, which leaves folder and ending open.
    await phone.page.locator(`img[src*="${picture}"]`).first().waitFor({state: 'attached'});
  }

  await phone.tap('kMyTicketsOrders');
  await phone.tap(shown('Forum pass'));
  // The wallet opens as a page of its own, so the context is listened to and not `phone.page`.
  const wallet = phone.context.waitForEvent('page');
  await phone.tap(phone.page.getByRole('button', {name: 'Google Wallet', exact: true}));
  await (await wallet).getByText('Your ticket is in the wallet.').waitFor();
});

it('fills an exhibitor’s form with three products, of which one picture has to be sent twice', async () => {
  phone = await openPhone();
  await phone.signIn('erin');
  // Used before and after the restart. Seeing 'Add Products' means that the form is there to be
  // worked with.
  const openForm = async () => {
    await phone.tap(phone.button('kEventMenu'));
    await phone.tap('kExhibitorDashboard');
    await phone.tap(phone.button('kEdit'));
    await phone.see(phone.page.getByRole('button', {name: 'Add Products', exact: true}));
  };
  await openForm();
  await phone.tap(phone.page.getByRole('button', {name: 'Add Products', exact: true}));
  const products = ['Net of old sails', 'Rope ladder', 'Door mat'];
  // `entries` counts from 0, so place 1 is 'Rope ladder': the upload fails for the second of
  // three, with one product already sent and one still to come.
  for (const [place, title] of products.entries()) {
    await input('Title').fill(title);
    await phone.tap(phone.button('kAdd'));
    await choose('quest', () => phone.tap('kChooseFromGalleryText'));
    await phone.see(phone.button('kDeleteText'));
    if (place === 1) {
      await phone.fault({method: 'POST', match: '/productimages/', status: 500});
      await phone.tap(phone.button('KUploadText'));
      await phone.see('kUploadFailed');
      // After a failure the title must stay, since the next tap on upload sends it without filling
      // it in again.
      expect(await input('Title').inputValue()).toBe(title);
    }
    await phone.tap(phone.button('KUploadText'));
    await phone.see('kUploadedSuccessfully');
    // The inputs are there for the next one.
    await phone.miss(phone.button('kDeleteText'));
  }
  await phone.tap(phone.button('kGoBack'));
  await phone.see(shown('Door mat'));
  // Meanwhile a colleague has written something else, which the open form doesn't show.
  const about = 'Twisted by hand since 1904.';
  // The open form was loaded before this change and still holds the old text. A save that sent all
  // its fields would wipe out the colleague's sentence, which the last line of the test looks for.
  await phone.dev('row', {table: 'exhibitors', exhibitorid: 1301, about});
  await phone.tap(phone.button('kSaveText'));
  await phone.see('kProfileUpdated');
  await phone.see('kViewProfile');
  // The page of figures knows her by the session that the app sends along.
  await phone.tap('kViewMoreText');
  // Locators of the page don't reach into an iframe, hence the frame locator.
  await phone.see(phone.page.frameLocator('iframe').getByText('bookmarked'));

  // After the restart the form is built anew, so titles and text are no leftovers of the one just
  // saved.
  await phone.start();
  await openForm();
  for (const title of products) await phone.see(shown(title));
  expect(await input('About').inputValue()).toBe(about);
});
