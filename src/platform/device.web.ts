/*
 * Builds the browser's counterpart of the device facts once at load, from the Expo config, the
 * screen and an id kept in the key-value store.
 */
import Constants from 'expo-constants';

import {type Device} from './device.types';
import {keyValueStore} from './keyValueStore';

/** Browsers have no id of their own: one is made at the first start and kept. */
function keptId(): string {
  const kept = keyValueStore.get('deviceId');
  if (kept) return kept;
  // Eight random bytes become 16 hex digits; the padding keeps the length fixed, as 10 gives "0a"
  // and not "a".
  const id = crypto
    .getRandomValues(new Uint8Array(8))
    .reduce((text, byte) => text + byte.toString(16).padStart(2, '0'), '');
  keyValueStore.set('deviceId', id);
  return id;
}

const config = Constants.expoConfig;
/**
 * The shorter side counts, so 768 by 1024 is a tablet whichever way it is held, but only with
 * touch.
 */
const isTablet = Math.min(window.screen.width, window.screen.height) >= 600 && navigator.maxTouchPoints > 0;

export const device: Device = {
  platformName: 'android',
  uniqueId: keptId(),
  appName: config?.name ?? '',
  bundleId: config?.extra?.bundleId ?? '',
  version: config?.version ?? '',
  buildNumber: '1',
  deviceName: 'Browser',
  deviceType: isTablet ? 'Tablet' : 'Handset',
  systemVersion: '',
  isTablet,
};
