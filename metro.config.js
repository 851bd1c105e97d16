const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Modules run when they are first used, so the first frame waits only for what it draws.
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: false, inlineRequires: true},
});

module.exports = config;
