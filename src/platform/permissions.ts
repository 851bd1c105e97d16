/*
 * Checks and requests the app's permissions on Android and brings the different answers down to
 * granted, denied or blocked. Camera, audio, location and gallery share one path through
 * `questionsOf` and `statusOf`. Exact alarms go another way, through a native module and a page of
 * the settings. A request first looks at the present state, so the user is asked only where asking
 * can still change something.
 */
import {type PermissionResponse, PermissionStatus as Answer, requireNativeModule} from 'expo';
import {applicationId} from 'expo-application';
import {getRecordingPermissionsAsync, requestRecordingPermissionsAsync} from 'expo-audio';
import {Camera} from 'expo-camera';
import {platformApiLevel} from 'expo-device';
import {getMediaLibraryPermissionsAsync, requestMediaLibraryPermissionsAsync} from 'expo-image-picker';
import {ActivityAction, startActivityAsync} from 'expo-intent-launcher';
import {getForegroundPermissionsAsync, requestForegroundPermissionsAsync} from 'expo-location';

import {type DevicePermission, type PermissionsModule, type PermissionStatus} from './permissions.types';

/**
 * Looked up as soon as this module loads, which throws if the app was built without it.
 */
const exactAlarms = requireNativeModule<{areAllowed(): boolean}>('ExactAlarms');

interface Questions {
  check(): Promise<PermissionResponse>;
  request(): Promise<PermissionResponse>;
}

/**
 * Gives the functions uncalled, so choosing them asks the user nothing. The gallery is what
 * remains after the three named cases.
 */
function questionsOf(permission: Exclude<DevicePermission, 'alarm'>): Questions {
  if (permission === 'camera') {
    return {check: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync};
  }
  if (permission === 'audio') {
    return {check: getRecordingPermissionsAsync, request: requestRecordingPermissionsAsync};
  }
  if (permission === 'location') {
    return {check: getForegroundPermissionsAsync, request: requestForegroundPermissionsAsync};
  }
  return {check: getMediaLibraryPermissionsAsync, request: requestMediaLibraryPermissionsAsync};
}

/**
 * `denied` means that a request can still show the dialog; `blocked` means that the system won't
 * show it again.
 */
function statusOf({granted, canAskAgain}: PermissionResponse): PermissionStatus {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

/** From Android 13 on the system's own picker shows the pictures, and no permission is needed. */
const needsNone = (permission: DevicePermission) => permission === 'gallery' && (platformApiLevel ?? 33) >= 33;

/** Only a page of the system's settings asks for it. */
async function requestExactAlarms(explain?: () => Promise<boolean>): Promise<PermissionStatus> {
  // Without `explain` the settings open directly; when it answers false they stay closed and the
  // result is `denied`.
  if (!exactAlarms.areAllowed() && (!explain || (await explain()))) {
    await startActivityAsync(ActivityAction.REQUEST_SCHEDULE_EXACT_ALARM, {data: `package:${applicationId}`});
  }
  // Read again after the user returns, since coming back from the page doesn't tell whether the
  // switch was turned.
  return exactAlarms.areAllowed() ? 'granted' : 'denied';
}

export const checkPermission: PermissionsModule['checkPermission'] = async permission => {
  if (needsNone(permission)) return 'granted';
  if (permission === 'alarm') return exactAlarms.areAllowed() ? 'granted' : 'denied';
  return statusOf(await questionsOf(permission).check());
};

export const requestPermission: PermissionsModule['requestPermission'] = async (permission, explain) => {
  if (needsNone(permission)) return 'granted';
  if (permission === 'alarm') return requestExactAlarms(explain);
  const questions = questionsOf(permission);
  const former = await questions.check();
  // A granted permission needs no question, and a blocked one would get no dialog, so both return
  // here.
  if (statusOf(former) !== 'denied') return statusOf(former);
  // Before the first question the status is undetermined, not denied, so the system's dialog comes
  // without `explain`. After a refusal `explain` goes first, and its false saves the remaining
  // chance to ask.
  const wasRefused = former.status === Answer.DENIED;
  if (wasRefused && explain && !(await explain())) return 'denied';
  return statusOf(await questions.request());
};
