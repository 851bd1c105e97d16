/*
 * Plays one story on two phones, from a search in the directory over a contact request and a chat
 * to blocking and hiding. What one of the two does is mostly checked on the other's screen, so
 * control passes back and forth between `ana` and `sam`. The steps build on one another: the
 * request must be there before it can be accepted, and the search typed at the start is still
 * needed for the last check.
 */
import {type Phone} from './support/openPhone';
import {closeTwo, openTwo} from './support/openTwo';

let ana: Phone;
let sam: Phone;

beforeEach(async () => {
  // The permission is granted beforehand, so the browser asks nobody, and a fixed place keeps the
  // distance under `kNearMe` the same in each run.
  const place = {latitude: 38.71, longitude: -9.13};
  [ana, sam] = await openTwo('ana', 'sam', {context: {permissions: ['geolocation'], geolocation: place}});
});
afterEach(() => closeTwo(ana, sam));

const SAM = 9152;
const THREAD = 5001;
const shown = (phone: Phone, text: string) => phone.page.getByText(text, {exact: true}).filter({visible: true});

it('leads from a search to a request, its acceptance and a talk, until one of them hides', async () => {
  // As if the two had never talked.
  await ana.dev('row', {table: 'chatthread', chatthreadid: THREAD});
  await ana.openMenu('attendee');
  await ana.tap('kNearMe');
  await ana.see(shown(ana, 'Approx. 98m.'));
  await ana.tap(ana.page.getByRole('checkbox', {name: 'Speakers', exact: true}));
  await ana.miss(shown(ana, 'Approx. 98m.'));
  // The word is no part of his name, so the search has to look at more than names.
  await ana.field().fill('SLIPWAY');
  await ana.tap(shown(ana, 'Sam Okoye'));
  await ana.tap(ana.button('kSendRequest'));
  await ana.see(ana.button('requested'));
  // The first contact completes a challenge.
  await ana.see('kCongratulations');
  await ana.tap(ana.button('kClose'));

  await sam.tap(sam.button('kEventMenu'));
  await sam.tap('kMessagesText');
  await sam.tap('kSuggested');
  await sam.tap(sam.button('kAcceptText'));
  await sam.miss(sam.button('kAcceptText'));
  // Who comes back by the menu finds the conversations.
  await sam.tap(sam.button('kEventMenu'));
  await sam.tap('kMessagesText');
  await sam.tap(
    sam.page
      .getByText(/Ana Ferreira$/)
      .filter({visible: true})
      .last(),
  );
  await sam.see('kStartConversation');

  await ana.tap(ana.button('kMessage'));
  await ana.field().last().fill('Soup at noon?');
  await ana.tap(ana.button('kSubmitText'));
  await sam.see(shown(sam, 'Soup at noon?'));

  await sam.tap(sam.page.getByRole('button', {name: /^Block /}).last());
  await sam.tap(sam.button('kConfirm'));
  await sam.see('kBlockedByMe');
  await ana.field().last().fill('Soup at one?');
  // The `\b` keeps requests to `chatthread` out, as no word ends after "chat" there.
  const refusal = ana.page.waitForResponse(
    reply => reply.request().method() === 'POST' && /_table\/chat\b/.test(reply.url()),
  );
  await ana.tap(ana.button('kSubmitText'));
  expect((await refusal).ok()).toBe(false);
  await sam.tap(sam.button('kBlockedByMe'));
  await sam.tap(sam.button('kConfirm'));
  await sam.see(sam.button('kSubmitText'));
  await ana.field().last().fill('Soup at two?');
  await ana.tap(ana.button('kSubmitText'));
  await sam.see(shown(sam, 'Soup at two?'));
  // Read only once the later message has arrived; a count taken earlier could be zero merely
  // because nothing had come yet.
  expect(await shown(sam, 'Soup at one?').count()).toBe(0);

  // Written straight to the data while the conversation is still open on the other phone, which
  // has to find out when it asks for the profile.
  await ana.dev('row', {table: 'appuser', appuserid: SAM, isinvisible: 1});
  // The name above the conversation leads to the profile.
  await ana.tap(shown(ana, 'Sam Okoye').last());
  await ana.see('kAccessDenied');
  // The directory lies below the profile, with what was searched for.
  await ana.see(shown(ana, 'No Attendees Found'));
});
