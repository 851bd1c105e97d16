import {localSource} from './files';
import {type FontsModule} from './fonts.types';

export const loadFontFromFile: FontsModule['loadFontFromFile'] = async (name, path) => {
  const font = await new FontFace(name, `url("${localSource(path)}")`).load();
  document.fonts.add(font);
  return name;
};
