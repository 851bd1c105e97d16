/*
 * Searches the event by typing into one field and follows what is found to its page, then puts a
 * question to the companion and follows its answer in the same way. The phone is signed in before
 * each test; the search runs without a network from its first step.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await phone.signIn('ana');
});
afterEach(() => phone.close());

const shown = (text: string) => phone.page.getByText(text, {exact: true}).filter({visible: true}).first();
const section = (name: string) => phone.page.getByRole('heading', {name, exact: true}).filter({visible: true});

it('finds a half-remembered name in every part of the event, also without a network', async () => {
  await phone.connect(false);
  await phone.tap(phone.button('kSearchText'));
  const field = phone.field('kSearchThisEvent');
  // With nothing found yet, two letters bring no results; the third starts the search.
  await field.fill('ro');
  await phone.see('kNoResultsFound');
  await field.fill('rop');
  await phone.see(section('Exhibitors'));
  await phone.see(shown('Tarline Ropes'));
  // Two letters fit nearly everything, so what was found stays.
  await field.fill('ro');
  await phone.see(shown('Tarline Ropes'));
  // An unclosed bracket is an error in a regular expression, so this shows that the words are
  // taken literally.
  await field.fill('Tar(line');
  await phone.see('kNoResultsFound');

  await field.fill('keynote: old');
  await phone.tap(shown('Opening keynote: old wood, new boats'));
  await phone.see('kSessionSpeakerText');
  await phone.tap(phone.button('kGoBack'));
  // Small letters from the end of a name are enough to find Lena Vik.
  await field.fill('vik');
  await phone.tap(shown('Lena Vik'));
  await phone.see(phone.page.getByText('Naval architect').filter({visible: true}).first());
});

it('asks the companion, and opens the session that it names', async () => {
  await phone.tap(phone.button('kAICompanion'));
  const question = phone.field('kAskYourQuestion');
  await question.fill('Where is the splicing table?');
  await phone.tap(phone.button('kSubmitText'));
  await phone.see(phone.page.getByText('Where is the splicing table?').filter({visible: true}));
  // The session is offered as a button within the answer; the last visible one is taken.
  await phone.tap(
    phone.page.getByRole('button').filter({hasText: 'The splicing table'}).filter({visible: true}).last(),
  );
  await phone.see('kSessionSpeakerText');
});
