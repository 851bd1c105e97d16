/*
 * Answers the app's calls to React Native's native side from memory, looked up by module name. An
 * answer is fixed, read from `host` or `device` at the time of the call, or worked out from the
 * drawn views through `screen`. Links, toasts, dialogs and shared content that the app sends out
 * are pushed onto lists in `device`, and crashes go to `host.report`. `pressBack` goes the other
 * way and raises an event for the app.
 */
import {animatedModule} from './animated';
import {device} from './device';
import {emit} from './events';
import {host} from './host';
import {blobModule, fileReaderModule, networking} from './networking';
import {type Drawn, insets, measuring, parentOf, SCREEN, sizeOf, STATUS_BAR, textOf} from './screen';
import {type Members} from './strict';

/** What React Native's own modules do on the phone; each name is that of the native side. */

const pixels = {width: SCREEN.width * 3, height: SCREEN.height * 3, scale: 3, fontScale: 1, densityDpi: 480};
const listening = {addListener() {}, removeListeners() {}};
const answer = (value: unknown) => (done: (value: unknown) => void) => done(value);

/** The system keeps what the app wishes, and heeds it from the next start on. */
function isRtl(): boolean {
  // Both wishes are kept as strings, hence the comparisons with text. Force wins over the rest,
  // and a wish that was never stored isn't 'false', so it allows. With the locale "ar-EG" and
  // nothing kept the answer is true; with isAllowed 'false' it is false, unless isForced is
  // 'true'.
  const {isAllowed, isForced} = host.kept('direction');
  return isForced === 'true' || (isAllowed !== 'false' && /^ar/.test(host.locale));
}

interface Crash {
  message: string;
  stack?: {methodName?: string; lineNumber?: number; column?: number}[];
}

const placeOf = ({methodName, lineNumber, column}: NonNullable<Crash['stack']>[0]) =>
  `  ${methodName ?? '?'} ${lineNumber}:${column}`;

export const reactNativeModules: Record<string, Members> = {
  PermissionsAndroid: {requestPermission: () => 'granted'},
  PlatformConstants: {
    getConstants: () => ({
      isTesting: false,
      reactNativeVersion: {major: 0, minor: 86, patch: 3},
      ...{Version: 36, Release: '16', Serial: '', Fingerprint: '', Model: 'Phone', Brand: '', Manufacturer: ''},
      ...{ServerHost: '', uiMode: 'normal'},
    }),
    getAndroidID: () => device.androidId,
  },
  DeviceInfo: {
    // These are physical pixels, which React Native divides by the scale: 1170 by 2532 at 3 gives
    // the 390 by 844 of `SCREEN`.
    getConstants: () => ({
      Dimensions: {windowPhysicalPixels: pixels, screenPhysicalPixels: pixels},
      isEdgeToEdge: true,
    }),
  },
  SourceCode: {getConstants: () => ({scriptURL: 'assets://index.android.bundle'})},
  StatusBarManager: {
    getConstants: () => ({HEIGHT: STATUS_BAR, DEFAULT_BACKGROUND_COLOR: 0}),
    setStyle() {},
    setHidden() {},
    setColor() {},
    setTranslucent() {},
  },
  I18nManager: {
    getConstants: () => ({isRTL: isRtl(), doLeftAndRightSwapInRTL: true, localeIdentifier: host.locale}),
    allowRTL: (isAllowed: boolean) => host.keep('direction', 'isAllowed', String(isAllowed)),
    forceRTL: (isForced: boolean) => host.keep('direction', 'isForced', String(isForced)),
    swapLeftAndRightInRTL() {},
  },
  AppState: {
    ...listening,
    getConstants: () => ({initialAppState: 'active'}),
    getCurrentAppState: answer({app_state: 'active'}),
  },
  Appearance: {...listening, getColorScheme: () => device.colorScheme, setColorScheme() {}},
  AccessibilityInfo: {
    isReduceMotionEnabled: answer(false),
    isTouchExplorationEnabled: answer(false),
    isAccessibilityServiceEnabled: answer(false),
    isHighTextContrastEnabled: answer(false),
    isInvertColorsEnabled: answer(false),
    isGrayscaleEnabled: answer(false),
    getRecommendedTimeoutMillis: (time: number, done: (time: number) => void) => done(time),
    announceForAccessibility() {},
    setAccessibilityFocus() {},
  },
  ExceptionsManager: {
    // Keeps the 12 innermost places of the stack; a crash without a stack leaves just its message.
    reportException: ({message, stack = []}: Crash) =>
      host.report(`${message}\n${stack.slice(0, 12).map(placeOf).join('\n')}`),
    reportFatalException: (message: string) => host.report(message),
    reportSoftException: (message: string) => host.report(message),
  },
  IntentAndroid: {
    getInitialURL: () => device.link ?? null,
    canOpenURL: (address: string) => /^[a-z][\w+.-]*:/i.test(address),
    openURL(address: string) {
      // This is the test of `canOpenURL`: "tel:1" passes, "/help" doesn't. It throws before the
      // push, so a refused address never gets into `device.opened`.
      if (!/^[a-z][\w+.-]*:/i.test(address)) throw new Error(`Could not open URL '${address}'`);
      device.opened.push(address);
    },
    openSettings: () => void device.opened.push('settings:'),
  },
  ShareModule: {
    share(content: object) {
      device.shared.push(content);
      return {action: 'sharedAction'};
    },
  },
  ToastAndroid: {
    getConstants: () => ({SHORT: 0, LONG: 1, TOP: 49, BOTTOM: 81, CENTER: 17}),
    show: (text: string) => void device.toasts.push(text),
    showWithGravity: (text: string) => void device.toasts.push(text),
    showWithGravityAndOffset: (text: string) => void device.toasts.push(text),
  },
  DialogManagerAndroid: {
    getConstants: () => ({
      buttonClicked: 'buttonClicked',
      dismissed: 'dismissed',
      ...{buttonPositive: -1},
      ...{buttonNegative: -2, buttonNeutral: -3},
    }),
    // The dialog stays open until somebody calls the `answer` that is stored with it. The key is
    // one of the button numbers above: `answer(-1)` calls `done('buttonClicked', -1)`, which is
    // the positive button.
    showAlert: (config: object, _fail: unknown, done: (action: string, key?: number) => void) =>
      void device.dialogs.push({...config, answer: (key: number) => done('buttonClicked', key)}),
  },
  ImageLoader: {
    abortRequest() {},
    getConstants: () => ({}),
    getSize: () => ({width: 320, height: 240}),
    getSizeWithHeaders: () => ({width: 320, height: 240}),
    prefetchImage: () => true,
    queryCache: () => ({}),
  },
  DeviceEventManager: {invokeDefaultBackPressHandler: () => void (device.wasLeft = true)},
  SoundManager: {playTouchSound() {}},
  Vibration: {vibrate() {}, vibrateByPattern() {}, cancel() {}},
  NativeAnimatedModule: animatedModule(),
  Networking: networking,
  BlobModule: blobModule,
  FileReaderModule: fileReaderModule,
  NativeMicrotasksCxx: {queueMicrotask: (run: () => void) => void Promise.resolve().then(run)},
  NativeIdleCallbacksCxx: {
    // The timer's id serves as the handle, which is why `cancelIdleCallback` can pass it to
    // `clearTimeout`. The time remaining stays at 50 however long the work takes.
    requestIdleCallback: (run: (deadline: object) => void) =>
      setTimeout(() => run({didTimeout: false, timeRemaining: () => 50}), 20),
    cancelIdleCallback: (id: number) => clearTimeout(id),
  },
  NativeDOMCxx: {
    ...measuring,
    getChildNodes: (view: Drawn) => view.children.map(child => child.handle),
    // Parents are noted when a tree is completed, so a view that was not drawn yet has none. The
    // root's handle is undefined and becomes null here too.
    getParentNode: (view: Drawn) => parentOf(view)?.handle ?? null,
    isConnected: () => true,
    getBorderWidth: () => [0, 0, 0, 0],
    // Relies on `sizeOf` naming the width before the height: a plain line of text gives [390, 50].
    getInnerSize: (view: Drawn) => Object.values(sizeOf(view)),
    getScrollPosition: () => [0, 0],
    getScrollSize: (view: Drawn) => Object.values(sizeOf(view)),
    getTagName: (view: Drawn) => `RN:${view.viewName}`,
    getTextContent: textOf,
    getOffset: () => [null, 0, 0],
    linkRootNode: () => null,
  },
  NativeReactNativeFeatureFlagsCxx: Object.fromEntries(
    Object.entries(host.featureFlags).map(([name, value]) => [name, () => value]),
  ),
  RNCSafeAreaContext: {
    // The same insets and frame as in the `topInsetsChange` event that `screen` sends to the
    // provider, so nothing jumps after the first drawing.
    getConstants: () => ({initialWindowMetrics: {insets, frame: {x: 0, y: 0, ...SCREEN}}}),
  },
};

export const pressBack = () => emit('hardwareBackPress');
