import {type Remove} from './shared.types';

/** What a page that frames the app can do to the "device" that it shows. */
type DemoAction =
  'back' | 'push' | 'notify' | 'link' | 'network' | 'appearance' | 'direction' | 'background' | 'foreground';

type Listener = (value: unknown) => void;

const listeners = new Map<DemoAction, Set<Listener>>();
/** What happened before the part of the app was loaded that it concerns, as when a tap on a push starts the app. */
const early: {action: DemoAction; value: unknown}[] = [];

// Any page can post messages here; only those of the app's own address may steer it.
window.addEventListener('message', ({origin, data}: MessageEvent<unknown>) => {
  if (origin !== window.location.origin || typeof data !== 'object' || data === null) return;
  const {type, action, value} = data as {type?: unknown; action?: DemoAction; value?: unknown};
  if (type !== 'morvella-device' || !action) return;
  const ofAction = listeners.get(action);
  if (ofAction) ofAction.forEach(listener => listener(value));
  else early.push({action, value});
});

export function onDemoAction(action: DemoAction, listener: Listener): Remove {
  const ofAction = listeners.get(action) ?? new Set();
  listeners.set(action, ofAction.add(listener));
  // The module that listens here has listeners of its own, which come right after it has run.
  queueMicrotask(() => {
    const isOfAction = (event: {action: DemoAction}) => event.action === action;
    for (const {value} of early.filter(isOfAction)) listener(value);
    early.splice(0, early.length, ...early.filter(event => !isOfAction(event)));
  });
  return () => ofAction.delete(listener);
}
