/*
 * Plays one journey twice, a post begun with a text and a photo asked of the camera, and expects
 * both back after either the whole process or only its activity has ended.
 */
import {type AndroidPhone, openAndroid} from './support/openAndroid';

it.each([
  ['the app', (phone: AndroidPhone) => phone.start()],
  ['only its window', (phone: AndroidPhone) => phone.leaveAndReturn()],
])('brings the photo back to its post when the system has ended %s behind the camera', async (_case, comeBack) => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kEventMenu');
  await phone.tap({text: 'Harbour wall'});
  await phone.tap('kMakeAPost');
  await phone.type('Seen from the mast');
  phone.holdPhoto(true);
  await phone.tap('KAddPhotosText');
  await phone.tap('kOpenCamera');
  // The end must fall while the camera is open, or no photo would be pending.
  await phone.until('the camera', ({device}) => device.isCameraOpen);
  await comeBack(phone);
  await phone.until('the photo', ({pictures}) => pictures().find(address => /\/picked\//.test(address)));
  await phone.until('the text', ({views}) => views().some(({props}) => props.text === 'Seen from the mast'));
});
