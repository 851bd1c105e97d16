import {act} from 'react';
import {createRoot} from 'react-dom/client';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useAnswer} from './useAnswer';

type Names = string[];

const asked: {city: string; answer: (names?: Names) => void}[] = [];
const question = (city: string) => new Promise<Names | undefined>(answer => asked.push({city, answer}));
const reply = (place: number, names?: Names) => act(async () => asked[place].answer(names));

let shown: ReturnType<typeof useAnswer<[string], Names>>;
function Screen({city, isOpen = true, again}: {city: string; isOpen?: boolean; again?: unknown}) {
  shown = useAnswer(isOpen && question, [city], again);
  return null;
}
const state = () => [shown.value, shown.isLoading, shown.hasFailed];

it('shows the answer to the newest question, and asks again when that may help', async () => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  jest.useFakeTimers();
  const root = createRoot(document.createElement('div'));
  const draw = (screen: React.ReactNode) => act(async () => root.render(screen));

  // Who draws a list down that asks nothing yet must not read that it could not be loaded.
  await draw(<Screen city="Bergen" isOpen={false} />);
  await act(async () => void shown.ask());
  expect(state()).toEqual([undefined, false, false]);
  await draw(<Screen city="Bergen" />);
  expect(state()).toEqual([undefined, true, false]);
  await reply(0);
  expect(state()).toEqual([undefined, false, true]);

  await act(async () => Events.trigger(EventNames.InternetChange, false));
  await act(async () => Events.trigger(EventNames.InternetChange, true));
  expect(state()).toEqual([undefined, true, false]);
  await reply(1);
  // The device has a network, but that answer got lost on the way.
  const answerOthers = (milliseconds: number) =>
    act(async () => {
      Events.trigger(EventNames.AnswersComeAgain);
      jest.advanceTimersByTime(milliseconds);
    });
  await answerOthers(0);
  await reply(2);
  // An overloaded server that answers only others is left alone for a while.
  await answerOthers(2000);
  expect(state()).toEqual([undefined, false, true]);
  await answerOthers(1000);
  await act(async () => void shown.ask());
  await reply(4, ['Ana']);
  await reply(3, ['Old']);
  expect(state()).toEqual([['Ana'], false, false]);

  // What is known stays in sight, as the same object.
  const known = shown.value;
  await draw(<Screen city="Bergen" again={1} />);
  expect(state()).toEqual([['Ana'], false, false]);
  await reply(5);
  await act(async () => void shown.ask());
  await reply(6, ['Ana']);
  expect(shown.value).toBe(known);

  // An answer under way doesn't know what the user has changed meanwhile.
  await act(async () => void shown.ask());
  await act(async () => void shown.change(names => [...names, 'Bo']));
  await reply(7, ['Ana']);
  expect(shown.value).toEqual(['Ana', 'Bo']);
  await reply(8, ['Ana', 'Bo', 'Cleo']);
  expect(shown.value).toEqual(['Ana', 'Bo', 'Cleo']);

  await draw(<Screen city="Oslo" again={1} />);
  expect(state()).toEqual([undefined, true, false]);
  await reply(9, ['Ben']);
  expect(state()).toEqual([['Ben'], false, false]);
  expect(asked.map(({city}) => city)).toEqual([...Array.from({length: 9}, () => 'Bergen'), 'Oslo']);

  // What runs on below another screen still gets its answers.
  await draw(<Screen city="Oslo" isOpen={false} again={2} />);
  expect(asked).toHaveLength(10);
  await act(async () => void shown.ask());
  await reply(10, ['Ben', 'Dora']);
  expect(state()).toEqual([['Ben', 'Dora'], false, false]);

  // What began before another choice asks for what is chosen now.
  const {ask} = shown;
  await draw(<Screen city="Rome" again={2} />);
  await act(async () => void ask());
  expect(asked[12].city).toBe('Rome');
  await reply(12, ['Ida']);
  expect(state()).toEqual([['Ida'], false, false]);
});
