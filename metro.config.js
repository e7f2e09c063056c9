const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module loads when it is first used, so the first screen waits for nothing that it doesn't show.
config.transformer.getTransformOptions = async () => ({
  transform: { inlineRequires: true, experimentalImportSupport: false },
});

module.exports = config;
