import {type BackButtonModule} from './backButton.types';
import {onDemoAction} from './demoControls';
import {device} from './device';

const handlers: (() => boolean)[] = [];

export function pressBack(): void {
  // A handler may end others while it runs.
  for (const handler of [...handlers].reverse()) if (handler()) return;
}

const MARK = {isAppPage: true};
let isListening = false;

/** The app keeps one page of the tab's history in front of its own, so that "back" reaches it and not the former site. */
function listenOnce() {
  if (isListening) return;
  isListening = true;
  // After a restart the tab still stands on the page that the former run put in front.
  if (!window.history.state?.isAppPage) window.history.pushState(MARK, '');
  window.addEventListener('popstate', ({state}: PopStateEvent) => {
    if (state?.isAppPage) return;
    window.history.pushState(MARK, '');
    pressBack();
  });
  const press = (event: KeyboardEvent) => {
    // An open dialog of the browser's own takes the key for itself.
    const isFree = !event.isComposing && !document.querySelector('dialog[open]');
    if (event.key === 'Escape' && isFree) pressBack();
  };
  // Text fields keep their keys from whoever listens later.
  window.addEventListener('keydown', press, {capture: true});
  // The menu of the navigation library would close as well, from below what the key has closed.
  window.addEventListener('keyup', event => event.key === 'Escape' && event.stopPropagation(), {capture: true});
  onDemoAction('back', pressBack);
}

export const onBackPress: BackButtonModule['onBackPress'] = handler => {
  listenOnce();
  handlers.push(handler);
  return () => {
    const index = handlers.lastIndexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
  };
};

/** A page can't close itself: an empty one takes its place, from which the app can be started again. */
export const leaveApp: BackButtonModule['leaveApp'] = () => {
  const button = document.createElement('button');
  button.textContent = device.appName;
  button.style.cssText =
    'position:fixed;inset:0;margin:auto;width:max-content;height:max-content;padding:16px 32px;border:0;' +
    'border-radius:24px;font:500 18px system-ui;color:#fff;background:#333';
  button.onclick = () => window.location.reload();
  document.body.style.background = '#000';
  document.body.replaceChildren(button);
};
