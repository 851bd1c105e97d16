/*
 * Opens communities by link and posts a message in the second one.
 */
import {openAndroid} from './support/openAndroid';

it('opens a community by a link and writes in its chat', async () => {
  const phone = await openAndroid();
  await phone.signIn('ana');
  phone.follow('harbour://demo/open/2417/community?id=401');
  await phone.see({text: 'Splice in braided rope?'});
  // Followed while the first community is still open, whose posts must give way to these.
  phone.follow('harbour://demo/open/2417/community?id=405');
  await phone.see({text: 'It never closes. It only looks like it.'});
  await phone.type('Good morning, south bank');
  await phone.tap('kSubmitText');
  await phone.see({text: 'Good morning, south bank'});
});
