/*
 * Uses the survey form as a person would, by tapping what is drawn, with the real store and a
 * faked back end. The helpers share the page that open draws, so a test has to call open before it
 * taps. Both open and tap wait afterwards, so that answers and state changes have arrived before
 * anything is expected. The cases follow earlier answers that fail to load, a survey that is
 * withdrawn and a submission that is refused.
 */
import {act} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type SurveyRecord} from '@/core/records/contentRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {draw} from '@/ui/testing/draw';
import {SurveyForm} from './SurveyForm';

const {kTryAgain, kSubmitText, kSurveyNotFoundText, kSurveyResponded} = LanguageText.dynamic;
const options = ['Fish', 'Both'].map(text => ({text, value: text}));
/**
 * With a single question the first page is also the last, so the submit button is there at once.
 */
const survey: SurveyRecord = {
  formid: 7,
  formname: 'Lunch',
  formjson: JSON.stringify([{id: 's1', name: 's1', key: 'radiobuttons', required: true, options}]),
};
const done = jest.fn();
let page: HTMLElement;

/**
 * Waits in real time inside act, so that React applies the updates made by promises and timers
 * meanwhile.
 */
const settle = (time = 250) => act(() => new Promise(resolve => setTimeout(resolve, time)));
/**
 * Takes the first match in page order. A tap on a text that isn't there does nothing, and only a
 * later expectation fails.
 */
const button = (text: string) =>
  [...page.querySelectorAll<HTMLElement>('[role=button], [role=radio]')].find(each => each.textContent?.includes(text));
const tap = async (text: string) => {
  act(() => button(text)?.click());
  await settle();
};
/**
 * The survey goes into the store's list as well, because the form ends when that list no longer
 * has it.
 */
const open = async (more: Partial<SurveyRecord> = {}) => {
  const opened = {...survey, ...more};
  page = draw(<SurveyForm survey={opened} type="survey" onSubmit={done} />);
  act(() => void store.dispatch(updateOtherInitInfo({surveys: [opened]})));
  await settle();
};

// The done mock is shared by the tests, so its calls are cleared to count those of one test only.
beforeEach(() => {
  jest.clearAllMocks();
  store.dispatch(updateCurrentUserInfo({appuserid: 2, username: 'Ana', session_token: 't'}));
});
afterEach(() => act(() => void store.dispatch({type: 'exitFromEvent/fulfilled'})));

it('sends nothing over earlier answers until it has them', async () => {
  const responses = JSON.stringify([{id: 's1', value: 'Both'}]);
  let isReached = false;
  // Until the flag is turned, each request is refused, including the one for the earlier answers.
  const sent = fakeBackEnd(() => (isReached ? {resource: [{responses}]} : new Refusal(500, {error: {code: 500}})));
  await open({allowedit: 1, surveytaken: 1});
  await tap(kSubmitText);
  // The submit button is disabled after the failed load, so nothing but reading may have gone out.
  expect(sent.filter(({method}) => method !== 'GET')).toEqual([]);

  isReached = true;
  await tap(kTryAgain);
  expect(page.querySelector('[aria-checked=true]')?.textContent).toContain('Both');
  await tap('Fish');
  await tap(kSubmitText);
  const [update] = sent.filter(({path}) => path.endsWith('survey_response') && !path.startsWith('insights'));
  // The earlier response is changed in place: a PATCH with a filter on the form, not a new record.
  expect(update).toMatchObject({method: 'PATCH', body: {filter: expect.stringContaining('(formid=7)')}});
  expect(done).toHaveBeenCalledTimes(1);
});

it('ends when the organisers withdraw it', async () => {
  const toast = jest.spyOn(SKToastMsg, 'showToast');
  fakeBackEnd();
  await open();
  act(() => void store.dispatch(updateOtherInitInfo({surveys: []})));
  expect(done).toHaveBeenCalledTimes(1);
  expect(toast).toHaveBeenLastCalledWith(expect.objectContaining({title: kSurveyNotFoundText}));
});

it('ends when another device was faster, and stays with its answers after any other refusal', async () => {
  const toast = jest.spyOn(SKToastMsg, 'showToast');
  const refreshed = jest.fn();
  Events.listen(EventNames.UserStateChanged, 'test', refreshed);
  fakeBackEnd(() => new Refusal(400, {error: {code: 400, message: 'No'}}));
  await open();
  await tap('Fish');
  await tap(kSubmitText);
  // The refusal makes the form announce a changed user state, while the form itself stays open
  // with its answer.
  expect(refreshed).toHaveBeenCalledWith(false);
  expect(done).not.toHaveBeenCalled();
  expect(page.querySelector('[aria-checked=true]')?.textContent).toContain('Fish');

  // Only the refreshed list, which now marks the survey as taken, ends the form.
  act(() => void store.dispatch(updateOtherInitInfo({surveys: [{...survey, surveytaken: 1}]})));
  expect(done).toHaveBeenCalledTimes(1);
  expect(toast).toHaveBeenLastCalledWith(expect.objectContaining({title: kSurveyResponded}));
});
