/*
 * Runs useServedIds in a bare component against a fake back end: a refusal at the start gives an
 * empty list, a regained connection brings the ids, and a later refusal leaves them in place.
 */
import {act} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {draw} from '@/ui/testing/draw';
import {useServedIds} from './useServedFilter';

let ids: number[] | undefined;

function Directory() {
  ids = useServedIds('attendee', 'country:Portugal');
  return null;
}

it('finds people as soon as the network is there, and keeps them when it goes again', async () => {
  // Read at each request, so assigning it anew changes the next answer.
  let found: unknown = new Refusal(504, {});
  fakeBackEnd(() => found);
  // Waits 50 ms of real time inside act, so that answers and the renders they cause come before
  // the expectations.
  const settle = () => act(() => new Promise(resolve => setTimeout(resolve, 50)));
  const connect = async (isConnected: boolean) => {
    act(() => Events.trigger(EventNames.InternetChange, isConnected));
    await settle();
  };
  draw(<Directory />);
  await settle();
  await connect(false);
  expect(ids).toEqual([]);
  found = {resource: [5, 7]};
  await connect(true);
  expect(ids).toEqual([5, 7]);
  found = new Refusal(504, {});
  await connect(false);
  expect(ids).toEqual([5, 7]);
});
