import {files} from './files';
import {removeOldPicks} from './pickedFiles';
import {type PrepareModule} from './prepare.types';

export const preparePlatform: PrepareModule['preparePlatform'] = async () => {
  // The database opens its file at once and needs the folder by then.
  await files.makeFolder(`${files.documentsPath}/morvella.nosync/database`);
  removeOldPicks().catch(error => console.warn('Old picked files could not be removed', error));
};
