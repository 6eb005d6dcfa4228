const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings are written into the code while it is transformed, but the bundler's cache does not know
// them: without this, a build with other settings would keep the former ones.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

// For the browser the bundler takes the wrong one of tslib's files, and the app does not start.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === 'tslib' ? 'tslib/tslib.es6.js' : name, platform);

module.exports = config;
