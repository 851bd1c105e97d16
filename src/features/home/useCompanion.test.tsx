/*
 * Runs the hook inside an empty component against a fake back end whose answers the tests hold
 * back. That lets them fix the order in which history, question, clearing and answer meet.
 */
import {act} from 'react';

import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {draw} from '@/ui/testing/draw';
import {useCompanion} from './useCompanion';

/**
 * Each render stores the hook's newest result here, so read it again after every act; an earlier
 * copy would hold old logs.
 */
let companion: ReturnType<typeof useCompanion>;
function Companion() {
  companion = useCompanion();
  return null;
}

it('shows a question before the history has come, and then below it', async () => {
  // A placeholder until the GET request is made, which puts the resolver of its promise here.
  let answerHistory = (_rows: object[]) => {};
  // The companion writes ids as texts, too, and leaves entries empty.
  const answer = {result: [null, {sessionid: '2001'}], note: 'On the quay'};
  fakeBackEnd(({method}) =>
    method === 'GET' ? new Promise(resolve => (answerHistory = rows => resolve({resource: rows}))) : answer,
  );
  draw(<Companion />);
  const question = {type: 'user', data: 'Where is it?'};
  // The promise is voided because ask waits for the history; awaiting it here would never end.
  await act(async () => void companion.ask(question.data));
  expect(companion.logs).toEqual([question]);

  // The form in which both answers must reach the logs: the null entry is gone and the id '2001'
  // has become a number.
  const read = {type: 'assistant', data: {result: [{sessionid: 2001}], note: 'On the quay'}};
  await act(async () => answerHistory([{prompt: 'Lunch?', response: JSON.stringify(answer)}]));
  expect(companion.logs).toEqual([{type: 'user', data: 'Lunch?'}, read, question, read]);
});

it('keeps a question with its answer when the talk is cleared before that has come', async () => {
  let answer = (_reply: object) => {};
  fakeBackEnd(({method}) => {
    if (method === 'GET') return {resource: []};
    return method === 'DELETE' ? {success: 1} : new Promise(resolve => (answer = resolve));
  });
  draw(<Companion />);
  await act(async () => void companion.ask('Where is it?'));
  // Clearing happens while the reply is still pending, so the question must survive outside the
  // stored logs.
  await act(async () => companion.clear());
  await act(async () => answer({result: [], note: 'On the quay'}));
  expect(companion.logs.map(({type}) => type)).toEqual(['user', 'assistant']);
});
