const {resolve} = require('node:path');

const {getDefaultConfig} = require('expo/metro-config');

const {transformer} = require('../../metro.config.js');

/** Pages beside the app are projects of their own that share its sources, packages and settings. */
module.exports = folder => {
  const config = getDefaultConfig(folder);
  config.watchFolders = [resolve(__dirname, '..', '..')];
  config.transformer.getTransformOptions = transformer.getTransformOptions;
  return config;
};
