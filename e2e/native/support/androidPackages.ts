import {existsSync, readdirSync} from 'node:fs';
import {join} from 'node:path';

const packages = join(__dirname, '../../../node_modules');

/** The folders of all packages that bring code for Android. */
export function androidPackages(): string[] {
  return readdirSync(packages)
    .flatMap(name => (name.startsWith('@') ? readdirSync(join(packages, name)).map(part => join(name, part)) : [name]))
    .map(name => join(packages, name))
    .filter(folder => existsSync(join(folder, 'android')) || folder.endsWith('/react-native'));
}
