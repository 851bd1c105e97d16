import {openPhone, type Phone} from './support/openPhone';

let otto: Phone;
let sam: Phone;

beforeEach(async () => {
  otto = await openPhone({
    context: {permissions: ['geolocation'], geolocation: {latitude: 38.71, longitude: -9.13}},
  });
  await otto.signIn('otto');
  sam = await otto.openAnother();
  await sam.signIn('sam');
});
afterEach(async () => {
  await sam.close();
  await otto.close();
});

const SAM = 9152;
const shown = (phone: Phone, text: string) => phone.page.getByText(text, {exact: true}).filter({visible: true});

it('leads from a search to a request, its acceptance and a talk, until one of them hides', async () => {
  await otto.openMenu('attendee');
  await otto.tap('kNearMe');
  await otto.see(shown(otto, 'Approx. 98m.'));
  await otto.tap(shown(otto, 'Speakers'));
  await otto.miss(shown(otto, 'Approx. 98m.'));
  await otto.field().fill('SLIPWAY');
  await otto.tap(shown(otto, 'Sam Okoye'));
  await otto.tap(otto.button('kSendRequest'));
  await otto.see(otto.button('requested'));

  await sam.tap(sam.button('kEventMenu'));
  await sam.tap('kMessagesText');
  await sam.tap('kSuggested');
  await sam.tap(sam.button('kAcceptText'));
  await sam.miss(sam.button('kAcceptText'));
  await sam.tap('kChat');
  await sam.tap(sam.page.getByText(/Otto Weiss$/).filter({visible: true}).last());
  await sam.see('kStartConversation');

  await otto.tap(otto.button('kMessage'));
  await otto.field().last().fill('Soup at noon?');
  await otto.tap(otto.button('kSubmitText'));
  await sam.see(shown(sam, 'Soup at noon?'));

  await otto.dev('row', {table: 'appuser', appuserid: SAM, isinvisible: 1});
  // The name above the conversation leads to the profile.
  await otto.tap(shown(otto, 'Sam Okoye').last());
  await otto.see('kAccessDenied');
  await otto.tap(otto.button('kGoBack'));
});
