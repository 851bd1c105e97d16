const {getConfig} = require('expo/config');
const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The build keys are written into a module, which the cache would otherwise hand out with those of an earlier build.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

// Modules run when they are first used, so the first frame waits only for what it draws.
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: false, inlineRequires: true},
});

module.exports = config;
