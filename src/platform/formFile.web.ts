/*
 * Adds content to a form, fetched for blob, data and web addresses and otherwise read from the
 * file store, which throws when it is missing.
 */
import {fileStore} from './fileStore';
import {type FormFileModule} from './formFile.types';

export const appendFile: FormFileModule['appendFile'] = async (form, field, {uri, type, filename}) => {
  const isAddress = /^(blob|data|https?):/.test(uri);
  const content = isAddress ? await (await fetch(uri)).blob() : fileStore.read(uri);
  form.append(field, new Blob([content], {type}), filename);
};
