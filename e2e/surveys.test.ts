/*
 * Plays journeys through the surveys of the demo event: a form whose pages depend on the answers,
 * an answer that is changed or given on a second device, and a survey that covers the app. Each
 * test starts with a fresh phone on which Ana is signed in. The helpers take an optional phone, so
 * the same steps also drive the tablet. Content is changed at the server through `dev`, and
 * `reload` then makes the app fetch it.
 */
import {openPhone, type Phone} from './support/openPhone';

let phone: Phone;

beforeEach(async () => {
  phone = await openPhone();
  await phone.signIn('ana');
});
afterEach(() => phone.close());

/**
 * Narrows several visible matches to the last in the document, as a touch needs exactly one
 * element.
 */
const shown = (text: string | RegExp, on = phone) => on.page.getByText(text).filter({visible: true}).last();
const choose = (name: string, on = phone) => on.tap(on.page.getByRole('radio', {name, exact: true}));

async function open(survey: string, on = phone): Promise<void> {
  await on.openMenu('survey');
  await on.tap(shown(survey, on));
  await on.tap(on.button('kStart'));
}

/** The first survey that somebody answers completes a challenge. */
async function celebrate(on = phone): Promise<void> {
  await on.see('kCongratulations');
  await on.tap(on.button('kClose'));
  await on.miss('kCongratulations');
}

/** Lets the app load the event's content anew. */
async function reload(): Promise<void> {
  await phone.dev('touch');
  // The network goes and comes back, so that the app meets a new connection after the server has
  // been touched.
  await phone.tell('network', false);
  await phone.tell('network', true);
}

it('asks on after a wrong turn and a way back, and sends only what still counts', async () => {
  await open('Tell us more');
  await phone.see(shown('Thank you for taking two minutes.'));
  await phone.tap(phone.button('kNextText'));
  await phone.see(shown('How do you feel on the quay?'));
  await phone.tap(phone.button('kNextText'));
  // The question is required: "next" without an answer has to stay on it and say so.
  await phone.see('kFieldRequired');
  // No touch is lost on the notice that still shows.
  await phone.page.getByRole('radio', {name: '🙂'}).tap({force: true});
  // Choosing one answer leads on by itself, so "next" is not tapped again until the checkboxes,
  // where several can be chosen.
  await phone.see(shown('The programme so far'));
  await choose('4');
  await phone.see(shown('Did you find your way?'));
  await choose('No');
  await phone.see(shown('Where did you get lost?'));
  await phone.see(shown(/5\/12/));
  await phone.field().fill('Behind the crane');

  // The app is ended in the middle of the form. Both the page and the typed text have to be there
  // after the start, though nothing was sent.
  await phone.kill();
  await phone.start();
  await phone.openMenu('survey');
  await phone.tap(shown('Tell us more'));
  await phone.see(shown('Where did you get lost?'));
  expect(await phone.field().inputValue()).toBe('Behind the crane');
  await phone.back();
  await phone.see(shown('Did you find your way?'));
  await choose('Yes');
  await phone.see(shown('What did you try?'));
  // The same place on a shorter way: "No" led to page 5 of 12, "Yes" leads to page 5 of 11.
  await phone.see(shown(/5\/11/));
  await phone.tap(phone.page.getByRole('checkbox', {name: 'Rowing'}));
  // Six touches lead from page 5 to page 11. Waiting for each number keeps a touch from falling on
  // the page before.
  for (const place of [6, 7, 8, 9, 10, 11]) {
    await phone.tap(phone.button('kNextText'));
    await phone.see(shown(new RegExp(`${place}/11`)));
  }
  // The wait begins together with the touch, or a quick request could be gone before anybody
  // listens. The double click presses the button as a hasty finger would.
  const [request] = await Promise.all([
    phone.page.waitForRequest(sent => sent.method() === 'POST' && sent.url().includes('_table/survey_response')),
    phone.button('kSubmitText').dblclick(),
  ]);
  const {resource} = request.postDataJSON() as {resource: {responses: string}[]};
  // The answers are JSON text inside the JSON of the request, so they are parsed a second time.
  const answers = JSON.parse(resource[0].responses) as {id: string; value?: unknown}[];
  // `s4` is the text typed after "No". Since the answer is now "Yes", it must be sent without its
  // value.
  expect(Object.fromEntries(answers.map(({id, value}) => [id, value]))).toMatchObject({
    s1: '🙂',
    s2: '4',
    s3: 'yes',
    s4: undefined,
    s5: ['Rowing'],
  });
  await celebrate();
  await phone.tap(shown('Tell us more'));
  await phone.see('kSurveyResponded');
});

it('takes a changed answer, and ends a survey that was answered on another device', async () => {
  await open('Your lunch');
  await phone.see(phone.page.getByRole('radio', {name: 'Both', checked: true}));
  await choose('Fish soup');
  await phone.tap(phone.button('kSubmitText'));
  await celebrate();
  await open('Your lunch');
  await phone.see(phone.page.getByRole('radio', {name: 'Fish soup', checked: true}));
  await phone.tap(phone.button('kGoBack'));

  const tablet = await phone.openAnother();
  await tablet.signIn('ana');
  // The phone stays on the open question with an answer that is not sent, while the tablet answers
  // the same survey as the same person.
  await open('Workshop benches');
  await choose('2');
  await open('Workshop benches', tablet);
  await choose('5', tablet);
  await tablet.tap(tablet.button('kSubmitText'));
  await tablet.miss(shown('Was there a bench and a vice for you?', tablet));
  await tablet.close();
  // With the new content the phone learns of the tablet's answer, and has to leave the question
  // for the notice.
  await reload();
  await phone.see('kSurveyResponded');
  await phone.miss(shown('Was there a bench and a vice for you?'));
});

it('lays a mandatory survey over the app until it is answered or no longer asked for', async () => {
  const sheet = (survey: string) => phone.page.getByRole('dialog', {name: survey});
  // Its question is longer than the screen.
  const label = 'Was there a bench and a vice for you, as the harbour master had promised? '.repeat(40);
  // A single question makes the form one page long, hence 1/1 below.
  const formjson = JSON.stringify([{key: 'rating', id: 's1', name: 's1', label, required: true}]);
  await phone.dev('row', {table: 'surveys', formid: 3010, ismandatory: 1, formjson});
  await reload();
  await phone.see(sheet('Workshop benches'));
  await phone.tap(phone.button('kStart'));
  await phone.see(shown(/1\/1/));
  // The first "back" leads from the question to the start of the survey. The second has nowhere to
  // go: the sheet must stay, as the next touch of `kStart` shows.
  await phone.back();
  await phone.see('kInformationText');
  await phone.back();
  await phone.tap(phone.button('kStart'));
  await choose('5');
  await phone.tap(phone.button('kSubmitText'));
  await celebrate();
  await phone.miss(sheet('Workshop benches'));

  // This survey is never answered. Taking back the mark at the server must be enough to lift the
  // sheet.
  await phone.dev('row', {table: 'surveys', formid: 3002, ismandatory: 1});
  await reload();
  await phone.see(sheet('Tell us more'));
  await phone.dev('row', {table: 'surveys', formid: 3002, ismandatory: 0});
  await reload();
  await phone.miss(sheet('Tell us more'));
});
