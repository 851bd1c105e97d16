import {keyValueStore} from './keyValueStore';

const MARK = 'restarted';

/** Whether the app itself began this run anew, so that the link with which the former one started is done with. */
export const isRestart = keyValueStore.get(MARK) !== undefined;
keyValueStore.remove(MARK);

export const markRestart = () => keyValueStore.set(MARK, 'yes');
export const unmarkRestart = () => keyValueStore.remove(MARK);
