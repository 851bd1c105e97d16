import {scan} from './camera';
import {device} from './device';
import {setUpEngine} from './engine';
import {emit, registerCallable} from './events';
import {expoModules} from './expoModules';
import {drag, gesture} from './gestures';
import * as hand from './hand';
import {host} from './host';
import {focus} from './keyboard';
import {packageModules} from './packages';
import {reactNativeModules} from './reactNative';
import {onView, removeRoot, send, uiManager, views} from './screen';
import {EventEmitter, NativeModule, SharedObject, SharedRef} from './shared';
import {type Members, strictModule} from './strict';

/*
 * What Android gives the app's script, inside the script's own world. A way to extend it: run a test, read which module
 * or function has no stand-in yet, and write it beside the others.
 */

/** Modules with a description that a release for Android doesn't have all the same. */
const ABSENT = new Set([
  ...['ActionSheetManager', 'AccessibilityManager', 'AlertManager', 'LinkingManager', 'PushNotificationManager'],
  ...['DevLoadingView', 'DevSettings', 'RedBox', 'LogBox', 'SettingsManager', 'Timing', 'KeyboardObserver'],
  ...['NativePerformanceCxx', 'NativeIntersectionObserverCxx', 'NativeMutationObserverCxx', 'FrameRateLogger'],
  ...['NativeAnimatedTurboModule', 'ModalManager'],
]);

const standIns: Record<string, Members> = {...reactNativeModules, ...packageModules};
const made = new Map<string, object | null>();

function makeModule(name: string): object | null {
  const source = host.specOf(name);
  const members = standIns[name];
  // Packages also ask for modules of others that the app doesn't have.
  if (ABSENT.has(name) || (!source && !members)) return null;
  if (!members) {
    host.report(`The native module ${name} has no stand-in yet: write it in e2e/native/world`);
    return null;
  }
  return source ? strictModule({}, name, source, members) : members;
}

function nativeModule(name: string): object | null {
  if (!made.has(name)) made.set(name, makeModule(name));
  return made.get(name) ?? null;
}

const expoMade = new Map<string, object | undefined>();

function expoModule(name: string): object | undefined {
  const source = host.expoModules[name];
  // Other names are those of the browser, of iOS and of development.
  if (!source) return undefined;
  if (!expoMade.has(name)) expoMade.set(name, strictModule(new NativeModule(), name, source, expoModules[name] ?? {}));
  return expoMade.get(name);
}

/** The properties and events of an Expo module's view, as the system tells them to the renderer. */
function getViewConfig(moduleName: string, viewName?: string) {
  const found = host.expoModules[moduleName]?.views ?? {};
  const view = viewName ? found[viewName] : Object.values(found)[0];
  if (!view) return null;
  return {
    validAttributes: Object.fromEntries(Object.keys(view.properties).map(name => [name, true])),
    directEventTypes: Object.fromEntries(
      view.events.map(name => [name.replace(/^on/, 'top'), {registrationName: name}]),
    ),
  };
}

const named = (find: (name: string) => object | null | undefined) =>
  new Proxy({}, {get: (_target, name) => (typeof name === 'string' ? (find(name) ?? undefined) : undefined)});

setUpEngine();
Object.assign(globalThis, {
  RN$Bridgeless: true,
  RN$registerCallableModule: registerCallable,
  nativeFabricUIManager: uiManager,
  __turboModuleProxy: nativeModule,
  nativeModuleProxy: named(name => (standIns[name] ? nativeModule(name) : undefined)),
  expo: {
    ...{EventEmitter, NativeModule, SharedObject, SharedRef, getViewConfig},
    uuidv4: host.uuid,
    reloadAppAsync: async () => host.restart(),
    modules: named(expoModule),
  },
});

interface App {
  RN$AppRegistry: {runApplication(name: string, parameters: object): void};
  RN$stopSurface(rootTag: number): void;
}
const app = globalThis as unknown as App;

export const phone = {
  ...hand,
  ...{device, drag, emit, focus, gesture, onView, scan, send, views},
  /** The system starts the app's activity. */
  start(rootTag = 1) {
    app.RN$AppRegistry.runApplication('main', {rootTag, initialProps: {}, fabric: true});
  },
  /** The system ends the activity and keeps the process. */
  stop(rootTag = 1) {
    app.RN$stopSurface(rootTag);
    removeRoot(rootTag);
  },
};

export type World = typeof phone;
