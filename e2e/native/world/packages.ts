import {device} from './device';
import {gestureModule} from './gestures';
import {host} from './host';
import {hybrids} from './hybrids';
import {type Members} from './strict';
import {installReanimated, installWorklets} from './worklets';

/** What the native modules of further packages do; each name is that of the native side. */

const listening = {addListener() {}, removeListeners() {}};
export const packageModules: Record<string, Members> = {
  RNCNetInfo: {...listening, configure() {}, getCurrentState: () => device.network},
  RNGestureHandlerModule: gestureModule,
  RNSModule: {},
  CookieManager: {clearAll: () => true, clearAllStores: () => true},
  RNViewShot: {
    releaseCapture() {},
    captureRef(_view: number, {format = 'png'}: {format?: string}) {
      const path = `${host.folder}/cache/ReactNative-snapshot-image-${host.uuid()}.${format}`;
      host.write(path, 'picture', 'utf8', false);
      return `file://${path}`;
    },
  },
  RNCWebViewModule: {isFileUploadSupported: () => true, shouldStartLoadWithLockIdentifier() {}},
  NitroModules: {install: () => void Object.assign(globalThis, {NitroModulesProxy: hybrids})},
  WorkletsModule: {
    installTurboModule() {
      installWorklets();
      return true;
    },
    start() {},
    toggleSlowAnimationsOnUIRuntime: () => false,
  },
  ReanimatedModule: {installTurboModule: installReanimated},
};
