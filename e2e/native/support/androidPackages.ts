import {existsSync, readdirSync} from 'node:fs';
import {join} from 'node:path';

const root = join(__dirname, '../../..');
const packages = join(root, 'node_modules');
const own = join(root, 'modules');

/** The folders of all packages that bring code for Android, the app's own among them. */
export function androidPackages(): string[] {
  return readdirSync(packages)
    .flatMap(name => (name.startsWith('@') ? readdirSync(join(packages, name)).map(part => join(name, part)) : [name]))
    .map(name => join(packages, name))
    .concat(readdirSync(own).map(name => join(own, name)))
    .filter(folder => existsSync(join(folder, 'android')) || folder.endsWith('/react-native'));
}
