/*
 * Passes the app's push calls on to OneSignal. Every method fetches the service through
 * `service()`, so whichever call comes first starts it, and later ones reuse it. Without a key the
 * optional calls fall through, and questions are answered with false.
 */
import {OneSignal} from 'react-native-onesignal';

import {buildValue} from './buildConfig';
import {type Push, type PushData} from './push.types';

const appId = buildValue('ONESIGNAL_KEY');

let isStarted = false;

/** The service, which refuses every call before its start. A build without a key has none: calls then do nothing. */
function service() {
  if (!appId) return undefined;
  if (!isStarted) {
    isStarted = true;
    // Must come before `initialize`, so that the service already waits for consent when it starts.
    OneSignal.setConsentRequired(true);
    OneSignal.initialize(appId);
  }
  return OneSignal;
}

export const push: Push = {
  isAvailable: Boolean(appId),
  start: () => void service(),
  setConsent: isGiven => service()?.setConsentGiven(isGiven),
  login: userId => service()?.login(userId),
  logout: () => service()?.logout(),
  addAlias: (label, id) => service()?.User.addAlias(label, id),
  removeAlias: label => service()?.User.removeAlias(label),
  addTag: (key, value) => service()?.User.addTag(key, value),
  hasPermission: async () => (await service()?.Notifications.getPermissionAsync()) ?? false,
  requestPermission: async openSettings => (await service()?.Notifications.requestPermission(openSettings)) ?? false,
  optIn: () => service()?.User.pushSubscription.optIn(),
  optOut: () => service()?.User.pushSubscription.optOut(),
  isOptedIn: async () => (await service()?.User.pushSubscription.getOptedInAsync()) ?? false,
  clearNotices: () => service()?.Notifications.clearAll(),
  onOpened(listener) {
    // Kept in a constant because removing a listener needs the same function that was added. A
    // push without data gives an empty object.
    const report = ({notification}: {notification: {additionalData?: object}}) =>
      listener((notification.additionalData ?? {}) as PushData);
    service()?.Notifications.addEventListener('click', report);
    return () => service()?.Notifications.removeEventListener('click', report);
  },
};
