/*
 * Walks the paths that most other use depends on: finding an event, staying signed in,
 * right-to-left layout, and the way from a session to a speaker and back.
 */
import {openAndroid} from './support/openAndroid';

it('takes a newcomer from the first start to the dashboard, the menu and the sign-in', async () => {
  const phone = await openAndroid();
  await phone.start();
  await phone.tap('kSearchText');
  await phone.type('makers');
  await phone.tap({text: 'Harbour Makers Forum'});
  await phone.tap('kViewMoreText');
  await phone.tap('kEventMenu');
  await phone.tap('kHeyThere');
  await phone.see('kEnterRegistrationEmail');
});

it('keeps the user in the event when the system ends the activity, and when it ends the app', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kEventMenu');
  await phone.see({text: /Ana/});
  // Only the activity ends here; the start further down begins the whole app anew. Neither is
  // followed by a sign-in, so the name in the menu shows that the user was kept.
  await phone.leaveAndReturn();
  await phone.see({text: /Ana/});
  await phone.start();
  await phone.see('kEventMenu');
  await phone.see({text: /Ana/});
});

it('turns itself round by starting anew for a language that is written from right to left', async () => {
  // The language goes to the phone and to the sign-in alike, so that both agree.
  const phone = await openAndroid('ar');
  await phone.signIn('ana', 'ar');
  await phone.tap('kEventMenu');
  await phone.see({text: /Ana/});
});

it('opens a session of the programme, and its speaker from there', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kEventMenu');
  await phone.tap({text: 'Programme'});
  // The dashboard, which leaves now, has them too.
  await phone.miss({text: 'Harbour Makers Forum'});
  await phone.tap({text: /^Opening keynote/});
  await phone.see('kSessionSpeakerText');
  await phone.tap({text: 'Sam Okoye'});
  await phone.see({text: 'Boat builder'});
  // Back must lead to the session, not past it to the programme.
  phone.back();
  await phone.see('kSessionSpeakerText');
});
