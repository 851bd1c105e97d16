import {keyValueStore} from './keyValueStore';

const MARK = 'restarted';

/** Whether the app itself began this run anew, so that the link with which the former one started is done with. */
export const isRestart = keyValueStore.get(MARK) !== undefined;
keyValueStore.remove(MARK);

let isLinkTaken = isRestart;

export const noteTakenLink = () => {
  isLinkTaken = true;
};

/** On a phone in Arabic the very first start can turn the layout before anybody has asked for the link. */
export function markRestart(): void {
  if (isLinkTaken) keyValueStore.set(MARK, 'yes');
}
export const unmarkRestart = () => keyValueStore.remove(MARK);
