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
