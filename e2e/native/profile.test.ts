/*
 * Changes the profile photo in two ways: from the gallery through to saving, and with the camera
 * while the app is ended and started again.
 */
import {openAndroid} from './support/openAndroid';

it('takes a new photo into the own profile', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kEventMenu');
  await phone.tap({text: 'Ana Ferreira'});
  await phone.tap('kEdit');
  phone.holdPhoto();
  await phone.tap({text: 'Edit Photo'});
  await phone.tap('kUploadPhoto');
  // Each tap must bring exactly the next step, so a skipped or repeated one fails at its own name.
  for (const step of ['About you', 'Work', 'Your boat', 'Private Files']) {
    await phone.tap('kContinueText');
    await phone.see({text: step});
    // The second tap of a double tap does not skip a step.
    await phone.rest(600);
  }
  await phone.tap('kSaveText');
  await phone.see('kProfileUpdated');
  await phone.until('the photo', ({pictures}) => pictures().find(address => /UA9151\.png/.test(address)));
});

it('goes on with the profile for which the camera was open when the system ended the app', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kEventMenu');
  await phone.tap({text: 'Ana Ferreira'});
  await phone.tap('kEdit');
  // Here the camera must still be open when the app ends, so the photo can only arrive after the
  // new start.
  phone.holdPhoto(true);
  await phone.tap({text: 'Edit Photo'});
  await phone.tap('kTakePhoto');
  await phone.until('the camera', ({device}) => device.isCameraOpen);
  await phone.start();
  // The picked file must be shown without opening the editor again.
  await phone.until('the photo', ({pictures}) => pictures().find(address => /\/picked\//.test(address)));
});
