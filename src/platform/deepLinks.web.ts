import {type DeepLinksModule} from './deepLinks.types';
import {onDemoAction} from './demoControls';
import {isRestart, noteTakenLink} from './restart';

const listeners = new Set<(event: {url: string}) => void>();

export function followOwnLink(url: string): void {
  listeners.forEach(listener => listener({url}));
}

/**
 * The page's own address, in which a path such as "/event/session/12/agenda" names what to open. After a restart that is
 * done with, but not the hash that asks for the showcase.
 */
const launchAddress = isRestart ? window.location.hash : window.location.href;

export const launchLink: DeepLinksModule['launchLink'] = async () => {
  noteTakenLink();
  return launchAddress;
};

export const onLink: DeepLinksModule['onLink'] = listener => {
  listeners.add(listener);
  // Only now, since the app begins to listen some time after this file was loaded, and what comes before waits for it.
  const stop = onDemoAction('link', value => typeof value === 'string' && listener({url: value}));
  return () => {
    stop();
    listeners.delete(listener);
  };
};
