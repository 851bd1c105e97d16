import {files} from './files';
import {removeOldPicks} from './pickedFiles';
import {type PrepareModule} from './prepare.types';

export const preparePlatform: PrepareModule['preparePlatform'] = async () => {
  await files.makeFolder(`${files.documentsPath}/morvella.nosync`);
  removeOldPicks().catch(error => console.warn('Old picked files could not be removed', error));
};
