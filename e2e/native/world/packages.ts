import {device} from './device';
import {gestureModule} from './gestures';
import {host} from './host';
import {hybrids} from './hybrids';
import {type Members} from './strict';
import {installReanimated, installWorklets} from './worklets';

/** What the native modules of further packages do; each name is that of the native side. */

/** The user takes what the dialog shows. */
const dateDialog = (action: string): Members => ({
  open: ({value}: {value: number}) => ({action, timestamp: value, utcOffset: 0}),
  dismiss: () => false,
});

export const packageModules: Record<string, Members> = {
  RNCNetInfo: {addListener() {}, removeListeners() {}, configure() {}, getCurrentState: () => device.network},
  RNGestureHandlerModule: gestureModule,
  RNSModule: {},
  RNCDatePicker: dateDialog('dateSetAction'),
  RNCTimePicker: dateDialog('timeSetAction'),
  // The app shows none of these, but their package asks for them.
  ...{RNCMaterialDatePicker: {}, RNCMaterialTimePicker: {}},
  CookieManager: {clearAll: () => true, clearAllStores: () => true},
  RNViewShot: {
    releaseCapture() {},
    captureRef(
      _view: number,
      {format = 'png', width = 1, height = 1}: {format?: string; width?: number; height?: number},
    ) {
      const path = `${host.folder}/cache/ReactNative-snapshot-image-${host.uuid()}.${format}`;
      host.drawPicture(path, width, height);
      return `file://${path}`;
    },
  },
  RNCWebViewModule: {isFileUploadSupported: () => true, shouldStartLoadWithLockIdentifier() {}},
  // Only some devices have the printer that this one serves.
  SunmiPrinterLibrary: {connect: () => Promise.reject(new Error('There is no service'))},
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
