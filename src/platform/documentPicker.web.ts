/*
 * Asks for a file, keeps its content, and returns the kept address with type and name; without a
 * file nothing is stored.
 */
import {chooseFile} from './chooseFile';
import {type DocumentPickerModule} from './documentPicker.types';
import {keepPickedBlob} from './pickedBlob';

export const pickDocument: DocumentPickerModule['pickDocument'] = async () => {
  const file = await chooseFile();
  return file && {uri: await keepPickedBlob(file, file.name), type: file.type, name: file.name};
};
