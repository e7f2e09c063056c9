const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { exp } = getConfig(__dirname);

// Whoever holds the app can read its settings: those of other environments stay out of it.
const environments = {
  development: ['DEVELOPMENT', 'DEV', 'QA', 'STAGING'],
  staging: ['STAGING'],
  production: ['PRODUCTION'],
};
for (const name of Object.keys(process.env)) {
  const [, environment] = /^EXPO_PUBLIC_[A-Z]+_(DEVELOPMENT|DEV|QA|STAGING|PRODUCTION)_/.exec(name) ?? [];
  // Empty, since a missing one would be read from .env again.
  if (environment && !environments[exp.extra.ENV].includes(environment)) process.env[name] = '';
}

// The build's settings stand in translated modules: other settings must not meet the cached ones.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify([exp, settings.sort()]))
  .digest('hex');

// A module loads when it is first used, so the first screen waits for nothing that it doesn't show.
config.transformer.getTransformOptions = async () => ({
  transform: { inlineRequires: true, experimentalImportSupport: false },
});

// The checks of forms and replies speak English alone: 50 modules less to read when the first check runs.
const zodLocales = /[\\/]node_modules[\\/]zod[\\/]v4[\\/](core|classic)[\\/]/;
// An import that loads late looks like a call of `require`, for which these have a second copy of themselves.
const inTwoForms = ['@reduxjs/toolkit', 'react-hook-form'];
config.resolver.resolveRequest = (context, name, platform) => {
  if (name === '../locales/index.js' && zodLocales.test(context.originModulePath)) return { type: 'empty' };
  const isESMImport = context.isESMImport || inTwoForms.includes(name);
  return context.resolveRequest({ ...context, isESMImport }, name, platform);
};

module.exports = config;
