const {join} = require('node:path');
const {getConfig} = require('expo/config');
const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The build keys are written into a module, which the cache would otherwise hand out with those of an earlier build.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

// Modules run when they are first used, so the first frame waits only for what it draws.
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: false, inlineRequires: true},
});

// Mends a part of the long lists, which says why.
const mended = join(__dirname, 'src', 'platform', 'CompatView.android.tsx');
config.resolver.resolveRequest = (context, name, platform) => {
  const isListPart = name.endsWith('/CompatView') && context.originModulePath.includes('flash-list');
  if (isListPart && platform === 'android') return {type: 'sourceFile', filePath: mended};
  return context.resolveRequest(context, name, platform);
};

module.exports = config;
