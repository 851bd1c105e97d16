/*
 * Covers pictures in both directions: stories shown and dismissed, a photo sent to the contest, a
 * banner handed to another app.
 */
import {openAndroid} from './support/openAndroid';

it('plays the stories of the event and sends them away with a drag', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kEventHost');
  await phone.see({text: 'Doors are open.'});
  // The text alone would not show that the picture was asked for too.
  await phone.until('the picture', ({pictures}) => pictures().find(address => address.endsWith('/social/doors.png')));
  // 300 down and nothing sideways, the gesture that closes a story.
  await phone.drag('kPhotoText', 0, 300);
  await phone.miss({text: 'Doors are open.'});
});

it('takes a photo into the contest', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kEventMenu');
  await phone.tap({text: 'Photo contest'});
  await phone.tap('kGalleryContest');
  await phone.see('kGalleryContestRules');
  await phone.tap('kSubmitYourPhoto');
  await phone.see('kAddGallery');
  // The photo has to be ready before the gallery is opened, which then returns it.
  phone.holdPhoto();
  await phone.tap('KAddPhotosText');
  await phone.tap('kChooseFromGalleryText');
  await phone.see('kDeleteText');
  await phone.type('The ladder');
  await phone.tap('kDoneText');
  await phone.see('kPhotoUploadedSuccessfully');
});

it('gives away a banner as a picture of its own', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kGetBanners');
  await phone.tap('kShare');
  // A length of 0 counts as not yet, so this waits for the first shared item.
  await phone.until('the picture', ({device}) => device.shared.length);
});
