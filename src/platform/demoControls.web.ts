import {type Remove} from './shared.types';

/** What a page that frames the app can do to the "device" that it shows. */
export type DemoAction =
  'back' | 'push' | 'notify' | 'link' | 'network' | 'appearance' | 'direction' | 'background' | 'foreground';

type Listener = (value: unknown) => void;

const listeners = new Map<DemoAction, Set<Listener>>();

// Any page can post messages here; only those of the app's own address may steer it.
window.addEventListener('message', ({origin, data}: MessageEvent<unknown>) => {
  if (origin !== window.location.origin || typeof data !== 'object' || data === null) return;
  const {type, action, value} = data as {type?: unknown; action?: DemoAction; value?: unknown};
  if (type !== 'morvella-device' || !action) return;
  listeners.get(action)?.forEach(listener => listener(value));
});

export function onDemoAction(action: DemoAction, listener: Listener): Remove {
  const ofAction = listeners.get(action) ?? new Set();
  listeners.set(action, ofAction.add(listener));
  return () => ofAction.delete(listener);
}
