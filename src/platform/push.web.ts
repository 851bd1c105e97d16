/*
 * Imitates the push service in the browser. Demo actions take the place of tapped pushes and go to
 * the listeners, or wait until there is one. Identity, consent and tags live in memory, while the
 * opt-in goes to the key-value store.
 */
import {onDemoAction} from './demoControls';
import {device} from './device';
import {keyValueStore} from './keyValueStore';
import {type Push, type PushData} from './push.types';
import {clearNotices} from './systemNotice';
import {askQuestion, savedAnswer} from './systemQuestion';

const QUESTION = 'notifications';

const listeners = new Set<(data: PushData) => void>();
/** Pushes that were tapped before the app listened, as when a tap starts it. */
let waiting: PushData[] = [];

onDemoAction('push', value => {
  const data = (typeof value === 'object' && value !== null ? value : {}) as PushData;
  // Stored only while nobody listens; otherwise the push would be reported again to the next
  // listener.
  if (!listeners.size) waiting.push(data);
  listeners.forEach(listener => listener(data));
});

/** What the push service would know about this device, for tests to look at. */
export const pushIdentity = {userId: '', hasConsent: false, aliases: {} as PushData, tags: {} as PushData};

export const push: Push = {
  isAvailable: true,
  start() {},
  setConsent(isGiven) {
    pushIdentity.hasConsent = isGiven;
  },
  login(userId) {
    pushIdentity.userId = userId;
  },
  logout() {
    pushIdentity.userId = '';
  },
  addAlias(label, id) {
    pushIdentity.aliases[label] = id;
  },
  removeAlias(label) {
    delete pushIdentity.aliases[label];
  },
  addTag(key, value) {
    pushIdentity.tags[key] = value;
  },
  async hasPermission() {
    return savedAnswer(QUESTION) === 'yes';
  },
  async requestPermission() {
    // A saved "yes" spares the question; after any other answer it is asked again through
    // `askQuestion`.
    return (
      savedAnswer(QUESTION) === 'yes' || askQuestion(QUESTION, `Allow ${device.appName} to send you notifications?`)
    );
  },
  optIn() {
    keyValueStore.set('pushOptedIn', 'yes');
  },
  optOut() {
    keyValueStore.set('pushOptedIn', 'no');
  },
  async isOptedIn() {
    // Without an earlier choice nothing is stored, which counts as not opted in.
    return keyValueStore.get('pushOptedIn') === 'yes';
  },
  clearNotices,
  onOpened(listener) {
    listeners.add(listener);
    // The first listener gets all waiting pushes in their order; the list is then emptied so that
    // a second one doesn't get them too.
    waiting.forEach(listener);
    waiting = [];
    return () => listeners.delete(listener);
  },
};
