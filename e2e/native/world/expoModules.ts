/*
 * Answers the calls that the app makes to Expo's native modules, keyed by native module name. What
 * the user or the system would hold is kept in device, so that a test can prepare it and look at
 * it afterwards, while files, secrets and printers go through host. Plain values such as androidId
 * are read once, when the table is built; methods look at device when they are called. Mistakes
 * that a phone would pass over in silence go to host.report, and those that it answers with an
 * error are thrown.
 */
import {database} from './database';
import {device} from './device';
import {emit} from './events';
import {addressOf, fileSystem, pathOf} from './files';
import {host} from './host';
import {AudioPlayer, AudioRecorder, ChangedPicture, Context, Picture, VideoPlayer} from './media';
import {type Members} from './strict';

/** What Expo's modules do on the phone; each name is that of the native side. */

const granted = {granted: true, status: 'granted', canAskAgain: true, expires: 'never'};
/**
 * The spread comes first so that the two later fields replace those of granted; canAskAgain stays
 * true.
 */
const undetermined = {...granted, granted: false, status: 'undetermined'};

/** A question that the system asks once; `name` is what stands behind it. */
function permission(name: string): Members {
  // The method names are built from the argument: 'CameraPermissions' gives
  // getCameraPermissionsAsync and requestCameraPermissionsAsync. The state lies in
  // device.permissions under the same name, so modules that share a name, as the camera and the
  // image picker do, share the answer.
  return {
    [`get${name}Async`]: () => (device.permissions.has(name) ? granted : undetermined),
    [`request${name}Async`]() {
      // Once allowed, no question appears, and the app gets no change of state.
      if (device.permissions.has(name)) return granted;
      // The system's question stands before the app and sends it to the background.
      emit('appStateDidChange', {app_state: 'background'});
      // The permission is added before the app becomes active again, so a listener that asks anew
      // on its return already finds it granted.
      device.permissions.add(name);
      emit('appStateDidChange', {app_state: 'active'});
      return granted;
    },
  };
}

/** The picker hands over a copy. The camera writes into that file too, and when the app ends behind it, it stays. */
function pickMedia() {
  // Each pick uses up one photo from the queue; an empty queue counts as the user going back
  // without a choice.
  const photo = device.photos.shift();
  if (!photo) return {canceled: true, assets: null};
  const folder = `${host.folder}/cache/ImagePicker`;
  const copy = `${folder}/${host.uuid()}.png`;
  host.makeFolder(folder, true);
  host.copy(photo.path, copy);
  // Each photo sets the flag anew, so a later one that is heard clears it; a cancelled pick leaves
  // it as it was.
  device.isCameraOpen = photo.isUnheard;
  // This promise stays pending for good, as the process that waits for it is meant to end. The
  // copy above is already on the disk by then.
  if (photo.isUnheard) return new Promise(() => {});
  const asset = {uri: addressOf(copy), width: 1024, height: 1024, type: 'image', mimeType: 'image/png'};
  return {canceled: false, assets: [asset]};
}

/** The user always has the same document. */
function pickDocument() {
  const folder = `${host.folder}/cache/DocumentPicker`;
  const copy = `${folder}/${host.uuid()}.pdf`;
  host.makeFolder(folder, true);
  host.write(copy, '%PDF-1.4', 'utf8', false);
  // The size is that of the text written above: '%PDF-1.4' has 8 bytes. Change both together.
  return {canceled: false, assets: [{uri: addressOf(copy), name: 'Tides.pdf', mimeType: 'application/pdf', size: 8}]};
}

interface Trigger {
  type: string;
  timestamp?: number;
  channelId?: string;
}

/**
 * Lives in this module and not in device: a channel must be set up through the manager below
 * before a reminder names it.
 */
const channels = new Set<string>();

export const expoModules: Record<string, Members> = {
  FileSystem: fileSystem,
  ExpoSQLite: database,
  ExponentConstants: {
    ...{appOwnership: null, executionEnvironment: 'bare', isHeadless: false, statusBarHeight: 24, systemFonts: []},
    ...{deviceName: 'Phone', sessionId: 'session', manifest: host.manifest, debugMode: false, systemVersion: 36},
    getWebViewUserAgentAsync: () => 'Mozilla/5.0',
  },
  ExpoSecureStore: {
    // A key that was not kept gives null, not undefined.
    getValueWithKeySync: (key: string) => host.kept('secrets')[key] ?? null,
    // The value comes before the key here, but after it in host.keep.
    setValueWithKeySync: (value: string, key: string) => host.keep('secrets', key, value),
  },
  ExpoCrypto: {
    // Fills the caller's own array in place and returns nothing.
    getRandomValues: (list: Uint8Array) => list.set(host.randomBytes(list.length)),
    randomUUID: host.uuid,
  },
  ExpoApplication: {
    ...{applicationName: 'Morvella', applicationId: 'com.morvella.events'},
    ...{nativeApplicationVersion: '1.0.0', nativeBuildVersion: '1', androidId: device.androidId},
  },
  ExpoDevice: {
    ...{isDevice: true, brand: 'Maker', manufacturer: 'Maker', modelName: 'Phone', designName: '', productName: ''},
    ...{deviceType: 1, deviceYearClass: 2026, totalMemory: 8e9, supportedCpuArchitectures: ['arm64-v8a']},
    ...{osName: 'Android', osVersion: '16', osBuildId: '', osInternalBuildId: '', osBuildFingerprint: ''},
    ...{platformApiLevel: 36, deviceName: 'Phone'},
  },
  ExpoLocalization: {
    getLocales() {
      // 'pt-PT' gives the language pt and the region PT; a plain 'ar' gives the region null and is
      // written from right to left.
      const [languageCode, regionCode = null] = host.locale.split('-');
      return [
        {languageTag: host.locale, languageCode, regionCode, textDirection: languageCode === 'ar' ? 'rtl' : 'ltr'},
      ];
    },
    getCalendars: () => [{calendar: 'gregory', timeZone: 'Europe/Lisbon', uses24hourClock: true, firstWeekday: 2}],
  },
  ExpoKeepAwake: {activate() {}, deactivate() {}},
  LabelPrinters: {
    list: () => [],
    connect: host.connect,
    write: host.sendBytes,
    read: host.receive,
    close: host.disconnect,
  },
  ExactAlarms: {areAllowed: () => device.ringsOnTime},
  ExpoNotificationPermissionsModule: permission('Permissions'),
  ExpoNotificationChannelManager: {
    setNotificationChannelAsync(id: string) {
      channels.add(id);
      return null;
    },
  },
  ExpoNotificationScheduler: {
    // The trigger is given as null even though a date is stored, so the app cannot read the time
    // back from here.
    getAllScheduledNotificationsAsync: () =>
      Array.from(device.reminders, ([identifier, {content}]) => ({identifier, content, trigger: null})),
    scheduleNotificationAsync(id: string, content: object, trigger: Trigger | null) {
      // A null trigger, which asks for a notification at once, becomes the type 'now' and is
      // refused by the next line.
      const {type, timestamp = 0, channelId = ''} = trigger ?? {type: 'now'};
      if (type !== 'date') throw new Error(`No stand-in rings by "${type}" yet`);
      // A time in seconds lies in 1970, and the reminder would ring at once.
      if (timestamp < Date.now()) host.report(`The reminder ${id} is set for the past`);
      // A missing channelId becomes the empty text and is reported like an unknown one. The report
      // does not stop the call: the reminder is still stored.
      if (!channels.has(channelId)) host.report(`The reminder ${id} has no channel, so the system keeps it to itself`);
      // An id used again replaces the earlier reminder instead of adding a second.
      device.reminders.set(id, {content, date: timestamp});
      return id;
    },
    // The void drops the boolean that delete returns, so an unknown id passes unnoticed.
    cancelScheduledNotificationAsync: (id: string) => void device.reminders.delete(id),
  },
  ExpoNotificationsHandlerModule: {handleNotificationAsync() {}},
  ExpoNotificationsEmitter: {getLastNotificationResponse: () => null, clearLastNotificationResponse() {}},
  ExpoFontLoader: {
    getLoadedFonts: () => ['DMSans-Regular', 'DMSans-Medium', 'DMSans-Bold', 'BebasNeue-Regular', 'icomoon'],
    loadAsync(_name: string, address: string) {
      // pathOf refuses what is not a file address, so a font must have been brought to a local
      // file before it is loaded.
      if (!host.kindOf(pathOf(address))) throw new Error(`Font file ${address} not found`);
    },
  },
  ExpoAsset: {
    downloadAsync(address: string, hash: string | null) {
      // A file of the app's own, such as an event's font.
      if (hash === null) return address;
      // The asset is found by its hash alone; the address serves only for the error text.
      const path = host.assetPath(hash);
      if (!path) throw new Error(`Unable to download asset from url: ${address}`);
      return addressOf(path);
    },
  },
  ExpoScreenOrientation: {lockAsync() {}},
  ExpoCalendar: {
    ...permission('CalendarPermissions'),
    getCalendarsAsync: () => [{id: '1', title: 'Mine', isPrimary: true, allowsModifications: true}],
    // The id is spread last, so the key of the map counts even if the stored event carries none.
    getEventsAsync: () => Array.from(device.calendar, ([id, event]) => ({...event, id})),
    getEventByIdAsync(id: string) {
      const event = device.calendar.get(id);
      if (!event) throw new Error(`Event with id ${id} could not be found`);
      return {...event, id};
    },
    saveEventAsync(event: {id?: string}) {
      // An event that brings its id overwrites the stored one as a whole; fields that it leaves
      // out are not merged in.
      const id = event.id ?? String(device.calendar.size + 1);
      device.calendar.set(id, event);
      return id;
    },
    deleteEventAsync: ({id}: {id: string}) => void device.calendar.delete(id),
  },
  ExpoLocation: {
    ...permission('ForegroundPermissions'),
    getCurrentPositionAsync: () => ({coords: {latitude: 38.7, longitude: -9.1}, timestamp: Date.now()}),
  },
  ExpoCamera: {
    ...permission('CameraPermissions'),
    ...{isModernBarcodeScannerAvailable: false, toggleRecordingAsyncAvailable: false},
  },
  ExponentImagePicker: {
    ...permission('MediaLibraryPermissions'),
    ...permission('CameraPermissions'),
    launchCameraAsync: pickMedia,
    launchImageLibraryAsync: pickMedia,
    // The answer to a process that has ended comes before the next one can hear it.
    getPendingResultAsync: () => null,
  },
  ExpoDocumentPicker: {getDocumentAsync: pickDocument},
  ExpoClipboard: {
    setStringAsync(text: string) {
      device.clipboard = text;
      return true;
    },
  },
  ExpoIntentLauncher: {
    startActivity(action: string, {data}: {data?: string}) {
      // Android forbids handing file addresses to other apps; a content address, such as
      // contentUri gives, passes.
      if (data?.startsWith('file:')) throw new Error(`FileUriExposedException: ${data}`);
      device.opened.push(data ?? action);
      // Opening this settings screen counts as the user allowing exact alarms, so areAllowed
      // answers true from then on.
      if (action === 'android.settings.REQUEST_SCHEDULE_EXACT_ALARM') device.ringsOnTime = true;
      return {resultCode: 0};
    },
  },
  ExpoSharing: {
    shareAsync(address: string) {
      // The check comes before the record, so device.shared holds only files or folders that were
      // there when shared.
      if (!host.kindOf(pathOf(address))) throw new Error(`${address} is not there`);
      device.shared.push({address});
    },
  },
  ExpoImage: {
    Image: Picture,
    loadAsync: () => ({width: 320, height: 240}),
  },
  ExpoAudio: {
    ...permission('RecordingPermissions'),
    AudioPlayer,
    AudioRecorder,
    setAudioModeAsync() {},
    setIsAudioActiveAsync() {},
  },
  ExpoVideo: {VideoPlayer},
  ExpoImageManipulator: {
    Context,
    Image: ChangedPicture,
    manipulate: (address: string) => new Context(address),
  },
  ExpoSplashScreen: {hide() {}, preventAutoHideAsync: () => true, setOptions() {}},
  ExpoSystemUI: {setBackgroundColorAsync() {}},
  ExpoNavigationBar: {setStyle: (buttons: 'light' | 'dark') => void (device.navigationButtons = buttons)},
};
