import {files} from './files';
import {extensionOf, fileExtension} from './localPath';

const folder = `${files.documentsPath}/picked`;
const LONGEST_KEPT = 7 * 24 * 60 * 60 * 1000;

let lastNumber = 0;

/**
 * Picked and recorded files lie in folders that the system may empty at any time. This copies one into the app's own
 * folder, under a name made of the time, and gives its address.
 */
export async function keepPickedFile(address: string, mime: string, name = ''): Promise<string> {
  await files.makeFolder(folder);
  const extension = fileExtension(name) || extensionOf(mime) || fileExtension(address) || 'bin';
  const path = `${folder}/${Date.now()}-${++lastNumber}.${extension}`;
  await files.copy(address, path);
  return `file://${path}`;
}

/** Whoever picks a file removes it after use; this clears what was left behind by a crash. */
export async function removeOldPicks(): Promise<void> {
  if (!(await files.exists(folder))) return;
  const paths = await files.list(folder);
  const isOld = (path: string) => Number(/(\d+)-\d+\.\w+$/.exec(path)?.[1]) < Date.now() - LONGEST_KEPT;
  await Promise.all(paths.filter(isOld).map(path => files.remove(path)));
}
