/*
 * Covers contact between attendees: photos and documents in a chat, an accepted meeting, and the
 * way from nearby people to a profile and its chat. Where something leaves the app, the tests look
 * at the simulated device or fetch from the server instead of trusting the screen.
 */
import {openAndroid} from './support/openAndroid';

it('sends a photo with some words to somebody', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  phone.follow('harbour://demo/open/2417/message?id=5001&sid=9152');
  await phone.see({text: 'On my way.'});

  phone.holdPhoto();
  await phone.tap('kAddFile');
  await phone.tap('kImageGallery');
  await phone.type('The new mast');
  await phone.tap('kSubmitText');
  await phone.see({text: 'The new mast'});
  const photo = await phone.until('the photo', ({pictures}) => pictures().find(address => /UA9151\.png/.test(address)));
  // An address on the screen does not prove an upload, so the picture is fetched from the server.
  expect((await fetch(photo)).ok).toBe(true);
});

it('sends a document, which another app then opens', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  phone.follow('harbour://demo/open/2417/message?id=5001&sid=9152');
  await phone.see({text: 'On my way.'});
  await phone.tap('kAddFile');
  await phone.tap('kSelectDocument');
  await phone.tap({text: 'Document 5001T.pdf'});
  // The other app gets a content: address, the form in which Android shares a file between apps.
  await phone.until('the document', ({device}) => device.opened.some(address => /^content:.*\.pdf$/.test(address)));
});

it('accepts a meeting, which then stands in the calendar', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  phone.follow('harbour://demo/open/2417/meeting?id=5303');
  await phone.tap('KAcceptMeeting');
  await phone.miss('KAcceptMeeting');
  // Calendar entries are looked at as plain objects, so the title is checked for before it is
  // read.
  const isIn = (entry: object) => 'title' in entry && entry.title === 'Sensors for our lock';
  await phone.until('the entry', ({device}) => [...device.calendar.values()].some(isIn));
});

it('leads from those who are near to the profile of one', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  await phone.tap('kEventMenu');
  await phone.tap({text: 'People'});
  await phone.tap({text: 'Near Me'});
  await phone.see({text: /^Approx\. /});
  await phone.type('slipway');
  await phone.tap({text: 'Sam Okoye'});
  await phone.see({text: 'Old wood, new boats. Ask me about larch.'});
  await phone.tap('kMessage');
  // The same words as in the chat opened by link above show that the profile leads to that
  // conversation.
  await phone.see({text: 'On my way.'});
});
