/*
 * Follows links to a poll and a survey and checks the gestures that leave them.
 */
import {openAndroid} from './support/openAndroid';

it('puts a poll away by a swipe, and leads back through a survey by the back key', async () => {
  const phone = await openAndroid();
  await phone.signIn('sam');
  phone.follow('harbour://demo/open/2417/livepoll?sid=2001');
  // A negative distance drags to the left, which uncovers the archive button.
  await phone.drag({text: 'Which hull do you like best?'}, -150, 0);
  await phone.tap('kArchive');
  await phone.miss({text: 'Which hull do you like best?'});

  phone.follow('harbour://demo/open/2417/survey?id=3002');
  await phone.tap('kStart');
  await phone.tap('kNextText');
  await phone.tap({text: '🙂'});
  await phone.see({text: /^The programme so far/});
  // Must return to the previous question, not close the survey.
  phone.back();
  await phone.see({text: /^How do you feel/});
});
