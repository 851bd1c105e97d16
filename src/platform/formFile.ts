import {files, localSource} from './files';
import {type FormFileModule} from './formFile.types';

export const appendFile: FormFileModule['appendFile'] = async (form, field, {uri, type, filename}) => {
  if (!(await files.exists(uri))) throw new Error('The file to send is missing');
  // react-native reads the content from the address while it sends the form.
  form.append(field, {uri: localSource(uri), type, name: filename} as unknown as Blob);
};
