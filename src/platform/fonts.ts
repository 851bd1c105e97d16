/*
 * Loads a font file under the given name and returns that name; a failed load rejects.
 */
import {loadAsync} from 'expo-font';

import {localSource} from './files';
import {type FontsModule} from './fonts.types';

export const loadFontFromFile: FontsModule['loadFontFromFile'] = async (name, path) => {
  await loadAsync({[name]: {uri: localSource(path)}});
  return name;
};
