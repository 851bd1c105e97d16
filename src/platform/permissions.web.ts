/*
 * Answers permission questions in a browser from two sources: whether a fitting device exists, and
 * what the browser says of its permission. Checking never prompts. Requesting goes on only from
 * "denied", makes the browser ask by using the device briefly, and remembers failures until the
 * page is reloaded.
 */
import {type DevicePermission, type PermissionsModule, type PermissionStatus} from './permissions.types';

async function hasDevice(kind: MediaDeviceKind): Promise<boolean> {
  // Without mediaDevices the list is empty, so the camera then counts as granted and audio as
  // unavailable.
  const devices = (await navigator.mediaDevices?.enumerateDevices()) ?? [];
  return devices.some(device => device.kind === kind);
}

async function browserStatus(name: string): Promise<PermissionStatus> {
  try {
    const {state} = await navigator.permissions.query({name: name as PermissionName});
    // The browser's "prompt" becomes "denied", which may still be asked for; its "denied" becomes
    // "blocked".
    return state === 'granted' ? 'granted' : state === 'denied' ? 'blocked' : 'denied';
  } catch {
    // Not every browser tells the state of every permission; asking does.
    return 'denied';
  }
}

/** A browser doesn't tell whether its question was sent away before. */
const refused = new Set<DevicePermission>();

async function tryOnce(permission: DevicePermission): Promise<void> {
  if (permission === 'location') {
    await new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject));
    return;
  }
  const stream = await navigator.mediaDevices.getUserMedia({[permission === 'camera' ? 'video' : 'audio']: true});
  // Only the question was wanted: unstopped tracks would keep the camera or microphone in use.
  stream.getTracks().forEach(track => track.stop());
}

export const checkPermission: PermissionsModule['checkPermission'] = async permission => {
  if (permission === 'gallery' || permission === 'alarm') return 'granted';
  // Without a camera codes are typed, which needs no permission.
  if (permission === 'camera') return (await hasDevice('videoinput')) ? browserStatus('camera') : 'granted';
  if (permission === 'audio') return (await hasDevice('audioinput')) ? browserStatus('microphone') : 'unavailable';
  return 'geolocation' in navigator ? browserStatus('geolocation') : 'unavailable';
};

export const requestPermission: PermissionsModule['requestPermission'] = async (permission, explain) => {
  const status = await checkPermission(permission);
  if (status !== 'denied') return status;
  if (refused.has(permission) && explain && !(await explain())) return 'denied';
  try {
    await tryOnce(permission);
    return 'granted';
  } catch {
    refused.add(permission);
    // Read anew, because a lasting refusal now gives "blocked".
    return checkPermission(permission);
  }
};
