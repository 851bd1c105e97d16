import {getDocumentAsync} from 'expo-document-picker';

import {type DocumentPickerModule} from './documentPicker.types';
import {keepPickedFile} from './pickedFiles';

export const pickDocuments: DocumentPickerModule['pickDocuments'] = async ({multiple = false} = {}) => {
  try {
    const {assets} = await getDocumentAsync({multiple, copyToCacheDirectory: true});
    return await Promise.all(
      (assets ?? []).map(async ({uri, name, mimeType = ''}) => ({
        uri: await keepPickedFile(uri, mimeType, name),
        type: mimeType,
        name,
      })),
    );
  } catch (error) {
    console.warn('No document was picked', error);
    return [];
  }
};
