/*
 * Stores uploaded files in the file map of call.world and gives stored files back as bytes. Both
 * ways accept only paths under the prefix of the caller's event. An upload also has to pass the
 * folder and name checks of folderOf, and it may overwrite an entry only when the same user on the
 * same device made it.
 */
import {isOwnFile, readStored} from '../files/readStored';
import {type Call} from '../http/Call';
import {notFound, Refusal} from '../http/Refusal';
import {guest, type Services} from '../http/services';
import {type AnyRow} from '../tables/Table';

const folders = new Set(
  (
    'appusers/notes galleryimages speakers galleryvideos documents otherfiles productimages social chatmedia supportchat ' +
    'community/comments appusers session sessions exhibitors sponsors appuser files others'
  ).split(' '),
);
/**
 * The empty prefix lets a folder stand directly after the event.
 */
const keys = ['', 'files/speakers/', 'files/exhibitors/', 'files/sponsors/', 'files/personals/', 'images/', 'files/'];

/**
 * The name needs an ending of Latin letters or digits: 'photo.jpg' passes, while 'photo' and
 * '.env' don't.
 */
function isFileName(name: string): boolean {
  return !/[/\\\x00-\x1f\x7f]/.test(name) && !name.startsWith('.') && /\.[A-Za-z0-9]+$/.test(name);
}

/** Checks "morvella/<event>/[<key>/]<folder>/<name>" and gives the folder. */
function folderOf(call: Call, path: string): string | undefined {
  const start = `morvella/${call.eventid}/`;
  const end = path.lastIndexOf('/');
  // The second test catches a path without a folder: in 'morvella/7/a.jpg' the last slash is at
  // 10, but the prefix is 11 long.
  if (!path.startsWith(start) || end < start.length || !isFileName(path.slice(end + 1))) return undefined;
  const place = path.slice(start.length, end);
  // All that remains after the prefix must be a known folder: 'files/speakers' matches through
  // 'files/' and gives 'speakers'. A further level below it would match nothing.
  const key = keys.find(prefix => place.startsWith(prefix) && folders.has(place.slice(prefix.length)));
  return key === undefined ? undefined : place.slice(key.length);
}

async function upload(call: Call): Promise<AnyRow> {
  const path = call.request.params.path ?? '';
  const folder = folderOf(call, path);
  const file = call.request.form?.files;
  if (!folder || !(file instanceof File)) throw new Refusal('This file cannot be stored.');
  // The route is open to guests, but without a caller only the support chat folder accepts a file.
  if (!call.caller && folder !== 'supportchat') call.refuse();
  // An upload may be sent again, but nobody replaces somebody else's file.
  const from = `${call.me} ${call.request.device}`;
  const existing = call.world.files.get(path);
  // For a path already in the map the sender must be the same; for any other path isOwnFile
  // decides whether the name is taken.
  if (existing ? existing.from !== from : isOwnFile(call.world, path)) {
    throw new Refusal('A file of this name is there already.');
  }
  call.world.files.set(path, {bytes: new Uint8Array(await file.arrayBuffer()), from});
  return {path};
}

/** The plain bytes of a file that the store itself keeps closed. */
async function download({world, request, eventid}: Call): Promise<Response> {
  const path = request.params.path ?? '';
  const file = path.startsWith(`morvella/${eventid}/`) ? await readStored(world, path) : undefined;
  if (!file) throw notFound();
  return new Response(new Uint8Array(file), {headers: {'Content-Type': 'application/octet-stream'}});
}

export const fileServices: Services = {
  'POST files/:path{.+}': guest(upload),
  'GET download_enc/:path{.+}': download,
};
