import {loadAppFonts} from './appFonts';
import {prepareDatabases} from './database';
import {files} from './files';
import {fileStore} from './fileStore';
import {removeOldPicks} from './pickedFiles';
import {type PrepareModule} from './prepare.types';
import {followChosenAppearance} from './systemAppearance';

export const preparePlatform: PrepareModule['preparePlatform'] = async () => {
  followChosenAppearance();
  await Promise.all([prepareDatabases(), fileStore.load(), loadAppFonts()]);
  await files.makeFolder(`${files.documentsPath}/morvella.nosync`);
  removeOldPicks().catch(error => console.warn('Old picked files could not be removed', error));
};
