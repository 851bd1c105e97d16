import {chooseFiles} from './chooseFiles';
import {type DocumentPickerModule} from './documentPicker.types';
import {keepPickedBlob} from './pickedBlob';

export const pickDocuments: DocumentPickerModule['pickDocuments'] = async ({multiple = false} = {}) => {
  const chosen = await chooseFiles({multiple});
  return Promise.all(
    chosen.map(async file => ({uri: await keepPickedBlob(file, file.name), type: file.type, name: file.name})),
  );
};
