import {ofStay} from '@/core/stay';

/**
 * The server's paths of the files that were sent in this stay, by where they were to go and their local address. When a
 * post needs another try, its files need none. A file without an answer has no path yet.
 */
export const sentFiles = ofStay(new Map<string, string[]>());

/** Whether a stored file is this local one. Nothing when that was sent before the app ended: then nobody knows. */
export function isUploadOf(path: string, uri: string): boolean | undefined {
  const places = [...sentFiles].filter(([place]) => place.endsWith(`/${uri}`));
  return places.length ? places.some(([, paths]) => paths.includes(path)) : undefined;
}

type Places = readonly (string | null | undefined)[];

/** Whether stored files can be these local ones, each in its place. */
export const areUploadsOf = (paths: Places, uris: Places): boolean =>
  paths.length === uris.length &&
  paths.every((path, place) => {
    const uri = uris[place];
    return path && uri ? (isUploadOf(path, uri) ?? true) : !path && !uri;
  });
