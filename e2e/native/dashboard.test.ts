/*
 * Covers the dashboard from its top cards to the last, the invitation to pushes, and the touches
 * that follow typing in the companion and the search.
 */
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
  // Checked after seven seconds, since an earlier look would pass even if the invitation were
  // still to come.
  await phone.miss('kTurnOnPush');
});

it('answers the first touch while the keyboard is up', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kAICompanion');
  await phone.type('Who are the keynote speakers?');
  await phone.tap('kSubmitText');
  await phone.see({text: 'These people give the keynotes.'});
  // Typing again brings the keyboard back up, so the single tap that follows must reach the
  // suggestion and not merely close the keyboard.
  await phone.type('And');
  await phone.tap({text: '💡 What sessions are happening today?'});
  await phone.see({text: 'What sessions are happening today?'});

  phone.back();
  await phone.tap('kSearchText');
  await phone.type('belongs');
  // The dashboard below has the same session.
  await phone.rest();
  await phone.tap({text: 'Lena Vik'});
  await phone.see('kSessionSpeakerText');
});
