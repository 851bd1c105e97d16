/*
 * Lets the user pick a document and moves on to the app's own copy of it, whose address is
 * returned with type and name. A cancelled pick and an error both end as undefined, the error with
 * a warning, so callers need no catch.
 */
import {getDocumentAsync} from 'expo-document-picker';

import {type DocumentPickerModule} from './documentPicker.types';
import {keepPickedFile} from './pickedFiles';

export const pickDocument: DocumentPickerModule['pickDocument'] = async () => {
  try {
    const {assets} = await getDocumentAsync({copyToCacheDirectory: true});
    if (!assets?.length) return undefined;
    const [{uri, name, mimeType: type = ''}] = assets;
    return {uri: await keepPickedFile(uri, type, name), type, name};
  } catch (error) {
    console.warn('No document was picked', error);
    return undefined;
  }
};
