/*
 * Plays a team quest from its locked state to the certificate: a code to find, a photo to hand in
 * and a text to write. The tasks build on one shared progress, so their order matters, and faults
 * are placed between them to show that a failed load or answer can be made good. The set-up signs
 * in and dismisses the introduction, which would otherwise cover the quest.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await phone.signIn('ana');
  await phone.openMenu('gamification');
  // The game explains itself on the first visit.
  await phone.tap('kGotItText');
  await phone.miss('kGotItText');
});
afterEach(() => phone.close());

/**
 * Matches part of a text and ignores case for strings, so whole matches need an anchored
 * expression such as `/^heave ho$/`.
 */
const shown = (text: string | RegExp) => phone.page.getByText(text).filter({visible: true}).first();

// The demo server reports the reply that breaks off.
beforeEach(() => void jest.spyOn(console, 'error').mockImplementation());

it('leads a team through its quest, task by task', async () => {
  await phone.fault({match: 'gamification_quest_response', status: 500});
  await phone.tap(shown('The anchor quest'));
  // The team's progress failed to load, and trying again has to fetch it.
  await phone.tap('kTryAgain');
  await phone.see('kChallengeLocked');

  for (const code of ['BUOY', 'ANCHOR']) {
    // The task is done though its answer gets lost.
    if (code === 'ANCHOR') await phone.fault({match: 'submit_quest', cut: true});
    await phone.tap(shown('Find the anchor'));
    await phone.page.getByRole('textbox').fill(code);
    await phone.page.getByRole('textbox').press('Enter');
    // The wrong code must be refused before the next round opens the same task again.
    if (code === 'BUOY') await phone.see('kTaskNotCompleted');
  }
  await phone.tap(phone.button('kClose'));
  await phone.miss(phone.button('kClose'));
  await phone.see(shown(/Your team has earned \d+ points/));

  await phone.tap(shown('Prove it'));
  const [chooser] = await Promise.all([phone.page.waitForEvent('filechooser'), phone.tap('kImageGallery')]);
  await chooser.setFiles('src/assets/images/gamification/quest.webp');
  await phone.see('kAwaitingApproval');

  await phone.tap(shown('All together'));
  await phone.page.getByRole('textbox').fill('heave ho');
  await phone.fault({match: 'submit_quest', status: 500});
  await phone.tap(phone.button('kSubmitText'));
  await phone.see('kTaskNotCompleted');
  await phone.tap(shown('All together'));
  // A failed submission keeps what was written, so it can be sent again without typing.
  expect(await phone.page.getByRole('textbox').inputValue()).toBe('heave ho');
  await phone.tap(phone.button('kSubmitText'));
  await phone.tap(phone.button('kClose'));
  await phone.see(shown(/^heave ho$/));
  // The lock seen at the start has to be gone once the three tasks are done.
  await phone.miss('kChallengeLocked');
  await phone.see(shown('Your team has earned a certificate'));
});
