/*
 * Names a screen in the tab's title and aloud; an empty name leaves only the app's.
 */
import {type AnnounceModule} from './announce.types';
import {device} from './device';

/** Newer than the types of the page. */
type Notifying = Document & {ariaNotify?: (text: string) => void};

/**
 * Without ariaNotify in the browser, nothing is said.
 */
export const announce: AnnounceModule['announce'] = text => (document as Notifying).ariaNotify?.(text);

export const nameScreen: AnnounceModule['nameScreen'] = name => {
  document.title = name ? `${name} – ${device.appName}` : device.appName;
  if (name) announce(name);
};
