import {files} from './files';
import {extensionOf, fileExtension} from './localPath';

const folder = `${files.documentsPath}/picked`;
/** Notes wait with their pictures until they are saved, which can be long after the event. */
const LONGEST_KEPT = 60 * 24 * 60 * 60 * 1000;

let lastNumber = 0;

/** A new path, named by the time, for a file that was picked or recorded. */
export async function newPickedPath(mime: string, name = ''): Promise<string> {
  await files.makeFolder(folder);
  return `${folder}/${Date.now()}-${++lastNumber}.${fileExtension(name) || extensionOf(mime) || 'bin'}`;
}

/**
 * Moves a picked or recorded file into the app's own folder and gives its address there. The system may empty the
 * caches, in which it was handed over, at any time.
 */
export async function keepPickedFile(address: string, mime: string, name?: string): Promise<string> {
  const path = await newPickedPath(mime, name);
  await files.move(address, path);
  return `file://${path}`;
}

/** Whoever picks a file removes it after use; this clears what was left behind by a crash. */
export async function removeOldPicks(): Promise<void> {
  if (!(await files.exists(folder))) return;
  const paths = await files.list(folder);
  const isOld = (path: string) => Number(/(\d+)-\d+\.\w+$/.exec(path)?.[1]) < Date.now() - LONGEST_KEPT;
  await Promise.all(paths.filter(isOld).map(path => files.remove(path)));
}
