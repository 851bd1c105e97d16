import {openAndroid} from './support/openAndroid';

it('fills the dashboard down to its last card, and leads on from there', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.see('kAbout');
  await phone.see('kSuggestedContactsText');
  await phone.see({text: 'Featured Products'});
  await phone.tap({text: /^Bring the small car/});
  // The chat's own.
  await phone.see('kAddFile');
  phone.back();
  await phone.see('kQuickLinksText');
});

it('offers no pushes in a build without a push service', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  // The invitation to turn them on waits for five seconds.
  await phone.rest(7000);
  await phone.miss('kTurnOnPush');
});
