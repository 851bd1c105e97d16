import {type DeepLinksModule} from './deepLinks.types';
import {onDemoAction} from './demoControls';
import {isRestart, noteTakenLink} from './restart';

const listeners = new Set<(event: {url: string}) => void>();

export function followOwnLink(url: string): void {
  listeners.forEach(listener => listener({url}));
}

onDemoAction('link', value => {
  if (typeof value === 'string') followOwnLink(value);
});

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
  return () => listeners.delete(listener);
};
