const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The build's settings stand in translated modules: other settings must not meet the cached ones.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify([getConfig(__dirname).exp, settings.sort()]))
  .digest('hex');

// A module loads when it is first used, so the first screen waits for nothing that it doesn't show.
config.transformer.getTransformOptions = async () => ({
  transform: { inlineRequires: true, experimentalImportSupport: false },
});

// The checks of forms and replies speak English alone: 50 modules less to read when the first check runs.
const zodLocales = /[\\/]node_modules[\\/]zod[\\/]v4[\\/](core|classic)[\\/]/;
config.resolver.resolveRequest = (context, name, platform) =>
  name === '../locales/index.js' && zodLocales.test(context.originModulePath)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
