import {localSource} from './files';
import {addFontRule} from './fontRule';
import {type FontsModule} from './fonts.types';

const known = new Set<string>();

export const loadFontFromFile: FontsModule['loadFontFromFile'] = async (name, path) => {
  // The name comes from outside and must not end the rule that it stands in.
  const family = name.replace(/["\\\n]/g, '');
  const address = localSource(path);
  if (!known.has(family + address)) {
    await new FontFace(family, `url("${address}")`).load();
    addFontRule(family, address);
    known.add(family + address);
  }
  await document.fonts.load(`16px "${family}"`);
  return family;
};
