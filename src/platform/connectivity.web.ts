/*
 * Joins the browser's own online state with a switch from the demo controls. Browser events and
 * the switch both end in reportAll, which works out the state anew for the listeners.
 */
import {type Connectivity, type ConnectivityModule} from './connectivity.types';
import {onDemoAction} from './demoControls';

let isSwitchedOff = false;
const listeners = new Set<(state: Connectivity) => void>();

function currentState(): Connectivity {
  const isConnected = navigator.onLine && !isSwitchedOff;
  return {isConnected, isInternetReachable: isConnected};
}

function reportAll() {
  listeners.forEach(listener => listener(currentState()));
}

window.addEventListener('online', reportAll);
window.addEventListener('offline', reportAll);

// A network that is switched off from outside has to fail requests as a real one does.
const refuse: typeof window.fetch = () => Promise.reject(new TypeError('Failed to fetch'));
let realFetch = window.fetch;

onDemoAction('network', value => {
  // Only `false` means off. Without this return, a repeated `false` would toggle the network on
  // again.
  if (isSwitchedOff === (value === false)) return;
  isSwitchedOff = !isSwitchedOff;
  // Taken at the moment of switching off, so that a fetch replaced since loading is the one put
  // back.
  if (isSwitchedOff) realFetch = window.fetch;
  window.fetch = isSwitchedOff ? refuse : realFetch;
  reportAll();
});

export const onConnectivityChange: ConnectivityModule['onConnectivityChange'] = listener => {
  listeners.add(listener);
  // The caller holds the remove function before the first report; a listener removed by then hears
  // nothing.
  queueMicrotask(() => {
    if (listeners.has(listener)) listener(currentState());
  });
  return () => listeners.delete(listener);
};
