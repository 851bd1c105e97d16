const {readdirSync, readFileSync} = require('node:fs');
const {basename, dirname, join} = require('node:path');
const {getConfig} = require('expo/config');
const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The build keys are written into a module, which the cache would otherwise hand out with those of an earlier build.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

// Modules run when they are first used, so the first frame waits only for what it draws.
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: false, inlineRequires: true},
});

// Parts of the long lists that are mended, and say why.
const platformFile = name => join(__dirname, 'src', 'platform', name);
const everywhere = {'/RecyclerViewManager': platformFile('RecyclerViewManager.ts')};
const mended = {
  android: {...everywhere, '/CompatView': platformFile('CompatView.android.tsx')},
  web: {
    ...everywhere,
    '/CompatView': platformFile('CompatView.web.tsx'),
    '/measureLayout': platformFile('measureLayout.web.ts'),
  },
};

// A new version can rename them, and the mends would drop out without a word.
const listPackage = dirname(require.resolve('@shopify/flash-list'));
const scripts = readdirSync(listPackage, {recursive: true}).filter(path => path.endsWith('.js'));
const names = scripts.map(path => `/${basename(path, '.js')}`);
const code = scripts.map(path => readFileSync(join(listPackage, path), 'utf8')).join('\n');
for (const name of Object.keys({...mended.android, ...mended.web})) {
  if (names.includes(name) && new RegExp(`from ["'].*${name}["']`).test(code)) continue;
  throw new Error(
    `The package @shopify/flash-list no longer uses a file "${name.slice(1)}", which src/platform mends: ` +
      'find out what has taken its place, and name that in metro.config.js.',
  );
}

config.resolver.resolveRequest = (context, name, platform) => {
  const filePath =
    context.originModulePath.includes('flash-list') && mended[platform]?.[name.slice(name.lastIndexOf('/'))];
  return filePath ? {type: 'sourceFile', filePath} : context.resolveRequest(context, name, platform);
};

module.exports = config;
