import {openPhone, type Phone} from './support/openPhone';

let ana: Phone;
let sam: Phone;

beforeEach(async () => {
  // The demo server reports the replies that break off.
  jest.spyOn(console, 'error').mockImplementation();
  ana = await openPhone();
  await ana.signIn('ana');
  sam = await ana.openAnother();
  await sam.signIn('sam');
});
afterEach(async () => {
  await sam.close();
  await ana.close();
});

const CONTEST = 209;
const picture = (name: string) => `src/assets/images/gamification/${name}.webp`;
const shown = (phone: Phone, text: string) => phone.page.getByText(text, {exact: true}).filter({visible: true}).first();
const named = (phone: Phone, name: string) =>
  phone.page.getByRole('button', {name, exact: true}).filter({visible: true});

/** The photo beside the one that shows is there already. */
function onPhoto(phone: Phone, caption: string, name: string) {
  const button = phone.page.getByRole('button', {name, exact: true});
  const text = phone.page.getByText(caption, {exact: true});
  return phone.page
    .locator('div')
    .filter({has: text})
    .filter({has: button})
    .last()
    .getByRole('button', {name, exact: true});
}

async function pick(phone: Phone, name: string): Promise<void> {
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap('kChooseFromGalleryText')]);
  await chooser.setFiles(picture(name));
}

/** A completed challenge is celebrated over whatever shows. */
async function celebrate(phone: Phone): Promise<void> {
  await phone.see('kCongratulations');
  await phone.tap(phone.button('kClose'));
  await phone.miss('kCongratulations');
}

it('takes a photo into the contest once, whatever breaks off, lets others vote and tells who won', async () => {
  await ana.openMenu(CONTEST);
  await ana.tap('kGalleryContest');
  await ana.see('kGalleryContestRules');
  await ana.tap('kSubmitYourPhoto');
  await ana.see('kAddGallery');
  await ana.tap(ana.button('kDoneText'));
  await ana.see('kAdImageToSave');
  await ana.tap(ana.button('KAddPhotosText'));
  await pick(ana, 'trophy');
  await ana.see(ana.button('kDeleteText'));
  await ana.field().fill('A cup for an ant');
  // Neither the photo nor, the second time, the answer arrives.
  await ana.fault({match: '/galleryimages/', status: 500});
  await ana.tap(ana.button('kDoneText'));
  await ana.see('kUploadFailed');
  await ana.fault({match: 'POST /api/morvella/_table/gallery', cut: true});
  await ana.tap(ana.button('kDoneText'));
  await ana.see('kUploadFailed');
  await ana.field().fill('A cup for two ants');
  await ana.tap(ana.button('kDoneText'));
  await celebrate(ana);
  await ana.see('kPhotoUploadedSuccessfully');
  await ana.tap('kBackToGallery');
  await ana.see(named(ana, 'A cup for two ants'));
  expect(await named(ana, 'A cup for an ant').count()).toBe(0);

  await sam.openMenu(CONTEST);
  await sam.tap(named(sam, 'A cup for two ants'));
  await sam.tap(onPhoto(sam, 'A cup for two ants', 'Reaction'));
  await sam.tap(named(sam, '🔥'));
  await sam.tap(onPhoto(sam, 'A cup for two ants', 'Comment'));
  await sam.field().fill('They will need a ladder');
  await sam.tap(sam.button('kSubmitText'));
  await sam.see(shown(sam, 'They will need a ladder'));

  // A notification opens the photo a second time.
  await sam.page.keyboard.press('Escape');
  await sam.tap(sam.button('kClose'));
  await sam.tap(named(sam, 'Low tide'));
  await sam.see(onPhoto(sam, 'Low tide', '2 Comments'));
  await sam.tell('push', {type: 'gallerycomment', parentassociatedid: 4901, apptabid: CONTEST});
  await sam.see(shown(sam, '1'));
  await sam.tap(named(sam, 'Comment').last());
  await sam.field().fill('Still my favourite');
  await sam.tap(sam.button('kSubmitText'));
  await sam.see(shown(sam, 'Still my favourite'));
  await sam.page.keyboard.press('Escape');
  await sam.tap(sam.button('kClose'));
  await sam.see(onPhoto(sam, 'Low tide', '3 Comments'));

  await ana.openMenu(CONTEST);
  await ana.see(named(ana, 'A cup for two ants').getByText('1', {exact: true}));
  await ana.dev('row', {table: 'gamification_challenge', id: 6009, result: '4901,4902,4903'});
  await ana.openMenu(CONTEST);
  await ana.see('kGalleryContestWinnerAnnounced');
  await ana.see(named(ana, 'Low tide').getByText('1st'));
});
