import {type PermissionResponse} from 'expo';
import * as audio from 'expo-audio';
import {Camera} from 'expo-camera';
import {platformApiLevel} from 'expo-device';
import * as picker from 'expo-image-picker';
import * as location from 'expo-location';

import {type DevicePermission, type PermissionsModule, type PermissionStatus} from './permissions.types';

interface Questions {
  check(): Promise<PermissionResponse>;
  request(): Promise<PermissionResponse>;
}

function questionsOf(permission: DevicePermission): Questions {
  if (permission === 'camera') {
    return {check: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync};
  }
  if (permission === 'audio') {
    return {check: audio.getRecordingPermissionsAsync, request: audio.requestRecordingPermissionsAsync};
  }
  if (permission === 'location') {
    return {check: location.getForegroundPermissionsAsync, request: location.requestForegroundPermissionsAsync};
  }
  return {
    check: () => picker.getMediaLibraryPermissionsAsync(),
    request: () => picker.requestMediaLibraryPermissionsAsync(),
  };
}

function statusOf({granted, canAskAgain}: PermissionResponse): PermissionStatus {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

/** From Android 13 on the system's own picker shows the pictures, and no permission is needed. */
const needsNone = (permission: DevicePermission) => permission === 'gallery' && (platformApiLevel ?? 33) >= 33;

export const checkPermission: PermissionsModule['checkPermission'] = async permission => {
  if (needsNone(permission)) return 'granted';
  return statusOf(await questionsOf(permission).check());
};

export const requestPermission: PermissionsModule['requestPermission'] = async (permission, explain) => {
  const status = await checkPermission(permission);
  if (status !== 'denied') return status;
  if (explain && !(await explain())) return 'denied';
  return statusOf(await questionsOf(permission).request());
};
