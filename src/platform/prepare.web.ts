/*
 * Readies files, databases, spare values and fonts for the web app. Both exported functions share
 * one start promise, so its steps run once whichever is called first. Old picks are cleared last,
 * without being waited for.
 */
import {loadAppFonts} from './appFonts';
import {prepareDatabases} from './database';
import {files} from './files';
import {fileStore} from './fileStore';
import {removeOldPicks} from './pickedFiles';
import {type PrepareModule} from './prepare.types';
import {loadSpareValues} from './spareStore';
import {followChosenAppearance} from './systemAppearance';

let started: Promise<void> | undefined;

export const prepareStart: PrepareModule['prepareStart'] = () => {
  // A failed start is kept too: later calls get the same rejection.
  started ??= (async () => {
    followChosenAppearance();
    await fileStore.load();
    await files.makeFolder(`${files.documentsPath}/morvella.nosync`);
  })();
  return started;
};

export const preparePlatform: PrepareModule['preparePlatform'] = async () => {
  await Promise.all([prepareStart(), prepareDatabases(), loadSpareValues(), loadAppFonts()]);
  removeOldPicks().catch(error => console.warn('Old picked files could not be removed', error));
};
