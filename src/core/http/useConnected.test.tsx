/*
 * Checks that a network loss between the first drawing and the hook's subscription still reaches
 * the screen.
 */
import {act, useLayoutEffect} from 'react';
import {createRoot} from 'react-dom/client';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from './NetworkAPI';
import {useConnected} from './useConnected';

function Screen() {
  const isConnected = useConnected();
  // Layout effects run before the hook's useEffect subscribes, so this event goes unheard and only
  // the hook's second look at the flag gives 'offline'.
  useLayoutEffect(() => {
    NetworkAPI.userAccess.isConnected = false;
    Events.trigger(EventNames.InternetChange, false);
  }, []);
  return isConnected ? 'online' : 'offline';
}

it('hears that the network goes while the screen is only just being drawn', () => {
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  NetworkAPI.userAccess.isConnected = true;
  const page = document.createElement('div');
  act(() => createRoot(page).render(<Screen />));
  expect(page.textContent).toBe('offline');
});
